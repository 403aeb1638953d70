import { showEnd } from './showEnd';
import { Toast, toastOutlet } from './toast';

afterEach(Toast.hide);

test.each([
  ['done', undefined, { message: 'Done', error: false }],
  ['failed', { title: 'Not done', text: 'Try again.' }, { message: 'Try again.', title: 'Not done', error: true }],
  ['not yet known', { isPending: true, title: 'Under way' }, { message: 'Under way', error: false, isPending: true }],
] as const)('an end that is %s is told once: by its page, or by a toast elsewhere', (_, setback, toast) => {
  const open = jest.fn();
  showEnd({ page: { isLeft: () => false }, open, done: 'Done', setback });
  expect(open).toHaveBeenCalledTimes(1);
  expect(toastOutlet.current()).toBeNull();

  showEnd({ page: { isLeft: () => true }, open, done: 'Done', setback });
  expect(open).toHaveBeenCalledTimes(1);
  expect(toastOutlet.current()).toMatchObject(toast);
});
