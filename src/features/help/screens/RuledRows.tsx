import { Children, Fragment, type PropsWithChildren } from 'react';

import { Separator } from '@/kit';

/** Its children, with a rule between each two. */
export function RuledRows({ children }: PropsWithChildren) {
  return Children.map(children, (row, position) => (
    <Fragment>
      {position > 0 && <Separator noMargin />}
      {row}
    </Fragment>
  ));
}
