/*
 * Gathers the Malay tables by topic into the single object that the language loader imports on
 * demand under the name ms.
 */
import { account } from './account';
import { activity } from './activity';
import { announcements } from './announcements';
import { catalog } from './catalog';
import { community } from './community';
import { countries } from './countries';
import { dashboard } from './dashboard';
import { eSim } from './eSim';
import { errors } from './errors';
import { formats } from './formats';
import { general } from './general';
import { help } from './help';
import { loyalty } from './loyalty';
import { passwords } from './passwords';
import { payments } from './payments';
import { plans } from './plans';
import { roaming } from './roaming';
import { signUp } from './signUp';
import { welcome } from './welcome';

/**
 * The spread is shallow and later tables win: if two share a top-level key, the later one replaces
 * the whole group, nested texts included. Keep top-level keys unique across tables.
 */
export const ms = {
  ...general,
  ...errors,
  ...catalog,
  ...countries,
  ...dashboard,
  ...signUp,
  ...help,
  ...community,
  ...formats,
  ...passwords,
  ...eSim,
  ...roaming,
  ...plans,
  ...payments,
  ...loyalty,
  ...account,
  ...activity,
  ...welcome,
  ...announcements,
};
