import { Children, Fragment, type PropsWithChildren } from 'react';

import { Separator } from '@/kit';

/** Draws its children with a line between them. */
export function RuledRows({ children }: PropsWithChildren) {
  return Children.map(children, (row, position) => (
    <Fragment>
      {position > 0 && <Separator noMargin />}
      {row}
    </Fragment>
  ));
}
