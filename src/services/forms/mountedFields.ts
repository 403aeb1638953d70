import { useLayoutEffect } from 'react';

// The fields on screen. A submit shows the messages of only these, so that a later step doesn't open with errors.
const mounted = new Set<{ form: string; name: string }>();

export function useMountedField(form: string, name: string) {
  useLayoutEffect(() => {
    const field = { form, name };
    mounted.add(field);
    return () => void mounted.delete(field);
  }, [form, name]);
}

export const mountedFieldsOf = (form: string) =>
  [...mounted].filter(field => field.form === form).map(field => field.name);
