import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { Panel } from '../standIns/Panel';
import { recordCall } from '../standIns/preview';

/** Anyone with the matching id or the code can install the SIM. Never put them into a log, a report or an event. */
interface ESimProfile {
  iccid: string;
  matchingId: string;
  /** The activation code, "LPA:1$…". */
  confirmationCode: string;
  /** The server that holds the profile. */
  address: string;
}

export interface ESim {
  /** Whether the device can use an eSIM. Rejects if the device can't tell. */
  isSupported: () => Promise<boolean>;
  /** Returns whether the installation may begin. Asks the customer only on Android. Never rejects. */
  requestPermission: () => Promise<boolean>;
  /** Passes the profile to the system, which asks the customer. Returns whether the eSIM was added. */
  install: (profile: ESimProfile) => Promise<boolean>;
}

function ask(title: string, text: string, buttons: [refuse: string, accept: string]) {
  return showOverlay<boolean>(close => (
    <Panel
      title={title}
      text={text}
      buttons={buttons}
      onPress={button => close(button === buttons[1])}
      onDismiss={() => close(false)}
    />
  ));
}

function requirePhone() {
  if (!platform.isPhone) throw new Error('A browser knows nothing of eSIMs');
  return true;
}

const askForPermission = () =>
  ask('Phone permission', 'Allow the app to make and manage phone calls?', ["Don't allow", 'Allow']);

const askToAdd = () => ask('Add eSIM', 'An eSIM is ready to be added to this phone.', ['Cancel', 'Add']);

export const eSim: ESim = {
  isSupported: async () => recordCall('eSim.isSupported', [], requirePhone),
  requestPermission: async () =>
    platform.os === 'android'
      ? orElse(false, () => recordCall('eSim.requestPermission', [], askForPermission))
      : platform.isPhone,
  install: async profile => recordCall('eSim.install', [profile], () => requirePhone() && askToAdd()),
};
