import { currentTheme } from '@/config/themes';
import { t, translator } from '@/i18n';
import { SIZE, type ListItemOptionProps } from '@/kit';
import type { PaymentMean } from '@/platform';

import { formatPaymentMeanInfo, type SelectedPaymentMethod } from '../state';

type Row = Pick<ListItemOptionProps, 'title' | 'description' | 'icon' | 'iconBackground' | 'image'>;

const MARK = 40;

/** Icons and brand pictures have the same size and shape, so that the names line up. */
export const markSize = {
  iconWidth: MARK,
  iconSize: 22,
  iconBgRadius: 10,
  imageSize: SIZE(MARK),
  imageStyle: { borderRadius: SIZE(10) },
};

/** "Credit card (Default)". */
export function defaultMeanName(type?: string) {
  const key = `paymentMean.${type}.name`;
  return translator.has(key) ? `${t(key)} (${t('default')})` : t('SelectPayment.defaultPayment');
}

function registeredRow(mean?: PaymentMean): Row {
  const { type, cardNumber, email } = formatPaymentMeanInfo(mean?.characteristics);
  const description = defaultMeanName(type);
  return type === 'PAYPAL'
    ? { title: email, description, image: currentTheme.paypal }
    : { title: cardNumber, description, icon: 'creditcard' };
}

/** Returns the texts and the picture of a payment method for an option row. */
export function methodRow(method: SelectedPaymentMethod, registeredMean?: PaymentMean): Row {
  switch (method) {
    case 'default':
      return registeredRow(registeredMean);
    case 'creditcard':
      return { title: t('SelectPayment.creditCardPaypal'), icon: 'creditcard' };
    case 'onlinebanking':
      return {
        title: t('SelectPayment.onlineBanking'),
        icon: 'online-banking',
        iconBackground: currentTheme.gradient.ombrelBlue,
      };
    case 'TNG-EWALLET':
      return { title: t('SelectPayment.tngEWallet'), image: currentTheme.touchngo };
    case 'GrabPay':
      return { title: t('SelectPayment.grabPay'), image: currentTheme.grabpay };
    case 'BOOST':
      return { title: t('SelectPayment.boost'), image: currentTheme.boost };
    case 'alipay':
      return { title: t('SelectPayment.alipay'), image: currentTheme.alipay };
  }
}
