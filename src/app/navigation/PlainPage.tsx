import { t } from '@/i18n';
import { useTextsRevision } from '@/i18n/revision';
import { back } from '@/services/navigation';

import { Notice } from './Notice';
import type { StackRow } from './routes';

/** Stands for every route whose screen isn't built yet. */
export function PlainPage({ row }: { row: StackRow }) {
  useTextsRevision();
  const hasBackArrow = row.header !== 'none' && !row.noBack;
  const isTabPage = row.header === 'coloured';
  return (
    <Notice
      glyph="paper-plane"
      text={t('comingSoon')}
      actions={hasBackArrow || isTabPage ? [] : [{ label: t('back'), onPress: back }]}
    />
  );
}
