export { LineCard } from './LineCard';
export { LineResultPage } from './LineResultPage';
export { PickLine } from './PickLine';
export { SelectSubscriptionPage } from './SelectSubscriptionPage';
export { UnsuspendDialog } from './UnsuspendDialog';
export { useSuspensionAfterSwap } from './useSuspensionAfterSwap';
export { OnceLinesAreKnown } from './LinesUnread';
