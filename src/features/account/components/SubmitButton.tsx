import { FullButton, type FullButtonProps } from '@/kit';

/** A form's main button: grey and out of action until the form is valid. */
export function SubmitButton({ valid, ...props }: FullButtonProps & { valid: boolean }) {
  return <FullButton gradient={valid} inactiveColors={!valid} disabled={!valid} {...props} />;
}
