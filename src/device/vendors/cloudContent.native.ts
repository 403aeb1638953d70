import { collection, getDocs, getFirestore, orderBy, query } from '@react-native-firebase/firestore';

import { httpContent, type CloudContent } from './cloudOverHttp';
import { vendors } from './vendors';

const vendorContent: CloudContent = {
  async collection(name) {
    const { docs, metadata } = await getDocs(query(collection(getFirestore(), name), orderBy('order', 'asc')));
    // Without a network the library answers from its cache, even if the cache is still empty.
    if (docs.length === 0 && metadata.fromCache) throw new Error(`The collection "${name}" is out of reach`);
    return docs.map(entry => ({ ...entry.data(), id: entry.id }));
  },
};

export const cloudContent: CloudContent = {
  collection: name => (vendors.hasCloud() ? vendorContent : httpContent).collection(name),
};
