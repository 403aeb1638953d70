import { t } from '@/i18n';
import { unbroken } from '@/services/format/texts';

/** The data that the invited customer gets, such as "7 GB". Null if she gets none. */
type Amount = string | null;

/** What the inviting customer gets. The catalogue doesn't say it. */
const GODFATHER_POINTS = '2,000';

export const offerText = (amount: Amount) =>
  t(`Dashboard.InviteFriend.${amount ? 'text' : 'textWithoutAmount'}`, { bonus: GODFATHER_POINTS, godchild: amount });

export const shareMessage = ({ root, code, amount }: { root: string; code: string; amount: Amount }) =>
  t(`Dashboard.InviteFriend.Share.${amount ? 'message' : 'messageWithoutAmount'}`, {
    URL: `${root}/assets/index.html#friendInvitation?code=${code}`,
    code,
    amount,
  });

export const welcomeText = (amount: Amount) =>
  t(`SignUp.FriendInvitation.${amount ? 'secondText' : 'secondTextWithoutAmount'}`, {
    bonus: amount && unbroken(amount),
  });
