import { memo, useState } from 'react';

import { currentTheme } from '@/config/themes';
import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';

import { FullButton } from '../buttons/FullButton';
import { VelmoraTextInput } from '../inputs/VelmoraTextInput';
import { RtlView } from '../rtl/RtlView';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';
import { Backdrop } from './Backdrop';
import { DialogCard, dialogStyles } from './DialogCard';
import { Overlay } from './Overlay';

export interface ModalInputHyperlinkProps {
  visible?: boolean;
  /** The modal stays until its owner hides it. */
  onConfirm: (address: string) => void;
  onDismiss: () => void;
}

const HOST = /\w[\w-]*\w\.\w{2,}/;
const LABEL = 'URL';

/** Mounted anew each time the modal shows, and so begins empty. */
function AddressForm({ onConfirm, onDismiss }: ModalInputHyperlinkProps) {
  const { dark } = useThemeColors();
  const [{ text, isValid }, setEntry] = useState({ text: '', isValid: true });

  function submit() {
    if (HOST.test(text)) onConfirm(isWebAddress(text) ? text : `http://${text}`);
    else setEntry({ text, isValid: false });
  }

  const button = { medium: true, smallText: true, uppercase: true, marginStyle: CommonStyles.flex };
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
      {!isValid && (
        <VelmoraText role="alert" color={dark ? currentTheme.white : currentTheme.passwordStrength.error}>
          Invalid URL
        </VelmoraText>
      )}
      <RtlView style={dialogStyles.buttons}>
        <FullButton {...button} secondaryButtonColors text={t('cancel')} onPress={onDismiss} />
        <FullButton {...button} yellowButtonColors text={t('ok')} onPress={submit} />
      </RtlView>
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
