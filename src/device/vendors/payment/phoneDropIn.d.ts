declare module 'react-native-braintree-dropin-ui' {
  interface DropIn {
    show(options: {
      clientToken: string;
      payPal: boolean;
      threeDSecure: { amount: string | number };
    }): Promise<unknown>;
  }

  /** Absent from a build that doesn't link the package. */
  const dropIn: DropIn | null | undefined;
  export default dropIn;
}
