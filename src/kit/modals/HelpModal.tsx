import { StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { t } from '@/i18n';
import { openChat, openTicketPage } from '@/services/chat';
import { isDisabledHours } from '@/services/format/days';
import { navigate } from '@/services/navigation';

import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { FullButton } from '../buttons/FullButton';
import { VelmoraText } from '../text/VelmoraText';
import { Backdrop } from './Backdrop';
import { DialogCard, DialogEmblem, dialogStyles, DialogTitle } from './DialogCard';
import { Overlay } from './Overlay';
import { useAfterExit } from './useAfterExit';

interface HelpModalProps {
  visible?: boolean;
  /** Closes the modal. */
  press?: () => void;
  /** Called for a tap on the card. */
  modalPress?: () => void;
}

/** Offers the ticket form, and the live chat during its opening hours. */
export function HelpModal({ visible, press, modalPress }: HelpModalProps) {
  const isChatClosed = isDisabledHours();
  const { afterExit, onGone } = useAfterExit();

  function startChat() {
    press?.();
    afterExit(() => requestAnimationFrame(() => void openChat()));
  }

  function submitTicket() {
    if (!platform.isPhone) return void openTicketPage();
    navigate('reportIssue');
    press?.();
  }

  return (
    <Overlay visible={visible} label={t('getHelpModal.title')} onRequestClose={press} onDismissed={onGone}>
      <Backdrop onPress={press}>
        <DialogCard onPress={modalPress}>
          <DialogEmblem name="question" />
          <DialogTitle>{t('getHelpModal.title')}</DialogTitle>
          <VelmoraText gray style={dialogStyles.text}>
            {t(platform.isPhone ? 'getHelpModal.subtitleOffline' : 'getHelpModal.subtitleWeb')}
          </VelmoraText>
          <View style={dialogStyles.buttons}>
            {platform.isPhone && (
              <FullButton
                medium
                text={t('getHelpModal.liveChat')}
                iconSource="live-chat"
                inactiveColors={isChatClosed}
                disabled={isChatClosed}
                onPress={startChat}
                style={styles.button}
              />
            )}
            <FullButton
              medium
              yellowButtonColors
              text={t('getHelpModal.submitTicket')}
              onPress={submitTicket}
              style={styles.button}
            />
          </View>
          {platform.isPhone && (
            <EmphasizedSubText
              gray
              size={11}
              mt={6}
              textAlign="center"
              text={t('getHelpModal.businessHours')}
              style={styles.hours}
            />
          )}
        </DialogCard>
      </Backdrop>
    </Overlay>
  );
}

const styles = StyleSheet.create({ button: { height: 44 }, hours: { lineHeight: 16 } });
