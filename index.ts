import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

// Holds a phone's launch screen, which must be asked for before anything is drawn.
import '@/device/phone/launchScreen';

import { App } from '@/app/App';
import { silenceConsole } from '@/app/silenceConsole';
import { AppConfig } from '@/config';

if (AppConfig.env === 'prod') silenceConsole();

AppRegistry.registerComponent('velmora', () => App);
// The generated native projects look for "main".
registerRootComponent(App);
