/*
 * Checks the invitation code from a link and tells the customer whether it is valid.
 * `FriendInvitation` takes the code from the route and mounts `Verdict` only if there is one.
 * `Verdict` dispatches the check and follows its progress through the state that
 * `landingStateSelector` derives for that code. It shows a spinner, a retry button or the verdict.
 */
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { t } from '@/i18n';
import {
  ActivityIndicator,
  CS,
  EmphasizedSubText,
  FullButton,
  LiveRegion,
  pageColumn,
  PageHeading,
  SecondaryFullButton,
  SIZE,
  Text,
  useAnnouncement,
  useThemeColors,
} from '@/kit';
import { back, reset, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { godchildDataAmountSelector, refusalReasonSelector, verifyGodfather } from '../../state';
import { askOnceMore, landingStateSelector } from './landingState';
import { ReferralHeader } from './ReferralHeader';
import { welcomeText } from './texts';

function Verdict({ code }: { code: string }) {
  const dispatch = useAppDispatch();
  const state = useAppSelector(root => landingStateSelector(root, code));
  const amount = useAppSelector(godchildDataAmountSelector);
  const reason = useAppSelector(refusalReasonSelector);
  // Layout effects run before the passive effect below, so on mount the check is dispatched ahead
  // of any `askOnceMore`. `void` drops the result of the dispatch, which React would otherwise
  // take for a cleanup function.
  useLayoutEffect(() => void dispatch(verifyGodfather(code)), [dispatch, code]);
  // Runs again whenever the state changes, so a code that falls back to `unasked` while the page
  // is open is asked about again. The spinner covers that state too.
  useEffect(() => {
    if (state === 'unasked') dispatch(askOnceMore(code));
  }, [dispatch, code, state]);

  // Must stay above the early returns, as React needs the same hooks in the same order on every
  // render.
  useAnnouncement(state === 'unchecked' ? t('SignUp.FriendInvitation.unchecked') : '');

  if (state === 'checking' || state === 'unasked') return <ActivityIndicator size="large" />;
  if (state === 'unchecked') {
    return (
      <>
        <Text gray size={18} textAlign="center">
          {t('SignUp.FriendInvitation.unchecked')}
        </Text>
        <SecondaryFullButton
          medium
          text={t('tryAgain')}
          onPress={() => dispatch(verifyGodfather(code))}
          marginStyle={styles.retry}
        />
      </>
    );
  }
  // There are three outcomes. A valid code gets the welcome text with the data amount. A refusal
  // with a reason shows that reason alone as the title, and one without a reason gets the general
  // title and a second text.
  const [title, text] =
    state === 'valid'
      ? [t('SignUp.FriendInvitation.text'), welcomeText(amount)]
      : // A valid code may still be refused for this customer.
        [reason ?? t('SignUp.FriendInvitation.invalid'), reason ? '' : t('SignUp.FriendInvitation.invalidSecondText')];
  return (
    <>
      <PageHeading gray size={20} textAlign="center">
        {title}
      </PageHeading>
      <EmphasizedSubText gray size={18} text={text} emphStyle={styles.bonus} style={styles.text} />
    </>
  );
}

/**
 * The page that the link in an invitation opens. The code and the platform's verdict stay in the store for a later
 * order.
 */
export function FriendInvitation({ route }: ScreenProps) {
  const { colors } = useThemeColors();
  // Route parameters can be missing or of another type, and both cases count as no code.
  const code = typeof route.params?.code === 'string' ? route.params.code : '';
  // Without a code there is nothing to check, so the sign-up page replaces the whole navigation
  // state and the customer can't come back here.
  useEffect(() => {
    if (!code) reset({ routes: [{ name: 'signUp' }] });
  }, [code]);

  // The live region is there before the verdict appears inside it, so that screen readers can
  // notice the change.
  return (
    <SafeAreaView edges={['bottom']} style={[CS.flex, { backgroundColor: colors.background }]}>
      <ScrollView tabIndex={0} bounces={false} contentContainerStyle={styles.page}>
        <ReferralHeader />
        <LiveRegion style={styles.verdict}>{!!code && <Verdict code={code} />}</LiveRegion>
      </ScrollView>
      <FullButton gradient text={t('ok')} onPress={back} marginStyle={styles.ok} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  verdict: { ...pageColumn, flexGrow: 1, justifyContent: 'center', gap: 12, paddingVertical: 16 },
  text: { textAlign: 'center', lineHeight: SIZE(26, 'text') },
  bonus: { fontWeight: '600' },
  retry: { alignSelf: 'center', width: 200 },
  ok: { ...pageColumn, paddingTop: 12, paddingBottom: 16 },
});
