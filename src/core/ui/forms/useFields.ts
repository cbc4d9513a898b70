import { useState } from 'react';

import type { FieldErrors } from '../../api/result';

/**
 * The values of a form, under the names that the service uses:
 *
 *   const form = useFields({ name: '', city: undefined as City | undefined });
 *   <FormField label={t('name')} {...form.field('name')} />
 *   <RequestButton {...form.refusals} send={() => customer.post(path`…`, { name: form.values.name })} … />
 *
 * A field's message stays until the field is changed.
 */
export function useFields<Values extends Record<string, unknown>>(start: Values) {
  type Name = keyof Values & string;
  const [values, setValues] = useState(start);
  const [errors, setErrors] = useState<FieldErrors>({});
  const set = <Key extends Name>(name: Key, value: Values[Key]) => {
    setValues((now) => ({ ...now, [name]: value }));
    setErrors((now) => ({ ...now, [name]: [] }));
  };
  const showErrors = (more: FieldErrors) => setErrors((now) => ({ ...now, ...more }));
  return {
    values,
    errors,
    set,
    /** Shows these messages at their fields. An empty list removes a field's message. */
    showErrors,
    /** The props of a field in which the user types. */
    field: <Key extends Name>(name: Key) => ({
      value: values[name],
      error: errors[name],
      onChangeText: (value: Values[Key]) => set(name, value),
    }),
    /** The props of a field in which the user chooses or ticks something. */
    choice: <Key extends Name>(name: Key) => ({
      value: values[name],
      error: errors[name],
      onChange: (value: Values[Key]) => set(name, value),
    }),
    /** Shows these messages at the fields that are still empty. Returns true if none is. */
    checkFilled: (messages: Partial<Record<Name, string>>) => {
      const empty = Object.entries<string | undefined>(messages).filter(([name]) => !values[name]);
      showErrors(Object.fromEntries(empty.map(([name, message]) => [name, [message ?? '']])));
      return empty.length === 0;
    },
    /** For the button that sends the form. */
    refusals: { onFieldErrors: showErrors, fieldsShown: Object.keys(start) },
  };
}
