import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { ActivationStart } from '@/features/activation/components';
import { startActivation } from '@/features/activation/state';
import { CARD } from '@/features/dashboard/components';
import { t } from '@/i18n';
import { Icon, ListItemOption, useThemeColors } from '@/kit';
import { useAppDispatch } from '@/services/store';

/** Starts the activation of a new line, of an ordered line, or of a replacement SIM. */
export function ActivateOption() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  return (
    <ActivationStart>
      {start => (
        <ListItemOption
          icon="check"
          iconSize={16}
          iconWidth={32}
          title={t(AppConfig.canActivateSIM ? 'activate' : 'activateReplacementSIM')}
          additionalRight={<Icon name="arrow-right" size={18} color={colors.textPrimary} />}
          onPress={AppConfig.canActivateSIM ? start : () => dispatch(startActivation({ purpose: 'swap' }))}
          style={styles.option}
        />
      )}
    </ActivationStart>
  );
}

const styles = StyleSheet.create({ option: { marginBottom: 12, borderRadius: CARD.radius } });
