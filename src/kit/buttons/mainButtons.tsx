import { FullButton, type FullButtonProps } from './FullButton';

/** A form's main button: grey and out of action until the form is valid. */
export function SubmitButton({ valid, ...props }: FullButtonProps & { valid: boolean }) {
  return <FullButton gradient={valid} inactiveColors={!valid} disabled={!valid} {...props} />;
}

/** The yellow main button, below what is bought or claimed. Grey while it is disabled. */
export function OfferButton(props: FullButtonProps) {
  return <FullButton {...props} yellowButtonColors={!props.disabled} inactiveColors={props.disabled} />;
}
