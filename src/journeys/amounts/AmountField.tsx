import { useMemo, useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import { type Cents, Money, writeMoney } from '@/core/text';
import { FieldMessage } from '@/design-system/components/field/FieldMessage';
import { useField } from '@/design-system/components/field/useField';
import { InputText } from '@/design-system/components/text/InputText';
import { useScreenFormContext, useValue } from '@/design-system/form';
import { keepCaret, keyboards, maskFor } from '@/design-system/masks';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { keepFiguresWhole } from '@/design-system/writing/keepFiguresWhole';

interface Props<Currency extends string> {
  name: string;
  /** Only for screen readers, since the screen's title already asks for the amount. */
  accessibilityLabel: string;
  /** Leave it out if the field should keep its own value, starting with `initialValue`. The form gets its value like this, too. */
  value?: Cents<Currency>;
  initialValue?: Cents<Currency>;
  /** Shown before the amount, such as "USD". */
  currency?: Currency;
  /** For an amount that can't be changed. */
  disabled?: boolean;
  autoFocus?: boolean;
  /** Below the amount, for example the available balance. */
  hint?: string;
  /** Returns an error text if the amount isn't allowed. */
  check?(cents: Cents<Currency>): string | undefined;
  onChange?(cents: Cents<Currency>): void;
}

/** The large amount on screens that move money. Digits are added at the right, as on a card terminal. */
export function AmountField<Currency extends string = 'R$'>({ value, initialValue = 0, check, ...props }: Props<Currency>) {
  const { name, accessibilityLabel, disabled, autoFocus, hint, onChange } = props;
  const currency = (props.currency ?? 'R$') as Currency;
  const styles = useStyles(AmountFieldStyles);
  const form = useScreenFormContext();
  const mask = useMemo(() => maskFor('money', { unit: `${currency} ` }), [currency]);
  const [focused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const read = (shown: string) => Money.of(shown, currency).cents;
  const [cents, setCents] = useValue(value, initialValue);
  const [typed, setTyped] = useState('');
  // Both "" and "R$ 0,00" mean 0. The field keeps showing the one that the customer has typed.
  const text = read(typed) === cents ? typed : cents > 0 ? writeMoney({ cents, currency }) : '';
  // Among the form's amounts, which are in reais, another currency would be mistaken for them.
  const entered = currency === 'R$' ? { value: cents, givesCents: true } : { value: writeMoney({ cents, currency }) };
  const field = useField(
    { name, inlineValidation: false },
    { ...entered, isEmpty: false, check: () => check?.(cents) ?? '', ref: input },
  );
  const message = field.error || hint;

  function type(newText: string) {
    const shown = mask.format(newText, text);
    setTyped(shown);
    setCents(read(shown));
    field.change();
    onChange?.(read(shown));
    return shown;
  }

  return (
    <View>
      <View style={[styles.line, focused && styles.focused, Boolean(field.error) && styles.invalid, disabled && styles.given]}>
        <InputText
          ref={input}
          value={text}
          placeholder={`${currency} 0,00`}
          editable={!disabled}
          autoFocus={autoFocus}
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={[hint, field.error].filter(Boolean).join('. ') || undefined}
          aria-invalid={Boolean(field.error) || undefined}
          {...keyboards.digits}
          onChange={({ nativeEvent, target }) => keepCaret(target as unknown as HTMLInputElement, type(nativeEvent.text))}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onSubmitEditing={() => form?.submit()}
          maxFontSizeMultiplier={1}
          style={[styles.amount, text.length >= 'R$ 1.000.000,00'.length && styles.long]}
        />
      </View>
      <FieldMessage refusal={String(field.error || '')}>
        {message ? <Text style={[styles.hint, Boolean(field.error) && styles.error]}>{keepFiguresWhole(message)}</Text> : null}
      </FieldMessage>
    </View>
  );
}

const AmountFieldStyles = createStyles((tokens) => ({
  line: { borderBottomWidth: 2, borderColor: tokens.ColorBorderPrimary },
  focused: { borderColor: tokens.ColorBorderSelected },
  invalid: { borderColor: tokens.ColorTextCritical },
  given: { borderColor: 'transparent' },
  amount: {
    ...textStyle(38, '700'),
    lineHeight: undefined,
    paddingHorizontal: 0, // Android would indent it
    paddingVertical: 4,
    color: tokens.ColorTextDefault,
  },
  // Otherwise the first digits would disappear on small phones.
  long: { fontSize: 26 },
  hint: { ...textStyle(14), marginTop: tokens.SizeSpaceSmall, color: tokens.ColorTextSoft },
  error: { color: tokens.ColorTextCritical },
}));
