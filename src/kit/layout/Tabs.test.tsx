import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Tabs } from './Tabs';

it('shows only the page of the chosen title, and reports each change once', async () => {
  const onChange = jest.fn();
  render(
    <Tabs
      onChange={onChange}
      tabs={[
        { key: 'a', title: 'First', page: <Text>first page</Text> },
        { key: 'b', title: 'Second', dotLabel: 'Unread', page: <Text>second page</Text> },
      ]}
    />,
  );
  expect(await screen.findByText('first page')).toBeVisible();

  fireEvent.press(screen.getByRole('tab', { name: 'Second, Unread' }));
  fireEvent.press(screen.getByRole('tab', { selected: true }));

  expect(await screen.findByText('second page')).toBeVisible();
  expect(screen.queryByText('first page')).toBeNull();
  expect(onChange.mock.calls).toEqual([['b']]);
});
