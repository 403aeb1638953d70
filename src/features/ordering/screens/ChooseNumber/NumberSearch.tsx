import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { Button, HoshiInput, Icon, useThemeColors } from '@/kit';
import { withoutSpaces } from '@/services/format/texts';
import { changeField, Field, fieldValueSelector, useForm, type FormName } from '@/services/forms';
import { useAppDispatch, useAppSelector } from '@/services/store';
import { ValidationService } from '@/services/validation';

const TYPING_PAUSE = 500;

interface SearchValues {
  readonly numbers: string;
}

const searchForm: FormName<SearchValues> = 'SelectPreferredNumbers';
const initialValues: SearchValues = { numbers: '' };
const validate = ({ numbers }: SearchValues) => ({ numbers: ValidationService.validatePreferredNumbers(numbers) });

export interface Search {
  /** Submits the typed digits if they haven't been searched yet. Returns whether it did. */
  searchTyped: () => boolean;
  /** Empties the field and asks for other numbers. */
  startOver: () => void;
}

interface NumberSearchProps {
  ref?: Ref<Search>;
  isFetching: boolean;
  /** Without `digits`, asks for any free numbers. */
  onSearch: (digits?: string) => void;
}

export function NumberSearch({ ref, isFetching, onSearch }: NumberSearchProps) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const typed = useAppSelector(state => fieldValueSelector(state, searchForm, 'numbers'));
  const searched = useRef<string>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopTimer = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);

  function search(digits?: string) {
    stopTimer();
    searched.current = digits;
    onSearch(digits);
  }

  const form = useForm(searchForm, {
    initialValues,
    validate,
    onSubmit: ({ numbers }) => search(numbers || undefined),
  });

  function searchAfterPause(text: string) {
    stopTimer();
    if ([0, 3, 4].includes(withoutSpaces(text).length)) timer.current = setTimeout(form.handleSubmit, TYPING_PAUSE);
  }

  function startOver() {
    dispatch(changeField(searchForm, 'numbers', ''));
    search();
  }

  function searchTyped() {
    stopTimer();
    if (!typed || typed === searched.current) return false;
    form.handleSubmit();
    return true;
  }

  useImperativeHandle(ref, () => ({ searchTyped, startOver }));

  return (
    <Field
      form={searchForm}
      name="numbers"
      component={HoshiInput}
      normalize={withoutSpaces}
      placeholder={t('SignUp.ChooseNumber.selectPreferredNumbers')}
      keyboardType="phone-pad"
      returnKeyType="go"
      onChangeText={searchAfterPause}
      onSubmitEditing={form.handleSubmit}
      wrapperContainerStyle={styles.field}
      iconLeft={<Icon name="search" size={20} color={colors.textGray} />}
      icon={
        !!typed && (
          <Button role="button" aria-label={t('delete')} onPress={() => isFetching || startOver()} style={styles.clear}>
            <Icon name="roundclose" size={20} color={colors.textGray} />
          </Button>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  // Leaves room for an error message.
  field: { minHeight: 76 },
  clear: { width: 44, height: 44, marginEnd: -12, alignItems: 'center', justifyContent: 'center' },
});
