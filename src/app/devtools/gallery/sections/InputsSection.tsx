import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { DigitsInput, HoshiInput, Icon, SearchInput, SingleInputForm, TextInput } from '@/kit';
import { Field, useForm, type FormName } from '@/services/forms';

import { Specimen } from '../Specimen';

const initialValues = {
  name: '',
  email: 'aina@example.com',
  password: 'blue-harbour-42',
  document: 'Passport',
  city: 'Ipoh',
  code: '481',
  voucher: '',
};
const form: FormName<typeof initialValues> = 'gallery';

const refusedInput = { name: 'phone', value: '012', onChange() {}, onFocus() {}, onBlur() {} };

export function InputsSection() {
  const { handleSubmit } = useForm(form, {
    initialValues,
    validate: ({ name }) => ({ name: !name.trim() && 'Please enter your name' }),
  });
  const [showsPassword, setShowsPassword] = useState(false);
  const [note, setNote] = useState('Jalan Ampang');
  const [query, setQuery] = useState('');

  return (
    <>
      <Specimen legend="HoshiInput">
        <Field form={form} name="name" component={HoshiInput} placeholder="Name (required)" inlineLabel />
        <Field form={form} name="email" component={HoshiInput} placeholder="E-mail" type="email" white inlineLabel />
        <Field
          form={form}
          name="password"
          component={HoshiInput}
          placeholder="Password"
          type={showsPassword ? 'text' : 'password'}
          white
          inlineLabel
          icon={
            <Icon
              name={showsPassword ? 'eye-with-line' : 'eye'}
              size={20}
              label={t('revealPasswords')}
              onPress={() => setShowsPassword(!showsPassword)}
            />
          }
        />
        <Field form={form} name="document" component={HoshiInput} placeholder="Document" disabled />
        <HoshiInput
          input={refusedInput}
          meta={{ touched: true, error: 'This number is too short' }}
          placeholder="Phone number"
          iconLeft={<Icon name="phone" size={18} />}
        />
        <View style={styles.coloured}>
          <Field form={form} name="city" component={HoshiInput} placeholder="City" inversedColors dark={false} />
        </View>
      </Specimen>
      <Specimen legend="DigitsInput">
        <Field form={form} name="code" component={DigitsInput} aria-label="Code" type="digits" maxLength={6} />
      </Specimen>
      <Specimen legend="SingleInputForm">
        <SingleInputForm
          form={form}
          name="voucher"
          placeholder="Voucher"
          buttonText="Apply"
          onSubmitEditing={handleSubmit}
        />
      </Specimen>
      <Specimen legend="TextInput and SearchInput">
        <TextInput
          placeholder="Street"
          iconLeft="location"
          value={note}
          onChangeText={setNote}
          onClearText={() => setNote('')}
        />
        <SearchInput white value={query} onChangeText={setQuery} onClear={() => setQuery('')} />
        <SearchInput small noShadow placeholder="Country" value={query} onChangeText={setQuery} />
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  coloured: { padding: 15, borderRadius: 10, backgroundColor: currentTheme.secondaryColor },
});
