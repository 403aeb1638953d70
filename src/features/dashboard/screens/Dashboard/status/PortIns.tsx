import { useThemeColors } from '@/kit';
import { lineNumber } from '@/services/format/lines';
import { useAppSelector } from '@/services/store';

import { subscriptionsToActivateWithPlanSelector } from '../../../state';
import { StatusCard } from './StatusCard';
import { statusContent } from './statusContent';

/** The numbers that come from other operators. For a customer who already has another line. */
export function PortIns() {
  const { dark } = useThemeColors();
  const waiting = useAppSelector(state => subscriptionsToActivateWithPlanSelector(state));
  return waiting.map(({ ouid, portability, orderState }) => {
    if (!portability) return null;
    const status = orderState === 'IN_PROGRESS' ? 'portInRunning' : 'portInOrdered';
    const { text, ...content } = statusContent[status]({ dark, terminationDate: null });
    const number = lineNumber(portability.characteristics.MSISDN);
    return <StatusCard key={ouid} testID="port-in" {...content} text={[number, text].filter(Boolean).join('\n')} />;
  });
}
