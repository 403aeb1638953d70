import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { currentSubscriptionSelector, isSubscriptionVisible, phoneNumberOf } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, FullButton, IconRound, Illustration, Notice, PostRequestModal } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { useAppSelector, useIsLoading } from '@/services/store';

import { LineCard, OnceLinesAreKnown } from '../../components';
import { TerminationDialog } from './TerminationDialog';

function Termination({ subscription }: { subscription: FormattedSubscription }) {
  const isTerminating = useIsLoading('terminateSuccess');
  const [isAsking, setAsking] = useState(false);
  return (
    <FooterPage
      footer={
        <FullButton
          destructiveColors
          text={t('Dashboard.LineTermination.terminate')}
          isLoading={isTerminating}
          onPress={() => setAsking(true)}
        />
      }
    >
      <Notice
        visual={
          <IconRound name="terminate" size={36} bgSize={72} gradient bgColor={currentTheme.gradient.pastelBlue} />
        }
        title={t('Dashboard.LineTermination.terminationConfirmationTitle')}
        text={t('Dashboard.LineTermination.lineTerminationIsFinal')}
        style={styles.warning}
      />
      <LineCard subscription={subscription} />
      <TerminationDialog visible={isAsking} number={phoneNumberOf(subscription)} onClose={() => setAsking(false)} />
    </FooterPage>
  );
}

/** Lets the customer end the current line for good. */
export function LineTermination() {
  const subscription = useAppSelector(currentSubscriptionSelector);
  const isTerminating = useIsLoading('terminateSuccess');
  return (
    <OnceLinesAreKnown>
      {subscription && isSubscriptionVisible(subscription) ? (
        <Termination subscription={subscription} />
      ) : (
        <FooterPage>
          <Notice
            visual={<Illustration source={currentTheme.terminationImage} side={220} />}
            text={t('Dashboard.LineTermination.noLineToTerminate')}
          />
        </FooterPage>
      )}
      <PostRequestModal isLoading={isTerminating} />
    </OnceLinesAreKnown>
  );
}

const styles = StyleSheet.create({
  warning: { flexGrow: 0, paddingTop: 12, paddingBottom: 32 },
});
