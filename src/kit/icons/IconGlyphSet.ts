import ArrowDownUp from 'lucide-react-native/icons/arrow-down-up';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import Banknote from 'lucide-react-native/icons/banknote';
import Bell from 'lucide-react-native/icons/bell';
import Cake from 'lucide-react-native/icons/cake';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Camera from 'lucide-react-native/icons/camera';
import CardSim from 'lucide-react-native/icons/card-sim';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Circle from 'lucide-react-native/icons/circle';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleX from 'lucide-react-native/icons/circle-x';
import Coins from 'lucide-react-native/icons/coins';
import Copy from 'lucide-react-native/icons/copy';
import CreditCard from 'lucide-react-native/icons/credit-card';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import ExclamationMark from 'lucide-react-native/icons/exclamation-mark';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import FileQuestionMark from 'lucide-react-native/icons/file-question-mark';
import Gauge from 'lucide-react-native/icons/gauge';
import Gift from 'lucide-react-native/icons/gift';
import Globe from 'lucide-react-native/icons/globe';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Headset from 'lucide-react-native/icons/headset';
import Hourglass from 'lucide-react-native/icons/hourglass';
import House from 'lucide-react-native/icons/house';
import IdCard from 'lucide-react-native/icons/id-card';
import Images from 'lucide-react-native/icons/images';
import Inbox from 'lucide-react-native/icons/inbox';
import Landmark from 'lucide-react-native/icons/landmark';
import ListChecks from 'lucide-react-native/icons/list-checks';
import ListClock from 'lucide-react-native/icons/list-clock';
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import Lock from 'lucide-react-native/icons/lock';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import Moped from 'lucide-react-native/icons/moped';
import Package from 'lucide-react-native/icons/package';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import PhoneLog from 'lucide-react-native/icons/phone-log';
import PhoneOff from 'lucide-react-native/icons/phone-off';
import Plane from 'lucide-react-native/icons/plane';
import Plus from 'lucide-react-native/icons/plus';
import Puzzle from 'lucide-react-native/icons/puzzle';
import QuestionMark from 'lucide-react-native/icons/question-mark';
import Radio from 'lucide-react-native/icons/radio';
import Search from 'lucide-react-native/icons/search';
import Send from 'lucide-react-native/icons/send';
import Settings from 'lucide-react-native/icons/settings';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Square from 'lucide-react-native/icons/square';
import SquareCheck from 'lucide-react-native/icons/square-check';
import SquarePen from 'lucide-react-native/icons/square-pen';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import Ticket from 'lucide-react-native/icons/ticket';
import Trash from 'lucide-react-native/icons/trash';
import Truck from 'lucide-react-native/icons/truck';
import UserKey from 'lucide-react-native/icons/user-key';
import UserRound from 'lucide-react-native/icons/user-round';
import Wallet from 'lucide-react-native/icons/wallet';
import WalletCards from 'lucide-react-native/icons/wallet-cards';
import Wrench from 'lucide-react-native/icons/wrench';
import X from 'lucide-react-native/icons/x';
import Zap from 'lucide-react-native/icons/zap';
import type { ComponentType } from 'react';

import type { GlyphName } from '@/config/themes';

import { CheckedCart, ChosenCircle, Dot, InfoMark, Pin, type GlyphProps } from './ownGlyphs';

export const IconGlyphSet = {
  activity: ListClock,
  add: Plus,
  addon: Puzzle,
  'arrow-back': ArrowLeft,
  'arrow-down': ChevronDown,
  'arrow-left': ChevronLeft,
  'arrow-right': ChevronRight,
  'arrow-up': ChevronUp,
  'attach-money': Coins,
  birthday: Cake,
  'camera-small': Camera,
  cart: ShoppingCart,
  check: Check,
  'check-rounded': CircleCheck,
  'checkmark-checked': SquareCheck,
  'checkmark-uncheck': Square,
  chooseaplan_slider: SlidersHorizontal,
  circle: Dot,
  'confirm-cart': CheckedCart,
  copy: Copy,
  creditcard: CreditCard,
  cross: X,
  'current-location': LocateFixed,
  'customer-service': Headset,
  data: ArrowDownUp,
  delete: Trash,
  delivery_express: Moped,
  delivery_selfpickup: Store,
  delivery_standard: Truck,
  edit: SquarePen,
  'empty-inbox': Inbox,
  enquiry: FileQuestionMark,
  'exclamation-mark': ExclamationMark,
  eye: Eye,
  'eye-with-line': EyeOff,
  guarantee: ShieldCheck,
  'help-bubble': MessageCircleQuestionMark,
  home: House,
  hotspot: Radio,
  info1: InfoMark,
  international: Globe,
  'live-chat': MessagesSquare,
  location: Pin,
  lock: Lock,
  'manage-lines': PhoneLog,
  'manage-payment': WalletCards,
  'menu-dots': EllipsisVertical,
  'my-issue': Ticket,
  'notif-on': Bell,
  'online-banking': Landmark,
  otw: Package,
  'paper-plane': Send,
  pay: HandCoins,
  payment: Banknote,
  'payment-card': CreditCard,
  pen: Pencil,
  pending: Hourglass,
  phone: Phone,
  'phone-plane': Plane,
  'photo-library': Images,
  'power-pass': Zap,
  question: QuestionMark,
  registerlogin: UserKey,
  registersim: CardSim,
  rewards: Gift,
  roundcheckbox: ChosenCircle,
  'roundcheckbox-outline': Circle,
  roundclose: CircleX,
  search: Search,
  'select-plan': ListChecks,
  'selfie-identitycard': IdCard,
  settings: Settings,
  'sim-card': CardSim,
  sms: MessageSquareText,
  speed: Gauge,
  star: Star,
  terminate: PhoneOff,
  topup: CirclePlus,
  troubleshoot: Wrench,
  user: UserRound,
  validity: CalendarDays,
  wallet: Wallet,
  wrong: X,
} satisfies Record<string, ComponentType<GlyphProps>>;

export type { GlyphName };

declare module '@/config/themes/types' {
  interface GlyphNames extends Record<keyof typeof IconGlyphSet, true> {}
}

export const isGlyphName = (name: unknown): name is GlyphName =>
  typeof name === 'string' && Object.hasOwn(IconGlyphSet, name);
