import { t } from '@/i18n';
import { FieldDialog } from '@/kit';
import type { SubscriptionLine } from '@/platform';
import { lineName } from '@/services/format/lines';
import { useAppDispatch } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { renameLine } from '../../state';

interface RenameDialogProps {
  visible: boolean;
  line: SubscriptionLine;
  index: number;
  onClose: () => void;
}

export function RenameDialog({ visible, line, index, onClose }: RenameDialogProps) {
  const dispatch = useAppDispatch();

  function rename(alias: string) {
    onClose();
    dispatch(renameLine(line, alias.trim()));
  }

  return (
    <FieldDialog
      visible={visible}
      glyph="edit"
      title={t('LineSelector.renameLineTitle')}
      text={t('LineSelector.renameLineContent')}
      form="updateLineAliasForm"
      initialValue={line.alias}
      validate={ValidationService.validateAlias}
      field={{
        'aria-label': t('LineSelector.lineName'),
        placeholder: lineName('', index),
        autoFocus: true,
        selectTextOnFocus: true,
      }}
      confirmText={t('LineSelector.rename')}
      onConfirm={rename}
      onCancel={onClose}
    />
  );
}
