export { Address, LONGEST_CITY, type AddressProps, type AddressValues } from './Address/Address';
export { asOptional, FieldPair, FormInput, FormSection, useFieldOrder } from './formParts';
export { useActivationProgress, useFirstActivationProgress, useOrderProgress, type Progress } from './progress';
