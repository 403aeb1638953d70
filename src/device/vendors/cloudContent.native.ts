import { collection, getDocs, getFirestore, orderBy, query } from '@react-native-firebase/firestore';

import { httpContent, type CloudContent } from './cloudOverHttp';
import { vendors } from './vendors';

const vendorContent: CloudContent = {
  async collection(name) {
    const { docs } = await getDocs(query(collection(getFirestore(), name), orderBy('order', 'asc')));
    return docs.map(entry => ({ ...entry.data(), id: entry.id }));
  },
};

export const cloudContent: CloudContent = {
  collection: name => (vendors.hasCloud() ? vendorContent : httpContent).collection(name),
};
