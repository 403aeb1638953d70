import { AppState, type AppStateStatus } from 'react-native';

type Listener = (status: AppStateStatus) => void;

const listeners = new Set<Listener>();
let inFront = true;

/** What the system knows. The app hears of a change only later. */
export const isInFront = () => inFront;

/** Lets the app hear when the customer leaves it and returns. Call it before the test starts anything. */
export function followAppState() {
  inFront = true;
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((event, listener) => {
    const own: Listener = status => event === 'change' && listener(status);
    listeners.add(own);
    return { remove: () => void listeners.delete(own) };
  });
}

function tellApp(status: AppStateStatus) {
  AppState.currentState = status;
  [...listeners].forEach(tell => tell(status));
}

/** The customer opens another app. This app hears of it only after `meanwhile`. */
export async function leaveApp(meanwhile: () => unknown = () => {}) {
  inFront = false;
  await meanwhile();
  tellApp('background');
}

export function returnToApp() {
  inFront = true;
  tellApp('active');
}
