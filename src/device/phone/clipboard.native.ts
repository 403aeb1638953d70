import { setStringAsync } from 'expo-clipboard';

import type { Clipboard } from './clipboard';
import { orElse } from '../outcomes';

export const clipboard: Clipboard = { copy: text => orElse(false, () => setStringAsync(text)) };
