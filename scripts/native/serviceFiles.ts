/** The paths of the vendors' service files. The app itself only learns which of them exist. */
export const serviceFiles = {
  ios: process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE_IOS || undefined,
  android: process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE_ANDROID || undefined,
  huawei: process.env.EXPO_PUBLIC_HUAWEI_SERVICES_FILE || undefined,
};
