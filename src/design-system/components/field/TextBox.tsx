import { type Ref, useEffect, useState } from 'react';
import { Keyboard, Platform, Text, TextInput, type TextInputProps, View } from 'react-native';
import { useScreenFormContext } from '../../form';
import { keepCaret } from '../../masks';
import { useStyles } from '../../theme';
import { InputText } from '../text/InputText';
import { FieldBase, type FieldBasePropsType, FieldBaseStyles, messageOf } from './FieldBase';

export interface TextBoxProps extends Omit<FieldBasePropsType, 'children' | 'filled' | 'focused'> {
  value: string;
  placeholder?: string;
  /** Called with the new text. Returns the text to display. */
  onType(typed: string): string;
  onFocus?(): void;
  onBlur?(): void;
  inputProps?: TextInputProps & { 'aria-invalid'?: boolean };
  inputRef?: Ref<TextInput>;
  unit?: Unit;
}

/** A text next to the typed value, such as a currency. */
export interface Unit {
  before?: string;
  after?: string;
  /** Read by screen readers instead of `before` and `after`. */
  spoken?: string;
  testID?: string;
  boxTestID?: string;
}

/** Address books and chats surround copied numbers with marks for the writing direction, and addresses with empty characters. */
const withoutHiddenMarks = (text: string): string =>
  text.replace(/[\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g, '');

/** iPhones move the field that is typed into above their keyboard, but not if it has several lines. */
function useAboveKeyboard(isTypedInto: boolean, { multiline }: TextInputProps = {}) {
  const form = useScreenFormContext();
  useEffect(() => {
    if (Platform.OS !== 'ios' || !isTypedInto || !multiline) return;
    const reveal = () => form?.reveal(TextInput.State.currentlyFocusedInput());
    if (Keyboard.isVisible()) reveal();
    const opening = Keyboard.addListener('keyboardDidShow', reveal);
    return () => opening.remove();
  }, [form, isTypedInto, multiline]);
}

/** Draws text fields. All rules about the text are in the components that use it. */
export function TextBox(props: TextBoxProps) {
  const { value, placeholder, onType, onFocus, onBlur, inputProps, inputRef, unit, ...frame } = props;
  const { label, error, disabled } = frame;
  const styles = useStyles(FieldBaseStyles);
  const [focused, setFocused] = useState(false);
  useAboveKeyboard(focused, inputProps);
  const help = messageOf(frame);
  const input = (
    <InputText
      ref={inputRef}
      value={value}
      placeholder={placeholder}
      editable={!disabled}
      accessibilityLabel={frame.accessibilityLabel ?? label}
      accessibilityHint={frame.accessibilityHint ?? ([unit?.spoken, help].filter(Boolean).join('. ') || undefined)}
      aria-invalid={Boolean(error) || undefined}
      {...inputProps}
      onChange={({ nativeEvent, target }) =>
        keepCaret(target as unknown as HTMLInputElement, onType(withoutHiddenMarks(nativeEvent.text)))
      }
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
        Boolean(label) && styles.belowLabel,
        disabled && styles.disabledText,
        Boolean(unit?.before) && styles.afterUnit,
        inputProps?.style,
      ]}
    />
  );
  return (
    <FieldBase {...frame} filled={value !== ''} focused={focused}>
      {unit ? (
        <View style={styles.withUnit}>
          <UnitText {...frame} unit={unit} text={unit.before} />
          {input}
          <UnitText {...frame} unit={unit} text={unit.after} />
        </View>
      ) : (
        input
      )}
    </FieldBase>
  );
}

function UnitText({ text, unit, label, disabled }: Pick<TextBoxProps, 'label' | 'disabled'> & { text?: string; unit: Unit }) {
  const styles = useStyles(FieldBaseStyles);
  if (!text) return null;
  return (
    <View aria-hidden testID={unit.boxTestID} style={[styles.unit, Boolean(label) && styles.belowLabel]}>
      <Text testID={unit.testID} style={[styles.text, disabled && styles.disabledText]}>
        {text}
      </Text>
    </View>
  );
}
