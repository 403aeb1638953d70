import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { CSSProperties, KeyboardEvent, PointerEvent } from 'react';

import { platform } from '@/config/platform';

import { recordCall } from '../../standIns/preview';
import { StreetPlan } from '../../standIns/StreetPlan';
import type { MapKind, StreetMapProps } from './mapTypes';
import type { MapPoint } from './placeTypes';

/** Returns the map that this device can draw. The web build has none. */
export const availableMap = async () =>
  recordCall<MapKind | null>('map.available', [], () => (platform.isPhone ? 'standard' : null));

const DEGREES_PER_POINT = 0.000005;
const KEY_STEP = 40;

/** How far each arrow key moves the plan, in points. The view moves with the arrow, so the plan moves the other way. */
const SHIFTS: Partial<Record<string, [x: number, y: number]>> = {
  ArrowUp: [0, KEY_STEP],
  ArrowDown: [0, -KEY_STEP],
  ArrowLeft: [KEY_STEP, 0],
  ArrowRight: [-KEY_STEP, 0],
};

const shifted = (centre: MapPoint, x: number, y: number): MapPoint => ({
  latitude: centre.latitude + y * DEGREES_PER_POINT,
  longitude: centre.longitude - x * DEGREES_PER_POINT,
});

const offsetOf = (point: MapPoint, centre: MapPoint) => ({
  x: (point.longitude - centre.longitude) / DEGREES_PER_POINT,
  y: (centre.latitude - point.latitude) / DEGREES_PER_POINT,
});

/** The preview's map: a drawn plan at one scale, moved by dragging and by the arrow keys. */
export function StreetMap(props: StreetMapProps) {
  const { initialRegion, position, label, isDark, isCovered, onReady, onSettle, onTouch, ref } = props;
  const [centre, setCentre] = useState<MapPoint>(initialRegion);
  const grip = useRef<{ x: number; y: number; centre: MapPoint }>(null);

  const reportReady = useEffectEvent(onReady);
  useEffect(() => void reportReady(), []);

  function settleAt({ latitude, longitude }: MapPoint) {
    setCentre({ latitude, longitude });
    onSettle({ latitude, longitude });
  }
  useImperativeHandle(ref, () => ({ moveTo: region => recordCall('map.moveTo', [region], () => settleAt(region)) }));

  const draggedTo = ({ clientX, clientY }: PointerEvent) =>
    grip.current && shifted(grip.current.centre, clientX - grip.current.x, clientY - grip.current.y);

  function takeHold(event: PointerEvent) {
    event.currentTarget.setPointerCapture(event.pointerId);
    grip.current = { x: event.clientX, y: event.clientY, centre };
    onTouch?.();
  }

  function letGo() {
    if (grip.current) settleAt(centre);
    grip.current = null;
  }

  function answerKey(event: KeyboardEvent) {
    const shift = SHIFTS[event.key];
    if (!shift) return;
    event.preventDefault();
    settleAt(shifted(centre, ...shift));
  }

  const dot = position && offsetOf(position, centre);
  return (
    <div
      role="application"
      aria-label={label}
      tabIndex={isCovered ? -1 : 0}
      onPointerDown={takeHold}
      onPointerMove={event => setCentre(draggedTo(event) ?? centre)}
      onLostPointerCapture={letGo}
      onKeyDown={answerKey}
      style={mapStyle}
    >
      <StreetPlan isDark={isDark} {...offsetOf(initialRegion, centre)} />
      {dot && <div style={{ ...dotStyle, transform: `translate(${dot.x}px, ${dot.y}px)` }} />}
    </div>
  );
}

const mapStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  outlineOffset: -2,
  cursor: 'grab',
  touchAction: 'none',
  userSelect: 'none',
};

const dotStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: 12,
  height: 12,
  margin: 'auto',
  border: '2px solid white',
  borderRadius: '50%',
  background: '#1A8CFF',
  boxShadow: '0 0 0 10px rgba(26, 140, 255, 0.18)',
};
