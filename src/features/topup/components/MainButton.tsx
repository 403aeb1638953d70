import { FullButton, type FullButtonProps } from '@/kit';

/** The one button at the foot of a page or of a card. */
export function MainButton(props: FullButtonProps) {
  return <FullButton {...props} yellowButtonColors={!props.disabled} inactiveColors={props.disabled} />;
}
