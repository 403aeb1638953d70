import { createAction } from '@reduxjs/toolkit';

import { createFlatAction } from '@/services/store';

/** In this order: SIM chosen, offer chosen, number chosen, voucher entered. */
export const CHECKPOINTS = ['step1', 'step2', 'step3', 'step4'] as const;

/** The last step that the customer has finished. */
export type ActivationCheckpoint = (typeof CHECKPOINTS)[number];

export const clearContinueActivationCheckpoint = createAction('CLEAR_CONTINUE_ACTIVATION_CHECKPOINT');

export const setContinueActivationCheckpoint = createFlatAction(
  'SET_CONTINUE_ACTIVATION_CHECKPOINT',
  (checkpoint: ActivationCheckpoint | null) => ({ checkpoint }),
);

export const continueActivationCheckpoint = createAction('CONTINUE_ACTIVATION_CHECKPOINT');
export const restoreLastCheckpoint = createAction('RESTORE_LAST_CHECKPOINT');

export const saveContinueActivationCheckpoint = createFlatAction(
  'SAVE_CONTINUE_ACTIVATION_CHECKPOINT',
  (step: ActivationCheckpoint) => ({ step }),
);
