import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useValue } from '../../form';
import { insertedSigns } from '../../masks';
import { Form } from '../../translations/shared';
import type { FieldFrameProps } from './FieldBase';
import { TextBox, type TextBoxProps } from './TextBox';
import { useField } from './useField';

export type OnChange = (event: { nativeEvent: { text: string } }) => void;

export interface TextFieldBaseProps extends FieldFrameProps {
  /** Leave it out if the field should keep its own text. */
  value?: string;
  placeholder?: string;
  maxLength?: number;
  onChange?: OnChange;
  onChangeText?(text: string): void;
  onFocus?(): void;
  onBlur?(): void;
}

export interface FieldInputProps extends TextFieldBaseProps, Pick<TextBoxProps, 'inputProps' | 'suffix' | 'insideTestID'> {
  /** Returns the text to display after each key press. `shown` is the text before it. */
  format?(text: string, shown: string): string;
  /** Whether the typed or pasted text contains more than `format` keeps. */
  isTooLong?(text: string): boolean;
  check?(text: string): string;
  /** Converts the text into the value that the form receives. */
  read?(text: string): any;
  /** `read` returns an amount in whole cents. */
  givesCents?: boolean;
}

const asTyped = (text: string) => text;

/** An emoji consists of two characters. If only the first one fits, it is removed too. */
const cut = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

/** An emoji is one key, but several characters. */
const keysOf = (text: string) => text.replace(/(?:[\uD800-\uDBFF][\uDC00-\uDFFF]|[\u200D\uFE0F])+/g, '*');

/**
 * Base of all text fields. A key press redraws only this field. Keys that no longer fit do nothing. A pasted text loses its end, which
 * could be that of a number. So the field is invalid until the customer has changed it.
 */
export function FieldInput(props: FieldInputProps) {
  const {
    value,
    maxLength,
    onChange,
    onChangeText,
    format = asTyped,
    isTooLong,
    check,
    read = asTyped,
    givesCents,
    ...box
  } = props;
  // Screens may keep only the digits, for example those of a CPF, and the bank sends some of them as numbers.
  const given = value && String(value);
  const [text, setText] = useValue(given && format(given, given), '');
  const [withoutEnd, setWithoutEnd] = useState<string>();
  const typedBefore = useRef(''); // phones show the formatted text a moment late, so a further key may be added to what was typed
  const input = useRef<TextInput>(null);
  const field = useField(props, {
    value: read(text),
    givesCents,
    isEmpty: text.trim() === '',
    check: () => (text === withoutEnd ? Form.default.tooLong(text) : (check?.(text) ?? '')),
    ref: input,
  });

  function fit(whole: string, isPasted: boolean) {
    // The bank's own text may already be longer.
    if (!maxLength || whole.length <= Math.max(maxLength, text.length)) return whole;
    return isPasted ? cut(whole, maxLength) : text;
  }

  function type(typed: string) {
    const isPasted = [text, typedBefore.current].every((before) => insertedSigns(keysOf(before), keysOf(typed)) > 1);
    typedBefore.current = typed;
    const losesEnd = isTooLong?.(typed) ?? false;
    const isIgnored = losesEnd && !isPasted && typed.length >= text.length;
    const formatted = isIgnored ? text : format(typed, text);
    // Blanks around a pasted text don't count. They stay if there is room, because keyboards add one to a suggested word.
    const whole = isPasted && maxLength && formatted.length > maxLength ? formatted.trim() : formatted;
    const shown = fit(whole, isPasted);
    const isWhole = !losesEnd && shown === whole;
    const cutText = isWhole ? undefined : isPasted ? shown : withoutEnd;
    setText(shown);
    setWithoutEnd(cutText);
    field.change();
    if (cutText) field.leave(); // shows the error at once
    onChange?.({ nativeEvent: { text: shown } });
    onChangeText?.(shown);
    return shown;
  }

  function leave() {
    field.leave();
    props.onBlur?.();
  }

  return <TextBox {...box} inputRef={input} value={text} error={field.error} onType={type} onBlur={leave} />;
}
