import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { setNextActionResubmission } from '@/features/activation/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { ConfirmationModal, PostRequestModal } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { SelectSubscriptionPage, type SelectSubscriptionPageProps } from './SelectSubscriptionPage';

export interface PickLineProps extends Pick<SelectSubscriptionPageProps, 'select'> {
  /** Its first line is made current when the page opens. The page lists the store's lines all the same. */
  subscriptions: readonly FormattedSubscription[];
  /** Of the dialog, where the identity plays no part. */
  title?: string;
  confirmButtonText: string;
  /** Of the dialog, where `isValidIndividual` is given. */
  modalTitle?: string;
  modalContent: string;
  onConfirm: () => void;
  /** The operation runs. */
  isLoading?: boolean;
  /** For an operation that needs a valid identity. Without one, confirming leads to a new identity check. */
  isValidIndividual?: boolean;
}

/** The choice of a line for an operation, which is confirmed before it starts. */
export function PickLine({ subscriptions, select, isLoading, isValidIndividual, ...props }: PickLineProps) {
  const dispatch = useAppDispatch();
  const hasLine = useAppSelector(currentSubscriptionSelector) !== null;

  function resubmitIdCheck() {
    dispatch(setNextActionResubmission('swapSim'));
    navigate('identityRequirementsSimSwap', { replaceRoute: true });
  }

  const heading =
    isValidIndividual === undefined
      ? { title: props.title }
      : { title: props.modalTitle, icon: 'question' as const, iconBackground: currentTheme.gradient.pastelBlue };
  return (
    <>
      <SelectSubscriptionPage
        select={select}
        firstLine={subscriptions[0]}
        buttons={
          <ConfirmationModal
            {...heading}
            openModalText={props.confirmButtonText}
            confirmContent={props.modalContent}
            disabled={!hasLine}
            isLoading={isLoading}
            onConfirm={isValidIndividual === false ? resubmitIdCheck : props.onConfirm}
            style={styles.trigger}
            buttonStyle={styles.button}
          />
        }
      />
      <PostRequestModal isLoading={isLoading} />
    </>
  );
}

const styles = StyleSheet.create({
  trigger: { backgroundColor: currentTheme.transparent },
  button: { paddingHorizontal: 0, paddingBottom: 0 },
});
