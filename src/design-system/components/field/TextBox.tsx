import { type Ref, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { keepCaret } from '../../masks';
import { useStyles } from '../../theme';
import { FieldBase, type FieldBasePropsType, FieldBaseStyles } from './FieldBase';

export interface TextBoxProps extends Omit<FieldBasePropsType, 'children' | 'filled' | 'focused'> {
  value: string;
  placeholder?: string;
  /** Gets the text as it was typed and gives the one to show. */
  onType(typed: string): string;
  onFocus?(): void;
  onBlur?(): void;
  inputProps?: TextInputProps & { 'aria-invalid'?: boolean };
  inputRef?: Ref<TextInput>;
}

/** The drawing of every field that is typed into. It decides nothing about the text. */
export function TextBox(props: TextBoxProps) {
  const { value, placeholder, onType, onFocus, onBlur, inputProps, inputRef, ...frame } = props;
  const { label, error, hint, disabled } = frame;
  const styles = useStyles(FieldBaseStyles);
  const [focused, setFocused] = useState(false);
  return (
    <FieldBase {...frame} filled={value !== ''} focused={focused}>
      <TextInput
        ref={inputRef}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={styles.placeholderColor}
        editable={!disabled}
        accessibilityLabel={frame.accessibilityLabel ?? label}
        accessibilityHint={frame.accessibilityHint ?? (typeof error === 'string' && error ? error : hint)}
        aria-invalid={Boolean(error) || undefined}
        {...inputProps}
        onChange={({ nativeEvent, target }) => keepCaret(target as unknown as HTMLInputElement, onType(nativeEvent.text))}
        onFocus={() => {
          setFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
        style={[
          styles.content,
          styles.text,
          label !== undefined && styles.belowLabel,
          disabled && styles.disabledText,
          noOutline,
          inputProps?.style,
        ]}
      />
    </FieldBase>
  );
}

// The box around it shows the focus.
const noOutline = { outlineStyle: 'none' } as object;
