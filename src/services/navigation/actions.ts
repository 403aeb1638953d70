import { createAction } from '@reduxjs/toolkit';

export const resetToDashboard = createAction('RESET_TO_DASHBOARD');
export const resetToWelcomeScreen = createAction('RESET_TO_WELCOME_SCREEN');
/** Leads to the dashboard, or to the welcome screen if the customer isn't signed in. */
export const resetToHome = createAction('RESET_TO_HOME');
export const resetToTrackSIMOrder = createAction('RESET_TO_TRACK_SIM_ORDER');
export const goToSignUp = createAction('GO_TO_SIGN_UP');
export const goToInviteAFriend = createAction('GO_TO_INVITE_A_FRIEND');
export const resetToPath = createAction('RESET_TO_PATH', (path: string) => ({ payload: { path } }));
export const resetWithAction = createAction('RESET_WITH_ACTION', (action?: unknown) => ({ payload: { action } }));
