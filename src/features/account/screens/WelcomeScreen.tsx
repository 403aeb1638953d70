import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { startActivation } from '@/features/activation/state';
import { t } from '@/i18n';
import { ActivityIndicator, CS, FullButton, Link, useThemeColors } from '@/kit';
import { FormatService } from '@/services/format';
import { navigate, resetToHome } from '@/services/navigation';
import { resetCustomerData, useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';
import { canActivateWhenSignedOut, hasDeveloperTools } from '@/services/switches';

import { LanguagePicker, LogoPage } from '../components';
import { isLoggedInSelector } from '../state';

const HOLD_FOR_STYLE_GUIDE = 3800;
const HEIGHTS = { frame: 24 + 44 + 24, button: 62, links: 56 };

function AccountLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Link
      text={text}
      onPress={onPress}
      onLongPress={hasDeveloperTools() ? () => navigate('styleGuide') : undefined}
      delayLongPress={HOLD_FOR_STYLE_GUIDE}
      activeOpacity={0.6}
      style={styles.link}
      contentContainerStyle={styles.linkTarget}
    />
  );
}

function Welcome() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const isInitializingSignUp = useIsLoading('initSignUp');

  function orderSim() {
    dispatch(resetCustomerData());
    navigate('signUp');
  }

  function activateSim() {
    dispatch(resetCustomerData());
    dispatch(startActivation({ purpose: 'newLine' }));
  }

  const canOrder = Boolean(AppConfig.canOrderSIM);
  const canActivate = canActivateWhenSignedOut();
  const buttonCount = Number(canOrder) + Number(canActivate);

  return (
    <>
      <LogoPage
        title={FormatService.formatGreetings()}
        description={t('WelcomeScreen.subtitle')}
        contentHeight={HEIGHTS.frame + buttonCount * HEIGHTS.button + HEIGHTS.links}
      >
        <View style={styles.choices}>
          {canOrder && <FullButton gradient text={t('signUp')} onPress={orderSim} />}
          {canActivate && <FullButton gradient text={t('WelcomeScreen.activate')} onPress={activateSim} />}
          {platform.isPhone && (
            <View style={styles.links}>
              <AccountLink text={t('signInText')} onPress={() => navigate('login')} />
              <View style={[styles.separator, { backgroundColor: colors.textLightGray }]} />
              <AccountLink text={t('registerNow')} onPress={() => navigate('signUp', { screen: 'createAccount' })} />
            </View>
          )}
        </View>
        <LanguagePicker />
      </LogoPage>
      {isInitializingSignUp && (
        <View style={styles.cover}>
          <ActivityIndicator size="large" color={currentTheme.white} />
        </View>
      )}
    </>
  );
}

function WayHome() {
  const dispatch = useAppDispatch();
  const isSigningIn = useIsLoading('login');
  useFocusEffect(
    useCallback(() => {
      if (!isSigningIn) dispatch(resetToHome());
    }, [dispatch, isSigningIn]),
  );
  return null;
}

/**
 * The welcome page. A customer who has signed in since she opened it and now comes back is sent home, as the buttons on
 * this page would end her session.
 */
export function WelcomeScreen() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const [wasGuest] = useState(!isLoggedIn);
  return wasGuest && isLoggedIn ? <WayHome /> : <Welcome />;
}

const styles = StyleSheet.create({
  choices: { flexGrow: 1, justifyContent: 'center', gap: 12, marginBottom: 12 },
  links: { flexDirection: 'row', alignItems: 'center' },
  link: { ...CS.textBold, ...CS.textUppercase, fontSize: 14 },
  linkTarget: { flexGrow: 1, paddingHorizontal: 8 },
  separator: { width: 1, height: 20 },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: currentTheme.overlay,
  },
});
