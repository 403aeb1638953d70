import { currentTheme } from '@/config/themes';

import { useThemeColors } from '../theme/ThemeColors';
import { IconRound } from './IconRound';

const glyphs = { failed: 'wrong', warning: 'exclamation-mark', pending: 'pending' } as const;

/** The round status icon above a `Notice`, or above the message that a list couldn't be loaded. */
export function StatusEmblem({ status, compact }: { status: keyof typeof glyphs; compact?: boolean }) {
  const { colors } = useThemeColors();
  const isPending = status === 'pending';
  return (
    <IconRound
      name={glyphs[status]}
      size={compact ? 24 : 51}
      bgSize={compact ? 42 : 94}
      gradient={isPending}
      bgColor={isPending ? currentTheme.gradient.ombrelBlue : colors.textLightGray}
    />
  );
}
