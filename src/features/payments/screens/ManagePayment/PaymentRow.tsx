import { useState } from 'react';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import {
  ActionSheet,
  brandTextColor,
  ConfirmationDialog,
  EmphasizedSubText,
  Icon,
  ListItemOption,
  Text,
  useThemeColors,
} from '@/kit';
import type { PaymentMean } from '@/platform';

import { markSize } from '../../components';
import { formatPaymentMeanInfo } from '../../state';

interface PaymentRowProps {
  item: PaymentMean;
  isDefault: boolean;
  onDelete: (item: PaymentMean) => void;
}

function describeMean({ characteristics }: PaymentMean) {
  const { type, email, cardNumber, cardType = '', expirationDate } = formatPaymentMeanInfo(characteristics);
  if (type === 'PAYPAL') {
    const name = t('SelectPayment.paypal');
    return { name, row: { title: email, description: name, image: currentTheme.paypal } };
  }
  const network = cardType.toUpperCase();
  return {
    name: `${network} - ${cardNumber.slice(-4)}`,
    row: { title: cardNumber, description: `${network} | EXP ${expirationDate}`, icon: 'payment-card' as const },
  };
}

/** A registered card or PayPal account, with its menu. */
export function PaymentRow({ item, isDefault, onDelete }: PaymentRowProps) {
  const { dark, colors } = useThemeColors();
  const [open, setOpen] = useState<'menu' | 'question'>();
  const { name, row } = describeMean(item);
  const close = () => setOpen(undefined);

  function remove() {
    close();
    onDelete(item);
  }

  return (
    <>
      <ListItemOption
        {...markSize}
        {...row}
        additional={
          isDefault && (
            <Text bold uppercase size={11} mt={6} color={brandTextColor(dark)}>
              {t('Dashboard.managePayment.defaultPaymentMean')}
            </Text>
          )
        }
        additionalRight={
          <Icon
            name="menu-dots"
            size={24}
            color={colors.textGray}
            label={t('Dashboard.managePayment.options', { value: name })}
            onPress={() => setOpen('menu')}
          />
        }
      />
      <ActionSheet
        visible={open === 'menu'}
        title={row.title}
        onClose={close}
        actions={[
          // The platform can't change the default: it is always the newest means.
          { label: t('Dashboard.managePayment.setDefault'), glyph: 'star' },
          {
            label: t('Dashboard.managePayment.deletePayment'),
            glyph: 'delete',
            isDestructive: true,
            onPress: () => setOpen('question'),
          },
        ]}
      />
      <ConfirmationDialog
        isDestructive
        opened={open === 'question'}
        icon="exclamation-mark"
        title={t('confirmContent')}
        confirmContent={<EmphasizedSubText gray text={t('Dashboard.managePayment.confirmRemove', { value: name })} />}
        confirm={remove}
        cancel={close}
      />
    </>
  );
}
