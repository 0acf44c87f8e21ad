import { SelectField } from '@/design-system/components/choice/SelectField';
import { CentsField } from '@/journeys/amounts/CentsField';
import type { useWish } from './useWish';
import { termOptions } from './wish';

export const WishFields = ({ wish, problem, change }: ReturnType<typeof useWish>) => (
  <>
    <CentsField
      name="propertyValue"
      label="Valor do imóvel"
      cents={wish.propertyValue}
      missing="Informe o valor do imóvel"
      onChange={(propertyValue) => change({ propertyValue })}
    />
    <CentsField
      name="financedValue"
      label="Quanto você quer financiar"
      hint="Até 80% do valor do imóvel"
      cents={wish.financedValue}
      missing="Informe quanto quer financiar"
      error={problem}
      onChange={(financedValue) => change({ financedValue })}
    />
    <SelectField
      name="months"
      label="Prazo para pagar"
      optionsList={termOptions}
      value={String(wish.months)}
      onSelect={(months) => change({ months: Number(months) })}
    />
  </>
);
