import { View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import type { OperationKey } from '@/services/loadingStatus';
import { useIsLoading } from '@/services/store';

import { GradientButton } from '../buttons/GradientButton';
import type { GlyphName } from '../icons/Icon';
import { VelmoraText } from '../text/VelmoraText';
import { Backdrop } from './Backdrop';
import { DialogCard, DialogEmblem, dialogStyles, DialogTitle } from './DialogCard';
import { Overlay } from './Overlay';

interface RequestStatusModalBodyProps {
  icon: GlyphName;
  title: string;
  text?: string;
  /** The label of a button that runs `callback`. */
  button?: string;
  callback?: () => void;
}

export function RequestStatusModalBody({ icon, title, text, button, callback }: RequestStatusModalBodyProps) {
  return (
    <DialogCard>
      <DialogEmblem name={icon} size={24} bgSize={50} bgColor={currentTheme.gradient.ombrelBlue} />
      <View role="alert">
        <DialogTitle>{title}</DialogTitle>
      </View>
      {!!text && (
        <VelmoraText size={13} mediumGray style={dialogStyles.text}>
          {text}
        </VelmoraText>
      )}
      {!!button && <GradientButton buttonType="DEFAULT" text={button} onPress={callback} />}
    </DialogCard>
  );
}

/** Blocks the screen while a request runs. The customer can't close it. */
export function PostRequestModal({ isLoading, text }: { isLoading?: boolean; text?: string }) {
  const title = text || t('orderReceived');
  return (
    <Overlay visible={isLoading} label={title} isNotice waitsForOthers>
      <Backdrop>
        <RequestStatusModalBody icon="pending" title={title} />
      </Backdrop>
    </Overlay>
  );
}

/** Shows the `PostRequestModal` while the operation with this loading key runs. */
export function GenericPostRequestModal({ loadingSelector, text }: { loadingSelector: OperationKey; text?: string }) {
  return <PostRequestModal isLoading={useIsLoading(loadingSelector)} text={text} />;
}
