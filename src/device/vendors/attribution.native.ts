import appsFlyer from 'react-native-appsflyer';

import type { Attribution } from './attribution';

export const attribution: Attribution = {
  start: async options => appsFlyer.initSdk(options),
  logEvent: async (name, values) => appsFlyer.logEvent(name, values),
  setUserId: id => new Promise(resolve => appsFlyer.setCustomerUserId(id, resolve)),
  deviceId: () =>
    new Promise((resolve, reject) => appsFlyer.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id)))),
  anonymize: isOn => new Promise(resolve => appsFlyer.anonymizeUser(isOn, resolve)),
  stop: isStopped => new Promise(resolve => appsFlyer.stop(isStopped, resolve)),
  onConversionData: listener => void appsFlyer.onInstallConversionData(listener),
  onDeepLink: listener => void appsFlyer.onDeepLink(listener),
};
