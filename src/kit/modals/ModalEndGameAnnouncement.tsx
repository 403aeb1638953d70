import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { showWebPage } from '@/services/openWebPage';
import { isRecord, textOrNone } from '@/services/records';

import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { FullButton } from '../buttons/FullButton';
import { BulletList } from '../layout/BulletList';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';
import { Backdrop } from './Backdrop';
import { DialogCard, DialogEmblem, dialogStyles, DialogTitle } from './DialogCard';
import { Overlay } from './Overlay';

/** Checks the entries one by one, as a label file can put anything under this key. */
function announcements() {
  const entries: unknown = t('endGame.announcements');
  if (!Array.isArray(entries)) return [];
  return entries.filter(isRecord).flatMap(entry => {
    const desc = textOrNone(entry.desc);
    return desc ? [{ desc, link: textOrNone(entry.link) }] : [];
  });
}

export function ModalEndGameAnnouncement({ visible, onClose }: { visible?: boolean; onClose: () => void }) {
  const { colors } = useThemeColors();
  const title = t('Dashboard.MyWallet.infoTitle');

  const linked = (desc: string, url: string) => (
    <EmphasizedSubText
      gray
      text={desc}
      emphType="link"
      emphStyle={[CommonStyles.textLink, { color: colors.textPrimary }]}
      onPressLink={() => {
        onClose();
        showWebPage(url, 'FAQ');
      }}
    />
  );

  return (
    <Overlay visible={visible} label={title} onRequestClose={onClose}>
      <Backdrop>
        <DialogCard maxWidth={420}>
          <DialogEmblem name="info1" />
          <DialogTitle>{title}</DialogTitle>
          <BulletList points={announcements().map(({ desc, link }) => (link ? linked(desc, link) : desc))} />
          <FullButton
            extraSmall
            text={t('ok')}
            onPress={onClose}
            marginStyle={dialogStyles.loneButton}
            style={styles.button}
          />
        </DialogCard>
      </Backdrop>
    </Overlay>
  );
}

const styles = StyleSheet.create({ button: { height: 40, marginTop: 12 } });
