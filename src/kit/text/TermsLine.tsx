import { t } from '@/i18n';
import { navigate } from '@/services/navigation';

import { EmphasizedSubText } from '../buttons/EmphasizedSubText';
import { CommonStyles } from '../theme/CommonStyles';
import { useThemeColors } from '../theme/ThemeColors';

const showTerms = () => navigate('inAppWebView', { url: t('webviewLink.tnc'), title: t('termsandconditions') });

/** Says that confirming accepts the terms, and leads to them. */
export function TermsLine() {
  const { colors } = useThemeColors();
  return (
    <EmphasizedSubText
      gray
      size={12}
      textAlign="center"
      text={t('SignUp.ConfirmPlan.termsConditions')}
      emphType="link"
      emphStyle={[CommonStyles.textLink, { color: colors.textPrimary }]}
      onPressLink={showTerms}
    />
  );
}
