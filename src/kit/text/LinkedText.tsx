import { Text } from 'react-native';

import { onDemand } from '@/services/onDemand';

import { onKeys } from '../buttons/keys';
import { CommonStyles } from '../theme/CommonStyles';
import { brandTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import type { TextRun } from './splitLinks';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

interface LinkedTextProps extends Omit<VelmoraTextProps, 'children'> {
  text: string;
  /** The address comes from the text, so the caller must decide whether it is safe to open. */
  onPressLink: (address: string) => void;
  /** Returns the words to show for an address, or undefined to show it as it was written. */
  wordingOf?: (address: string) => string | undefined;
}

/** Loaded on demand: its list of top-level domains is too big for the first script. Until then links are plain text. */
const useSplitter = onDemand(() => import('./splitLinks'));

/** A text in which web addresses, mail addresses and the app's own links can be pressed. */
export function LinkedText({ text, onPressLink, wordingOf, ...rest }: LinkedTextProps) {
  const { dark } = useThemeColors();
  const runs: TextRun[] = useSplitter().module?.splitLinks(text) ?? [{ text }];

  return (
    <VelmoraText {...rest}>
      {runs.map(({ text: run, address }, position) => {
        if (!address) return run;
        const open = () => onPressLink(address);
        return (
          <Text
            key={position}
            role="link"
            onPress={open}
            {...onKeys({ Enter: open })}
            style={[CommonStyles.textBold, CommonStyles.textLink, { color: brandTextColor(dark) }]}
          >
            {wordingOf?.(address) ?? run}
          </Text>
        );
      })}
    </VelmoraText>
  );
}
