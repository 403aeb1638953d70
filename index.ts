import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

// Keeps a phone's launch screen open. This must run before the app draws anything.
import '@/device/phone/launchScreen';

import { App } from '@/app/App';
import { silenceConsole } from '@/app/silenceConsole';
import { AppConfig } from '@/config';

if (AppConfig.env === 'prod') silenceConsole();

AppRegistry.registerComponent('velmora', () => App);
// The generated native projects start the component "main", which this registers.
registerRootComponent(App);
