import * as payments from '../../state';
import { NewPaymentMeanPage } from './NewPaymentMeanPage';

export const NewPaymentMean = () => <NewPaymentMeanPage addPaymentMean={payments.changePaymentMeanOnDashboard} />;

export const NewPaymentMeanCreditWallet = () => (
  <NewPaymentMeanPage addPaymentMean={payments.addPaymentMeanDuringCreditWallet} />
);

export const NewPaymentMeanTopUp = () => <NewPaymentMeanPage addPaymentMean={payments.addPaymentMeanDuringTopUp} />;

export const NewPaymentMeanRoaming = () => <NewPaymentMeanPage addPaymentMean={payments.addPaymentMeanDuringRoaming} />;

export const NewPaymentMeanTurnBackOn = () => (
  <NewPaymentMeanPage addPaymentMean={payments.addPaymentMeanDuringTurnBackOn} />
);

export const Payment = () => (
  <NewPaymentMeanPage
    addPaymentMean={payments.addPaymentMeanDuringOrderSim}
    cardRegistrationIssuePage="cardRegistrationIssueDuringSignUp"
  />
);

export const PaymentDuringActivate = () => (
  <NewPaymentMeanPage
    addPaymentMean={payments.addPaymentMeanDuringActivate}
    cardRegistrationIssuePage="cardRegistrationIssueDuringActivate"
  />
);
