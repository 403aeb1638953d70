import { NativeModules } from 'react-native';

import type { PaymentGateway } from './paymentGateway';

interface GatewayModule {
  /** Calls either `onResult` or `onError`. */
  setPaymentDetails: (details: string, onResult: (result: string) => void, onError: (message: string) => void) => void;
}

/** No package contains this module. The operator must add it to the native projects before a release. */
const gatewayModule = (): GatewayModule | undefined => NativeModules.MOLPay;

export const paymentGateway: PaymentGateway = {
  isInstalled: () => Boolean(gatewayModule()),
  pay: parameters =>
    new Promise((resolve, reject) => {
      const gateway = gatewayModule();
      if (!gateway) throw new Error('This build has no payment gateway');
      gateway.setPaymentDetails(JSON.stringify(parameters), resolve, message => reject(new Error(message)));
    }),
};
