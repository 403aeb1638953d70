import { buildEnvironment } from '../../src/config/settings';
import { mavenRepositoriesOf } from './sources';
import { needsFrameworks } from './vendors';

/** How the native projects are compiled. */
export const buildProperties = {
  android: {
    extraMavenRepos: mavenRepositoriesOf('react-native-zendesk-messaging'),
    // Android says that it can't open a link unless its scheme is listed here. The template lists only "https".
    manifestQueries: {
      intent: ['http', 'mailto', 'tel', 'sms'].map(scheme => ({ action: 'VIEW', data: { scheme } })),
    },
    // The local platform uses plain HTTP. Android allows that only to debug builds; iOS allows it for local addresses.
    ...(['dev', 'devWeb'].includes(buildEnvironment) && { usesCleartextTraffic: true }),
  },
  ios: {
    // If the app is built with Xcode 27 or later, iOS ends it unless it starts in a scene.
    enableSceneSupport: true,
    ...(needsFrameworks && {
      useFrameworks: 'static',
      // A pod that uses React Native doesn't compile as a framework. Expo finds the pods that name "React-Core"
      // themselves, but not these two: the first names "React", and in the second only the parts name it.
      forceStaticLinking: ['react-native-appsflyer', 'react-native-maps'],
    }),
  },
};
