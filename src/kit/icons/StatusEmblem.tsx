import { currentTheme } from '@/config/themes';

import { useThemeColors } from '../theme/ThemeColors';
import { IconRound } from './IconRound';

const glyphs = { failed: 'wrong', warning: 'exclamation-mark', pending: 'pending' } as const;

/** The large disc above a `Notice`. */
export function StatusEmblem({ status }: { status: keyof typeof glyphs }) {
  const { colors } = useThemeColors();
  const isPending = status === 'pending';
  return (
    <IconRound
      name={glyphs[status]}
      size={51}
      bgSize={94}
      gradient={isPending}
      bgColor={isPending ? currentTheme.gradient.ombrelBlue : colors.textLightGray}
    />
  );
}
