import { NativeModules } from 'react-native';

import type { PaymentGateway } from './paymentGateway';

interface GatewayModule {
  /** Calls exactly one of the two. */
  setPaymentDetails: (details: string, onResult: (result: string) => void, onError: (message: string) => void) => void;
}

/** It comes in no package: whoever builds a release adds it to the native projects. */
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
