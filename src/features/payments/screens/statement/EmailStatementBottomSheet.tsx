/*
 * Lets the customer choose a period and have a statement of it mailed. EmailStatementBottomSheet
 * keeps the step and the period, and EmailStatement switches between the list and the calendar
 * within the sheet. Sending goes from the sheet to a question and only then to the request. A
 * refusal comes back through the store, where Refusal picks it up.
 */
import { useLayoutEffect, useState } from 'react';

import { customerEmailSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { BottomSheet, ConfirmationDialog, FullButton } from '@/kit';
import { errorSelector, setError } from '@/services/loadingStatus';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { getEmailStatement } from '../../state';
import { CustomCalendar, useMonthCalendar } from './CustomCalendar';
import { customPeriod, presetPeriod, rangeOf, requestTime, type PeriodKey, type StatementPeriod } from './periods';
import { SelectPeriod } from './SelectPeriod';

interface EmailStatementProps {
  period: StatementPeriod;
  onChange: (period: StatementPeriod) => void;
  onSend: () => void;
}

/** The sheet's content. It unmounts with the sheet, so the sheet always opens with the list of periods. */
function EmailStatement({ period, onChange, onSend }: EmailStatementProps) {
  const [showsCalendar, setShowsCalendar] = useState(false);
  // Load the calendar now, so that it is there when the customer needs it.
  const calendar = useMonthCalendar();

  function choose(key: PeriodKey) {
    // Choosing "custom" stores a period too, so the calendar that opens next has a range to start
    // from.
    onChange(presetPeriod(key));
    setShowsCalendar(key === 'custom');
  }

  if (!showsCalendar) {
    return (
      <SelectPeriod period={period} onChoose={choose} onShowCalendar={() => setShowsCalendar(true)} onSend={onSend} />
    );
  }
  return (
    <CustomCalendar
      calendar={calendar}
      dateRange={rangeOf(period)}
      onBack={() => setShowsCalendar(false)}
      onApply={range => {
        // The chosen period changes only here, so going back from the calendar leaves it as it
        // was.
        onChange(customPeriod(range));
        setShowsCalendar(false);
      }}
    />
  );
}

const forgetRefusal = () => setError('emailStatement', null);

function Refusal() {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => errorSelector(state, 'emailStatement'));
  // Only this code has texts of its own. Any other error, and also the closed dialog without an
  // error, uses those of "OPPS".
  const code = error === 'TOO_MANY_TRANSACTION_HISTORY' ? error : 'OPPS';
  const close = () => dispatch(forgetRefusal());

  // Also when the page opens: the refusal may have come after the customer had left the page.
  useLayoutEffect(() => {
    // A layout effect runs before the screen is painted, so an old refusal doesn't flash up.
    dispatch(forgetRefusal());
    // An effect's cleanup must return nothing, hence the void.
    return () => void dispatch(forgetRefusal());
  }, [dispatch]);

  return (
    <ConfirmationDialog
      hideCancelButton
      opened={Boolean(error)}
      icon="exclamation-mark"
      title={t(`Dashboard.Payments.error.${code}.title`)}
      confirmContent={t(`Dashboard.Payments.error.${code}.message`)}
      confirmText={code === 'OPPS' ? 'tryAgain' : 'ok'}
      confirm={close}
      cancel={close}
    />
  );
}

/** The button that mails a statement, with its sheet, the question before sending, and the message after a refusal. */
export function EmailStatementBottomSheet() {
  const dispatch = useAppDispatch();
  const isSending = useIsLoading('triggerEmailStatement');
  const customerEmail = useAppSelector(customerEmailSelector);
  // One value for both the sheet and the question, so they can't be open together. Undefined means
  // that both are closed.
  const [step, setStep] = useState<'period' | 'question'>();
  // Kept here rather than in the sheet's content, so the choice survives closing the sheet and
  // cancelling the question.
  const [period, setPeriod] = useState(() => presetPeriod('today'));
  const label = t('Dashboard.Payments.emailStatement');

  function send() {
    dispatch(getEmailStatement(requestTime(period.start), requestTime(period.end)));
    // Closes the question without waiting for the answer. From then on the button shows the
    // progress, and Refusal shows a failure.
    setStep(undefined);
  }

  return (
    <>
      <FullButton gradient text={label} isLoading={isSending} onPress={() => setStep('period')} />
      <BottomSheet visible={step === 'period'} label={label} onDismiss={() => setStep(undefined)}>
        <EmailStatement period={period} onChange={setPeriod} onSend={() => setStep('question')} />
      </BottomSheet>
      <ConfirmationDialog
        opened={step === 'question'}
        icon="sms"
        title={t('Dashboard.Payments.sendEStatement')}
        confirmContent={t('Dashboard.Payments.eStatementEmail', { customerEmail })}
        confirmText="Dashboard.Payments.send"
        confirm={send}
        cancel={() => setStep('period')}
      />
      <Refusal />
    </>
  );
}
