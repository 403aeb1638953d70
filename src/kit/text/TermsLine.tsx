/*
 * Draws a translated sentence in which the emphasised part is a link to the terms.
 */
import { t } from '@/i18n';
import { unbroken } from '@/services/format/texts';
import { showWebPage } from '@/services/openWebPage';

import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';

/**
 * The link stands between double asterisks. The lazy `.+?` ends at the nearest closing pair, and
 * without a `g` flag only the first such part is changed. A translation without one stays as it
 * is.
 */
const withUnbrokenLink = (text: string) => text.replace(/\*\*.+?\*\*/, unbroken);

/** Says that the customer accepts the terms by confirming, and links to them. */
export function TermsLine({ url = t('webviewLink.tnc') }: { url?: string }) {
  const { colors } = useThemeColors();
  return (
    <EmphasizedSubText
      gray
      size={12}
      textAlign="center"
      text={withUnbrokenLink(t('SignUp.ConfirmPlan.termsConditions'))}
      emphType="link"
      emphStyle={[CommonStyles.textLink, { color: colors.textPrimary }]}
      onPressLink={() => showWebPage(url, t('termsandconditions'))}
    />
  );
}
