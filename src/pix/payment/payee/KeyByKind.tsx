/*
 * Shows buttons for the type of key above a single text field, whose label, mask, keyboard and
 * hint come from the entry of the chosen type. The phone type has a switch that exchanges its
 * entry for `foreignPhone`. The choices live in local state, while the surrounding form receives
 * the typed text under the name `key`.
 */
import { useState } from 'react';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';
import { Title } from '@/design-system/components/text/Title';
import type { MaskName } from '@/design-system/masks';
import type { KeyType } from '../../shared/key';
import { understandKey } from './resolveKey';

/**
 * Apart from `id` and `button`, all properties are spread onto the `TextField`, so a new one must
 * be a prop that it knows.
 */
interface Kind {
  id: KeyType;
  button: string;
  label: string;
  /** Mask of the text field. */
  type?: MaskName;
  keyboard?: TextFieldPropsType['keyboard'];
  hint?: string;
  maxLength?: number;
}

/**
 * The buttons appear in this order, and the first entry is the fallback if no entry matches.
 */
const kinds: Kind[] = [
  { id: 'CPF', button: 'CPF', label: 'CPF', type: 'cpf' },
  { id: 'CNPJ', button: 'CNPJ', label: 'CNPJ', type: 'cnpj' },
  { id: 'PHONE', button: 'Celular', label: 'Celular com DDD', type: 'phone' },
  { id: 'EMAIL', button: 'E-mail', label: 'E-mail', type: 'email' },
  {
    id: 'RANDOM_KEY',
    button: 'Aleatória',
    label: 'Chave aleatória',
    keyboard: 'verbatim',
    maxLength: 36,
    hint: '32 letras e números, em cinco grupos',
  },
];
/**
 * Kept out of `kinds` so that it gets no button of its own; only the switch leads to it.
 */
const foreignPhone: Kind = {
  id: 'PHONE_WITH_DDI',
  button: 'Celular',
  label: 'Celular de outro país',
  keyboard: 'foreignPhone',
  hint: 'Comece com + e o código do país',
  maxLength: 20,
};

/** Lets the customer choose the type of the key first, and then type it with the right mask. */
export function KeyByKind() {
  const [id, setId] = useState<KeyType>('CPF');
  // Keeps its value when another type is chosen, but counts only while that type is `PHONE`.
  const [isForeign, setForeign] = useState(false);
  const chosen = kinds.find((kind) => kind.id === id) ?? kinds[0];
  // With `PHONE` and the switch on, `id` stays `PHONE` while `kind` becomes `PHONE_WITH_DDI`. As
  // `kind` is also the field's React key, changing it mounts a new field, and validation follows
  // the new type.
  const { id: kind, button: _, ...field } = id === 'PHONE' && isForeign ? foreignPhone : chosen;
  return (
    <>
      <Title size="small">Para quem você quer transferir?</Title>
      <SelectButtons
        name="kind"
        label="Tipo de chave"
        options={kinds.map(({ id, button }) => ({ id, label: button }))}
        stacked
        checkedIds={new Set([id])}
        onSelect={([next]) => next && setId(next as KeyType)}
      />
      <TextField
        {...field}
        key={kind}
        name="key"
        required
        inlineValidation={false}
        customValidation={(typed) =>
          understandKey(typed, kind).is === 'key' ? undefined : `Confira: ${field.label.toLowerCase()}`
        }
      />
      {id === 'PHONE' && <Switch label="É de outro país" value={isForeign} onValueChange={setForeign} />}
    </>
  );
}
