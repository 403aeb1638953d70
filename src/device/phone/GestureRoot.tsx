import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

/** The outermost view. In a browser the app uses no gestures, so the gesture library's 50 KB stay out of the script. */
export const GestureRoot: ComponentType<ViewProps> = View;
