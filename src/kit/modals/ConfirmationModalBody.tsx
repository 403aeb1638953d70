import type { PropsWithChildren, ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { currentTheme, type ColorStops } from '@/config/themes';
import { has, t } from '@/i18n';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { Icon, type GlyphName } from '../icons/Icon';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { readableOn } from '../theme/readable';
import { Surface } from '../theme/Surface';
import { DialogButtons } from './DialogButtons';
import { DialogCard, dialogStyles, DialogTitle } from './DialogCard';

/** What a confirmation shows above its buttons. */
export interface ConfirmationContent {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** The question. If it is left out or empty, the dialog asks to confirm a purchase. With null it shows no text. */
  confirmContent?: ReactNode;
  additionalDescription?: string;
  icon?: GlyphName;
  iconSize?: number;
  iconStyle?: StyleProp<TextStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  iconBackground?: ColorStops;
  error?: boolean;
  /** A picture of the app, or the address of a picture. */
  image?: ImageSourcePropType | string;
  imgBorderRadius?: number;
  hideCancelButton?: boolean;
}

export interface ConfirmationModalBodyProps extends ConfirmationContent {
  onConfirm?: () => void;
  onCancel?: () => void;
  /** A text, or the key of a text. */
  confirmText?: string;
  cancelText?: string;
  isLoading?: boolean;
  /** Keeps the card in sight while loading, with a spinner in its confirm button. */
  hideModalLoading?: boolean;
  disabled?: boolean;
  isDestructive?: boolean;
  iconColor?: string;
}

const labelOf = (textOrKey: string) => (has(textOrKey) ? t(textOrKey) : textOrKey);

function Emblem(props: ConfirmationModalBodyProps) {
  const { icon, iconSize = 30, iconColor, iconStyle, iconBackground, iconContainerStyle, error } = props;
  const fill = iconBackground ?? (error ? currentTheme.primaryColor : currentTheme.gradient.pastelBlue);
  return (
    <Surface fill={fill} style={[dialogStyles.emblem, styles.circle, iconContainerStyle]}>
      <Icon name={icon} size={SIZE(iconSize)} color={iconColor ?? readableOn(fill)} style={iconStyle} />
    </Surface>
  );
}

export function ConfirmationModalBody({ children, ...props }: PropsWithChildren<ConfirmationModalBodyProps>) {
  const { icon, image, imgBorderRadius = 0, title, confirmContent, additionalDescription } = props;
  const { confirmText = 'confirm', cancelText = 'cancel' } = props;
  if (props.isLoading && !props.hideModalLoading) return <ActivityIndicator size="large" color={currentTheme.white} />;

  return (
    <DialogCard maxWidth={420}>
      {!!icon && <Emblem {...props} />}
      {!!image && (
        <Image
          aria-hidden
          source={typeof image === 'string' ? { uri: image } : image}
          resizeMode="contain"
          style={[dialogStyles.emblem, styles.image, { borderRadius: imgBorderRadius }]}
        />
      )}
      {!!title && <DialogTitle style={props.titleStyle}>{title}</DialogTitle>}
      {children}
      {confirmContent !== null && (
        <VelmoraText gray style={dialogStyles.text}>
          {confirmContent || t('validateToBuy')}
        </VelmoraText>
      )}
      {!!additionalDescription && (
        <VelmoraText bold size={13} style={dialogStyles.text}>
          {additionalDescription}
        </VelmoraText>
      )}
      <DialogButtons {...props} confirmText={labelOf(confirmText)} cancelText={labelOf(cancelText)} />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  circle: { width: SIZE(48), height: SIZE(48), borderRadius: SIZE(24), alignItems: 'center', justifyContent: 'center' },
  image: { width: 50, height: 50 },
});
