import { t } from '@/i18n';
import { brandTextColor, CS, EmphasizedSubText, quietTextColor, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';

/** The line by which the terms at that address are agreed to. */
export function TermsLine({ url }: { url: string }) {
  const { dark } = useThemeColors();
  return (
    <EmphasizedSubText
      size={12}
      textAlign="center"
      color={quietTextColor(dark)}
      text={t('SignUp.ConfirmPlan.termsConditions')}
      emphType="link"
      emphStyle={[CS.textBold, CS.textLink, { color: brandTextColor(dark) }]}
      onPressLink={() => navigate('inAppWebView', { url, title: t('termsandconditions') })}
    />
  );
}
