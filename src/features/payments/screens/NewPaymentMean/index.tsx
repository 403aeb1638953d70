import { managedCard, paymentFlows } from '../../state';
import { NewPaymentMeanPage } from './NewPaymentMeanPage';

export const NewPaymentMean = () => <NewPaymentMeanPage {...managedCard} />;
export const NewPaymentMeanCreditWallet = () => <NewPaymentMeanPage {...paymentFlows.creditWallet.card} />;
export const NewPaymentMeanTopUp = () => <NewPaymentMeanPage {...paymentFlows.topUp.card} />;
export const NewPaymentMeanRoaming = () => <NewPaymentMeanPage {...paymentFlows.roaming.card} />;
export const NewPaymentMeanTurnBackOn = () => <NewPaymentMeanPage {...paymentFlows.turnBackOn.card} />;
export const Payment = () => <NewPaymentMeanPage {...paymentFlows.orderSim.card} />;
export const PaymentDuringActivate = () => <NewPaymentMeanPage {...paymentFlows.activation.card} />;
