import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { PressGuard } from '@/device/PressGuard';
import { t } from '@/i18n';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { CommonStyles } from '../theme/CommonStyles';
import { Backdrop } from './Backdrop';
import { ConfirmationModalBody, type ConfirmationModalBodyProps } from './ConfirmationModalBody';
import { Overlay } from './Overlay';

export interface ConfirmationDialogProps extends Omit<
  ConfirmationModalBodyProps,
  'onConfirm' | 'onCancel' | 'iconColor'
> {
  opened?: boolean;
  confirm?: () => void;
  cancel?: () => void;
  /** Shows a spinner instead of the card. */
  loading?: boolean;
}

/** A question with two answers. The caller opens it with `opened`, and closes it in `confirm` and `cancel`. */
export function ConfirmationDialog({
  opened,
  confirm,
  cancel,
  loading,
  ...body
}: PropsWithChildren<ConfirmationDialogProps>) {
  return (
    <Overlay visible={opened} label={body.title || t('confirm')} onRequestClose={cancel}>
      <PressGuard style={CommonStyles.flex}>
        <Backdrop style={styles.backdrop}>
          {loading && !body.hideModalLoading ? (
            <ActivityIndicator size="large" color={currentTheme.white} />
          ) : (
            <ConfirmationModalBody {...body} onConfirm={confirm} onCancel={cancel} />
          )}
        </Backdrop>
      </PressGuard>
    </Overlay>
  );
}

const styles = StyleSheet.create({ backdrop: { paddingHorizontal: 26 } });
