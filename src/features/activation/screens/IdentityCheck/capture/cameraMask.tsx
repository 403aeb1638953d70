import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { currentTheme } from '@/config/themes';
import type { Aim } from '@/device/phone/camera/cameraTypes';

/** Larger than any screen. */
const FAR = 10_000;
const CORNER = { side: 18, stroke: 4, outsideX: 11, outsideY: 9 };

/** Dims its parent, except for a clear window. It is a single shape, so it has no seams. */
export function Surround({ window: { x, y, width, height }, color }: { window: Aim; color: string }) {
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Path fill={color} fillRule="evenodd" d={`M0 0H${FAR}V${FAR}H0Z M${x} ${y}h${width}v${height}h${-width}Z`} />
    </Svg>
  );
}

/** Marks the four corners of a window. */
export function CornerMarks({ window: { x, y, width, height } }: { window: Aim }) {
  const half = CORNER.stroke / 2;
  const arm = CORNER.side - half;
  const [left, right] = [x - CORNER.outsideX + half, x + width + CORNER.outsideX - half];
  const [top, bottom] = [y - CORNER.outsideY + half, y + height + CORNER.outsideY - half];
  const marks = [
    `M${left} ${top + arm}V${top}h${arm}`,
    `M${right} ${top + arm}V${top}h${-arm}`,
    `M${left} ${bottom - arm}V${bottom}h${arm}`,
    `M${right} ${bottom - arm}V${bottom}h${-arm}`,
  ];
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Path fill="none" stroke={currentTheme.overPrimaryColor} strokeWidth={CORNER.stroke} d={marks.join('')} />
    </Svg>
  );
}
