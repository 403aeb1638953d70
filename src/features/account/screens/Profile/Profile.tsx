/*
 * Puts the profile page together: the band with the customer's details, the option tiles and a
 * foot for logging out. It reads the customer from the store and shows placeholders for the tiles
 * until there is one. The loyalty balance is requested after the page has painted, and its result
 * decides whether the rewards tile appears.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { app } from '@/device/phone/app';
import { checkLoyaltyBalance, loyaltyBalanceStateSelector, REWARDS_LIST } from '@/features/loyalty/state';
import { t } from '@/i18n';
import {
  ConfirmationDialog,
  pageColumn,
  quietTextColor,
  SecondaryFullButton,
  Text,
  useFrame,
  useThemeColors,
} from '@/kit';
import { afterPaint } from '@/services/afterPaint';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';

import { customerExternalIdSelector, customerIsLegacySelector, customerSelector, logOut } from '../../state';
import { AccountDetails } from './AccountDetails';
import { AccountOptions, ShimmerAccountOptions } from './AccountOptions';
import { useProfilePhoto } from './useProfilePhoto';

const STAMPS_FOR_A_REWARD = 10;

/**
 * In a window lower than this, a fixed footer would hide the second row of tiles, and the customer couldn't see that
 * there is one.
 */
const ROOM_FOR_FIXED_FOOT = 620;

/**
 * Needs a legacy customer and a balance of at least 10 in a unit that names a listed reward. A
 * balance of 9, or of 12 in another unit, doesn't count.
 */
const hasRewardSelector = (state: RootState) =>
  customerIsLegacySelector(state) &&
  loyaltyBalanceStateSelector(state).some(
    ({ unit, balance }) => balance >= STAMPS_FOR_A_REWARD && REWARDS_LIST.some(reward => reward.reward_name === unit),
  );

function SignOut() {
  const dispatch = useAppDispatch();
  const [isAsking, setAsking] = useState(false);

  // Closes the dialog first and then logs out.
  function confirm() {
    setAsking(false);
    dispatch(logOut());
  }

  return (
    <>
      <SecondaryFullButton text={t('logOut')} onPress={() => setAsking(true)} />
      <ConfirmationDialog
        opened={isAsking}
        icon="question"
        title={t('logOut')}
        confirmContent={t('logOutConfirmation')}
        confirm={confirm}
        cancel={() => setAsking(false)}
      />
    </>
  );
}

function Foot() {
  const { dark } = useThemeColors();
  // Keeps the version read at the first render; later renders don't replace it.
  const [version] = useState(app.version);
  return (
    <View style={styles.foot}>
      <SignOut />
      {!!version && (
        <Text size={12} textAlign="center" color={quietTextColor(dark)}>
          {`${t('version')} ${version}`}
        </Text>
      )}
    </View>
  );
}

export function Profile() {
  const dispatch = useAppDispatch();
  // At 620 the foot stays below the scrolling part, and at 619 it scrolls with the tiles. Crossing
  // the limit mounts a new `Foot`, which closes an open logout dialog.
  const isFootFixed = useFrame().height >= ROOM_FOR_FIXED_FOOT;
  const customer = useAppSelector(customerSelector);
  const hasReward = useAppSelector(hasRewardSelector);
  const photo = useProfilePhoto(useAppSelector(customerExternalIdSelector));

  // Returns what `afterPaint` returns, so React uses that as the effect's cleanup.
  useEffect(() => afterPaint(() => dispatch(checkLoyaltyBalance())), [dispatch]);

  return (
    <>
      <ScrollView bounces={false}>
        <AccountDetails customer={customer} photo={photo} />
        {customer ? <AccountOptions hasReward={hasReward} /> : <ShimmerAccountOptions />}
        {!isFootFixed && <Foot />}
      </ScrollView>
      {isFootFixed && <Foot />}
    </>
  );
}

const styles = StyleSheet.create({ foot: { ...pageColumn, gap: 6, paddingVertical: 8 } });
