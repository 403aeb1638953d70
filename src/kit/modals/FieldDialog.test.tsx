import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { formReducer } from '@/services/forms';

import { FieldDialog } from './FieldDialog';

function drawDialog(initialValue?: string) {
  const store = configureStore({ reducer: { form: formReducer } });
  const onConfirm = jest.fn();
  const dialog = (visible: boolean) => (
    <Provider store={store}>
      <FieldDialog
        {...{ visible, initialValue, onConfirm }}
        glyph="edit"
        title="Password"
        text="Say the word."
        form="word"
        validate={word => word !== 'sesame' && 'Not the word'}
        field={{ 'aria-label': 'Word' }}
        confirmText="Open"
        onCancel={jest.fn()}
      />
    </Provider>
  );
  render(dialog(true));
  return { onConfirm, show: (visible: boolean) => screen.rerender(dialog(visible)) };
}

const field = () => screen.getByLabelText('Word');
const type = (text: string) => fireEvent.changeText(field(), text);

test('only a valid value is confirmed, even by the return key, and an empty field shows no error', () => {
  const { onConfirm } = drawDialog();
  expect(screen.queryByText('Not the word')).toBeNull();

  type('barley');
  fireEvent(field(), 'submitEditing');
  expect(screen.getByText('Not the word')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Open' })).toBeDisabled();

  type('sesame');
  fireEvent.press(screen.getByRole('button', { name: 'Open' }));
  expect(onConfirm.mock.calls).toEqual([['sesame']]);
});

test('each opening starts without the text that was typed before', () => {
  const { show } = drawDialog('wheat');
  type('sesame');
  show(false);
  show(true);
  expect(field()).toHaveDisplayValue('wheat');
});
