import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, StrictMode, type ReactNode, type Ref } from 'react';
import { Text, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import {
  changeField,
  clearSubmitErrors,
  Field,
  fieldValueSelector,
  formReducer,
  formValuesSelector,
  resetForm,
  ruleErrorsSelector,
  setSubmitErrors,
  touchFields,
  useForm,
  type FieldProps,
  type Form,
  type FormName,
  type FormOptions,
  type FormsState,
} from '.';
import { noErrors } from './reducer';

interface Person {
  email: string;
  identification?: { number?: string; kind?: string };
  photo?: string;
}

const person: FormName<Person> = 'person';
const complete: Person = { email: 'a@b.c', identification: { number: '1234', kind: 'card' }, photo: 'me.jpg' };

let drawn: string[];
let form: Form;
const onSubmit = jest.fn();

function Input({ input, meta, ref }: FieldProps & { ref?: Ref<TextInput> }) {
  drawn.push(input.name);
  return (
    <>
      <TextInput
        ref={ref}
        aria-label={input.name}
        value={input.value}
        onChangeText={input.onChange}
        onBlur={input.onBlur}
      />
      {meta.touched && <Text>{meta.error}</Text>}
    </>
  );
}

function Sample({ emailRef, ...options }: Partial<FormOptions<Person>> & { emailRef?: Ref<TextInput> }) {
  drawn.push('screen');
  form = useForm(person, {
    initialValues: { email: '' },
    validate: ({ email, identification }) => ({
      email: !email.includes('@') && 'No address',
      identification: { number: !identification?.number && 'No number' },
      formError: email === 'root@b.c' && 'Not this one',
    }),
    onSubmit,
    ...options,
  });
  return (
    <>
      <Field form={person} name="email" component={Input} ref={emailRef} />
      <Field
        form={person}
        name="identification.number"
        component={Input}
        normalize={text => text.replace(/\D/g, '')}
        format={digits => digits.replace(/(\d\d)(?=\d)/g, '$1-')}
      />
    </>
  );
}

function show(content: ReactNode) {
  const store = configureStore({
    reducer: {
      form: (state: FormsState | undefined, action: UnknownAction) =>
        formReducer(action.type === 'RESET_CUSTOMER_DATA' ? undefined : state, action),
    },
  });
  render(<>{content}</>, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  return {
    store,
    send: (action: UnknownAction) => act(() => void store.dispatch(action)),
    values: () => formValuesSelector(store.getState(), person),
  };
}

const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);
const submit = () => act(() => form.handleSubmit());

beforeEach(() => {
  drawn = [];
  onSubmit.mockReset();
});

test('stores what is normalized, shows what is formatted and submits values without a field too', () => {
  const emailRef = createRef<TextInput>();
  const { store } = show(<Sample initialValues={complete} emailRef={emailRef} />);
  type('identification.number', '98-76x5');

  expect(fieldValueSelector(store.getState(), person, 'identification.number')).toBe('98765');
  expect(screen.getByDisplayValue('98-76-5')).toBeTruthy();
  expect(emailRef.current?.focus).toBeDefined();
  submit();
  expect(onSubmit.mock.calls).toEqual([[{ ...complete, identification: { number: '98765', kind: 'card' } }]]);
});

test('shows a message once its field was left or marked, while selectors know it at once', () => {
  const { store, send } = show(<Sample />);
  expect(ruleErrorsSelector(store.getState(), person).fields).toEqual({
    email: 'No address',
    'identification.number': 'No number',
  });
  expect(screen.queryByText(/^No /)).toBeNull();

  fireEvent(screen.getByLabelText('email'), 'blur');
  expect(screen.getByText(/^No /)).toHaveTextContent('No address');
  send(touchFields(person, 'identification.number'));
  expect(screen.getByText('No number')).toBeTruthy();

  act(() => {
    store.dispatch(changeField(person, 'email', 'a@b.c'));
    store.dispatch(changeField(person, 'identification.number', '1'));
    expect(ruleErrorsSelector(store.getState(), person)).toEqual(noErrors);
  });
});

test('a submit is refused until no rule has a message', () => {
  show(<Sample />);

  submit();
  expect(screen.getAllByText(/^No /)).toHaveLength(2);
  type('identification.number', '1');
  type('email', 'root@b.c');
  submit();
  expect(form).toMatchObject({ valid: false, error: 'Not this one', submitFailed: true, submitSucceeded: false });
  expect(onSubmit).not.toHaveBeenCalled();

  type('email', 'a@b.c');
  submit();
  expect(form).toMatchObject({ valid: true, error: undefined, submitFailed: false, submitSucceeded: true });
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test("a worker's errors never block a submit: a field's goes at a change, the form's at the next valid submit", () => {
  const { send } = show(<Sample initialValues={complete} />);
  submit();
  send(setSubmitErrors(person, { error: 'Refused', fields: { email: 'Taken' } }));
  expect(form).toMatchObject({ valid: true, error: 'Refused', submitSucceeded: false });

  type('identification.number', '5');
  expect(screen.getByText('Taken')).toBeTruthy();
  type('email', 'broken');
  submit();
  type('email', 'd@b.c');
  expect(screen.queryByText('Taken')).toBeNull();
  expect(form.error).toBe('Refused');

  submit();
  expect(form).toMatchObject({ error: undefined, submitSucceeded: true });
  send(setSubmitErrors(person, { error: 'Refused' }));
  send(clearSubmitErrors(person));
  expect(form.error).toBeUndefined();
});

test('reads initial values once, knows when it is back at them, and follows new rules', () => {
  const { send, values } = show(<Sample />);
  screen.rerender(<Sample initialValues={complete} validate={() => ({})} />);
  expect(values()).toEqual({ email: '' });
  expect(form.valid).toBe(true);

  type('identification.number', '1');
  expect(form.dirty).toBe(true);
  type('identification.number', '');
  expect(form.dirty).toBe(false);
  type('email', 'x');
  send(resetForm(person));
  expect(values()).toEqual({ email: '' });
});

test('screens of one name share the form until the last has gone', () => {
  const onTop = jest.fn();
  const first = <Sample key="first" initialValues={complete} />;
  const { store, send, values } = show([first]);
  type('email', 'typed@b.c');
  screen.rerender(<>{[first, <Sample key="second" onSubmit={onTop} />]}</>);
  submit();
  expect(onTop.mock.calls).toEqual([[{ ...complete, email: 'typed@b.c' }]]);

  screen.rerender(<>{[first]}</>);
  expect(values()?.email).toBe('typed@b.c');

  screen.rerender(<></>);
  send(setSubmitErrors(person, { error: 'Late' }));
  expect(store.getState().form).toEqual({});
  screen.rerender(first);
  expect(values()).toEqual(complete);
  expect(form.error).toBeUndefined();
  expect(onSubmit).not.toHaveBeenCalled();
});

test("goes on with its initial values after the customer's data were reset, also when effects run twice", () => {
  const { send, values } = show(
    <StrictMode>
      <Sample initialValues={{ email: 'first' }} />
    </StrictMode>,
  );
  type('email', 'a@b.c');
  send({ type: 'RESET_CUSTOMER_DATA' });
  expect(screen.getByDisplayValue('first')).toBeTruthy();
  expect(form.valid).toBe(false);
  type('email', 'next');
  expect(values()).toEqual({ email: 'next' });
});

test('typing redraws only the field', () => {
  show(<Sample />);
  type('email', 'a');
  drawn = [];
  type('email', 'ab');
  expect(drawn).toEqual(['email']);
});
