import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

/** A title within a page. The first level is that of the page's header. */
export function Heading(props: VelmoraTextProps) {
  return <VelmoraText role="heading" aria-level={2} bold gray={!props.primary} {...props} />;
}
