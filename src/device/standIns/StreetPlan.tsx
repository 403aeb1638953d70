import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, G, Path, Pattern, Rect } from 'react-native-svg';

const TILE = 640;

const inks = {
  light: { land: '#EEF0EA', house: '#DFE2DA', park: '#CBE6C3', water: '#B5DDF2', road: '#FFFFFF', main: '#FFE9A3' },
  dark: { land: '#26343F', house: '#2F404D', park: '#274A41', water: '#1C4660', road: '#4A5C6A', main: '#77704A' },
};

// Each line that leaves the tile at one edge goes on at the opposite edge, so that the tiles fit together.
const STREETS = 'M0 80H640M0 400H640M0 560H640M80 0V640M240 0V640M560 0V640M80 160H240M400 320H560M160 400V560';
const MAIN_ROADS = 'M0 240H640M400 0V640';
const RIVER = 'M0 620C120 620 160 596 280 600S520 620 640 620';

const HOUSES = [
  [100, 98, 56, 44],
  [166, 98, 56, 44],
  [100, 178, 122, 40],
  [262, 100, 50, 116],
  [322, 100, 56, 52],
  [322, 162, 56, 54],
  [422, 100, 118, 48],
  [422, 158, 54, 58],
  [486, 158, 54, 58],
  [262, 264, 116, 54],
  [262, 328, 52, 54],
  [324, 328, 54, 54],
  [422, 264, 118, 38],
  [422, 338, 118, 44],
  [98, 420, 44, 122],
  [178, 420, 44, 56],
  [178, 486, 44, 56],
  [262, 420, 116, 122],
  [0, 264, 60, 118],
  [580, 264, 60, 118],
  [100, 12, 122, 50],
  [422, 12, 118, 50],
];

interface StreetPlanProps {
  isDark: boolean;
  /** How far the plan is shifted, in points. */
  x?: number;
  y?: number;
}

/** The endless streets of an invented town. They fill the parent. */
export function StreetPlan({ isDark, x = 0, y = 0 }: StreetPlanProps) {
  const id = `plan${useId().replace(/\W/g, '')}`;
  const ink = inks[isDark ? 'dark' : 'light'];
  return (
    <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Pattern id={id} patternUnits="userSpaceOnUse" x={x % TILE} y={y % TILE} width={TILE} height={TILE}>
        <Rect width={TILE} height={TILE} fill={ink.land} />
        {HOUSES.map(([left, top, width, height]) => (
          <Rect key={`${left} ${top}`} x={left} y={top} width={width} height={height} rx={5} fill={ink.house} />
        ))}
        <Rect x={98} y={264} width={124} height={118} rx={14} fill={ink.park} />
        <Rect x={422} y={420} width={118} height={122} rx={14} fill={ink.park} />
        <Circle cx={490} cy={490} r={28} fill={ink.water} />
        <G fill="none">
          <Path d={RIVER} stroke={ink.water} strokeWidth={26} />
          <Path d={STREETS} stroke={ink.road} strokeWidth={14} />
          <Path d={MAIN_ROADS} stroke={ink.main} strokeWidth={22} />
        </G>
      </Pattern>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
