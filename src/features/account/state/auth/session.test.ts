import { signedInStore } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

withLocalPlatform();
it('signs in', async () => {
  await signedInStore('aina');
});
