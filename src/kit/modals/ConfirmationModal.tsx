import { cloneElement, Fragment, useState, type ReactElement, type ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { t } from '@/i18n';

import { ValidationButton, type ValidationButtonProps } from '../buttons/ValidationButton';
import { useThemeColors } from '../theme/ThemeColors';
import { ConfirmationDialog } from './ConfirmationDialog';
import type { ConfirmationContent } from './ConfirmationModalBody';

type Child = ReactNode | ((dialog: { setOpen: (open: boolean) => void }) => ReactNode);

interface ConfirmationModalProps extends ConfirmationContent {
  /** The button that opens the dialog. It keeps only its text: the props below replace all others, even if left out. */
  ButtonComponent?: ReactElement<ValidationButtonProps>;
  /** Draws `ButtonComponent` unchanged. It doesn't open the dialog then. */
  replaceButtonComponent?: boolean;
  openModalText?: string;
  disabled?: boolean;
  isLoading?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonInnerStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onConfirm?: () => void;
  /** A text, or the key of a text. */
  okayText?: string;
  children?: Child | Child[];
}

/** A button that asks before it acts. The dialog closes at once, so the screen must show the progress itself. */
export function ConfirmationModal({
  ButtonComponent = <ValidationButton />,
  replaceButtonComponent,
  openModalText,
  disabled,
  isLoading,
  buttonStyle,
  buttonInnerStyle,
  buttonTextStyle,
  style,
  onConfirm,
  title = t('confirm'),
  okayText,
  children,
  ...content
}: ConfirmationModalProps) {
  const { colors } = useThemeColors();
  const [opened, setOpen] = useState(false);
  const childList: Child[] = Array.isArray(children) ? children : [children];

  function confirm() {
    onConfirm?.();
    setOpen(false);
  }

  return (
    <View style={[{ backgroundColor: colors.backgroundLight }, style]}>
      {replaceButtonComponent
        ? ButtonComponent
        : cloneElement(ButtonComponent, {
            text: openModalText ?? ButtonComponent.props.text,
            onPress: () => setOpen(true),
            disabled,
            loading: isLoading,
            style: buttonStyle,
            btnStyles: buttonInnerStyle,
            buttonTextStyles: buttonTextStyle,
          })}
      <ConfirmationDialog
        {...content}
        opened={opened}
        title={title}
        confirmText={okayText}
        confirm={confirm}
        cancel={() => setOpen(false)}
      >
        {childList.map((child, position) => (
          <Fragment key={position}>{typeof child === 'function' ? child({ setOpen }) : child}</Fragment>
        ))}
      </ConfirmationDialog>
    </View>
  );
}
