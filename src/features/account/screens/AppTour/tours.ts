// `npm run tour` also reads this table, and arranges each screenshot around its call-out.
import type { TextKey } from '@/i18n';

type WithSubtitle<Key> = Key extends `${infer Section}.subtitle` ? Section : never;

export interface SlideLayout {
  /** The section of the texts with the slide's title and subtitle. */
  readonly texts: Extract<WithSubtitle<TextKey>, `AppTour.${string}`>;
  /** The call-out's upper edge, in percent of the window's height. */
  readonly top: number;
  /** Without it, the call-out is on the left. */
  readonly side?: 'centre' | 'right';
  readonly textWidth?: number | 'wide';
  readonly hidePagination?: boolean;
  readonly hideSkipTour?: boolean;
  readonly hidePrevButton?: boolean;
}

interface Tour {
  readonly name: 'dashboard' | 'payment' | 'help' | 'account';
  /** The theme's key for the tour's pictures. */
  readonly screenshots: `apptour${Capitalize<Tour['name']>}`;
  readonly tab: 'home' | 'payment' | 'help' | 'account';
  readonly slides: readonly SlideLayout[];
}

export const tours: readonly Tour[] = [
  {
    name: 'dashboard',
    screenshots: 'apptourDashboard',
    tab: 'home',
    slides: [
      { texts: 'AppTour.dashboard.0', top: 40, side: 'centre', hidePagination: true, hideSkipTour: true },
      { texts: 'AppTour.dashboard.1', top: 8, hidePrevButton: true },
      { texts: 'AppTour.dashboard.2', top: 30 },
      { texts: 'AppTour.dashboard.3', top: 70, side: 'right', textWidth: 250 },
      { texts: 'AppTour.dashboard.4', top: 44 },
      { texts: 'AppTour.dashboard.5', top: 40 },
    ],
  },
  {
    name: 'payment',
    screenshots: 'apptourPayment',
    tab: 'payment',
    slides: [
      { texts: 'AppTour.payment.0', top: 18 },
      { texts: 'AppTour.payment.1', top: 26 },
      { texts: 'AppTour.payment.2', top: 26 },
      { texts: 'AppTour.payment.3', top: 35 },
    ],
  },
  {
    name: 'help',
    screenshots: 'apptourHelp',
    tab: 'help',
    slides: [
      { texts: 'AppTour.help.0', top: 64 },
      { texts: 'AppTour.help.1', top: 63, textWidth: 'wide' },
      { texts: 'AppTour.help.2', top: 41 },
    ],
  },
  {
    name: 'account',
    screenshots: 'apptourAccount',
    tab: 'account',
    slides: [
      { texts: 'AppTour.account.0', top: 49 },
      { texts: 'AppTour.account.1', top: 48 },
      { texts: 'AppTour.account.2', top: 61 },
      { texts: 'AppTour.account.3', top: 61, hideSkipTour: true },
    ],
  },
];

export type TourName = Tour['name'];
