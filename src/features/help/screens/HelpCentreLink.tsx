import type { PropsWithChildren } from 'react';

import { t } from '@/i18n';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { openHelpCentre } from '../state';
import { OutsideNotice } from './OutsideNotice';

export function HelpCentreLink({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('openHelpCentre');
  return (
    <OutsideNotice
      text={t('HelpCenter.outside.answers')}
      button={{ text: t('HelpCenter.outside.open'), isLoading, onPress: () => dispatch(openHelpCentre()) }}
    >
      {children}
    </OutsideNotice>
  );
}
