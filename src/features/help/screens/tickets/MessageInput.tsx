import type { ComponentProps } from 'react';

import { TextInput } from '@/kit';
import type { FieldProps } from '@/services/forms';

export function MessageInput({ input, meta, ...rest }: FieldProps & ComponentProps<typeof TextInput>) {
  return <TextInput multiline value={input.value} onChangeText={input.onChange} {...rest} />;
}
