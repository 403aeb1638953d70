export { ToastView as Toast } from './modals/ToastView';

export { RtlView } from './rtl/RtlView';
export { SIZE } from './sizes';
export { DateTimeLabel } from './text/DateTimeLabel';
export { VelmoraText as Text } from './text/VelmoraText';
export { CommonStyles as CS } from './theme/CommonStyles';
export { useFrame } from './theme/frame';
export { useThemeColors } from './theme/ThemeColors';
