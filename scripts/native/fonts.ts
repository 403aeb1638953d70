const face = (name: string, weight: number, style: 'normal' | 'italic' = 'normal') => ({
  path: `./node_modules/@expo-google-fonts/montserrat/${name}/Montserrat_${name}.ttf`,
  weight,
  style,
});

const light = face('300Light', 300);
const bold = face('700Bold', 700);
const italic = face('400Regular_Italic', 400, 'italic');
const faces = [light, face('400Regular', 400), face('600SemiBold', 600), bold, italic];

/** The fonts in the native projects, under the family names that `FontService` uses. */
export const nativeFonts = {
  ios: { fonts: faces.map(({ path }) => path) },
  android: {
    fonts: [
      { fontFamily: 'Montserrat', fontDefinitions: faces },
      { fontFamily: 'Montserrat_light', fontDefinitions: [light] },
      { fontFamily: 'Montserrat_bold', fontDefinitions: [bold] },
      { fontFamily: 'Montserrat_italic', fontDefinitions: [italic] },
    ],
  },
};
