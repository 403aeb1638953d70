import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { WebPage } from '@/device/phone/WebPage';
import { MessageBackdrop } from '@/features/dashboard/components';
import { t, translator } from '@/i18n';
import { ActivityIndicator, FooterPage, GradientPage } from '@/kit';
import { fetchHelpCentreAddress } from '@/services/chat';
import { HandleErrorService } from '@/services/errors';
import type { ScreenProps } from '@/services/navigation';

import { articleLanguageOf } from '../../state';
import { helpCentre } from '../content/links';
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

function communityBeyond(start: string) {
  const configured = helpCentre();
  return platform.os === 'ios' && configured
    ? configured
    : `${start}/${articleLanguageOf(translator.locale)}#community`;
}

/** The sign-on ends on the help centre's first page. From there the view opens the page that was asked for, once. */
function afterLoad(visit: Visit, loadedUrl: string, pageBeyond: (start: string) => string | undefined): Visit {
  // A phone reports the end of a load after a failure, too.
  if (visit.step !== 'open') return visit;
  // While the platform signs the customer in, the view may load pages of the platform and of the help desk. The help
  // centre may have any domain, so the app knows it by its path: "/hc", often followed by a language.
  const start = /^[^?#]*?\/hc(?=[/?#]|$)/.exec(loadedUrl)?.[0];
  const isSignedOn = start !== undefined && !/^[^#]*[?&]channel(=|&|#|$)/.test(loadedUrl);
  const next = isSignedOn && !visit.hasSwitched ? pageBeyond(start) : undefined;
  // The spinner ends in both cases: if only the address's fragment changes, the view reports no second load.
  return { ...visit, isLoading: false, ...(next && { url: next, hasSwitched: true }) };
}

const nowhere = () => undefined;

/**
 * The pages that the route's param `page` can name. `beyond` is where the customer goes once she is signed in, and
 * `forGuests` is what she sees if the platform doesn't sign her in.
 */
const PAGES = {
  community: { titleKey: 'HelpCenter.community', beyond: communityBeyond, forGuests: nowhere },
  home: { titleKey: 'help', beyond: nowhere, forGuests: helpCentre },
} as const;

function FramedHelpCentre({ navigation, route }: ScreenProps) {
  const [visit, setVisit] = useState<Visit>({ step: 'signingOn' });
  const { titleKey, beyond, forGuests } = PAGES[route.params?.page === 'home' ? 'home' : 'community'];
  const title = t(titleKey);

  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const isSigningOn = visit.step === 'signingOn';
  useEffect(() => {
    if (!isSigningOn) return;
    fetchHelpCentreAddress().then(
      url => {
        const address = url ?? forGuests();
        setVisit(address ? { step: 'open', url: address, isLoading: true, hasSwitched: false } : { step: 'failed' });
      },
      error => setVisit(failedWith(error)),
    );
  }, [isSigningOn, forGuests]);

  if (visit.step === 'failed') {
    return <MessageBackdrop errorMessage={visit.message} fetchData={() => setVisit({ step: 'signingOn' })} />;
  }
  return (
    <GradientPage>
      <View style={styles.paper}>
        {visit.step === 'open' && (
          <WebPage
            url={visit.url}
            title={title}
            forgetsSession
            onLoad={loadedUrl => setVisit(current => afterLoad(current, loadedUrl, beyond))}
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
export const CommunityCenter = (props: ScreenProps) =>
  platform.isPhone ? (
    <FramedHelpCentre {...props} />
  ) : (
    <FooterPage>
      <HelpCentreLink />
    </FooterPage>
  );

const styles = StyleSheet.create({ paper: { flex: 1, backgroundColor: currentTheme.white } });
