import { useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, View, type TextInput } from 'react-native';

import { t } from '@/i18n';
import { AboveKeyboard, CS, Icon, pageColumn, SearchInput, Text, Touchable, useThemeColors } from '@/kit';

import { shownPredictions, type AddressFinder, type FinderView } from './addressFinder';

const LONGEST_QUERY = 200;

/** The search box, which floats over the map, and its suggestions. */
export function AddressSearch({ finder, view }: { finder: AddressFinder; view: FinderView }) {
  const { colors } = useThemeColors();
  const input = useRef<TextInput>(null);
  const predictions = shownPredictions(view);

  function clear() {
    void finder.type('');
    input.current?.focus();
  }

  return (
    <View style={styles.layer}>
      <View style={styles.box}>
        <SearchInput
          ref={input}
          white
          placeholder={t('SignUp.DeliveryMap.autocomplete.placeholder')}
          value={view.isGeocoding ? t('loading') : view.text}
          readOnly={view.isGeocoding}
          maxLength={LONGEST_QUERY}
          onChangeText={finder.type}
          onFocus={finder.searchIsFocused}
          onSubmit={finder.pickFirst}
          onClear={clear}
        />
      </View>
      {predictions.length > 0 && (
        <AboveKeyboard>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
            <View role="group" aria-label={t('SignUp.DeliveryMap.suggestions')}>
              {predictions.map(prediction => (
                <Touchable
                  key={prediction.id}
                  onPress={() => {
                    Keyboard.dismiss();
                    void finder.pick(prediction);
                  }}
                  style={[styles.row, { borderColor: colors.textLightGray }]}
                >
                  <Icon name="location" size={16} color={colors.textPrimary} />
                  <Text gray size={13} numberOfLines={2} style={CS.flex}>
                    {prediction.description}
                  </Text>
                </Touchable>
              ))}
            </View>
          </ScrollView>
        </AboveKeyboard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 1, pointerEvents: 'box-none' },
  box: { ...pageColumn, paddingTop: 16, paddingBottom: 8, pointerEvents: 'box-none' },
  // `AboveKeyboard` measures its space from the header. This padding makes up for the progress bar above the list.
  list: { ...pageColumn, paddingBottom: 64 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
