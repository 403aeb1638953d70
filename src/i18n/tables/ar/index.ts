import 'dayjs/locale/ar';

import { account } from './account';
import { activity } from './activity';
import { countries } from './countries';
import { dashboard } from './dashboard';
import { eSim } from './eSim';
import { errors } from './errors';
import { formats } from './formats';
import { general } from './general';
import { passwords } from './passwords';
import { payments } from './payments';
import { plans } from './plans';
import { roaming } from './roaming';
import { signUp } from './signUp';
import { welcome } from './welcome';

export const ar = {
  ...general,
  ...errors,
  ...countries,
  ...dashboard,
  ...signUp,
  ...formats,
  ...passwords,
  ...eSim,
  ...roaming,
  ...plans,
  ...payments,
  ...account,
  ...activity,
  ...welcome,
};
