import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { WebPage } from '@/device/phone/WebPage';
import { MessageBackdrop } from '@/features/dashboard/components';
import { t, translator } from '@/i18n';
import { ActivityIndicator, FooterPage, GradientPage } from '@/kit';
import { fetchHelpCentreAddress } from '@/services/chat';
import { HandleErrorService } from '@/services/errors';

import { articleLanguageOf } from '../../state';
import { HelpCentreLink } from '../HelpCentreLink';

type Visit =
  | { step: 'signingOn' }
  | { step: 'failed'; message?: string }
  | { step: 'open'; url: string; isLoading: boolean; hasSwitched: boolean };

/**
 * With a fallback text, the error isn't reported: it may contain the sign-on address, which signs in anyone who has it.
 */
const failedWith = (error: unknown): Visit => ({
  step: 'failed',
  message: HandleErrorService.getErrorMessage(error, () => t('error.webError')),
});

function communityBeyond(loadedUrl: string) {
  const { locale } = translator;
  const configured = AppConfig.FAQ_URLS?.COMMUNITY[locale === 'en' ? 'en' : 'ms'];
  return platform.os === 'ios' && configured ? configured : `${loadedUrl}/${articleLanguageOf(locale)}#community`;
}

/** The sign-on ends on the help centre's first page. From there the view opens the community, once. */
function afterLoad(visit: Visit, loadedUrl: string): Visit {
  // A phone reports the end of a load after a failure, too.
  if (visit.step !== 'open') return visit;
  const staysHere = visit.hasSwitched || /^[^#]*[?&]channel(=|&|#|$)/.test(loadedUrl);
  // The spinner ends in both cases: if only the address's fragment changes, the view reports no second load.
  return { ...visit, isLoading: false, ...(!staysHere && { url: communityBeyond(loadedUrl), hasSwitched: true }) };
}

function FramedCommunity() {
  const [visit, setVisit] = useState<Visit>({ step: 'signingOn' });

  const isSigningOn = visit.step === 'signingOn';
  useEffect(() => {
    if (!isSigningOn) return;
    fetchHelpCentreAddress().then(
      url => setVisit(url ? { step: 'open', url, isLoading: true, hasSwitched: false } : { step: 'failed' }),
      error => setVisit(failedWith(error)),
    );
  }, [isSigningOn]);

  if (visit.step === 'failed') {
    return <MessageBackdrop errorMessage={visit.message} fetchData={() => setVisit({ step: 'signingOn' })} />;
  }
  return (
    <GradientPage>
      <View style={styles.paper}>
        {visit.step === 'open' && (
          <WebPage
            url={visit.url}
            title={t('HelpCenter.community')}
            forgetsSession
            onLoad={loadedUrl => setVisit(current => afterLoad(current, loadedUrl))}
            onError={error => setVisit(failedWith(error))}
          />
        )}
        {(visit.step === 'signingOn' || visit.isLoading) && (
          <ActivityIndicator
            size="large"
            color={currentTheme.gray.dark}
            style={[StyleSheet.absoluteFill, styles.paper]}
          />
        )}
      </View>
    </GradientPage>
  );
}

/** The help desk's pages don't allow a browser to show them in a frame, so the web build has a link to them. */
export const CommunityCenter = () =>
  platform.isPhone ? (
    <FramedCommunity />
  ) : (
    <FooterPage>
      <HelpCentreLink />
    </FooterPage>
  );

const styles = StyleSheet.create({ paper: { flex: 1, backgroundColor: currentTheme.white } });
