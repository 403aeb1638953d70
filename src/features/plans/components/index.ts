export { OptionRadioList } from './picker/OptionRadioList';
export { OptionSlider, type OptionSliderProps } from './picker/OptionSlider';
export { BillRow, BillSection, priceText } from './summary/BillRow';
export { getServiceOptionName, type SummaryEntry } from './summary/optionTexts';
export { OrderSummary, ValiditySummary, type OrderSummaryProps } from './summary/OrderSummary';
export { PlanSummary, type PlanSummaryProps } from './summary/PlanSummary';
export { TopUpSummary } from './summary/TopUpSummary';
