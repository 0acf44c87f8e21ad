import { type Ref, type RefObject, useCallback, useContext, useImperativeHandle, useRef, useState } from 'react';
import { Platform, type TextInput } from 'react-native';
import { FieldBase, FieldBaseStyles } from '@/design-system/components/field/FieldBase';
import { IconButton } from '@/design-system/components/press/IconButton';
import { InputText } from '@/design-system/components/text/InputText';
import { FormContext, useFormField } from '@/design-system/form';
import { useStyles } from '@/design-system/theme';
import { useSecret } from './secret';

export interface SecretFieldHandle {
  focus(): void;
  /** Shows the bank's objection to the password until the next key press. */
  refuse(message: string): void;
  /** Only for comparing the two fields of a new password. */
  read(): string;
}

interface Props {
  /** The form receives a handle under this name, never the password itself. */
  name: string;
  label: string;
  /** Use it if the label is too short to be understood on its own. */
  accessibilityLabel?: string;
  /** What a screen reader says after the label. With `autoFocus` it skips everything above the field. */
  accessibilityHint?: string;
  length: number;
  /** For codes that may be shorter. */
  atLeast?: number;
  /** Allows letters. */
  alphanumeric?: boolean;
  /** The field whose text has to be repeated here. */
  repeats?: RefObject<SecretFieldHandle | null>;
  autoFocus?: boolean;
  placeholder?: string;
  /** Error texts for an empty field, and for two different passwords. */
  errors?: { empty?: string; different?: string };
  ref?: Ref<SecretFieldHandle>;
}

/**
 * A password field. The text isn't kept in React's state, but goes to the store for secrets at each key press. It is cleared
 * after a submit.
 */
export function SecretField({ name, label, accessibilityLabel = label, length, alphanumeric, repeats, ref, ...more }: Props) {
  const { atLeast = length, accessibilityHint, autoFocus, placeholder, errors = {} } = more;
  const styles = useStyles(FieldBaseStyles);
  const input = useRef<TextInput>(null);
  const typed = useRef(0);
  const hasForbidden = useRef(false);
  const form = useContext(FormContext);
  const [focused, setFocused] = useState(false);
  const [visible, setVisible] = useState(false);
  const [error, setError] = useState('');
  const focus = () => input.current?.focus();
  const refuse = useCallback((message: string) => {
    setError(message);
    input.current?.focus();
  }, []);
  const secret = useSecret(refuse);

  function change(text: string) {
    const allowed = text.replace(alphanumeric ? /[^a-z\d]/gi : /\D/g, '').slice(0, length);
    // Phones can only clear such a field. So a pasted space stays visible there, without counting, and anything else is refused:
    // customers would read another password than the one that is sent.
    if (allowed !== text && Platform.OS === 'web') (input.current as unknown as HTMLInputElement).value = allowed;
    else hasForbidden.current = allowed !== text.replace(/\s/g, '');
    typed.current = allowed.length;
    secret.type(allowed);
    setError('');
  }

  useImperativeHandle(ref, () => ({ focus, refuse, read: secret.read }));
  useFormField(name, {
    validate() {
      const isOther = repeats?.current && repeats.current.read() !== secret.read();
      const own = (typed.current === 0 && errors.empty) || (isOther && errors.different);
      const digits = atLeast < length ? `${atLeast} ou ${length}` : length;
      const usual = typed.current < atLeast ? `Digite os ${digits} dígitos` : isOther ? 'As duas senhas são diferentes' : '';
      const message = hasForbidden.current ? `Use só ${alphanumeric ? 'letras e números' : 'números'}` : own || usual;
      setError(message);
      return message;
    },
    getValue() {
      input.current?.clear();
      typed.current = 0;
      setVisible(false);
      return secret.hand();
    },
    focus,
  });

  return (
    <FieldBase
      label={label}
      error={error}
      focused={focused}
      suffix={
        <IconButton
          debounceTime={0}
          iconProps={{ name: visible ? 'ui-visible' : 'ui-hidden' }}
          accessibilityLabel={visible ? 'Ocultar senha' : 'Mostrar senha'}
          onPress={() => setVisible(!visible)}
        />
      }
    >
      <InputText
        ref={input}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={error || accessibilityHint}
        aria-invalid={error !== '' || undefined}
        secureTextEntry={!visible}
        autoFocus={autoFocus}
        placeholder={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        keyboardType={alphanumeric ? 'default' : 'number-pad'}
        maxLength={Platform.OS === 'web' ? undefined : length}
        // The number pad of iPhones has no such key. React Native would add a bar above it, with an English "Go".
        returnKeyType={alphanumeric || Platform.OS !== 'ios' ? 'go' : undefined}
        onChangeText={change}
        onSubmitEditing={() => form?.submit()}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.content, styles.belowLabel]}
      />
    </FieldBase>
  );
}
