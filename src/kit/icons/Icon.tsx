import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import House from 'lucide-react-native/icons/house';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import UserRound from 'lucide-react-native/icons/user-round';
import Wallet from 'lucide-react-native/icons/wallet';
import X from 'lucide-react-native/icons/x';

const IconGlyphSet = {
  'arrow-back': ArrowLeft,
  cross: X,
  'help-bubble': MessageCircleQuestionMark,
  home: House,
  user: UserRound,
  wallet: Wallet,
};

export type GlyphName = keyof typeof IconGlyphSet;

export function Icon({ name, size, color }: { name: GlyphName; size: number; color: string }) {
  const Glyph = IconGlyphSet[name];
  return <Glyph size={size} color={color} aria-hidden />;
}
