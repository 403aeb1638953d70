/*
 * Shows a fixed message in place of an offer, for instance when RoamingOffer finds no zone.
 */
import { t } from '@/i18n';
import { FooterPage } from '@/kit';

import { Unavailable } from './parts/Unavailable';

export const NoInternationalOffer = () => (
  <FooterPage>
    <Unavailable
      title={t('NoInternationalOffer.NoInternationalOfferTitle')}
      text={t('NoInternationalOffer.serviceUnavailable')}
    />
  </FooterPage>
);
