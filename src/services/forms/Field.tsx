import { useMemo, type ComponentType } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { keepCaret } from '@/device/browser/keepCaret';

import { withPlainCharacters } from '../format/texts';
import { fieldChanged, touchFields } from './actions';
import { useMountedField } from './mountedFields';
import type { FieldMeta, FieldName, FormName, StateWithForms } from './types';
import { valueAt } from './values';

interface ComponentProps {
  input: { value: unknown };
  meta?: FieldMeta;
}

type ValueOf<Props extends ComponentProps> = Props['input']['value'];

interface OwnProps<Values extends object, Props extends ComponentProps> {
  form: FormName<Values>;
  name: FieldName<Values>;
  component: ComponentType<Props>;
  /** Changes what is stored. */
  normalize?: (value: ValueOf<Props>) => unknown;
  /** Changes only what is shown. */
  format?: (value: ValueOf<Props>) => ValueOf<Props>;
}

const noReaction = () => {};

/** Binds a component to one value of a named form. All other props go to the component, `ref` among them. */
export function Field<Values extends object, Props extends ComponentProps>(
  props: OwnProps<Values, Props> & NoInfer<Omit<Props, 'input' | 'meta'>>,
): React.JSX.Element;
export function Field({
  form,
  name,
  component: Component,
  normalize,
  format,
  ...rest
}: OwnProps<object, ComponentProps>) {
  const dispatch = useDispatch();
  useMountedField(form, name);

  const stored = useSelector((state: StateWithForms) => valueAt(state.form[form]?.values, name) ?? '');
  const meta = useSelector(({ form: forms }: StateWithForms): FieldMeta => {
    const refusal = forms[form]?.submitErrors.fields[name];
    return {
      touched: Boolean(forms[form]?.touched[name] ?? refusal),
      error: forms[form]?.ruleErrors.fields[name] ?? refusal,
    };
  }, shallowEqual);

  const input = useMemo(() => {
    const toStored = (value: unknown) => (normalize ? normalize(value) : value);
    const toShown = (value: unknown) => (format ? format(value) : value);
    return {
      name,
      value: toShown(stored),
      onChange(value: unknown) {
        // The component may have replaced characters before it called this.
        keepCaret(text => String(toShown(toStored(withPlainCharacters(text)))));
        dispatch(fieldChanged({ form, name, value: toStored(value) }));
      },
      onFocus: noReaction,
      onBlur: () => void dispatch(touchFields(form, name)),
    };
  }, [dispatch, form, name, stored, format, normalize]);

  return <Component {...rest} input={input} meta={meta} />;
}
