/*
 * Shows the customer's photo in a circle and lets the customer take, choose or delete one. The
 * photo and the functions that change it come from outside in `photo`; the only state here is
 * whether the menu is open. A choice in the menu calls `replace` or `remove`, and a new `uri` in
 * `photo` then changes the picture.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { ActionSheet, Button, Icon, IconRound, SIZE, type SheetAction } from '@/kit';

import type { ProfilePhoto } from './useProfilePhoto';

/**
 * Also sizes the shimmer that stands in for the avatar while the customer loads.
 */
export const AVATAR_SIZE = SIZE(96);

function actionsFor({ uri, replace, remove }: ProfilePhoto): SheetAction[] {
  const choices: SheetAction[] = [
    { label: t('account.takePhoto'), glyph: 'camera-small', onPress: () => void replace('take') },
    { label: t('account.chooseLibrary'), glyph: 'photo-library', onPress: () => void replace('pick') },
  ];
  // Without a photo there is nothing to delete, so the menu has two entries instead of three.
  if (!uri) return choices;
  return [
    { label: t('account.delete'), glyph: 'delete', isDestructive: true, onPress: () => void remove() },
    ...choices,
  ];
}

/** The customer's photo. A press opens the menu for changing it. */
export function Avatar({ photo }: { photo: ProfilePhoto }) {
  // Only a press on the circle opens the menu, and the circle has no press handler or label when
  // `canChange` is false.
  const [isMenuOpen, setMenuOpen] = useState(false);
  return (
    <>
      <Button
        aria-label={photo.canChange ? t('account.changePhoto') : undefined}
        onPress={photo.canChange ? () => setMenuOpen(true) : undefined}
        activeOpacity={0.85}
        style={styles.circle}
      >
        <Icon name="user" size={SIZE(45)} color={currentTheme.secondaryColor} />
        {!!photo.uri && (
          <View aria-hidden testID="profile-photo" style={styles.frame}>
            <Image source={{ uri: photo.uri }} style={styles.photo} />
          </View>
        )}
        {photo.canChange && (
          <IconRound name="edit" size={15} bgSize={30} bgColor={currentTheme.thirdColor} style={styles.badge} />
        )}
      </Button>
      <ActionSheet
        visible={isMenuOpen}
        title={t('account.photo')}
        actions={actionsFor(photo)}
        onClose={() => setMenuOpen(false)}
      />
    </>
  );
}

/**
 * The frame lies over the user icon, which remains visible until the photo covers it. Its inset of
 * 3 leaves a white ring: a circle of 96 would hold a photo of 90.
 */
const styles = StyleSheet.create({
  circle: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: currentTheme.white,
  },
  frame: { position: 'absolute', inset: 3 },
  photo: { flex: 1, borderRadius: AVATAR_SIZE / 2 },
  badge: { position: 'absolute', top: -2, end: -2 },
});
