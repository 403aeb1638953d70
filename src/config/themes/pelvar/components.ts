import type { ColorStops } from '../types';
import { gray, palette } from './palette';

const solid = (color: string): ColorStops => [color, color, color];

export const componentColors = {
  frame: {
    backgroundColor: 'white',
  },
  clearButtonColor: '#DDDDDD',
  emptyInboxColor: gray.light,
  emptyTextColor: gray.normalLight,
  signUpStatusBarStyle: 'light-content' as const,
  headerBackgroundColor: palette.primaryColor,
  headerTextColor: palette.primaryColor,
  dashboardHeaderTextColor: palette.overPrimaryColor,
  internationalPullToRefreshColor: palette.errorColor,
  modeOffNoSubscription: palette.errorColor,
  signUpTextColor: palette.primaryColor,
  signUpDarkTextColor: gray.normal,
  signUpInputTextColor: palette.secondaryColor,
  signUpIconColor: palette.primaryColor,
  signUpPDPALinkColor: palette.secondaryColor,
  iosInputSelectionColor: palette.secondaryColor,
  walletColor: '#eeeeee',
  roamingIconColor: palette.primaryColor,
  slidersColor: palette.secondaryColor,
  bottomPanelBorderColor: gray.light,
  onboarding: {
    bulletPointColor: palette.primaryColor,
    chosenBulletColor: palette.primaryColor,
  },
  errorToast: {
    background: '#FAD28A',
    iconAndType: '#C79233',
    title: '#C79233',
    text: gray.darkGray,
  },
  messageToast: {
    background: gray.border,
    iconAndType: gray.fiord,
    title: gray.darkGray,
    text: gray.darkGray,
  },
};

export const passwordStrength = { error: '#B3133E', warning: '#F6B11D', notice: '#94C682', ok: '#58C3B7' };

export const buttons = {
  PRIMARY: { backgroundColors: solid(palette.primaryColor), textColor: 'white' },
  SECONDARY: {
    backgroundColor: palette.overPrimaryColor,
    borderColor: palette.primaryColor,
    textColor: palette.primaryColor,
  },
  SUCCESS: { backgroundColors: solid(palette.primaryColor), textColor: 'white' },
  DEFAULT: { backgroundColors: solid('white'), borderColor: '#ABABAB', textColor: '#ABABAB' },
  borderRadius: 100,
};
