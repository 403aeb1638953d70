import { getFormatted5gFreePass, getFormattedOptions, getFormattedOptionsWithDefault } from './options';
import { sortAddOns, sortByDataVoiceSMS, sortOfferOptionsById, sortUsage } from './sorting';

const words = (text: string) => text.split(' ');

describe('orders', () => {
  it('puts the types that begin with a known word before those that only contain one', () => {
    const types = words('ROAMING SMS PASS_5G_DATA DATA VOICE HOTSPOTDATA DEFAULT SOCIAL_MEDIA IDDVOICEA');
    expect(types.sort(sortByDataVoiceSMS)).toEqual(
      words('SOCIAL_MEDIA DATA HOTSPOTDATA VOICE SMS PASS_5G_DATA IDDVOICEA DEFAULT ROAMING'),
    );
  });

  it('leaves unknown usages last and in their order, also in a frozen list', () => {
    const usages = Object.freeze(words('Z SMS_CREDIT DATA_CREDIT A REWARD_DATA_CREDIT').map(label => ({ label })));
    expect(sortUsage(usages).map(({ label }) => label)).toEqual(words('REWARD_DATA_CREDIT DATA_CREDIT SMS_CREDIT Z A'));
  });

  it('ranks an add-on by the first brand of the list that it names', () => {
    const addOns = words('OZRADIO OZZOOM OZFACEBOOK OZFACEBOOK_TIKTOK').map(name => ({ name }));
    expect(sortAddOns(addOns).map(({ name }) => name)).toEqual(words('OZFACEBOOK_TIKTOK OZFACEBOOK OZZOOM OZRADIO'));
  });

  it('moves only options that have an id', () => {
    const options = [{ id: 2 }, { id: 1 }, { name: 'b' }, { name: 'a' }];
    expect(sortOfferOptionsById({ options }).options).toEqual([{ id: 1 }, { id: 2 }, { name: 'b' }, { name: 'a' }]);
  });
});

describe('formatted options', () => {
  it('separates allowances from add-ons and drops the upfront payment', () => {
    const [sms, addOn, upfront, data] = [
      { type: 'SMS', name: 'OZSMS10' },
      { type: 'DEFAULT', name: 'OZRADIO' },
      { type: 'DEFAULT', name: 'UPFRONT_PAYMENT' },
      { type: 'DATA', name: 'OZDATA40GB' },
    ];
    expect(getFormattedOptions([sms, addOn, upfront, data])).toEqual({ creditable: [data, sms], service: [addOn] });
  });

  it('has placeholders for data, calls and texts while nothing is chosen', () => {
    expect(getFormattedOptionsWithDefault([]).creditable.map(({ type }) => type)).toEqual(['DATA', 'VOICE', 'SMS']);
  });

  it('finds the free 5G data', () => {
    const data = { name: 'DATA_CREDIT', unit: 'VOLUME', value: '26214400' };
    const pass = { type: 'PASS_5G_DATA', characteristics: [{ name: 'SMS_CREDIT', unit: 'NUMBER', value: '0' }, data] };
    expect(getFormatted5gFreePass([pass])).toMatchObject({ freePass: data, label: '25GB' });
    expect(getFormatted5gFreePass([{ ...pass, type: 'DATA' }]).label).toBeNull();
  });
});
