/*
 * Opens the kit's dialogs, sheets and notices for real. `Modals` keeps the name of the open sample
 * in state, and each dialog compares it with its own name, so no two of them are open together.
 * `Confirmations` has modals that come with their own opening button, and runs a pretend request
 * through the store's loading state. The notices need no element here: their buttons dispatch an
 * action or call a service.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { showSnackbar } from '@/features/dashboard/state';
import {
  ActionSheet,
  BottomSheet,
  ConfirmationDialog,
  ConfirmationModal,
  CS,
  DialogTitle,
  FullButton,
  FullScreenModal,
  GenericPostRequestModal,
  HelpModal,
  Modal,
  ModalEndGameAnnouncement,
  ModalInputHyperlink,
  RequestStatusModalBody,
  Text,
} from '@/kit';
import { Backdrop } from '@/kit/modals/Backdrop';
import { Overlay } from '@/kit/modals/Overlay';
import { setLoading } from '@/services/loadingStatus';
import { wantsToRate } from '@/services/rateApp';
import { useAppDispatch } from '@/services/store';
import { Toast } from '@/services/toast';

import { doNothing, Specimen } from '../Specimen';

/**
 * In milliseconds: the pretend request takes two and a half seconds.
 */
const REQUEST_DURATION = 2500;

/**
 * Each name is a button's caption and also the value by which a dialog knows that it is shown. `as
 * const` turns the names into a union, so a comparison with a misspelt one doesn't compile. A name
 * added here gets its button at once, but opens nothing until `Modals` has a dialog that compares
 * with it.
 */
const samples = [
  'Failure',
  'Disabled',
  'Busy',
  'Status',
  'Modal',
  'Scrolling modal',
  'Full screen',
  'Help',
  'Announcements',
  'Web address',
  'Bottom sheet',
  'Action sheet',
] as const;

/**
 * Thirty repeats make the text outgrow a phone's screen, so that the scrolling modal has something
 * to scroll.
 */
const longText = 'Every plan can be changed, paused or ended from the app, whenever you like. '.repeat(30);

/**
 * Gives the openers of modals and notices one look, so that they don't compete with the samples.
 */
function Opener({ text, onPress }: { text: string; onPress: () => void }) {
  return <FullButton medium smallText secondaryButtonColors text={text} onPress={onPress} />;
}

/**
 * These modals get no flag for being visible: one opens from the button that `openModalText`
 * labels, the other from its `ButtonComponent`. The counter makes it visible that `onConfirm` has
 * run, once for each confirmation.
 */
function Confirmations() {
  const dispatch = useAppDispatch();
  const [confirmations, setConfirmations] = useState(0);

  // The name 'styleGuide' must be the same in both dispatches and in `loadingSelector`, or the
  // notice would not appear or not go away. The flag lives in the store and outlasts this
  // component, so the timer isn't cancelled on unmount: that would leave the flag set.
  function pretendRequest() {
    dispatch(setLoading('styleGuide', true));
    setTimeout(() => dispatch(setLoading('styleGuide', false)), REQUEST_DURATION);
  }

  const plain = { backgroundColor: currentTheme.transparent };
  return (
    <Specimen legend="ConfirmationModal">
      <ConfirmationModal
        openModalText="Confirmation Modal"
        icon="question"
        title="Buy 5 GB?"
        additionalDescription="RM 10 will be taken from your wallet."
        onConfirm={() => setConfirmations(confirmations + 1)}
        style={plain}
        buttonStyle={CS.pb0}
      />
      <Text gray textAlign="center">
        Confirmations: {confirmations}
      </Text>
      <ConfirmationModal
        ButtonComponent={<FullButton text="Send a request" />}
        image={currentTheme.addonDefault}
        imgBorderRadius={10}
        confirmContent="A notice blocks the screen while the request runs."
        onConfirm={pretendRequest}
        style={plain}
      />
      <GenericPostRequestModal loadingSelector="styleGuide" />
    </Specimen>
  );
}

