export { ToastView as Toast } from './modals/ToastView';

export { RtlView } from './rtl/RtlView';
export { SIZE } from './sizes';
export { DateTimeLabel } from './text/DateTimeLabel';
export { VelmoraText as Text } from './text/VelmoraText';
export { CommonStyles as CS } from './theme/CommonStyles';
export { useFrame } from './theme/frame';
export { useThemeColors } from './theme/ThemeColors';
export { Button, type ButtonProps } from './buttons/Button';
export { touchArea } from './buttons/touchArea';
export { HeaderIcon } from './icons/HeaderIcon';
export { Icon } from './icons/Icon';
export { IconBadge } from './icons/IconBadge';
export { isGlyphName, type GlyphName } from './icons/IconGlyphSet';
export { IconRound } from './icons/IconRound';
export { brandTextColor, readableOn, type Fill } from './theme/readable';
export { Surface } from './theme/Surface';
