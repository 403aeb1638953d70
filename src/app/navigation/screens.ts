// The second script: all screens, and with them the kit and the features' components. Don't split it: the bundler moves
// code that two on-demand scripts share into the first script. Load this file only with `import()`.
export * as account from '@/features/account/screens';
export * as activation from '@/features/activation/screens';
export * as dashboard from '@/features/dashboard/screens';
export * as help from '@/features/help/screens';
export * as lines from '@/features/lines/screens';
export * as loyalty from '@/features/loyalty/screens';
export * as ordering from '@/features/ordering/screens';
export * as payments from '@/features/payments/screens';
export * as plans from '@/features/plans/screens';
export * as topup from '@/features/topup/screens';
export { InAppWebView } from '@/kit/layout/InAppWebView';

export { StyleGuide } from '../devtools/StyleGuide';
