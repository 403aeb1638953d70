export type PhoneSystem = 'ios' | 'android';

export interface PlatformFacts {
  readonly os: PhoneSystem | 'web';
  /** True on a phone and in the phone preview; false only in the web build. */
  readonly isPhone: boolean;
  /** False in the preview, whose modals are the browser's. */
  readonly isIPhone: boolean;
  readonly isPreview: boolean;
  /** True in the web build and in the phone preview: for what the toolkit draws differently there. */
  readonly isBrowser: boolean;
  /** True where the customer's own browser runs the app: it has an address, a reload and a Tab key of its own. */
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
