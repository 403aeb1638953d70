import { useState } from 'react';

import { customerIsLegacySelector } from '@/features/account/state';
import { lineIndexSelector, lineStateOf, selectSubscription } from '@/features/dashboard/state';
import { initSimReplacement } from '@/features/ordering/state';
import { t } from '@/i18n';
import { ActionSheet, type SheetAction } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { lineName } from '@/services/format/lines';
import { navigate, type RouteName } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { UnsuspendDialog } from '../../components';
import { menuEntriesOf, type MenuEntry } from './menuEntries';
import { RenameDialog } from './RenameDialog';

interface LineMenuProps {
  visible: boolean;
  /** The line whose menu was opened last. Still set after the menu has closed, for the dialogs that it opens. */
  subscription: FormattedSubscription;
  onClose: () => void;
}

/** The menu of one line, and the dialogs that the menu opens. */
export function LineMenu({ visible, subscription, onClose }: LineMenuProps) {
  const dispatch = useAppDispatch();
  const index = useAppSelector(state => lineIndexSelector(state, subscription.ouid));
  const customerIsLegacy = useAppSelector(customerIsLegacySelector);
  const [dialog, setDialog] = useState<'rename' | 'unsuspend'>();
  const closeDialog = () => setDialog(undefined);

  /** These pages act on the current line. Don't save it as the first line: the customer didn't choose it for that. */
  function openForLine(route: RouteName) {
    dispatch(selectSubscription(subscription, true));
    navigate(route);
  }

  const actions: Record<MenuEntry, Omit<SheetAction, 'label'>> = {
    rename: { glyph: 'edit', onPress: () => setDialog('rename') },
    terminate: { glyph: 'terminate', isDestructive: true, onPress: () => openForLine('lineTermination') },
    unsuspendSIM: { glyph: 'check', onPress: () => setDialog('unsuspend') },
    contactUs: { glyph: 'customer-service', onPress: () => navigate('tabs', { screen: 'helpCenter' }) },
    suspendLostSIM: { glyph: 'guarantee', onPress: () => openForLine('lostAndStolen') },
    orderReplacementSIM: { glyph: 'sim-card', onPress: () => dispatch(initSimReplacement()) },
  };
  const entries = menuEntriesOf(lineStateOf(subscription), customerIsLegacy);

  return (
    <>
      <ActionSheet
        visible={visible}
        title={lineName(subscription.line.alias, index)}
        actions={entries.map(entry => ({ ...actions[entry], label: t(`LineSelector.${entry}`) }))}
        onClose={onClose}
      />
      <RenameDialog visible={dialog === 'rename'} line={subscription.line} index={index} onClose={closeDialog} />
      <UnsuspendDialog line={subscription} opened={dialog === 'unsuspend'} onClose={closeDialog} />
    </>
  );
}
