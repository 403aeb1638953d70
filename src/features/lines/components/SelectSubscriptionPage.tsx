import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentSubscriptionSelector, visibleSubscriptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, ListState, StepProgressBar, Text } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { useAppSelector } from '@/services/store';

import { LineCard } from './LineCard';

export interface SelectSubscriptionPageProps {
  /** By default, the active and the suspended lines. */
  subscriptions?: readonly FormattedSubscription[];
  /** Makes a line current. */
  select: (subscription: FormattedSubscription) => void;
  /** The line that becomes current when the page opens. By default, the first of the list. */
  firstLine?: FormattedSubscription;
  /** Adds a button for a new line. The function must make sure that no line is current. */
  onCreateNewLine?: () => void;
  progress?: { step: number; total: number };
  /** Shown at the foot, below the chosen line's number. */
  buttons?: ReactNode;
}

/** Lets the customer choose the current line. */
export function SelectSubscriptionPage(props: SelectSubscriptionPageProps) {
  const { select, onCreateNewLine, progress, buttons } = props;
  const subscriptions = useAppSelector(state => props.subscriptions ?? visibleSubscriptionsSelector(state));
  const current = useAppSelector(currentSubscriptionSelector);

  const firstLine = props.firstLine ?? subscriptions[0];
  const selectFirst = useEffectEvent(() => firstLine && select(firstLine));
  // If a link opened the page, the lines are loaded after it.
  const hasLines = firstLine !== undefined;
  useEffect(() => void selectFirst(), [hasLines]);

  return (
    <FooterPage
      header={progress && <StepProgressBar {...progress} />}
      contentContainerStyle={styles.list}
      footer={
        <>
          <View accessible testID="chosenLine" style={styles.chosen}>
            <Text bold gray uppercase size={13}>
              {t('yourLine')}
            </Text>
            <Text bold gray size={18}>
              {current?.line.number || '-'}
            </Text>
          </View>
          {buttons}
        </>
      }
    >
      {!hasLines && !onCreateNewLine && (
        <ListState status="empty" emptyGlyph="sim-card" emptyText={t('LineSelector.noLinesYet')} />
      )}
      <View role="radiogroup" aria-label={t('selectALine')} style={styles.list}>
        {subscriptions.map(subscription => (
          <LineCard
            key={subscription.ouid}
            subscription={subscription}
            selected={subscription.ouid === current?.ouid}
            onPress={() => select(subscription)}
          />
        ))}
      </View>
      {onCreateNewLine && (
        <FullButton
          gradient={!current}
          secondaryButtonColors={!!current}
          text={t('SignUp.SelectSubscriptionToActivatePage.createLine')}
          onPress={onCreateNewLine}
        />
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  list: { gap: 20 },
  chosen: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
});
