export { changeField, clearSubmitErrors, resetForm, setSubmitErrors, touchFields } from './actions';
export { Field } from './Field';
export type { FormOptions } from './formScreen';
export { formReducer } from './reducer';
export * from './selectors';
export type * from './types';
export { useForm, type Form } from './useForm';
