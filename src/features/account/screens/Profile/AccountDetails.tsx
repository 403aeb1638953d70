/*
 * Draws the band at the top of the profile: a background picture with the customer's photo, name,
 * contacts and address on it. Until `customer` is there, a shimmer takes the place of the details.
 * The band leaves room at its bottom for the first row of option tiles, which is drawn over it.
 */
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Contact, Heading, Shimmer, Text, useFrame, useThemeColors } from '@/kit';
import { heightPerWidth } from '@/services/format/imageSize';

import type { CustomerData } from '../../state';
import { TILE_OVERLAP } from './AccountOptions';
import { Avatar, AVATAR_SIZE } from './Avatar';
import { BillingAddress } from './BillingAddress';
import type { ProfilePhoto } from './useProfilePhoto';

/**
 * Limits the minimum height only; longer details can still make the band taller.
 */
const TALLEST_BAND = 320;
const { white } = currentTheme;

/**
 * The circle has the avatar's size, so the photo replaces it without a jump.
 */
function ShimmerAccountDetails() {
  return (
    <>
      <Shimmer width={AVATAR_SIZE} height={AVATAR_SIZE} borderRadius={AVATAR_SIZE / 2} />
      <Shimmer width={240} height={16} mt={18} />
      {[1, 2, 3].map(bar => (
        <Shimmer key={bar} width={230} height={12} mt={22} />
      ))}
    </>
  );
}

/**
 * Leaves out each missing part except the email. Without a name, the email takes over the larger
 * margin of 12 below the photo. The address needs `street1` here, and `BillingAddress` then reads
 * its own values from the store.
 */
function Details({ customer, photo }: { customer: CustomerData; photo: ProfilePhoto }) {
  const { fullName, email, contactNumber, contactEmail, street1 } = customer;
  return (
    <View testID="account-details" style={styles.details}>
      <Avatar photo={photo} />
      {!!fullName && (
        <Heading size={18} mt={12} textAlign="center" color={white}>
          {fullName}
        </Heading>
      )}
      <Text size={12} mt={fullName ? 2 : 12} textAlign="center" color={white}>
        {email}
      </Text>
      {Boolean(contactNumber || contactEmail) && (
        <View style={styles.contacts}>
          {!!contactNumber && <Contact icon="phone" value={contactNumber} color={white} />}
          {!!contactEmail && <Contact icon="sms" value={contactEmail} color={white} />}
        </View>
      )}
      {!!street1 && <BillingAddress />}
    </View>
  );
}

export function AccountDetails({ customer, photo }: { customer?: CustomerData; photo: ProfilePhoto }) {
  const { dark, colors } = useThemeColors();
  const { width } = useFrame();
  const picture = dark ? currentTheme.backgroundRoundedDark : currentTheme.backgroundRounded;
  // Follows the picture's proportion, less 60, up to the limit. If the picture is 0.8 times as
  // high as wide, a width of 400 gives 320 - 60 = 260, while a width of 1000 would give 740 and is
  // held at 320.
  const minHeight = Math.min(TALLEST_BAND, width * heightPerWidth(picture) - 60);

  return (
    <View style={{ minHeight }}>
      <View style={[styles.ground, { backgroundColor: dark ? colors.header : currentTheme.brightBlue }]} />
      <Image aria-hidden source={picture} resizeMode="stretch" style={styles.picture} />
      <View style={styles.content}>
        {customer ? <Details customer={customer} photo={photo} /> : <ShimmerAccountDetails />}
      </View>
    </View>
  );
}

/**
 * The picture is stretched over the whole band, whatever height the content gives it. The bottom
 * padding is 40 + 18 = 58, which keeps the details 18 above the overlapping tiles.
 */
const styles = StyleSheet.create({
  // Makes the white texts readable until the picture has loaded, which may take a moment in a browser. It ends where
  // the picture's round edge begins.
  ground: { position: 'absolute', width: '100%', height: '84%' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 18,
    paddingHorizontal: 24,
    paddingBottom: TILE_OVERLAP + 18,
  },
  details: { alignSelf: 'stretch', alignItems: 'center' },
  contacts: { maxWidth: '100%', alignItems: 'center', gap: 4, marginTop: 10 },
});
