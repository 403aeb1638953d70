import { buildEnvironment } from '../../src/config/settings';
import { mavenRepositoriesOf } from './sources';
import { needsFrameworks } from './vendors';

/** How the native projects are compiled. */
export const buildProperties = {
  android: {
    extraMavenRepos: mavenRepositoriesOf('react-native-zendesk-messaging'),
    // Android denies that it can open a link whose scheme isn't named here. The template names only "https".
    manifestQueries: {
      intent: ['http', 'mailto', 'tel', 'sms'].map(scheme => ({ action: 'VIEW', data: { scheme } })),
    },
    // The local platform speaks plain HTTP, which Android allows only to debug builds. iOS allows it to local addresses.
    ...(['dev', 'devWeb'].includes(buildEnvironment) && { usesCleartextTraffic: true }),
  },
  ios: {
    // From Xcode 27 on, the system ends each app that doesn't start in a scene.
    enableSceneSupport: true,
    ...(needsFrameworks && {
      useFrameworks: 'static',
      // A pod that uses React Native doesn't compile as a framework. Expo finds those that name "React-Core" themselves:
      // the first of these names "React", and the second lets its parts name it.
      forceStaticLinking: ['react-native-appsflyer', 'react-native-maps'],
    }),
  },
};
