import { useState, type ReactNode } from 'react';

import { currentTheme } from '@/config/themes';
import { areSubscriptionsKnownSelector, currentLineStateSelector } from '@/features/dashboard/state';
import { usePayerNote } from '@/features/payments/components';
import { isPaymentRunningSelector } from '@/features/payments/state';
import { t } from '@/i18n';
import { ConfirmationDialog, EmphasizedSubText, OfferButton, Text, type FullButtonProps, type GlyphName } from '@/kit';
import { useAppSelector, type RootState } from '@/services/store';

export interface Question {
  title?: string;
  /** Text between two "**" is bold. */
  text?: string;
  /** A line below the text. It gets a function that closes the dialog. */
  footnote?: (close: () => void) => ReactNode;
  icon?: GlyphName;
  confirmText?: string;
  /** What the customer pays if she confirms. */
  cents?: number;
  onConfirm: () => void;
}

interface BuyButtonProps extends Pick<FullButtonProps, 'text' | 'disabled'> {
  question: Question;
}

/** Returns why the customer can't buy anything for the line now. Undefined while the lines are still being read. */
function obstacleSelector(state: RootState) {
  const lineState = currentLineStateSelector(state);
  if (lineState === 'inUse') return undefined;
  if (lineState === null) return areSubscriptionsKnownSelector(state) ? t('Dashboard.TopUp.noLineYet') : undefined;
  return t(`Dashboard.TopUp.${lineState === 'ordered' ? 'lineNotActivated' : 'lineNotInUse'}`);
}

/** Asks before it buys, and sells only for an active line. Shows a spinner while any payment runs. */
export function BuyButton({ question, disabled, ...button }: BuyButtonProps) {
  const { title = t('confirmPurchase'), footnote, icon = 'confirm-cart', confirmText, cents = 0, onConfirm } = question;
  const text = [question.text, usePayerNote(cents)].filter(Boolean).join('\n\n');
  const [isOpen, setIsOpen] = useState(false);
  const isPaying = useAppSelector(isPaymentRunningSelector);
  const isLineInUse = useAppSelector(currentLineStateSelector) === 'inUse';
  const obstacle = useAppSelector(obstacleSelector);
  const isWarning = icon === 'exclamation-mark';
  const close = () => setIsOpen(false);

  function confirm() {
    close();
    onConfirm();
  }

  return (
    <>
      {!!obstacle && (
        <Text bold primary size={13} textAlign="center">
          {obstacle}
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
