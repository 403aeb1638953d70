import { neverAnswer } from '@test/neverAnswer';

import { findPostcode, getCities, getPostcodes, getStates, loadPostcodes } from './postcodes';

const table = {
  state: [
    { name: 'Selangor', city: [{ name: 'Ampang', postcode: ['68000', 40000] }] },
    { name: 'Kuala Lumpur', city: [{ name: 'Cheras', postcode: ['56000', '68000'] }, null] },
  ],
};

beforeEach(() => void jest.spyOn(console, 'info').mockImplementation());

test('loadPostcodes ends even if no answer comes', async () => {
  jest.useFakeTimers();
  jest.spyOn(global, 'fetch').mockImplementationOnce(neverAnswer);
  const ended = loadPostcodes();
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  await ended;
});

test('the table is read again after a failure, then kept; the later of two cities counts', async () => {
  const read = jest
    .spyOn(global, 'fetch')
    .mockClear()
    .mockResolvedValueOnce(new Response('{}', { status: 500 }))
    .mockResolvedValueOnce(Response.json(table));

  await loadPostcodes();
  expect([findPostcode('68000'), getStates()]).toEqual([{ found: false }, []]);

  await Promise.all([loadPostcodes(), loadPostcodes()]);
  await loadPostcodes();
  expect(read).toHaveBeenCalledTimes(2);
  expect(findPostcode('68000')).toEqual({ found: true, state: 'Kuala Lumpur', city: 'Cheras' });
  expect(findPostcode('40000')).toEqual({ found: false });
  expect([getCities('SELANGOR'), getPostcodes('kuala lumpur', 'cheras')]).toEqual([['Ampang'], ['56000', '68000']]);
});
