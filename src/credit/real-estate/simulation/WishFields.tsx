/*
 * Edits the two amounts, in cents, and the term of a wish that the parent owns.
 */
import { SelectField } from '@/design-system/components/choice/SelectField';
import { CentsField } from '@/journeys/amounts/CentsField';
import { termOptions, type UserData } from './wish';

interface Props {
  wish: UserData;
  /**
   * Receives a whole new wish with one field replaced, so the parent can store it as it is without
   * losing the other entries.
   */
  onChange(wish: UserData): void;
}

/**
 * The select works with text, so 360 months is shown as '360' and turned back into a number when
 * chosen.
 */
export const WishFields = ({ wish, onChange }: Props) => (
  <>
    <CentsField
      name="propertyValue"
      label="Valor do imóvel"
      cents={wish.propertyValue}
      missing="Informe o valor do imóvel"
      onChange={(propertyValue) => onChange({ ...wish, propertyValue })}
    />
    <CentsField
      name="financedValue"
      label="Quanto você quer financiar"
      cents={wish.financedValue}
      missing="Informe quanto quer financiar"
      onChange={(financedValue) => onChange({ ...wish, financedValue })}
    />
    <SelectField
      name="months"
      label="Prazo para pagar"
      optionsList={termOptions}
      value={String(wish.months)}
      onSelect={(months) => onChange({ ...wish, months: Number(months) })}
    />
  </>
);
