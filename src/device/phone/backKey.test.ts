import { preview } from '../standIns/preview';
import { backKey } from './backKey';

test('a press goes from the newest listener to the oldest, until one takes it', () => {
  const asked: string[] = [];
  const listen = (name: string, takes: boolean) => backKey.subscribe(() => asked.push(name) > 0 && takes);
  listen('navigation', false);
  const closeDialog = listen('dialog', true);
  listen('hint', false);

  expect(preview.emit.backKey?.()).toBe(true);
  closeDialog();
  expect(preview.emit.backKey?.()).toBe(false);
  expect(asked).toEqual(['hint', 'dialog', 'hint', 'navigation']);
});
