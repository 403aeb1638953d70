import { t } from '@/i18n';
import { BulletList } from '@/kit';

const RULES = ['paymentMethod', 'insufficientFund', 'inactive'] as const;

/** When credits pay, and when they expire. */
export const WalletRules = () => <BulletList points={RULES.map(rule => t(`Dashboard.MyWallet.${rule}`))} />;
