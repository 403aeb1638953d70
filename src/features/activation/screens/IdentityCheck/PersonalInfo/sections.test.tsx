import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { formReducer, useForm } from '@/services/forms';

import { personalInfoForm } from './form';
import { PersonSection } from './sections';

function Person({ identificationType }: { identificationType: string }) {
  useForm(personalInfoForm, { initialValues: { identification: { identificationType }, useAddressAsBilling: true } });
  return <PersonSection inOrder={() => ({ ref: () => undefined })} editable={{ idNumber: true, nationality: true }} />;
}

test.each([
  ['IDENTITY_CARD', '990101011234', '990101-01-1234'],
  ['IDENTITY_CARD', '990101-01-1234 ', '990101-01-1234'],
  ['IDENTITY_CARD', '990101-01-12', '990101-01-12'],
  ['PASSPORT', '990101011234', '990101011234'],
  ['PASSPORT', 'A1234567 ', 'A1234567'],
])('the number of an %s that is typed as %s is written as %s', (identificationType, typed, written) => {
  render(
    <Provider store={configureStore({ reducer: { form: formReducer } })}>
      <Person identificationType={identificationType} />
    </Provider>,
  );
  fireEvent.changeText(screen.getByPlaceholderText('ID Number'), typed);
  expect(screen.getByPlaceholderText('ID Number').props.value).toBe(written);
});
