import { use, useState } from 'react';
import { StyleSheet, Switch, Text, View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

import { orElse } from '../outcomes';
import { showOverlay } from '../overlay';
import { Panel, PanelLook } from '../standIns/Panel';
import { preview, recordCall } from '../standIns/preview';
import { storage } from './storage';

type NotificationKind = 'alert' | 'badge' | 'sound';

/** A status is "granted" or another text. A failure counts as "denied". */
export interface NotificationPermission {
  read: () => Promise<string>;
  request: (kinds: NotificationKind[]) => Promise<string>;
  /** Opens the app's page of the system settings. Never fails. */
  openSettings: () => Promise<void>;
}

const storageKey = 'PREVIEW_NOTIFICATION_PERMISSION';

async function storedStatus() {
  if (!platform.isPreview) return 'unavailable';
  return (await storage.get(storageKey)) ?? 'denied';
}

/** As on a phone, only the first request can grant it; once switched off, it takes the settings. */
async function grantUnlessBlocked() {
  if ((await storedStatus()) === 'denied') await storage.set(storageKey, 'granted');
  return storedStatus();
}

function SettingsPanel({ wasOn, close }: { wasOn: boolean; close: (isOn: boolean) => void }) {
  const [isOn, setOn] = useState(wasOn);
  const { text: color } = use(PanelLook);
  const { fontFamily, gray, secondaryColor, white } = currentTheme;
  // The browser's switch has a colour of its own for the thumb while it is on.
  const thumb = { thumbColor: white, activeThumbColor: white };
  return (
    <Panel
      title="System settings"
      buttons={['Back to the app']}
      onPress={() => close(isOn)}
      onDismiss={() => close(isOn)}
    >
      <View style={styles.row}>
        <Text style={[styles.label, { fontFamily, color }]}>Allow notifications</Text>
        <Switch
          aria-label="Allow notifications"
          value={isOn}
          onValueChange={setOn}
          trackColor={{ true: secondaryColor, false: gray.normalLight }}
          {...thumb}
        />
      </View>
    </Panel>
  );
}

/** The settings are another app, so this one leaves the foreground meanwhile. */
async function visitSettings() {
  const wasOn = (await storedStatus()) === 'granted';
  preview.emit.appState?.('background');
  const isOn = await showOverlay<boolean>(close => <SettingsPanel wasOn={wasOn} close={close} />);
  if (isOn !== wasOn) await orElse(undefined, () => storage.set(storageKey, isOn ? 'granted' : 'blocked'));
  preview.emit.appState?.('active');
}

export const notificationPermission: NotificationPermission = {
  read: () => orElse('denied', () => recordCall('notificationPermission.read', [], storedStatus)),
  request: kinds => orElse('denied', () => recordCall('notificationPermission.request', [kinds], grantUnlessBlocked)),
  openSettings: () =>
    orElse(undefined, () =>
      recordCall('notificationPermission.openSettings', [], () => {
        if (platform.isPreview) void visitSettings();
      }),
    ),
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16, paddingVertical: 16 },
  label: { flex: 1, fontSize: 15 },
});
