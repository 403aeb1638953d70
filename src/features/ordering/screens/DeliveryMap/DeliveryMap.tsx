import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import type { MapHandle } from '@/device/vendors/maps/mapTypes';
import { t } from '@/i18n';
import { Button, CS, GradientPage, Icon, pageColumn, PageFooter, SubmitButton, Text, useThemeColors } from '@/kit';
import type { ScreenProps } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { DeliveryStep } from '../../components/deliverySteps';
import { openNextOrderPage, setFoundAddress } from '../../state';
import { createAddressFinder, FIRST_VIEW, shownPredictions } from './addressFinder';
import { AddressSearch } from './AddressSearch';
import { PinnedMap } from './PinnedMap';

function SkipButton({ onPress }: { onPress: () => void }) {
  return (
    <Button activeOpacity={0.6} onPress={onPress} style={styles.skip}>
      <Text bold gray size={13} style={CS.textUppercase}>
        {t('skip')}
      </Text>
    </Button>
  );
}

function PositionButton({ onPress }: { onPress: () => void }) {
  const { colors } = useThemeColors();
  return (
    <Button
      aria-label={t('SignUp.DeliveryMap.myPosition')}
      activeOpacity={0.7}
      onPress={onPress}
      style={[styles.position, { backgroundColor: colors.card }]}
    >
      <Icon name="current-location" size={24} color={colors.textPrimary} />
    </Button>
  );
}

export function DeliveryMap({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const map = useRef<MapHandle>(null);
  const [view, draw] = useState(FIRST_VIEW);
  const [finder] = useState(() =>
    createAddressFinder({
      draw,
      map: () => map.current,
      isInFront: () => navigation.isFocused(),
      storeAddress: address => dispatch(setFoundAddress(address)),
      openForm: () => dispatch(openNextOrderPage('deliveryMap')),
    }),
  );

  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <SkipButton onPress={finder.skip} /> }),
    [navigation, finder],
  );
  useEffect(() => navigation.addListener('focus', finder.comeBack), [navigation, finder]);
  useEffect(() => navigation.addListener('blur', finder.leave), [navigation, finder]);
  useEffect(() => finder.leave, [finder]);

  const isSuggesting = shownPredictions(view).length > 0;
  // The map keeps its space while suggestions cover it. Otherwise it would be laid out again.
  const covered = isSuggesting && styles.covered;

  function goOn() {
    Keyboard.dismiss();
    void finder.next();
  }

  return (
    <GradientPage>
      <View style={styles.steps}>
        <DeliveryStep />
      </View>
      <View style={CS.flex}>
        <AddressSearch finder={finder} view={view} />
        <View aria-hidden={isSuggesting} style={[CS.flex, covered]}>
          <View style={CS.flex}>
            <PinnedMap
              ref={map}
              position={view.position}
              isCovered={isSuggesting}
              onReady={finder.mapIsReady}
              onSettle={finder.mapHasSettled}
            />
            {!isSuggesting && <PositionButton onPress={finder.goToPosition} />}
          </View>
          <PageFooter>
            <Text bold gray size={12} textAlign="center" style={CS.textUppercase}>
              {t('SignUp.DeliveryMap.deliveryInfo')}
            </Text>
            <SubmitButton
              text={t('next')}
              valid={view.text !== '' && !isSuggesting}
              isLoading={view.isBusy}
              onPress={goOn}
            />
          </PageFooter>
        </View>
      </View>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  steps: { ...pageColumn, paddingTop: 16, paddingBottom: 8 },
  skip: {
    minWidth: 44,
    minHeight: 44,
    justifyContent: 'center',
    marginEnd: 6,
    paddingHorizontal: 10,
    borderRadius: 22,
  },
  covered: { opacity: 0, pointerEvents: 'none' },
  position: {
    position: 'absolute',
    end: 20,
    bottom: 20,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
});
