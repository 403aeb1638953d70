import { AppState } from 'react-native';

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

/** The system's alerts. Those of an iPhone lie over each other. */
export const alerts = {
  titles: () => shown.map(({ title }) => title),
  /** On the one that lies on top. */
  press(label: string) {
    const alert = shown.at(-1);
    if (alert) close(alert, alert.buttons.find(button => button.label === label)?.press);
  },
};

/** In milliseconds. The answer comes with the next picture. */
const FRAME = 16;

const KEYS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 } as const;

/** Android's DialogModule.kt: it has one alert, and a new one dismisses the one before it. */
export const dialogManager = {
  getConstants: () => ({ ...KEYS, buttonClicked: 'buttonClicked', dismissed: 'dismissed' }),
  showAlert(config: Record<string, string>, _: unknown, onAction: (action: string, key?: number) => void) {
    shown.forEach(alert => close(alert, () => setTimeout(() => alert.dismiss?.(), FRAME)));
    // One that is wanted while the app is away is never shown.
    if (AppState.currentState === 'background') return;
    const buttons = Object.entries(KEYS).flatMap(([name, key]) => {
      const label = config[name];
      return label ? [{ label, press: () => onAction('buttonClicked', key) }] : [];
    });
    shown = [{ title: config.title, buttons, dismiss: () => onAction('dismissed') }];
  },
};

/** An iPhone's RCTAlertManager.mm: each alert has a window of its own. */
export const alertManager = {
  alertWithArgs(args: { title?: string; buttons: Record<string, string>[] }, answer: (key: string) => void) {
    const buttons = args.buttons
      .flatMap(button => Object.entries(button))
      .map(([key, label]) => ({ label, press: () => answer(key) }));
    shown = [...shown, { title: args.title, buttons }];
  },
};
