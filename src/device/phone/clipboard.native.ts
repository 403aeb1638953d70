import { setStringAsync } from 'expo-clipboard';

import { orElse } from '../outcomes';
import type { Clipboard } from './clipboard';

export const clipboard: Clipboard = { copy: text => orElse(false, () => setStringAsync(text)) };