function Modals() {
  // Undefined while no dialog is open. All dialogs are rendered all the time, and only their flags
  // change.
  const [shown, show] = useState<(typeof samples)[number]>();
  // Each dialog takes this under its own prop name, such as `cancel`, `onDismiss` or `press`. As
  // the flag is held here, a dialog can't close unless it calls this.
  const close = () => show(undefined);
  // 'Busy' has no `confirm` and no request behind it, so it keeps loading until it is cancelled.
  // 'Status' is put together from `Overlay` and `Backdrop`, because `RequestStatusModalBody` is
  // only the content and gets no flag. The button in 'Modal' leaves the modal open, to show a
  // toast together with it.
  return (
    <Specimen legend="Modals" row>
      {samples.map(sample => (
        <Opener key={sample} text={sample} onPress={() => show(sample)} />
      ))}
      <ConfirmationDialog
        opened={shown === 'Failure'}
        error
        hideCancelButton
        icon="exclamation-mark"
        title="Not enough credit"
        confirmContent="Add money to your wallet and try again."
        confirmText="ok"
        confirm={close}
        cancel={close}
      />
      <ConfirmationDialog
        opened={shown === 'Disabled'}
        disabled
        icon="cart"
        iconSize={20}
        title="Buy 5 GB?"
        confirm={close}
        cancel={close}
      />
      <ConfirmationDialog
        opened={shown === 'Busy'}
        isLoading
        hideModalLoading
        icon="cart"
        iconSize={20}
        title="Buy 5 GB?"
        cancel={close}
      />
      <Overlay visible={shown === 'Status'} label="Status" onRequestClose={close}>
        <Backdrop>
          <RequestStatusModalBody
            icon="check"
            title="Order received"
            text="It takes a minute."
            button="OK"
            callback={close}
          />
        </Backdrop>
      </Overlay>
      <Modal visible={shown === 'Modal'} label="Modal" requestClose={close} onPress={close}>
        <View style={CS.m20}>
          <DialogTitle>Modal</DialogTitle>
          <Text gray textAlign="center" mt={10}>
            A tap beside the card closes it.
          </Text>
          <FullButton
            medium
            text="Toast over it"
            onPress={() => Toast.showError('That did not work.')}
            marginStyle={CS.mt20}
          />
        </View>
      </Modal>
      <Modal
        fullScreen
        scrollable
        visible={shown === 'Scrolling modal'}
        label="Scrolling modal"
        requestClose={close}
        onPress={close}
      >
        <DialogTitle>Scrolling modal</DialogTitle>
        <Text gray mt={10} mb={20}>
          {longText}
        </Text>
        <FullButton text="Close" onPress={close} />
      </Modal>
      <FullScreenModal visible={shown === 'Full screen'} label="Full screen" onRequestClose={close}>
        <View style={CS.mainContainerCenter}>
          <DialogTitle>Full screen</DialogTitle>
        </View>
      </FullScreenModal>
      <HelpModal visible={shown === 'Help'} press={close} />
      <ModalEndGameAnnouncement visible={shown === 'Announcements'} onClose={close} />
      <ModalInputHyperlink
        visible={shown === 'Web address'}
        onDismiss={close}
        onConfirm={address => {
          // `onConfirm` doesn't close the dialog by itself here, hence the call. The toast then
          // repeats the address, so that one can read what the dialog handed over.
          close();
          Toast.showMessage(address);
        }}
      />
      <BottomSheet visible={shown === 'Bottom sheet'} label="Bottom sheet" onDismiss={close}>
        <DialogTitle>Bottom sheet</DialogTitle>
        <Text gray textAlign="center">
          The cross or a tap above it closes it.
        </Text>
        <FullButton gradient text="Close" onPress={close} />
      </BottomSheet>
      <ActionSheet
        visible={shown === 'Action sheet'}
        title="Action sheet"
        onClose={close}
        actions={[
          { label: 'Take a photo', glyph: 'camera-small', onPress: doNothing },
          { label: 'Remove the photo', glyph: 'delete', isDestructive: true, onPress: doNothing },
        ]}
      />
    </Specimen>
  );
}

/**
 * `wantsToRate` is called for the question it puts on screen, and `void` marks its result as
 * ignored on purpose. The snackbar goes through the store and needs `dispatch`, while the toasts
 * are called directly.
 */
export function DialogsSection() {
  const dispatch = useAppDispatch();
  return (
    <>
      <Confirmations />
      <Modals />
      <Specimen legend="Notices" row>
        <Opener text="Rating question" onPress={() => void wantsToRate()} />
        <Opener text="Snackbar" onPress={() => dispatch(showSnackbar('Your changes are saved'))} />
        <Opener text="Toast" onPress={() => Toast.showMessage('Your number is copied.')} />
        <Opener text="Error toast" onPress={() => Toast.showError('That did not work.')} />
      </Specimen>
    </>
  );
}
