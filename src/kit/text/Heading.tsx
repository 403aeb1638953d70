import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

/** A title within a page, at level 2: the title in the page's header has level 1. */
export function Heading(props: VelmoraTextProps) {
  return <VelmoraText role="heading" aria-level={2} bold gray={!props.primary} {...props} />;
}
