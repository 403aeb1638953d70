export { Address, LONGEST_CITY, type AddressProps, type AddressValues } from './Address/Address';
export { FieldPair, FormInput, FormSection, useFieldOrder } from './formParts';
export { useActivationSteps } from './useActivationSteps';
