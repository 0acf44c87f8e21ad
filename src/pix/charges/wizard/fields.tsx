import { useState } from 'react';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import type { OwnKey } from '../../keys';
import { describeKey } from '../../shared/key';
import type { PixRequestParams } from './draft';

/** What both forms of the first step get. */
export interface FormProps {
  draft: PixRequestParams;
  keys: OwnKey[];
  onSubmit(answers: Partial<PixRequestParams>): void;
}

/** What a form holds until it is submitted. A key that no longer receives gives way to the first. */
export function useAnswers({ draft, keys }: FormProps) {
  const { name, value, changeValue, canChangeRequestValue, isSinglePayment, conciliationCode, key, withdrawalAgentType } = draft;
  const first = { name, value, changeValue, canChangeRequestValue, isSinglePayment, conciliationCode, key, withdrawalAgentType };
  const [given, setGiven] = useState(first);
  const actualKey = keys.find(({ identificadorBacen }) => identificadorBacen === given.key) ?? keys[0];
  const answers = { ...given, key: actualKey.identificadorBacen ?? '' };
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

export const PixAccountPicker = ({ keys, value, onChange }: TextProps & { keys: OwnKey[] }) => (
  <SelectField
    name="key"
    label="Receber na chave"
    optionsList={keys.map(({ identificadorBacen: id = '' }) => ({ id, label: describeKey(id) }))}
    value={value}
    onSelect={onChange}
  />
);

/** It travels inside the code, which takes 25 letters and digits. */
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

/** A classic field brings margins of its own, and these screens have theirs. */
export const CLASSIC_IN_LINE = { marginHorizontal: 0, marginTop: 0, paddingBottom: 0 };
