export { ActivationStep, FirstActivationStep } from './ActivationStep';
export { Address, LONGEST_CITY, type AddressValues } from './Address/Address';
export { asOptional, FieldPair, FormInput, FormSection, useFieldOrder } from './formParts';
export { useActivationProgress, useOrderProgress, type Progress } from './progress';
