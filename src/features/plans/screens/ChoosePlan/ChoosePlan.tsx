/*
 * Frames the plan sliders with an optional step bar, hints and a price bar. While the available
 * options are missing, a status with a retry replaces both the sliders and the price bar, so there
 * is no way on with a plan that can't be composed.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { BasePlanAlert, FooterPage, ListState } from '@/kit';

import { AddMoreHint } from '../steps';
import { useAvailableOptions } from '../useAvailableOptions';
import { PlanSliders } from './PlanSliders';

interface ChoosePlanProps {
  stepBar?: ReactNode;
  /**
   * Decided by the caller, whereas the add-on step derives it from the route.
   */
  showsHint: boolean;
  /** Leaves an empty offer empty. Otherwise it gets the default options. */
  keepsOffer: boolean;
  showsAddOnAlert?: boolean;
  priceBar: ReactNode;
}

/** The step on which the customer composes a plan of data, calls and texts. */
export function ChoosePlan({ stepBar, showsHint, keepsOffer, showsAddOnAlert, priceBar }: ChoosePlanProps) {
  // An empty `missing` means that the options are there; otherwise it is the status to show.
  const { missing, retry } = useAvailableOptions();
  return (
    <FooterPage header={stepBar} footer={!missing && priceBar} contentContainerStyle={styles.page}>
      {missing ? (
        <ListState status={missing} onRetry={retry} />
      ) : (
        <>
          {showsHint && <AddMoreHint />}
          {showsAddOnAlert && (
            <BasePlanAlert
              title={t('SignUp.ChoosePlan.addOnAlertTitle')}
              subtitle={t('SignUp.ChoosePlan.addOnAlertSubtitle')}
            />
          )}
          <PlanSliders isRecommendedPlan={keepsOffer} />
        </>
      )}
    </FooterPage>
  );
}

/**
 * flexGrow lets short content, such as the status, fill the page, while longer content can still
 * scroll.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1, gap: 24 } });
