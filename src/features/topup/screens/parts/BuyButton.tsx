import { useState, type ReactNode } from 'react';

import { currentTheme } from '@/config/themes';
import { canChangePlanOrOptionsOfCurrentSubscriptionSelector } from '@/features/dashboard/state';
import { usePayerNote } from '@/features/payments/components';
import { isPaymentRunningSelector } from '@/features/payments/state';
import { t } from '@/i18n';
import { ConfirmationDialog, EmphasizedSubText, OfferButton, Text, type FullButtonProps, type GlyphName } from '@/kit';
import { useAppSelector } from '@/services/store';

export interface Question {
  title?: string;
  /** What stands between two "**" is bold. */
  text?: string;
  /** A line below the text. It is given the means to close the dialog. */
  footnote?: (close: () => void) => ReactNode;
  icon?: GlyphName;
  confirmText?: string;
  /** What confirming takes from the customer, if it buys something. */
  cents?: number;
  onConfirm: () => void;
}

interface BuyButtonProps extends Pick<FullButtonProps, 'text' | 'disabled'> {
  question: Question;
}

/**
 * Asks before it buys. It is busy while any payment runs, also one of another page, and sells nothing for a line that is
 * off or suspended.
 */
export function BuyButton({ question, disabled, ...button }: BuyButtonProps) {
  const { title = t('confirmPurchase'), footnote, icon = 'confirm-cart', confirmText, cents = 0, onConfirm } = question;
  const text = [question.text, usePayerNote(cents)].filter(Boolean).join('\n\n');
  const [isOpen, setIsOpen] = useState(false);
  const isPaying = useAppSelector(isPaymentRunningSelector);
  const isLineInUse = useAppSelector(canChangePlanOrOptionsOfCurrentSubscriptionSelector);
  const isWarning = icon === 'exclamation-mark';
  const close = () => setIsOpen(false);

  function confirm() {
    close();
    onConfirm();
  }

  return (
    <>
      {!isLineInUse && (
        <Text bold primary size={13} textAlign="center">
          {t('Dashboard.TopUp.lineNotInUse')}
        </Text>
      )}
      <OfferButton
        {...button}
        disabled={disabled || !isLineInUse}
        isLoading={isPaying}
        onPress={() => setIsOpen(true)}
      />
      <ConfirmationDialog
        opened={isOpen}
        icon={icon}
        iconSize={isWarning ? 32 : 20}
        iconBackground={currentTheme.gradient[isWarning ? 'pastelYellow' : 'pastelBlue']}
        title={title}
        confirmContent={
          text && (
            <>
              <EmphasizedSubText gray text={text} />
              {footnote && '\n\n'}
              {footnote?.(close)}
            </>
          )
        }
        confirmText={confirmText}
        confirm={confirm}
        cancel={close}
      />
    </>
  );
}
