import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { t } from '@/i18n';
import { EmphasizedSubText, FullButton, Heading, Separator } from '@/kit';
import { openChat } from '@/services/chat';
import { navigate } from '@/services/navigation';

function ChatButton() {
  const [isOpening, setOpening] = useState(false);

  async function startChat() {
    setOpening(true);
    await openChat();
    setOpening(false);
  }

  return (
    <FullButton
      medium
      iconSource="live-chat"
      text={t('getHelpModal.liveChat')}
      isLoading={isOpening}
      onPress={startChat}
      style={styles.button}
    />
  );
}

export function MoreHelp() {
  return (
    <View>
      <Separator noMargin />
      <View testID="chat-and-tickets" style={styles.panel}>
        <Heading gray textAlign="center">
          {t('HelpCenter.moreHelp.title')}
        </Heading>
        {platform.isPhone && <ChatButton />}
        <FullButton
          medium
          secondaryButtonColors
          text={t('HelpCenter.moreHelp.submitTicket')}
          onPress={() => navigate('reportIssue')}
          style={styles.button}
        />
        {platform.isPhone && (
          <EmphasizedSubText gray size={11} textAlign="center" text={t('HelpCenter.moreHelp.available')} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 12, marginTop: 20 }, button: { height: 44 } });
