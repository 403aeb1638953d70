import { createAction } from '@reduxjs/toolkit';

import type { EWalletChannel } from '../selectPayment/types';

// Each pays the stored amount at the gateway, and is ignored while another payment runs.
export const startMolpayCreditWallet = createAction('START_MOLPAY_CREDIT_WALLET');
export const startMolpayTopUp = createAction('START_MOLPAY_TOP_UP');
export const startMolpayPowerPass = createAction('START_MOLPAY_POWER_PASS');
export const startMolpayRoaming = createAction('START_MOLPAY_ROAMING');
export const startMolpayActivation = createAction('START_MOLPAY_ACTIVATION');
export const startMolpayOrderSim = createAction('START_MOLPAY_ORDER_SIM');
export const startMolpayTurnBackOn = createAction('START_MOLPAY_TURN_BACK_ON');

const withChannel = (channel: EWalletChannel) => ({ payload: { channel } });

export const startEWalletCreditWallet = createAction('START_EWALLET_CREDIT_WALLET', withChannel);
export const startEWalletTopUp = createAction('START_EWALLET_TOP_UP', withChannel);
export const startEWalletPowerPass = createAction('START_EWALLET_POWER_PASS', withChannel);
export const startEWalletRoaming = createAction('START_EWALLET_ROAMING', withChannel);
export const startEWalletActivation = createAction('START_EWALLET_ACTIVATION', withChannel);
export const startEWalletOrderSim = createAction('START_EWALLET_ORDER_SIM', withChannel);
export const startEWalletTurnBackOn = createAction('START_EWALLET_TURN_BACK_ON', withChannel);
