import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { createStyles, textStyle, useStyles } from '../../theme';

export interface InputTextPropsType extends TextInputProps {
  color?: string;
  ref?: Ref<TextInput>;
}

export const InputTextStyles = createStyles((tokens) => ({
  // Without a line height of its own, so that phones centre it in its field.
  text: { ...textStyle(16), lineHeight: undefined, color: tokens.ColorTextDefault },
  placeholderColor: tokens.ColorTextSoft,
}));
export type InputTextStylesType = ReturnType<typeof InputTextStyles>;

/** The text that is typed into a field. The field draws its frame. */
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

// The frame around it shows the focus.
const noOutline = { outlineStyle: 'none' } as object;
