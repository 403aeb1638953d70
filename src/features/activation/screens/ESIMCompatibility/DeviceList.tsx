import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { Button, CS, Icon, Separator, Text, useThemeColors } from '@/kit';

function Maker({ name, models }: { name: string; models: string }) {
  const { colors } = useThemeColors();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button role="button" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Text bold gray style={CS.flex}>
          {name}
        </Text>
        <Icon name={isOpen ? 'arrow-up' : 'arrow-down'} size={18} color={colors.textGray} />
      </Button>
      {isOpen && (
        <Text gray size={12} mb={12} style={styles.models}>
          {models}
        </Text>
      )}
    </>
  );
}

/** The phones that support eSIM, by maker. It is hidden, not removed, so that it remembers which makers are open. */
export function DeviceList({ isShown }: { isShown: boolean }) {
  return (
    <View style={!isShown && styles.hidden}>
      <Text gray size={13} mb={4}>
        {t('eSim.compatibility.checkList')}
      </Text>
      {Object.entries(t('eSim.compatibility.content')).map(([name, models], position) => (
        <View key={name}>
          {position > 0 && <Separator noMargin />}
          <Maker name={name} models={models} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  header: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 12 },
  models: { lineHeight: 19 },
});
