import 'react-native-gesture-handler';

import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { App } from '@/app/App';

AppRegistry.registerComponent('velmora', () => App);
// The generated native projects look for "main".
registerRootComponent(App);
