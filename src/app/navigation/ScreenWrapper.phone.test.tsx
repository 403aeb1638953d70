import { act, render, screen } from '@testing-library/react-native';

import { passTime } from '@test/phone/iPhoneModals';

import { OverlayHost } from '@/device/overlay';
import { t } from '@/i18n';
import { ConfirmationDialog } from '@/kit';

import { ScreenWrapper } from './ScreenWrapper';

// Runs twice, as iOS and as Android: see jest.config.js.

const Broken = () => {
  throw new Error('broken');
};

const Page = () => (
  <ConfirmationDialog opened title="Sure?">
    <Broken />
  </ConfirmationDialog>
);

test("an error within a dialog shows the page's message, and the next dialog opens", async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  const load = async () => Page;
  const app = (next?: string) => (
    <>
      <ScreenWrapper load={load} {...Object({})} />
      {next && <ConfirmationDialog opened title={next} />}
      <OverlayHost />
    </>
  );
  render(app());
  await act(async () => {});
  passTime(3000);
  expect(screen.queryByText(t('error.default'))).not.toBeNull();
  screen.rerender(app('Next?'));
  expect(screen.queryByText('Next?')).not.toBeNull();
  jest.useRealTimers();
});
