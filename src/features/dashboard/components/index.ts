export { MessageBackdrop } from './MessageBackdrop';
export { DefensiveView, TabBarScene } from './TabBarScene';
export { PlanRenewal } from './plan/PlanRenewal';
export { getFutureStatusDate, getFutureStatusDateTime, getFutureStatusText } from './plan/renewalTexts';
export { ShortPlan } from './plan/ShortPlan';
export { formatValue } from './roaming/formatValue';
export { InternationalHeader } from './roaming/InternationalHeader';
export { TwoColumnsList } from './roaming/TwoColumnsList';
