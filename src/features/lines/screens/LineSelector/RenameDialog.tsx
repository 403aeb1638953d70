import { useEffectEvent, useLayoutEffect } from 'react';

import { t } from '@/i18n';
import { FieldDialog, HoshiInput } from '@/kit';
import type { SubscriptionLine } from '@/platform';
import { lineName } from '@/services/format/lines';
import { changeField, Field, ruleErrorsSelector, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

import { renameLine } from '../../state';

interface Values {
  alias: string;
}

const aliasForm: FormName<Values> = 'updateLineAliasForm';

const validate = ({ alias }: Values) => ({ alias: ValidationService.validateAlias(alias) });

interface RenameDialogProps {
  visible: boolean;
  line: SubscriptionLine;
  index: number;
  onClose: () => void;
}

export function RenameDialog({ visible, line, index, onClose }: RenameDialogProps) {
  const dispatch = useAppDispatch();
  const message = useAppSelector(state => ruleErrorsSelector(state, aliasForm).fields.alias);
  const { handleSubmit, valid } = useForm(aliasForm, {
    initialValues: { alias: '' },
    validate,
    onSubmit({ alias }) {
      onClose();
      dispatch(renameLine(line, alias.trim()));
    },
  });

  const showName = useEffectEvent(() => dispatch(changeField(aliasForm, 'alias', line.alias)));
  useLayoutEffect(() => {
    if (visible) showName();
  }, [visible]);

  return (
    <FieldDialog
      visible={visible}
      glyph="edit"
      title={t('LineSelector.renameLineTitle')}
      text={t('LineSelector.renameLineContent')}
      message={message}
      confirmText={t('LineSelector.rename')}
      disabled={!valid}
      onConfirm={handleSubmit}
      onCancel={onClose}
    >
      <Field
        form={aliasForm}
        name="alias"
        component={HoshiInput}
        aria-label={t('LineSelector.lineName')}
        placeholder={lineName('', index)}
        autoFocus
        selectTextOnFocus
        hideError
        returnKeyType="go"
        onSubmitEditing={handleSubmit}
      />
    </FieldDialog>
  );
}
