import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import type { ReactNode } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

export interface GlyphProps {
  size: number;
  color: string;
  strokeWidth: number;
}

function Drawing({ size, strokeWidth, children }: GlyphProps & { children: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" strokeWidth={strokeWidth} strokeLinecap="round">
      {children}
    </Svg>
  );
}

/** Fills its box: a size of 5 is a dot of 5 points. */
export const Dot = (props: GlyphProps) => (
  <Drawing {...props}>
    <Circle cx={12} cy={12} r={12} fill={props.color} />
  </Drawing>
);

export const InfoMark = (props: GlyphProps) => (
  <Drawing {...props}>
    <Path d="M12 11v9" stroke={props.color} />
    <Circle cx={12} cy={5} r={1.6} fill={props.color} />
  </Drawing>
);

/** The tip touches the lower edge of the box, as it marks the centre of the delivery map. */
export const Pin = (props: GlyphProps) => (
  <Drawing {...props}>
    <Path
      fill={props.color}
      fillRule="evenodd"
      d="M12 24S3.5 15.2 3.5 8.8a8.5 8.5 0 0 1 17 0C20.5 15.2 12 24 12 24Zm0-18.4a3.2 3.2 0 1 0 0 6.4 3.2 3.2 0 0 0 0-6.4Z"
    />
  </Drawing>
);

export const ChosenCircle = (props: GlyphProps) => (
  <Drawing {...props}>
    <Circle cx={12} cy={12} r={10} stroke={props.color} />
    <Circle cx={12} cy={12} r={5} fill={props.color} />
  </Drawing>
);

export const CheckedCart = (props: GlyphProps) => (
  <ShoppingCart {...props}>
    <Path d="m10.3 9.6 1.8 1.8 3.6-3.6" stroke={props.color} />
  </ShoppingCart>
);
