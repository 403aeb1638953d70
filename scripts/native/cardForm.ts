import type { ExpoConfig } from 'expo/config';
import { withAppDelegate, withInfoPlist, withMainActivity } from 'expo/config-plugins';

import { buildEnvironment } from '../../src/config/settings';
import { addAfter } from './sources';

/** Against the local platform a phone shows that platform's own card form, and the provider's package stays out. */
export const usesCardProvider = buildEnvironment !== 'dev' && buildEnvironment !== 'devWeb';

const setUpMainActivity = (source: string) =>
  addAfter(
    source,
    /super\.onCreate\(.*\)/,
    '    tech.power.RNBraintreeDropIn.RNBraintreeDropInModule.initDropInClient(this)',
  );

/** PayPal and 3-D Secure come back from the browser by the scheme. */
function setUpAppDelegate(source: string, scheme: string) {
  const imported = addAfter(source, /^import React$/m, 'import Braintree');
  const started = addAfter(
    imported,
    /didFinishLaunchingWithOptions launchOptions:[^{]*\{/,
    `    BTAppContextSwitcher.setReturnURLScheme("${scheme}")`,
  );
  return addAfter(
    started,
    /open url: URL,[^{]*\{/,
    `    if url.scheme?.lowercased() == "${scheme.toLowerCase()}" { return BTAppContextSwitcher.handleOpen(url) }`,
  );
}

/** The native set-up of the card provider's drop-in. `react-native.config.js` links the package where it finds this. */
export function withCardForm(config: ExpoConfig): ExpoConfig {
  if (!usesCardProvider) return config;
  const scheme = `${config.ios?.bundleIdentifier}.payments`;

  const android = withMainActivity(config, mod => {
    mod.modResults.contents = setUpMainActivity(mod.modResults.contents);
    return mod;
  });
  const ios = withAppDelegate(android, mod => {
    mod.modResults.contents = setUpAppDelegate(mod.modResults.contents, scheme);
    return mod;
  });
  return withInfoPlist(ios, mod => {
    const others = mod.modResults.CFBundleURLTypes?.filter(type => !type.CFBundleURLSchemes.includes(scheme)) ?? [];
    mod.modResults.CFBundleURLTypes = [...others, { CFBundleURLSchemes: [scheme] }];
    return mod;
  });
}
