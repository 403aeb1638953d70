import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

/** The outermost view. Nothing in a browser uses the gesture system, so its 50 KB stay out of the script. */
export const GestureRoot: ComponentType<ViewProps> = View;
