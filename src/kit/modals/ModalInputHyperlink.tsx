import { memo, useState } from 'react';

import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';

import { VelmoraTextInput } from '../inputs/VelmoraTextInput';
import { ErrorText } from '../text/ErrorText';
import { Backdrop } from './Backdrop';
import { DialogButtons } from './DialogButtons';
import { DialogCard } from './DialogCard';
import { Overlay } from './Overlay';

interface ModalInputHyperlinkProps {
  visible?: boolean;
  /** Called with a valid address. The modal stays open until the caller hides it. */
  onConfirm: (address: string) => void;
  onDismiss: () => void;
}

const HOST = /\w[\w-]*\w\.\w{2,}/;
const LABEL = 'URL';

/** Mounted anew whenever the modal opens, so that it starts empty. */
function AddressForm({ onConfirm, onDismiss }: ModalInputHyperlinkProps) {
  const [{ text, isValid }, setEntry] = useState({ text: '', isValid: true });

  function submit() {
    if (HOST.test(text)) onConfirm(isWebAddress(text) ? text : `http://${text}`);
    else setEntry({ text, isValid: false });
  }

  return (
    <DialogCard>
      <VelmoraTextInput
        aria-label={LABEL}
        placeholder="https://"
        keyboardType="url"
        autoCapitalize="none"
        value={text}
        onChangeText={typed => setEntry({ text: typed, isValid: true })}
        onSubmitEditing={submit}
      />
      {!isValid && <ErrorText text="Invalid URL" />}
      <DialogButtons confirmText={t('ok')} onConfirm={submit} onCancel={onDismiss} />
    </DialogCard>
  );
}

/** Asks for a web address. */
export const ModalInputHyperlink = memo(function ModalInputHyperlink(props: ModalInputHyperlinkProps) {
  return (
    <Overlay visible={props.visible} label={LABEL} onRequestClose={props.onDismiss}>
      <Backdrop onPress={props.onDismiss}>
        <AddressForm {...props} />
      </Backdrop>
    </Overlay>
  );
});
