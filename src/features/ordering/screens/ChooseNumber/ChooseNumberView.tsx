import { useLayoutEffect, useRef, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import type { Progress } from '../../components/progress';
import {
  ActivityIndicator,
  FooterPage,
  FullButton,
  Notice,
  SecondaryFullButton,
  StatusEmblem,
  StepProgressBar,
  Text,
} from '@/kit';
import { trackAnalyticsEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector, useHasFailed, useIsLoading } from '@/services/store';

import {
  currentPhoneNumberSelector,
  fetchAvailablePhoneNumbers,
  phoneNumbersSelector,
  setCurrentPhoneNumber,
  setPickedPhoneNumber,
} from '../../state';
import { NumberSearch, type Search } from './NumberSearch';
import { NumberWheelPicker, type Wheel } from './NumberWheelPicker';

const NoNumbers = () => (
  <Notice
    role="status"
    visual={<StatusEmblem status="failed" />}
    title={t('SignUp.ChooseNumber.noNumbersTitle')}
    text={t('SignUp.ChooseNumber.noNumbers')}
  />
);

const UnreadNumbers = () => (
  <Notice role="status" visual={<StatusEmblem status="warning" />} text={t('error.unreadable')} />
);

interface ChooseNumberViewProps {
  progress: Progress;
  /** Runs once the picked number is stored. */
  goToNextPage: () => void;
}

/** All flows keep the free numbers and the picked number in the same slices, so this view uses them directly. */
export function ChooseNumberView({ progress, goToNextPage, children }: PropsWithChildren<ChooseNumberViewProps>) {
  const dispatch = useAppDispatch();
  const numbers = useAppSelector(phoneNumbersSelector);
  const current = useAppSelector(currentPhoneNumberSelector);
  const isFetching = useIsLoading('getAvailablePhoneNumbers');
  const hasFailed = useHasFailed('getAvailablePhoneNumbers');
  const search = useRef<Search>(null);
  const wheel = useRef<Wheel>(null);
  const isEmpty = numbers.length === 0 && !isFetching;
  const selectedIndex = Math.max(
    0,
    numbers.findIndex(({ ouid }) => ouid === current),
  );

  useLayoutEffect(() => void dispatch(fetchAvailablePhoneNumbers()), [dispatch]);

  function select(index: number) {
    const number = numbers[index];
    if (number && number.ouid !== current) dispatch(setCurrentPhoneNumber(number.ouid));
    return number;
  }

  function pick() {
    // The customer has typed new digits, and the wheel still shows the earlier numbers. Search first.
    if (search.current?.searchTyped()) return;
    const number = select(wheel.current?.stop() ?? selectedIndex);
    if (!number) return;
    trackAnalyticsEvent('number_selection');
    dispatch(setPickedPhoneNumber(number.ouid, number.phoneNumber));
    goToNextPage();
  }

  const startOver = () => search.current?.startOver();

  return (
    <FooterPage
      header={<StepProgressBar {...progress} />}
      footer={
        <FullButton
          gradient
          text={t(isEmpty ? 'refresh' : 'next')}
          disabled={isFetching}
          onPress={isEmpty ? startOver : pick}
        />
      }
    >
      <NumberSearch
        ref={search}
        isFetching={isFetching}
        onSearch={digits => void dispatch(fetchAvailablePhoneNumbers(digits))}
      />
      <View style={styles.picker}>
        {isFetching && <ActivityIndicator size="large" />}
        {isEmpty && (hasFailed ? <UnreadNumbers /> : <NoNumbers />)}
        {!isFetching && !isEmpty && (
          <>
            {/* The key gives each new list its own wheel. The old wheel could still report one of the earlier rows. */}
            <NumberWheelPicker
              key={numbers[0]?.ouid}
              ref={wheel}
              numbers={numbers}
              selectedIndex={selectedIndex}
              onValueChange={select}
            />
            <Text gray size={13} mt={24} mb={12} textAlign="center">
              {t('SignUp.ChooseNumber.notNumberWant')}
            </Text>
            <SecondaryFullButton text={t('SignUp.ChooseNumber.reshuffle')} onPress={startOver} />
          </>
        )}
      </View>
      {children}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  picker: { flexGrow: 1, minHeight: 290, justifyContent: 'center' },
});
