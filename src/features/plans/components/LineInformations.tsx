import { currentTheme } from '@/config/themes';
import { brandTextColor, Text, useThemeColors } from '@/kit';
import { getDaysLeft } from '@/services/format/days';

interface LineInformationsProps {
  daysLeft?: number | null;
  date: string;
  isModeOn: boolean;
}

/** The days that a line has left, and the date on which they end. */
export function LineInformations({ daysLeft, date, isModeOn }: LineInformationsProps) {
  const { dark } = useThemeColors();
  // Orange can't be read on white.
  const warning = dark ? currentTheme.orange : '#B45309';
  if (daysLeft == null) return null;
  return (
    <Text medium size={20} textAlign="center" color={isModeOn ? brandTextColor(dark) : warning}>
      {`${getDaysLeft(daysLeft, true)} ${date}`}
    </Text>
  );
}
