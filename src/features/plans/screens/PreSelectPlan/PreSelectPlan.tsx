import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { FooterPage, ListItemOption } from '@/kit';

interface PreSelectPlanProps {
  stepBar?: ReactNode;
  onRecommended: () => void;
  onCustomise: () => void;
  /** True while the offer is filled with the line's current plan. */
  isCustomising?: boolean;
  /** Adds the card for a SIM without a plan. */
  onFreeSim?: () => void;
}

/** Lets the customer choose between a ready-made plan and one that she composes herself. */
export function PreSelectPlan({ stepBar, onRecommended, onCustomise, isCustomising, onFreeSim }: PreSelectPlanProps) {
  return (
    <FooterPage header={stepBar}>
      <ListItemOption
        icon="select-plan"
        title={t('PlanSelection.recommended.title')}
        description={t('PlanSelection.recommended.text')}
        disabled={isCustomising}
        onPress={onRecommended}
      />
      <ListItemOption
        icon="chooseaplan_slider"
        title={t('PlanSelection.customize.title')}
        description={t('PlanSelection.customize.text')}
        isLoading={isCustomising}
        onPress={onCustomise}
      />
      {onFreeSim && (
        <ListItemOption
          icon="sim-card"
          title={t('PlanSelection.freeSIM.title')}
          description={t('PlanSelection.freeSIM.text')}
          onPress={onFreeSim}
        />
      )}
    </FooterPage>
  );
}
