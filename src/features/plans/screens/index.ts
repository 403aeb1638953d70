export * from './ChangePlanConfirmation';
export { ChangePlanFail } from './ChangePlanFail';
export * from './ChooseAddOn';
export * from './ChoosePlan';
export * from './CustomiseValidity';
export * from './PreSelectPlan';
export * from './RecommendedPlans';
export { readRecommendedPlansAhead } from './RecommendedPlans/useRecommendedPlans';
export { YourPlan } from './YourPlan/YourPlan';
