import { useState } from 'react';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { type OwnKey, useOtherAccount } from '../../keys';
import { describeKey, isSameKey } from '../../shared/key';
import type { PixRequestParams } from './draft';

/** Properties of both forms. */
export interface FormProps {
  draft: PixRequestParams;
  keys: OwnKey[];
  onSubmit(answers: Partial<PixRequestParams>): void;
}

const keyIn = (keys: OwnKey[], wanted: string) =>
  keys.find(({ identificadorBacen }) => isSameKey(identificadorBacen, wanted))?.identificadorBacen;

/**
 * State of the form. It starts with the first key if the former one can no longer receive payments. If the key disappears while the
 * form is open, the customer chooses another one.
 */
export function useAnswers({ draft, keys }: FormProps) {
  const { name, value, changeValue, canChangeRequestValue, isSinglePayment, conciliationCode, key, withdrawalAgentType } = draft;
  const common = { name, value, changeValue, canChangeRequestValue, isSinglePayment, conciliationCode, withdrawalAgentType };
  const first = { ...common, key: keyIn(keys, key) ?? keys[0].identificadorBacen };
  const [given, setGiven] = useState<Partial<typeof first> & typeof first>(first);
  const answers = { ...given, key: keyIn(keys, given.key) ?? '' };
  return [answers, (changes: Partial<typeof first>) => setGiven((before) => ({ ...before, ...changes }))] as const;
}

interface TextProps {
  value: string;
  onChange(text: string): void;
}

export const NameField = ({ value, onChange }: TextProps) => (
  <TextField
    name="requestName"
    label="Qual o nome da cobrança? (opcional)"
    maxLength={144}
    value={value}
    onChangeText={onChange}
  />
);

export function PixAccountPicker({ draft, keys, value, onChange }: TextProps & Pick<FormProps, 'draft' | 'keys'>) {
  const { originalTransaction: former } = draft;
  // Whoever only changes the amount would otherwise not notice that the money arrives elsewhere.
  const isReplaced = former !== undefined && !keyIn(keys, former.key);
  const hints = [isReplaced && 'Confira: não encontramos a chave anterior desta cobrança', useOtherAccount(value)];
  return (
    <SelectField
      name="key"
      label="Receber na chave"
      required
      optionsList={keys.map(({ identificadorBacen: id }) => ({ id, label: describeKey(id) }))}
      hint={hints.filter(Boolean).join('. ') || undefined}
      value={value}
      onSelect={onChange}
    />
  );
}

/** Part of the QR code, which only allows 25 letters and digits. */
export const IdentificationField = ({ value, onChange, disabled }: TextProps & { disabled?: boolean }) => (
  <TextField
    name="identification"
    label="Identificação (opcional)"
    hint={disabled ? undefined : 'Para seu controle, como o número de um pedido'}
    maxLength={disabled ? undefined : 25}
    disabled={disabled}
    value={value}
    onChangeText={onChange}
    customValidation={(text = '') =>
      disabled || /^[a-z\d]*$/i.test(text) ? undefined : 'Use só letras sem acento e números, sem espaços'
    }
  />
);

/** Classic fields have margins of their own, which these screens don't need. */
export const CLASSIC_IN_LINE = { marginHorizontal: 0, marginTop: 0, paddingBottom: 0 };
