import { ScrollView } from 'react-native';

import { Gallery } from './gallery/Gallery';

export function StyleGuide() {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={{ marginTop: 64 }}>
      <Gallery />
    </ScrollView>
  );
}
