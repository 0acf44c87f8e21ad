import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { createStyles, textStyle, useStyles } from '../../theme';

export interface InputTextPropsType extends TextInputProps {
  color?: string;
  ref?: Ref<TextInput>;
}

export const InputTextStyles = createStyles((tokens) => ({
  // On phones, the text is only centred in the field if it has no line height.
  text: { ...textStyle(16), lineHeight: undefined, color: tokens.ColorTextDefault },
  placeholderColor: tokens.ColorTextSoft,
}));
export type InputTextStylesType = ReturnType<typeof InputTextStyles>;

/** The input element without label and box, which the field draws. */
export function InputText({ color, style, ...props }: InputTextPropsType) {
  const styles = useStyles(InputTextStyles);
  return (
    <TextInput
      testID="INPUT_TEXT_CONTAINER_TEST_ID"
      placeholderTextColor={styles.placeholderColor}
      {...props}
      style={[styles.text, color !== undefined && { color }, noOutline, style]}
    />
  );
}

// The box already shows the focus.
const noOutline = { outlineStyle: 'none' } as object;
