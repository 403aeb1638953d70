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
  /** Opens the app's page in the system's settings. Never rejects. */
  openSettings: () => Promise<void>;
}

const storageKey = 'PREVIEW_NOTIFICATION_PERMISSION';

async function storedStatus() {
  if (!platform.isPreview) return 'unavailable';
  return (await storage.get(storageKey)) ?? 'denied';
}

/**
 * Grants the permission, unless it was switched off in the settings. As on a phone, only the settings can undo that.
 */
async function grantUnlessBlocked() {
  if ((await storedStatus()) === 'denied') await storage.set(storageKey, 'granted');
  return storedStatus();
}

function SettingsPanel({ wasOn, close }: { wasOn: boolean; close: (isOn: boolean) => void }) {
  const [isOn, setOn] = useState(wasOn);
  const { text: color } = use(PanelLook);
  const { fontFamily, gray, secondaryColor, white } = currentTheme;
  // While the browser's switch is on, it takes the thumb's colour from another property.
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

/** Shows the settings. On a phone they are another app, so this one goes to the background meanwhile. */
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
