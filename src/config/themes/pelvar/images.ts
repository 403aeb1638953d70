import activationSuccessImage from './img/activation_success.png';
import activationESIMSuccessImage from './img/activation_success_esim.png';
import addonAov from './img/addon/addon_aov.jpg';
import addonAstro from './img/addon/addon_astrogo.png';
import addonBoost from './img/addon/addon_boost.png';
import addonCodm from './img/addon/addon_codm.png';
import addonDefault from './img/addon/addon_default.png';
import addonDimsum from './img/addon/addon_dimsum.png';
import addonFacebook from './img/addon/addon_facebook.jpg';
import addonGoogleMeet from './img/addon/addon_google_meet.png';
import addonIflix from './img/addon/addon_iflix.jpg';
import addonInstagram from './img/addon/addon_instagram.jpg';
import addonIqiyi from './img/addon/addon_iqiyi.png';
import addonJoox from './img/addon/addon_joox.png';
import addonMSTeams from './img/addon/addon_microsoft_teams.png';
import addonMobileLegends from './img/addon/addon_ml.png';
import addonNetflix from './img/addon/addon_netflix.jpg';
import addonPokemon from './img/addon/addon_pokemon.png';
import addonPUBG from './img/addon/addon_pubg.jpg';
import addonSignal from './img/addon/addon_signal.png';
import addonSpotify from './img/addon/addon_spotify.jpg';
import addonTelegram from './img/addon/addon_telegram.png';
import addonTiktok from './img/addon/addon_tiktok.png';
import addonTwitch from './img/addon/addon_twitch.png';
import addonTwitter from './img/addon/addon_twitter.jpg';
import addonViu from './img/addon/addon_viu.png';
import addonWeChat from './img/addon/addon_wechat.png';
import addonWhatsapp from './img/addon/addon_whatsapp.jpg';
import addonWildRift from './img/addon/addon_wild_rift.png';
import addonYoutube from './img/addon/addon_youtube.jpg';
import addonZoom from './img/addon/addon_zoom.png';
import addOnBanner from './img/banner/addon.png';
import getPowerPassBanner from './img/banner/powerpass.png';
import getRewardsBanner from './img/banner/reward.png';
import backgroundDashShort from './img/bg-dash-short.png';
import backgroundDashboard from './img/bg-dash.png';
import backgroundRoundedDark from './img/bg-rounded-dark.png';
import backgroundRoundedSmallDark from './img/bg-rounded-small-dark.png';
import backgroundRoundedSmall from './img/bg-rounded-small.png';
import backgroundRounded from './img/bg-rounded.png';
import backgroundUsage from './img/bg-usage.png';
import backgroundRoundedLong from './img/bg-welcome.png';
import backgroundDashboardBirthday from './img/bg_dash_bday.png';
import backgroundDashboardDark from './img/bg_dash_dark.png';
import backgroundDashboardDarkBirthday from './img/bg_dash_dark_bday.png';
import birthdayBalloons from './img/birthday-balloons.png';
import check from './img/check.png';
import checkedRadio from './img/checked-radio.png';
import chevronRightBlue from './img/chevron-right.png';
import continueActivation from './img/continue_activation.png';
import horse from './img/dashboard-horse.png';
import destination from './img/destination.png';
import eSIM from './img/esim.png';
import expressDelivery from './img/express.png';
import failurePhoneImage from './img/failure_phone.png';
import freeSIM from './img/freesim.png';
import icon5g from './img/icon-5g.png';
import alipay from './img/icons/alipay.png';
import boost from './img/icons/boost.png';
import easyParcel from './img/icons/easyparcel_logo.png';
import goGet from './img/icons/goget_logo.png';
import grabpay from './img/icons/grabpay.png';
import paymentAmex from './img/icons/payment_amex.png';
import paymentBoost from './img/icons/payment_boost.png';
import paymentGrabpay from './img/icons/payment_grabpay.png';
import paymentMastercard from './img/icons/payment_mastercard.png';
import paymentPaypal from './img/icons/payment_paypal.png';
import paymentTng from './img/icons/payment_tng.png';
import paymentVisa from './img/icons/payment_visa.png';
import paypal from './img/icons/paypal.png';
import touchngo from './img/icons/tng.png';
import IDStatus from './img/id_status.png';
import identityCheckImage from './img/identity_check.png';
import inviteFriend from './img/invitefriend.png';
import friendInvitation from './img/invitefriend1.png';
import logoBackground from './img/kestrune/bg-welcome.png';
import logoKS from './img/kestrune/logo-KS.png';
import splashScreenLogo from './img/kestrune/splashscreen-logo.png';
import splashScreenFooterLogo from './img/kestrune/splashscreen_footer_logo.png';
import welcomeScreenLogo from './img/kestrune/welcomscreen_logo.png';
import lineTerminationImage from './img/line_termination.png';
import logoWhite from './img/logo-white.png';
import lostAndStolenImage from './img/lost_and_stolen.png';
import loyaltyPoints from './img/loyalty-points.png';
import loyaltyImage from './img/loyalty.png';
import loyaltyLargeImage from './img/loyaltyLarge.png';
import modeOff from './img/mode-off.png';
import noSIM from './img/no_sim.png';
import noSIMWhite from './img/no_sim_white.png';
import onboarding1 from './img/onboarding1.png';
import onboarding2 from './img/onboarding2.png';
import onboarding3 from './img/onboarding3.png';
import onboarding4 from './img/onboarding4.png';
import orderSuccessImage from './img/order_success.png';
import portIn from './img/port_in.png';
import promocode from './img/promocode.png';
import registerPaymentImage from './img/register_payment.png';
import registerSuccessImage from './img/register_success.png';
import replacementSIM from './img/replacement_sim.png';
import step1 from './img/required-to-activate-sim/step-1.png';
import step2 from './img/required-to-activate-sim/step-2.png';
import step3 from './img/required-to-activate-sim/step-3.png';
import step4 from './img/required-to-activate-sim/step-4.png';
import step5 from './img/required-to-activate-sim/step-5.png';
import resetPasswordSuccessImage from './img/resetpassword_success.png';
import rightIcon from './img/right-icon.png';
import roamLikeHomeOfferImage from './img/roam_like_home_offer.png';
import roamingYellow from './img/roaming-yellow.png';
import roamingPackOfferImage from './img/roaming_pack_offer.png';
import selfieMaskImage from './img/selfie_mask.png';
import selfieMaskCornerImage from './img/selfie_mask_corner.png';
import selfieMaskOutlineImage from './img/selfie_mask_outline.png';
import SIMArrived from './img/sim_arrived.png';
import SIMCancelled from './img/sim_cancelled.png';
import SIMOrders from './img/sim_orders.png';
import SIMOTW from './img/sim_otw.png';
import simSuspendSuccessImage from './img/sim_suspended.png';
import simSwapSuccessImage from './img/simswap_success.png';
import suspendLostSimImage from './img/suspend_lost_sim.png';
import terminationImage from './img/termination.png';
import splashScreenTop from './img/thematic/splash_1.png';
import splashScreenBottom from './img/thematic/splash_2.png';
import welcomeScreenTop from './img/thematic/welcome_top.png';
import uncheckedRadio from './img/uncheck-radio.png';
import unchecked from './img/unchecked.png';
import unsuspendSuccessImage from './img/unsuspend_success.png';
import wellDoneImage from './img/well_done.png';
import { tourImages } from './tourImages';

