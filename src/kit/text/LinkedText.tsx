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
  /** The address comes from the text: whether it is safe to open is the caller's to decide. */
  onPressLink: (address: string) => void;
  /** The words that stand for an address. Without any, it is shown as it was written. */
  wordingOf?: (address: string) => string | undefined;
}

/** The finder knows every top-level domain, which is too much for the first script. Until it comes, a text is plain. */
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
