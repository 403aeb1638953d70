// Unit tests see the app as the phone preview does: "android", with device calls recorded.
process.env.EXPO_PUBLIC_PREVIEW = 'true';
