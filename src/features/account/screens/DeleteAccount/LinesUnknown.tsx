import { useEffect } from 'react';
import { View } from 'react-native';

import { fetchAll } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ActivityIndicator, CS, FullButton, Text, useThemeColors } from '@/kit';
import { hasErrorSelector } from '@/services/loadingStatus';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { Emblem, Layout, Title } from './parts';

/** Asks for the lines where the dashboard couldn't read them. Without them nobody can tell whether one is live. */
export function LinesUnknown() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const isLoading = useIsLoading('fetchAllSubscriptions');
  const hasFailed = useAppSelector(state => hasErrorSelector(state, 'fetchAllSubscriptions'));
  useEffect(() => void dispatch(fetchAll()), [dispatch]);

  if (isLoading || !hasFailed) {
    return (
      <View style={CS.mainContainerCenter}>
        <ActivityIndicator size="large" color={colors.textPrimary} />
      </View>
    );
  }
  return (
    <Layout footer={<FullButton gradient text={t('tryAgain')} onPress={() => dispatch(fetchAll())} />}>
      <Emblem />
      <Title>{t('error.serverError')}</Title>
      <Text gray textAlign="center">
        {t('error.sorry')}
      </Text>
    </Layout>
  );
}
