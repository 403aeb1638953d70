import { Image, ScrollView, StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { EmphasizedSubText, FullButton, GradientPage, SIZE, Text } from '@/kit';
import { openWebPage } from '@/services/openWebPage';

/** Tells customers that the service ends. No route opens it yet. */
export function ImportantAnnouncement() {
  const centred = { gray: true, style: [styles.text, styles.centred] };
  const list = { gray: true, style: styles.text };
  return (
    <GradientPage>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Image aria-hidden source={currentTheme.logoKS} resizeMode="contain" style={styles.logo} />
        <Text role="heading" bold gray size={18} textAlign="center">
          {t('endGame.importantAnnouncement.title')}
        </Text>
        <EmphasizedSubText
          {...centred}
          text={t('endGame.importantAnnouncement.description')}
          emphStyle={styles.endDate}
        />
        <EmphasizedSubText {...centred} text={t('endGame.importantAnnouncement.description2')} />
        <Text {...list}>{t('endGame.importantAnnouncement.description3')}</Text>
        <Text {...centred}>{t('endGame.importantAnnouncement.description4')}</Text>
        <Text {...list}>{t('endGame.importantAnnouncement.description5')}</Text>
        <Text {...centred}>{t('endGame.importantAnnouncement.description6')}</Text>
        <FullButton
          small
          text={t('endGame.readFaqs')}
          onPress={() => void openWebPage(AppConfig.IMPORTANT_NEWS_URL)}
          marginStyle={styles.button}
        />
      </ScrollView>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 24 },
  logo: { width: '100%', height: SIZE(120) },
  text: { lineHeight: 21 },
  centred: { textAlign: 'center' },
  endDate: { fontWeight: 'bold', textDecorationLine: 'underline' },
  button: { alignSelf: 'center', minWidth: 160, marginTop: 8 },
});
