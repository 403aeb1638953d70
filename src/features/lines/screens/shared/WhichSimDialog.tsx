import { View } from 'react-native';

import { t } from '@/i18n';
import { DialogEmblem, DialogTitle, FullButton, SecondaryFullButton, Text } from '@/kit';
import { Backdrop } from '@/kit/modals/Backdrop';
import { DialogCard, dialogStyles } from '@/kit/modals/DialogCard';
import { Overlay } from '@/kit/modals/Overlay';

interface WhichSimDialogProps {
  visible: boolean;
  isLoading?: boolean;
  onNewSim: () => void;
  onExistingSim: () => void;
  /** Asked for by every way out, an answer included. */
  onClose: () => void;
}

/** Asks whether a SIM is for a new line, or takes over one that the customer has. */
export function WhichSimDialog({ visible, isLoading, onNewSim, onExistingSim, onClose }: WhichSimDialogProps) {
  const answering = (answer: () => void) => () => {
    onClose();
    answer();
  };
  return (
    <Overlay visible={visible} label={t('activate')} onRequestClose={onClose}>
      <Backdrop onPress={onClose}>
        <DialogCard>
          <DialogEmblem name="sim-card" size={24} />
          <DialogTitle>{t('activate')}</DialogTitle>
          <Text gray style={dialogStyles.text}>
            {t('LineSelector.whichSIM')}
          </Text>
          <View style={dialogStyles.buttons}>
            <FullButton gradient text={t('LineSelector.newSIM')} isLoading={isLoading} onPress={answering(onNewSim)} />
            <SecondaryFullButton
              text={t('LineSelector.replacementSIM')}
              isLoading={isLoading}
              onPress={answering(onExistingSim)}
            />
          </View>
        </DialogCard>
      </Backdrop>
    </Overlay>
  );
}
