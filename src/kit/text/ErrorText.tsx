import { alarmColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { useAnnouncement } from './LiveRegion';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

/** The error message of a field or a form. Screen readers say it when it appears. */
export function ErrorText({ text, ...rest }: Omit<VelmoraTextProps, 'children'> & { text?: string }) {
  const { dark } = useThemeColors();
  useAnnouncement(text);

  if (!text) return null;
  return (
    <VelmoraText role="alert" aria-live="assertive" size={13} color={alarmColor(dark)} {...rest}>
      {text}
    </VelmoraText>
  );
}
