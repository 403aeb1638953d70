import { useLayoutEffect } from 'react';

// A submit marks the fields that are there to be seen. Those of a later step must not open with a complaint.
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
