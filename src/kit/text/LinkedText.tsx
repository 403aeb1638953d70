import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { onKeys } from '../buttons/keys';
import { CommonStyles } from '../theme/CommonStyles';
import { brandTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import type { TextRun } from './splitLinks';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

type Splitter = (text: string) => TextRun[];

interface LinkedTextProps extends Omit<VelmoraTextProps, 'children'> {
  text: string;
  /** The address comes from the text: whether it is safe to open is the caller's to decide. */
  onPressLink: (address: string) => void;
  /** The words that stand for an address. Without any, it is shown as it was written. */
  wordingOf?: (address: string) => string | undefined;
}

let loaded: Splitter | undefined;

/** The finder knows every top-level domain, which is too much for the first script. Until it comes, a text is plain. */
function useSplitter() {
  const [split, setSplit] = useState(() => loaded);
  useEffect(() => {
    if (split) return;
    import('./splitLinks').then(
      ({ splitLinks }) => {
        loaded = splitLinks;
        setSplit(() => splitLinks);
      },
      error => console.info('The links of a text could not be found', error),
    );
  }, [split]);
  return split;
}

/** A text in which web addresses, mail addresses and the app's own links can be pressed. */
export function LinkedText({ text, onPressLink, wordingOf, ...rest }: LinkedTextProps) {
  const { dark } = useThemeColors();
  const runs: TextRun[] = useSplitter()?.(text) ?? [{ text }];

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
