import { FullButton, type FullButtonProps } from './FullButton';

/** A form's main button: grey and disabled until the form is valid. */
export function SubmitButton({ valid, ...props }: FullButtonProps & { valid: boolean }) {
  return <FullButton gradient={valid} inactiveColors={!valid} disabled={!valid} {...props} />;
}

/** The yellow main button below a purchase or a reward. It is grey while disabled. */
export function OfferButton(props: FullButtonProps) {
  return <FullButton {...props} yellowButtonColors={!props.disabled} inactiveColors={props.disabled} />;
}
