import { orDash } from '../../text';
import { Text } from '../Text';
import { FieldFrame, type FieldProps } from './FieldFrame';

/** A value in a form that the user cannot change. It has no box, since a box looks like a field to fill in. */
export const FixedField = ({ value, ...frame }: Pick<FieldProps, 'label' | 'error'> & { value: string }) => (
  <FieldFrame {...frame}>
    <Text kind="strong" selectable>
      {orDash(value)}
    </Text>
  </FieldFrame>
);
