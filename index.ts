import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

// Holds a phone's launch screen, which must be asked for before anything is drawn.
import '@/device/launchScreen';

import { App } from '@/app/App';
import { silenceConsole } from '@/app/silenceConsole';
import { AppConfig } from '@/config';
import { fonts } from '@/device/fonts';

if (AppConfig.env === 'prod') silenceConsole();
fonts.install();

AppRegistry.registerComponent('velmora', () => App);
// The generated native projects look for "main".
registerRootComponent(App);
