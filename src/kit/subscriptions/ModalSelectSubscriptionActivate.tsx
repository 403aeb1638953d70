/*
 * Shows a modal radio group of the ordered lines with an extra entry for a new line, and reports
 * the answer through `onConfirm`. The modal keeps the choice as a line's `ouid` or the `NEW_LINE`
 * symbol, and looks the line up again in the current list at every render. Pressing an entry only
 * changes this state; the main button reports it, and is disabled while there is no valid choice.
 * The caller owns `visible`, and hiding the modal ends the button's spinner.
 */
import { useState, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import type { FormattedSubscription, Ouid } from '@/platform';
import { lineNumber } from '@/services/format/lines';
import { orderedAheadDaysOf } from '@/services/format/upfront';

import { Button } from '../buttons/Button';
import { TOUCH_TARGET } from '../buttons/touchArea';
import { Icon } from '../icons/Icon';
import { Shimmer } from '../layout/Shimmer';
import { Backdrop } from '../modals/Backdrop';
import { DialogButtons } from '../modals/DialogButtons';
import { CARD_RADIUS, DialogEmblem, DialogTitle } from '../modals/DialogCard';
import { Overlay } from '../modals/Overlay';
import { SIZE } from '../sizes';
import { VelmoraText } from '../text/VelmoraText';
import { brandTextColor, quietTextColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { SubscriptionSummary } from './SubscriptionSummary';

/**
 * The fields that the modal itself reads. Callers may pass richer objects, and through the `Line`
 * parameter `onConfirm` gives them back with their full type.
 */
type WaitingLine = Pick<FormattedSubscription, 'ouid' | 'line' | 'options' | 'products'>;

interface ModalSelectSubscriptionActivateProps<Line extends WaitingLine> {
  visible: boolean;
  subscriptions: readonly Line[];
  /**
   * Brings up the skeleton only while `subscriptions` is empty, so lines that are already known
   * stay visible during a refresh.
   */
  isLoading?: boolean;
  /** Called by the main button, which then spins until the caller hides the modal. */
  onConfirm: (subscription: Line | null, isNewLine: boolean) => void;
  /**
   * The cancel button clears the choice before it calls this. The backdrop and a close request
   * call it directly, so the choice remains while the modal stays mounted.
   */
  onDismiss: () => void;
}

/**
 * A symbol can't equal an `ouid`, so the new line needs no reserved id that a real line might also
 * have.
 */
const NEW_LINE = Symbol('new line');

interface ChoiceProps {
  text: string;
  isChosen: boolean;
  onChoose: () => void;
}

/**
 * Draws one radio button, with its children below the text. It holds no state: the modal tells it
 * whether it is chosen, which keeps the choices exclusive.
 */
function Choice({ text, isChosen, onChoose, children }: PropsWithChildren<ChoiceProps>) {
  const { dark, colors } = useThemeColors();
  return (
    <Button role="radio" aria-checked={isChosen} onPress={onChoose} activeOpacity={0.8} style={styles.choice}>
      <View style={styles.choiceRow}>
        <VelmoraText bold size={15} color={isChosen ? colors.textGray : quietTextColor(dark)} style={styles.wide}>
          {text}
        </VelmoraText>
        <View style={[styles.mark, { borderColor: isChosen ? brandTextColor(dark) : quietTextColor(dark) }]}>
          {isChosen && <Icon name="check" size={14} color={brandTextColor(dark)} />}
        </View>
      </View>
      {children}
    </Button>
  );
}

/**
 * Shows what a line has, without a price. `planCharacteristics` must be an object, even an empty
 * one: if it were missing, `getSubscriptionItems` would take the plan as still loading and return
 * none of the options. `hideLoading` keeps a line without anything to show from getting a spinner
 * that never ends.
 */
function OwnOptions({ subscription, selected }: { subscription: WaitingLine; selected: boolean }) {
  // Compared with `undefined` below, so that a validity of 0 would still count as upfront.
  const upfrontValidity = orderedAheadDaysOf(subscription);
  return (
    <SubscriptionSummary
      hideLoading
      hidePrice
      selected={selected}
      options={subscription.options}
      planCharacteristics={{}}
      isUpfront={upfrontValidity !== undefined}
      upfrontValidity={upfrontValidity}
    />
  );
}

/**
 * Stands in for the lines until they arrive. As the outer view is `accessible`, a screen reader
 * meets one element with the loading text instead of a series of unnamed bars.
 */
function Skeleton() {
  const { dark, colors } = useThemeColors();
  const bar = dark && { backgroundColor: colors.backgroundLight };
  // The key is for the row made with `map`; the second row uses a single pair, where it has no
  // effect.
  const pair = (key: number) => (
    <View key={key} style={styles.skeletonPair}>
      <Shimmer width={30} height={8} style={bar} />
      <Shimmer width={50} height={16} style={bar} />
    </View>
  );
  return (
    <View accessible role="progressbar" aria-label={t('loading')}>
      <Shimmer width={200} height={18} mv={13} style={bar} />
      <View style={[styles.skeletonBox, { borderColor: colors.linePrimary }]}>
        <View style={styles.skeletonRow}>{[0, 1, 2].map(pair)}</View>
        <View style={styles.skeletonRow}>
          {pair(0)}
          {[1, 2, 3].map(key => (
            <Shimmer key={key} width={25} height={25} borderRadius={6} style={bar} />
          ))}
        </View>
      </View>
    </View>
  );
}

/** Asks which of the ordered lines a SIM is for, or whether it is for a new line. */
export function ModalSelectSubscriptionActivate<Line extends WaitingLine>(
  props: ModalSelectSubscriptionActivateProps<Line>,
) {
  const { visible, subscriptions, isLoading, onConfirm, onDismiss } = props;
  const { colors } = useThemeColors();
  // The line's id and not its position, as a refresh may change the order of the lines.
  const [choice, setChoice] = useState<Ouid | typeof NEW_LINE>();
  const [isActivating, setIsActivating] = useState(false);
  // Resets the state during rendering, so that the button doesn't spin when the modal opens again.
  // The condition is false once the update applies, so this can't loop.
  if (isActivating && !visible) setIsActivating(false);

  // If a refresh removes the chosen line, nothing is found, `hasChosen` turns false and the button
  // is disabled again. The result is also null for `NEW_LINE`, which is why `hasChosen` checks
  // that case separately.
  const chosenLine = subscriptions.find(({ ouid }) => ouid === choice) ?? null;
  const hasChosen = chosenLine !== null || choice === NEW_LINE;

  function cancel() {
    setChoice(undefined);
    onDismiss();
  }

  // The caller gets either a line with `false`, or null with `true`. Null with `false` would mean
  // no choice, and the button is disabled then.
  function activate() {
    setIsActivating(true);
    onConfirm(chosenLine, choice === NEW_LINE);
  }

  const title = t('LineSelector.whichSIM');
  return (
    <Overlay visible={visible} label={title} onRequestClose={onDismiss}>
      <Backdrop onPress={onDismiss} style={styles.backdrop}>
        <View style={[styles.card, { backgroundColor: colors.card }]}>
          <View style={[styles.inset, styles.head]}>
            <DialogEmblem name="sim-card" size={24} />
            <DialogTitle>{title}</DialogTitle>
          </View>
          <ScrollView bounces={false}>
            <View role="radiogroup" aria-label={title} style={[styles.inset, styles.list]}>
              {subscriptions.length === 0 && isLoading && <Skeleton />}
              {subscriptions.map(subscription => (
                <Choice
                  key={subscription.ouid}
                  text={lineNumber(subscription.line.number) || '-'}
                  isChosen={subscription === chosenLine}
                  onChoose={() => setChoice(subscription.ouid)}
                >
                  <OwnOptions subscription={subscription} selected={subscription === chosenLine} />
                </Choice>
              ))}
              <Choice
                text={t('LineSelector.activateNewLine')}
                isChosen={choice === NEW_LINE}
                onChoose={() => setChoice(NEW_LINE)}
              />
            </View>
          </ScrollView>
          <DialogButtons
            confirmText={t('activateBtn')}
            onConfirm={activate}
            onCancel={cancel}
            disabled={!hasChosen}
            isLoading={isActivating}
            style={styles.buttons}
          />
        </View>
      </Backdrop>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { paddingHorizontal: SIZE(20) },
  card: { width: '100%', maxWidth: 420, flexShrink: 1, gap: 10, paddingVertical: 24, borderRadius: CARD_RADIUS },
  inset: { paddingHorizontal: SIZE(20) },
  head: { gap: 10 },
  list: { gap: 8, paddingVertical: 4 },
  choice: { borderRadius: 12 },
  choiceRow: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: TOUCH_TARGET },
  mark: { width: 22, height: 22, borderRadius: 11, borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
  wide: { flex: 1 },
  buttons: { marginTop: 0, paddingHorizontal: SIZE(20) },
  skeletonBox: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 12 },
  skeletonRow: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  skeletonPair: { gap: 6 },
});
