import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';

import { FullButton } from '../buttons/FullButton';
import { Icon, type GlyphName } from '../icons/Icon';
import { StatusEmblem } from '../icons/StatusEmblem';
import { VelmoraText } from '../text/VelmoraText';
import { Shimmer } from './Shimmer';

export type ListStatus = 'loading' | 'failed' | 'empty';

export interface ListStateProps {
  status: ListStatus;
  /** How many rows the list will probably have, and their height and gap in points. */
  placeholders?: { count: number; height: number; gap?: number };
  emptyText?: string;
  emptyGlyph?: GlyphName;
  failedText?: string;
  onRetry?: () => void;
  /** For a list that is only one part of its page. */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

const USUAL_ROWS = { count: 5, height: 64 };

/** Takes the place of a list's rows while the first read runs, after that read has failed, or if the list is empty. */
export function ListState(props: ListStateProps) {
  const { status, emptyText, emptyGlyph = 'empty-inbox', failedText, onRetry, compact, style } = props;

  if (status === 'loading') {
    const { count, height, gap = 12 }: ListStateProps['placeholders'] = props.placeholders ?? USUAL_ROWS;
    return (
      <View accessible role="progressbar" aria-label={t('loading')} style={[{ gap }, style]}>
        {Array.from({ length: count }, (_, row) => (
          <Shimmer key={row} height={height} />
        ))}
      </View>
    );
  }

  const hasFailed = status === 'failed';
  return (
    <View style={[styles.notice, compact && styles.compact, style]}>
      {hasFailed ? (
        <StatusEmblem status="warning" compact={compact} />
      ) : (
        <Icon name={emptyGlyph} size={compact ? 40 : 80} color={currentTheme.primaryColor} />
      )}
      <VelmoraText gray role={hasFailed ? 'alert' : undefined} textAlign="center" style={styles.text}>
        {hasFailed ? (failedText ?? t('error.unreadable')) : emptyText}
      </VelmoraText>
      {hasFailed && (
        <FullButton medium gradient text={t('tryAgain')} onPress={() => onRetry?.()} marginStyle={styles.button} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 32 },
  compact: { flexGrow: 0, gap: 12, paddingVertical: 20 },
  text: { maxWidth: 280, lineHeight: 21 },
  button: { width: '100%', maxWidth: 200 },
});
