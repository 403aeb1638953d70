import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { CS, FooterPage, Heading, ListState, RefreshControl, Text } from '@/kit';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { DeliveryStep, useOneTap } from '../../components/deliverySteps';
import {
  checkDropshipLocation,
  checkPremiumEligibility,
  deliveryMethodChoicesSelector,
  isAddressUncoveredSelector,
  isExpress,
  openNextOrderPage,
  setDeliveryInstruction,
  setDeliveryMethod,
  type DeliveryMethodChoice,
} from '../../state';
import { Choice } from './Choice';

const PLACEHOLDERS = { count: 4, height: 96, gap: 14 };

function Notes() {
  return (
    <View style={styles.notes}>
      <Heading gray size={14}>
        {t('SignUp.DeliveryMethod.notes.title')}
      </Heading>
      {([1, 2, 3] as const).map(number => (
        <View key={number} style={styles.note}>
          <Text gray size={12}>{`${number}.`}</Text>
          <Text gray size={12} style={CS.flex}>
            {t(`SignUp.DeliveryMethod.notes.note${number}`)}
          </Text>
        </View>
      ))}
    </View>
  );
}

export function DeliveryMethod() {
  const dispatch = useAppDispatch();
  const choices = useAppSelector(deliveryMethodChoicesSelector);
  const isUncovered = useAppSelector(isAddressUncoveredSelector);
  const isChecking = useIsLoading('checkPremiumEligibility');
  const { tappedId, tap } = useOneTap();
  const check = () => void dispatch(checkPremiumEligibility());

  function choose({ id, type }: DeliveryMethodChoice) {
    dispatch(setDeliveryMethod(id));
    if (!isExpress(type)) dispatch(setDeliveryInstruction(''));
    if (type === 'DROPSHIP') dispatch(checkDropshipLocation());
    dispatch(openNextOrderPage('deliveryMethod'));
  }

  return (
    <FooterPage
      header={<DeliveryStep />}
      refreshControl={<RefreshControl refreshing={isChecking && choices.length > 0} onRefresh={check} />}
    >
      {choices.length === 0 ? (
        <ListState
          status={isChecking ? 'loading' : isUncovered ? 'empty' : 'failed'}
          placeholders={PLACEHOLDERS}
          emptyGlyph="delivery_standard"
          emptyText={t('SignUp.DeliveryMethod.error.error')}
          failedText={t('SignUp.DeliveryMethod.error.DEFAULT')}
          onRetry={check}
        />
      ) : (
        <>
          <View role="radiogroup" aria-label={t('SignUp.DeliveryMethod.title')} aria-busy={isChecking}>
            {choices.map(choice => (
              <Choice
                key={choice.id}
                choice={choice}
                isTapped={choice.id === tappedId}
                // While a check is running, a tap does nothing: the check's answer would clear the choice.
                onPress={() => isChecking || tap(choice.id, () => choose(choice))}
              />
            ))}
          </View>
          <Notes />
        </>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 8, marginTop: 10 },
  note: { flexDirection: 'row', gap: 6 },
});
