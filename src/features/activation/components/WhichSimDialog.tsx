import { View } from 'react-native';

import { t } from '@/i18n';
import { DialogEmblem, DialogTitle, FullButton, SecondaryFullButton, Text } from '@/kit';
import { Backdrop } from '@/kit/modals/Backdrop';
import { DialogCard, dialogStyles } from '@/kit/modals/DialogCard';
import { Overlay } from '@/kit/modals/Overlay';

interface WhichSimDialogProps {
  visible: boolean;
  onNewSim: () => void;
  onExistingSim: () => void;
  onDismiss: () => void;
}

/** Asks whether a SIM is for a new line, or for one that the customer already has. */
export function WhichSimDialog({ visible, onNewSim, onExistingSim, onDismiss }: WhichSimDialogProps) {
  return (
    <Overlay visible={visible} label={t('activate')} onRequestClose={onDismiss}>
      <Backdrop onPress={onDismiss}>
        <DialogCard>
          <DialogEmblem name="sim-card" size={24} />
          <DialogTitle>{t('activate')}</DialogTitle>
          <Text gray style={dialogStyles.text}>
            {t('LineSelector.whichSIM')}
          </Text>
          <View style={dialogStyles.buttons}>
            <FullButton gradient text={t('LineSelector.newSIM')} onPress={onNewSim} />
            <SecondaryFullButton text={t('LineSelector.replacementSIM')} onPress={onExistingSim} />
          </View>
        </DialogCard>
      </Backdrop>
    </Overlay>
  );
}
