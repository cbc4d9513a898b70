import { useState } from 'react';

import type { FieldErrors } from '../api/result';

/**
 * What a form holds, by the names that the service knows:
 *
 *   const form = useFields({ name: '', city_id: undefined });
 *   <FormField label={t('name')} {...form.field('name')} />
 *   <RequestButton {...form.refusals} send={() => customer.post(path`…`, form.values)} … />
 *
 * A refused field shows the service's message until it is changed. What is undefined is not sent.
 */
export function useFields<Name extends string>(start: Record<Name, string | undefined>) {
  const [values, setValues] = useState(start);
  const [errors, setErrors] = useState<FieldErrors>({});
  const set = (name: Name, value: string | undefined) => {
    setValues((now) => ({ ...now, [name]: value }));
    setErrors((now) => ({ ...now, [name]: [] }));
  };
  return {
    values,
    errors,
    set,
    field: (name: Name) => ({ value: values[name] ?? '', error: errors[name], onChangeText: (text: string) => set(name, text) }),
    refusals: {
      onFieldErrors: (refused: FieldErrors) => setErrors((now) => ({ ...now, ...refused })),
      fieldsShown: Object.keys(start),
    },
  };
}
