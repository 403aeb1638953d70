import { headerOf, successOf, type ResultFacts } from './resultTexts';

const card: ResultFacts = {
  isLoading: false,
  isRequestingPortability: false,
  isEsim: false,
  deviceCompatible: false,
  isEsimInstall: false,
};

const eSim = { isEsim: true };

test.each<[Partial<ResultFacts>, header: string, title: string, text: string]>([
  [{}, 'SIM Activation Successful!', 'Congratulations!', ' SIM!'],
  [{ deviceCompatible: true }, 'SIM Activation Successful!', 'Congratulations!', ' SIM!'],
  [{ isRequestingPortability: true }, 'Almost there...', 'Thank you!', 'SMS'],
  [eSim, 'Activation Successful!', "Let's link your device!", 'QR code'],
  [{ ...eSim, deviceCompatible: true }, 'SIM Activation Successful!', 'Just one more step!', 'on this device?'],
  [{ ...eSim, isEsimInstall: true }, 'eSIM Activation Successful!', 'Congratulations!', ' eSIM!'],
  [{ ...eSim, isRequestingPortability: true }, 'Almost there...', 'Thank you for porting in!', 'port-out'],
])('a success with %j reads "%s"', (facts, header, title, text) => {
  const result = { ...card, ...facts };
  expect([headerOf(result), successOf(result)]).toEqual([header, { title, text: expect.stringContaining(text) }]);
});

test.each<[Partial<ResultFacts>, string]>([
  [{ isLoading: true, error: { type: 'FAILED' } }, 'Almost there...'],
  [{ error: { isPending: true } }, 'Almost there...'],
  [{ error: { type: 'FAILED' } }, 'Activation Failed!'],
  [{ error: { type: 'FAILED', pageTitle: 'Swap Failed' } }, 'Swap Failed'],
])('the header with %j is "%s"', (facts, header) => {
  expect(headerOf({ ...card, ...facts })).toBe(header);
});
