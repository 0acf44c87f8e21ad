/*
 * Collects description, amount and category and hands them to onSave in the form the gateway
 * expects. The state lives here and the amount is kept in cents until saving. The caller decides
 * the nature, the limit and any additional fields, whose values it has to keep itself.
 */
import { type ReactNode, useState } from 'react';
import { type Cents, Money, writeMoney } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CategoryField } from '../categories/CategoryField';
import type { Sorting } from '../categories/chooseCategory';
import { named } from '../categories/operations';
import { MAX_NAME_LENGTH } from '../detail/operations';
import type { Nature } from '../shared/gateway';
import type { Written } from './operations';

interface Props {
  header: ReactNode;
  nature: Nature;
  /**
   * Read on the first render only. A later change of this prop doesn't alter the category chosen.
   */
  initialSorting?: Sorting;
  /** The highest amount, in cents. */
  most?: Cents;
  button: string;
  /**
   * The promise should last as long as the saving does, because the message about the limit is
   * held back until it resolves.
   */
  onSave(written: Written): Promise<void>;
  top?: ReactNode;
  /** Additional fields. */
  children?: ReactNode;
}

/** The form for adding an entry, or a part of one. */
export function EntryForm({ header, nature, initialSorting, most = Money.min(), button, onSave, top, children }: Props) {
  const [description, setDescription] = useState('');
  const [cents, setCents] = useState<Cents>(0);
  const [sorting, setSorting] = useState(initialSorting);
  const [isSaving, setSaving] = useState(false);

  async function save() {
    // Checks again what the fields show. Without a category there would be no subcategory to name
    // below. The limit itself is allowed: with 5000 cents at most, 5000 is saved and 5001 isn't.
    if (!sorting || cents > most) return;
    setSaving(true);
    // Spaces around the description are cut off, so the text sent is also the one addEntry later
    // compares with the list. The amount changes from cents to reais here: 1250 becomes 12.5.
    await onSave({
      textoDescricao: description.trim(),
      valorTransacao: Money.reais(cents),
      ...named(sorting.subcategory),
    });
    setSaving(false);
  }

  return (
    <ScreenContainer header={header} footer={<Button label={button} onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={save}>
        {top}
        <TextField
          name="description"
          label="Descrição"
          maxLength={MAX_NAME_LENGTH}
          value={description}
          onChangeText={setDescription}
          customValidation={() => (description.trim() ? undefined : 'Diga o que foi este lançamento.')}
        />
        <CentsField
          name="amount"
          label="Valor"
          cents={cents}
          missing="Informe o valor."
          // After saving, the limit has shrunk by this amount, which would cause an error for a moment.
          error={cents > most && !isSaving ? `O valor pode ser de até ${writeMoney(most)}.` : undefined}
          onChange={setCents}
        />
        <CategoryField nature={nature} value={sorting} onChange={setSorting} />
        {children}
      </ScreenForm>
    </ScreenContainer>
  );
}
