import { isInFront } from './appState';

interface Alert {
  title?: string;
  buttons: readonly { label: string; press: () => void }[];
  dismiss?: () => void;
}

let shown: readonly Alert[] = [];

function close(alert: Alert, answer?: () => void) {
  shown = shown.filter(other => other !== alert);
  answer?.();
}

/** The system's alerts. On an iPhone several can lie on top of each other. */
export const alerts = {
  titles: () => shown.map(({ title }) => title),
  /** Presses a button of the topmost alert. */
  press(label: string) {
    const alert = shown.at(-1);
    if (alert) close(alert, alert.buttons.find(button => button.label === label)?.press);
  },
};

/** Milliseconds until the next frame, in which the app hears of a dismissed alert. */
const FRAME = 16;

const KEYS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 } as const;

/**
 * Imitates Android's DialogModule.kt. It shows one alert at a time, and a new alert dismisses the one before. An alert
 * that comes while another app is in front never shows, not even later, and never answers.
 */
export const dialogManager = {
  getConstants: () => ({ ...KEYS, buttonClicked: 'buttonClicked', dismissed: 'dismissed' }),
  showAlert(config: Record<string, string>, _: unknown, onAction: (action: string, key?: number) => void) {
    if (!isInFront()) return;
    shown.forEach(alert => close(alert, () => setTimeout(() => alert.dismiss?.(), FRAME)));
    const buttons = Object.entries(KEYS).flatMap(([name, key]) => {
      const label = config[name];
      return label ? [{ label, press: () => onAction('buttonClicked', key) }] : [];
    });
    shown = [{ title: config.title, buttons, dismiss: () => onAction('dismissed') }];
  },
};

/** Imitates an iPhone's RCTAlertManager.mm, where each alert has its own window. */
export const alertManager = {
  alertWithArgs(args: { title?: string; buttons: Record<string, string>[] }, answer: (key: string) => void) {
    const buttons = args.buttons
      .flatMap(button => Object.entries(button))
      .map(([key, label]) => ({ label, press: () => answer(key) }));
    shown = [...shown, { title: args.title, buttons }];
  },
};
