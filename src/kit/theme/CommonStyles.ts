/*
 * Collects the styles that screens share: layout helpers, text styles, page containers, panels and
 * overlays. Theme colours and scaled sizes are read once, when the module loads, so no entry
 * follows a change between light and dark. Where both are needed there are two entries, one ending
 * in `Dark`, and the component has to choose.
 */
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';

import { SIZE } from '../sizes';
import { FontService } from '../text/FontService';
import { SpacingStyles } from './SpacingStyles';

const { fontFamily, gray, white } = currentTheme;

/**
 * Without `as const` the values would widen to `string`, which the style types refuse.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * iOS draws a shadow from opacity and radius, Android from `elevation`. Colour and offset are left
 * to each user, as the shadows fall differently: upwards from the bottom panel (-5), down and to
 * the right from a plan card (2, 2).
 */
const softShadow = { shadowOpacity: 0.15, shadowRadius: 5, elevation: 5 };

/**
 * The spacing styles come first, so an entry below with the same name would replace theirs.
 * `FontService` is called while this object is built and so must not import this module in turn.
 * Containers with `flexGrow` fill the free room yet still grow with longer content, and
 * `space-between` pushes their last child to the bottom.
 */
export const CommonStyles = StyleSheet.create({
  ...SpacingStyles,

  flex: { flex: 1 },
  flexRow: { flexDirection: 'row' },
  alignItemsCenter: { alignItems: 'center' },
  alignItemsStart: { alignItems: 'flex-start' },
  alignItemsEnd: { alignItems: 'flex-end' },
  justifyContentCenter: { justifyContent: 'center' },
  justifyContentBetween: { justifyContent: 'space-between' },
  justifyContentAround: { justifyContent: 'space-around' },
  justifyContentEnd: { justifyContent: 'flex-end' },
  justifyContentStart: { justifyContent: 'flex-start' },
  hidden: { display: 'none' },

  textBold: FontService.getStyle(fontFamily, 'bold'),
  textSemibold: FontService.getStyle(fontFamily, 'semibold'),
  textLight: FontService.getStyle(fontFamily, 'light'),
  textUppercase: { textTransform: 'uppercase' },
  textCenter: { textAlign: 'center' },
  textLink: { textDecorationLine: 'underline', textDecorationStyle: 'solid' },
  textPrimary: { color: currentTheme.primaryColor },
  textSecondary: { color: currentTheme.secondaryColor },
  textThird: { color: currentTheme.thirdColor },

  topSafeArea: { flex: 0, backgroundColor: currentTheme.primaryLightColor },
  topSafeAreaDark: { flex: 0, backgroundColor: gray.navy },
  bottomSafeArea: { flex: 0, backgroundColor: white },
  bottomSafeAreaDark: { flex: 0, backgroundColor: gray.darkGray },
  safeareaview: { flex: 1, backgroundColor: currentTheme.overPrimaryColor },
  safeareaviewDark: { flex: 1, backgroundColor: gray.darkGray },

  mainContainer: { flexGrow: 1, justifyContent: 'space-between', paddingBottom: 20 },
  container: { flex: 1, paddingHorizontal: 22 },
  buttonContainer: { paddingHorizontal: 38, paddingBottom: SIZE(22) },
  contentContainer: { flexGrow: 1, justifyContent: 'space-between', paddingVertical: 24, paddingHorizontal: 35 },
  mainContainerCenter: { ...centred, flexGrow: 1, paddingTop: 20, paddingHorizontal: 40 },

  bottomPanel: {
    borderTopWidth: 1,
    borderTopColor: currentTheme.bottomPanelBorderColor,
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  bottomPanelShadow: {
    ...softShadow,
    backgroundColor: white,
    paddingTop: SIZE(18),
    shadowColor: currentTheme.shadow,
    shadowOffset: { width: 0, height: -5 },
  },
  bottomPanelNoBorder: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 12, paddingBottom: 20 },

  loadingOverlay: {
    ...centred,
    position: 'absolute',
    width: '100%',
    height: '100%',
    backgroundColor: currentTheme.shadow,
    zIndex: 10,
  },
  backdrop: { ...centred, flex: 1, backgroundColor: currentTheme.backdrop, paddingHorizontal: 36 },
  planCard: {
    ...softShadow,
    backgroundColor: white,
    borderRadius: 10,
    shadowColor: currentTheme.black,
    shadowOffset: { width: 2, height: 2 },
  },
  backButton: { paddingVertical: 8, paddingHorizontal: 20 },
});
