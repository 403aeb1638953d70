import { withLocalPlatform } from '@test/localPlatform';
import { codesOf, complete, orderingFor, readLine } from '@test/orders';
import { signInAs } from '@test/signIn';

import { velmora } from '..';

withLocalPlatform();

const NUMBER = '0123456701';

async function serialNumbersInUse() {
  const { resources } = await velmora.getAllBasicInformations();
  return resources.filter(({ status }) => status === 'ACTIVE').map(resource => resource.resourceSerialNumber);
}

it('suspends a line, resumes it, moves it to another SIM and to an eSIM, and ends it', async () => {
  await signInAs('aina');
  const line = await orderingFor(NUMBER);

  await complete(velmora.suspendContract(line));
  expect(await readLine(NUMBER)).toMatchObject({ status: 'SUSPENDED', suspensionReason: 'CUSTOMER' });

  await complete(velmora.unsuspendContract(line));
  expect(await readLine(NUMBER)).toMatchObject({ status: 'ACTIVE', suspensionReason: undefined });

  await complete(velmora.simSwap({ ...line, simSerialNumber: '896000000000007001' }));
  expect(await serialNumbersInUse()).toContain('896000000000007001');
  expect(await serialNumbersInUse()).not.toContain('896000000000000001');

  const simSerialNumber = (await velmora.getAvailableEsimSerialNumber()) ?? '';
  await complete(velmora.simSwap({ ...line, simSerialNumber, isEsim: true }));
  const { resources } = await velmora.getAllBasicInformations();
  expect(resources).toContainEqual(expect.objectContaining({ type: 'eSIM', resourceSerialNumber: simSerialNumber }));

  await complete(velmora.terminateContract(line));
  expect(await velmora.getSubscriptions()).toContainEqual(
    expect.objectContaining({ ouid: line.subscriptionOuid, status: 'TERMINATED' }),
  );
});

it('hands on the codes with which an order is refused', async () => {
  await signInAs('fara');
  expect(await codesOf(velmora.suspendContract(await orderingFor('0123456734')))).toEqual(['NO_ACTIVE_NETWORK_ENTITY']);
});
