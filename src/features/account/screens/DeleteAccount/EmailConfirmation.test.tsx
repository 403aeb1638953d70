import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { t } from '@/i18n';
import { formReducer } from '@/services/forms';

import { EmailConfirmation } from './EmailConfirmation';

test.each([
  ['aina@example.com', undefined],
  [' aina@example.com ', undefined],
  ['AINA@example.com', t('deleteAccount.emailMismatch')],
  ['aina', t('error.validation.email')],
])('the typed address "%s" gives the message %s', (typed, message) => {
  const customer = () => ({ data: { email: 'aina@example.com' } });
  render(
    <Provider store={configureStore({ reducer: { form: formReducer, customer } })}>
      <EmailConfirmation opened onConfirm={() => undefined} onCancel={() => undefined} />
    </Provider>,
  );
  fireEvent.changeText(screen.getByTestId('emailField'), typed);
  expect(screen.queryByRole('alert')?.props.children).toBe(message);
  expect(screen.getByRole('button', { name: t('delete'), disabled: Boolean(message) })).toBeTruthy();
});
