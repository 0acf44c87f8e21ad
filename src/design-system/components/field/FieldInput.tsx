import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import type { FieldFrameProps } from './FieldBase';
import { TextBox, type TextBoxProps } from './TextBox';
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

interface Props extends TextFieldBaseProps, Pick<TextBoxProps, 'inputProps' | 'suffix'> {
  /** What is shown of a typed text. */
  format?(text: string): string;
  check?(text: string): string;
}

const asTyped = (text: string) => text;

/** A field that is typed into. Only the field itself is drawn again at a key press. */
export function FieldInput({ value, maxLength, onChange, onChangeText, format = asTyped, check, ...props }: Props) {
  const [own, setOwn] = useState('');
  const input = useRef<TextInput>(null);
  const text = value ?? own;
  const field = useField(props, {
    value: text,
    isEmpty: text === '',
    check: () => check?.(text) ?? '',
    focus: () => input.current?.focus(),
  });

  function type(typed: string) {
    const shown = format(typed).slice(0, maxLength || undefined);
    setOwn(shown);
    field.change();
    onChange?.({ nativeEvent: { text: shown } });
    onChangeText?.(shown);
    return shown;
  }

  return <TextBox {...props} inputRef={input} value={text} error={field.error} onType={type} onBlur={field.leave} />;
}
