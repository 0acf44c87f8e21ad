import { type ReactNode, useRef, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { keepCaret } from '../../masks';
import { useStyles } from '../../theme';
import { FieldBase, FieldBaseStyles, type FieldFrameProps } from './FieldBase';
import { useField } from './useField';

export type OnChange = (event: { nativeEvent: { text: string } }) => void;

export interface TextFieldBaseProps extends FieldFrameProps {
  /** Without it the field keeps its own text. */
  value?: string;
  placeholder?: string;
  maxLength?: number;
  onChange?: OnChange;
  onChangeText?(text: string): void;
}

interface Props extends TextFieldBaseProps {
  /** What is shown of a typed text. */
  format?(text: string): string;
  check?(text: string): string;
  inputProps?: TextInputProps & { 'aria-invalid'?: boolean };
  suffix?: ReactNode;
}

const asTyped = (text: string) => text;

/** A field that is typed into. Only the field itself is drawn again at a key press. */
export function FieldInput(props: Props) {
  const { value, placeholder, maxLength, onChange, onChangeText, format = asTyped, check, inputProps, suffix, ...frame } = props;
  const styles = useStyles(FieldBaseStyles);
  const [own, setOwn] = useState('');
  const [focused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const text = value ?? own;
  const field = useField(frame, {
    value: text,
    isEmpty: text === '',
    check: () => check?.(text) ?? '',
    focus: () => input.current?.focus(),
  });

  function change(typed: string, element: unknown) {
    const shown = format(typed).slice(0, maxLength || undefined);
    keepCaret(element as HTMLInputElement, shown);
    setOwn(shown);
    field.change();
    onChange?.({ nativeEvent: { text: shown } });
    onChangeText?.(shown);
  }

  return (
    <FieldBase {...frame} error={field.error} filled={text !== ''} focused={focused} suffix={suffix}>
      <TextInput
        ref={input}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={styles.placeholderColor}
        editable={!frame.disabled}
        accessibilityLabel={frame.accessibilityLabel ?? frame.label}
        accessibilityHint={frame.accessibilityHint ?? (typeof field.error === 'string' && field.error ? field.error : frame.hint)}
        aria-invalid={Boolean(field.error) || undefined}
        {...inputProps}
        onChange={(event) => change(event.nativeEvent.text, event.target)}
        onFocus={() => setFocused(true)}
        onBlur={() => {
          setFocused(false);
          field.leave();
        }}
        style={[
          styles.content,
          styles.text,
          frame.label !== undefined && styles.belowLabel,
          frame.disabled && styles.disabledText,
          noOutline,
          inputProps?.style,
        ]}
      />
    </FieldBase>
  );
}

// The box around it shows the focus.
const noOutline = { outlineStyle: 'none' } as object;
