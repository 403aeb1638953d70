export type PhoneSystem = 'ios' | 'android';

export interface PlatformFacts {
  readonly os: PhoneSystem | 'web';
  /** True on a phone and in the phone preview; false only in the web build. */
  readonly isPhone: boolean;
  /** True on an iPhone, but not in its preview, where a browser draws the modals. */
  readonly isIPhone: boolean;
  readonly isPreview: boolean;
  /** True in the web build and in the phone preview. For what React Native does differently in a browser. */
  readonly isBrowser: boolean;
  /** True only in the web build. For what only the customer's own browser has: an address, reloads and a Tab key. */
  readonly isWebBuild: boolean;
}

const isPreview = process.env.EXPO_PUBLIC_PREVIEW === 'true';

const previewSystem = (): PhoneSystem =>
  typeof location !== 'undefined' && /^\/ios(\/|$)/.test(location.pathname) ? 'ios' : 'android';

export const platform: PlatformFacts = {
  os: isPreview ? previewSystem() : 'web',
  get isPhone() {
    return this.os !== 'web';
  },
  get isIPhone() {
    return this.os === 'ios' && !this.isBrowser;
  },
  isPreview,
  isBrowser: typeof document !== 'undefined',
  get isWebBuild() {
    return this.isBrowser && !this.isPhone;
  },
};
