import type { Locator, Page } from '@playwright/test';

import type { TourName } from '../../src/features/account/screens/AppTour/tours';
import { lineButton } from '../support/dashboard';

/** What one slide explains. */
export interface Subject {
  /** Each list becomes one bright window around all its elements. */
  windows: Locator[][];
  /** The margin of a window around its elements. */
  margin?: number;
  /** Whether the subject is below the call-out, not above it. */
  below?: boolean;
}

export const tabOf = { dashboard: 'home', payment: 'payments', help: 'help', account: 'account' } as const;

/** Returns a subject for each slide, in the order of the tours' table. Names are in English and Malay. */
export function subjectsOn(page: Page): Record<TourName, Subject[]> {
  const button = (name: RegExp) => page.getByRole('button', { name });
  const marked = (testID: string) => page.getByTestId(testID);
  const usages = page.getByRole('list', { name: /My Usage|Penggunaan Saya/ }).getByRole('listitem');

  return {
    dashboard: [
      { windows: [] },
      { windows: [[button(/View Plan|Lihat Pelan/), marked('plan-summary')]], below: true },
      { windows: [[lineButton(page).last()]] },
      { windows: [[marked('boostPlanButton')]], margin: 6 },
      { windows: [[usages.nth(0), usages.nth(2)]], margin: 12 },
      { windows: [[button(/Going Abroad|Ke Luar Negara/)]] },
    ],
    payment: [
      { windows: [[marked('credits')]], margin: 8 },
      { windows: [[marked('payment-means')]] },
      { windows: [[marked('latest-payments')]], margin: 2 },
      { windows: [[marked('points')]] },
    ],
    help: [
      { windows: [[marked('questions')]], margin: 8 },
      { windows: [[marked('topics')]], margin: 10 },
      { windows: [[marked('chat-and-tickets')]], margin: 10, below: true },
    ],
    account: [
      { windows: [[marked('account-details')]], margin: 10 },
      { windows: [[button(/SIM Orders|Pesanan SIM/)], [button(/^(Manage Lines|Urus Talian)$/)]] },
      { windows: [[button(/Activity|Aktiviti/)], [button(/Vouchers|Baucar/)]] },
      { windows: [[button(/Settings|Tetapan/)]] },
    ],
  };
}
