import { NativeModules } from 'react-native';

import type { PaymentGateway } from './paymentGateway';

interface GatewayModule {
  /**
   * Calls either `onResult` or `onError`. Some of the vendor's packages answer with an object instead of a JSON text, and
   * give the result of a pending payment to `onError`, which otherwise gets a message.
   */
  setPaymentDetails: (
    details: string,
    onResult: (result: unknown) => void,
    onError: (resultOrMessage: unknown) => void,
  ) => void;
}

/** No package contains this module. The operator must add it to the native projects before a release. */
const gatewayModule = (): GatewayModule | undefined => NativeModules.MOLPay;

const textOf = (answer: unknown) => (typeof answer === 'object' ? JSON.stringify(answer) : String(answer));

export const paymentGateway: PaymentGateway = {
  isInstalled: () => Boolean(gatewayModule()),
  pay: parameters =>
    new Promise((resolve, reject) => {
      const gateway = gatewayModule();
      if (!gateway) throw new Error('This build has no payment gateway');
      gateway.setPaymentDetails(
        JSON.stringify(parameters),
        result => (result ? resolve(textOf(result)) : reject(new Error('The gateway gave no result'))),
        answer => {
          const text = textOf(answer);
          if (text.startsWith('{')) resolve(text);
          else reject(new Error(text));
        },
      );
    }),
};