/** `npm run pictures` draws these files from the sources in `art/`. */
export const images = {
  // Start, welcome and brand
  splashScreenLogo,
  splashScreenTop,
  splashScreenBottom,
  splashScreenFooterLogo,
  welcomeScreenTop,
  welcomeScreenLogo,
  logoBackground,
  logoKS,
  logoWhite,

  // Backgrounds
  backgroundDashboard,
  backgroundDashboardDark,
  backgroundDashboardBirthday,
  backgroundDashboardDarkBirthday,
  birthdayBalloons,
  backgroundRounded,
  backgroundRoundedDark,
  backgroundRoundedSmall,
  backgroundRoundedSmallDark,
  backgroundRoundedLong,
  backgroundDashShort,
  backgroundUsage,

  // Scenes
  registerSuccessImage,
  orderSuccessImage,
  activationSuccessImage,
  activationESIMSuccessImage,
  simSuspendSuccessImage,
  unsuspendSuccessImage,
  lineTerminationImage,
  simSwapSuccessImage,
  resetPasswordSuccessImage,
  failurePhoneImage,
  terminationImage,
  lostAndStolenImage,
  suspendLostSimImage,
  replacementSIM,
  identityCheckImage,
  registerPaymentImage,
  freeSIM,
  inviteFriend,
  loyaltyPoints,
  loyaltyLargeImage,
  roamingPackOfferImage,
  wellDoneImage,
  friendInvitation,
  loyaltyImage,

  // Selfie camera
  selfieMaskImage,
  selfieMaskOutlineImage,
  selfieMaskCornerImage,

  // States
  SIMArrived,
  SIMOrders,
  SIMOTW,
  SIMCancelled,
  noSIM,
  noSIMWhite,
  IDStatus,
  modeOff,
  portIn,
  continueActivation,
  eSIM,
  expressDelivery,
  roamingYellow,
  promocode,

  // Banners and cards
  getPowerPassBanner,
  getRewardsBanner,
  addOnBanner,
  destination,

  // Add-ons
  addonYoutube,
  addonFacebook,
  addonInstagram,
  addonPUBG,
  addonWhatsapp,
  addonNetflix,
  addonTwitter,
  addonIflix,
  addonSpotify,
  addonAov,
  addonTiktok,
  addonViu,
  addonBoost,
  addonCodm,
  addonMobileLegends,
  addonJoox,
  addonDimsum,
  addonAstro,
  addonMSTeams,
  addonGoogleMeet,
  addonZoom,
  addonIqiyi,
  addonWildRift,
  addonTelegram,
  addonSignal,
  addonWeChat,
  addonPokemon,
  addonTwitch,
  addonDefault,
  roamLikeHomeOfferImage,

  // Payment means
  paypal,
  boost,
  grabpay,
  touchngo,
  alipay,
  paymentVisa,
  paymentMastercard,
  paymentAmex,
  paymentTng,
  paymentPaypal,
  paymentGrabpay,
  paymentBoost,

  // Small marks
  check,
  unchecked,
  checkedRadio,
  uncheckedRadio,
  rightIcon,
  chevronRightBlue,
  icon5g,

  onboardingVectors: [onboarding1, onboarding2, onboarding3, onboarding4],
  requiredToActivateSim: { images: { step1, step2, step3, step4, step5 } },
  deliveryPartnershipImages: { 'Go Get': goGet, DROPSHIP: easyParcel },
  promoModal: { horse },
  ...tourImages,
};
