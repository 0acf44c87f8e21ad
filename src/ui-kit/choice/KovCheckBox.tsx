/*
 * Draws one checkbox row and registers its checked state as a form field. A `checked` prop wins
 * over the state kept here, and `press` works from the value on display, so a box fixed at false
 * reports true on each tap and stays unticked.
 */
import { View } from 'react-native';
import { FieldMessage } from '@/design-system/components/field/FieldMessage';
import { KovText } from '../basics/KovText';
import type { FieldProps } from '../form/field-props';
import { useCheckedField } from '../form/useCheckedField';
import { useFormSide } from '../form/useFieldMargins';
import { useFollowed } from '../useFollowed';
import { ChoiceRow } from './ChoiceRow';
import type { RowTexts } from './RowLines';

export interface KovCheckBoxProps extends FieldProps, RowTexts {
  /** If it is set, the box always shows this value. Otherwise it keeps its own state. */
  checked?: boolean;
  onPress?(checked: boolean): void;
}

/** A checkbox with its row. The form receives true or false. */
export function KovCheckBox(props: KovCheckBoxProps) {
  const { checked, onPress, children } = props;
  const side = useFormSide();
  const [own, setOwn] = useFollowed(checked ?? false);
  const isChecked = checked ?? own;
  // An unticked box counts as empty, so `required` demands a tick, yet the value it submits is
  // false and not undefined.
  const field = useCheckedField(props, { component: KovCheckBox, isEmpty: !isChecked, getValue: () => isChecked });

  function press() {
    setOwn(!isChecked);
    field.change();
    onPress?.(!isChecked);
  }

  // An error that isn't a string has no words for the message below, but it still marks the row as
  // invalid.
  const refusal = typeof field.error === 'string' ? field.error : undefined;

  return (
    <View style={[{ marginHorizontal: side }, props.style]}>
      <ChoiceRow
        {...props}
        style={undefined}
        ref={field.ref}
        kind="checkbox"
        text={props.text ?? props.label}
        chosen={isChecked}
        invalid={Boolean(field.error)}
        onPress={press}
      >
        {children}
      </ChoiceRow>
      <FieldMessage refusal={refusal}>
        <KovText tiny error>
          {refusal}
        </KovText>
      </FieldMessage>
    </View>
  );
}
