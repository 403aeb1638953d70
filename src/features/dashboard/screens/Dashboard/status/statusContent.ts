import type { ImageSourcePropType } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { getDaysLeftBeforeDate, getRenewalDate } from '@/services/format/days';

import type { LineStatus } from './lineStatus';

export type StatusAction =
  | 'reload'
  | 'checkIdStatus'
  | 'askToUnsuspend'
  | 'openHelpCenter'
  | 'reactivate'
  | 'activateSim'
  | 'continueActivation'
  | 'openOrders'
  | 'installEsim'
  | 'getHelp';

export interface StatusContent {
  readonly picture: ImageSourcePropType;
  readonly title: string;
  readonly text?: string;
  readonly button?: { readonly text: string; readonly action: StatusAction };
}

interface Circumstances {
  dark: boolean;
  terminationDate: number | null;
}

function countdown(terminationDate: number | null) {
  if (terminationDate === null) return { title: t('Dashboard.Plan.shortPlanLineOff') };
  const days = Math.min(getDaysLeftBeforeDate(terminationDate), AppConfig.terminationDays);
  const value = AppConfig.terminationDays - days;
  const date = getRenewalDate(terminationDate, 'DD MMMM YYYY');
  // These keys have no plural forms, as label files replace them with plain texts.
  return {
    title: t(`Dashboard.Orders.${value === 1 ? 'modeOffTitleOneDay' : 'modeOffTitle'}`, { value }),
    text: t(`Dashboard.Orders.${days === 1 ? 'modeOffTextOneDay' : 'modeOffText'}`, { days, date }),
  };
}

/** What the status card says in each state, and its button. */
export const statusContent: Record<LineStatus, (circumstances: Circumstances) => StatusContent> = {
  unknown: ({ dark }) => ({
    picture: dark ? currentTheme.noSIMWhite : currentTheme.noSIM,
    title: t('error.serverError'),
    text: t('error.sorry'),
    button: { text: t('tryAgain'), action: 'reload' },
  }),
  identityCheck: () => ({
    picture: currentTheme.IDStatus,
    title: t('Dashboard.Orders.checkIDTitle'),
    text: t('Dashboard.Orders.checkIDText'),
    button: { text: t('SignUp.ConfirmPersonalInfo.idVerificationFailed.checkStatus'), action: 'checkIdStatus' },
  }),
  suspendedByCustomer: () => ({
    picture: currentTheme.modeOff,
    title: t('Dashboard.SuspensionStatus.suspendedTitle'),
    text: t('Dashboard.SuspensionStatus.unsuspendText'),
    button: { text: t('Dashboard.SuspensionStatus.unsuspendNowButton'), action: 'askToUnsuspend' },
  }),
  suspendedByAgent: () => ({
    picture: currentTheme.modeOff,
    title: t('Dashboard.SuspensionStatus.suspendedByAgentTitle'),
    button: { text: t('Dashboard.SuspensionStatus.suspendedByAgentButton'), action: 'openHelpCenter' },
  }),
  beingSuspendedByCustomer: () => ({
    picture: currentTheme.modeOff,
    title: t('Dashboard.SuspensionStatus.pendingSuspendedTitle'),
  }),
  beingSuspendedByAgent: () => ({
    picture: currentTheme.modeOff,
    title: t('Dashboard.SuspensionStatus.suspendedByAgentTitle'),
  }),
  lineOff: ({ terminationDate }) => ({
    picture: currentTheme.modeOff,
    ...countdown(terminationDate),
    button: { text: t('Dashboard.Orders.reactivateNow'), action: 'reactivate' },
  }),
  beingTurnedOn: () => ({
    picture: currentTheme.modeOff,
    title: t('Dashboard.Orders.beingTurnedOnTitle'),
    text: t('Dashboard.Orders.underWayText'),
  }),
  planBeingChanged: () => ({
    picture: currentTheme.continueActivation,
    title: t('Dashboard.Orders.planBeingChangedTitle'),
    text: t('Dashboard.Orders.underWayText'),
  }),
  esimToInstall: () => ({
    picture: currentTheme.SIMArrived,
    title: t('Dashboard.Orders.esimReadyTitle'),
    text: t('Dashboard.Orders.esimReadyText'),
    button: { text: t('Dashboard.Orders.installEsim'), action: 'installEsim' },
  }),
  activating: () => ({
    picture: currentTheme.continueActivation,
    title: t('Dashboard.Orders.activatingTitle'),
    text: t('Dashboard.Orders.underWayText'),
  }),
  noSim: ({ dark }) => ({
    picture: dark ? currentTheme.noSIMWhite : currentTheme.noSIM,
    title: t('Dashboard.Orders.noPendingOrderTitle'),
    text: t('Dashboard.Orders.noPendingOrderText'),
    button: { text: t('Dashboard.NoPendingDeliveryPanel.orderSim'), action: 'activateSim' },
  }),
  continueActivation: () => ({
    picture: currentTheme.continueActivation,
    title: t('Dashboard.Orders.continueActivation.completeActivation'),
    text: t('Dashboard.Orders.continueActivation.continue'),
    button: { text: t('Dashboard.Orders.continueActivation.activateSimNow'), action: 'continueActivation' },
  }),
  portInOrdered: () => ({
    picture: currentTheme.portIn,
    title: t('Dashboard.Orders.simOrderedTitle'),
    text: t('Dashboard.Orders.portabilityStatus.description'),
  }),
  portInRunning: () => ({
    picture: currentTheme.portIn,
    title: t('Dashboard.Orders.portabilityStatus.inProgress'),
    text: t('Dashboard.Orders.portabilityStatus.description'),
  }),
  simArrived: () => ({
    picture: currentTheme.SIMArrived,
    title: t('Dashboard.Orders.simDeliveredTitle'),
    text: t('Dashboard.Orders.simDeliveredText'),
    button: { text: t('Dashboard.Orders.activateSimNow'), action: 'activateSim' },
  }),
  simOnTheWay: () => ({
    picture: currentTheme.SIMOTW,
    title: t('Dashboard.Orders.pendingDeliveryTitle'),
    text: t('Dashboard.Orders.pendingDeliveryText'),
    button: { text: t('Dashboard.Orders.trackSimOrder'), action: 'openOrders' },
  }),
  simCancelled: () => ({
    picture: currentTheme.SIMCancelled,
    title: t('Dashboard.Orders.simCancelledTitle'),
    text: t('Dashboard.Orders.simCancelledText'),
    button: { text: t('getHelp'), action: 'getHelp' },
  }),
  simOrdered: () => ({
    picture: currentTheme.SIMOrders,
    title: t('Dashboard.Orders.simOrderedTitle'),
    text: t('Dashboard.Orders.simOrderedText'),
    button: { text: t('Dashboard.Orders.title'), action: 'openOrders' },
  }),
};
