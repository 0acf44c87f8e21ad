/*
 * Offers the terms of a loan as radio buttons, with the monthly rate and total of each. The parent
 * owns the chosen term, and only the choice between short and full list is kept here.
 */
import { useState } from 'react';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { longestFirst, monthly, type TermFigures, termOption } from '../shared/figures';
import { filterFeaturedInstallments } from './featured';

/**
 * The number of instalments identifies an option. It becomes a text id for the radio group and a
 * number again for onChoose, so each term may appear only once.
 */
interface Props {
  options: TermFigures[];
  chosen?: TermFigures;
  onChoose(count: number): void;
}

/** Shows a few options first, and all of them on request. */
export function InstalmentChoice({ options, chosen, onChoose }: Props) {
  const [showsAll, setShowsAll] = useState(false);
  // For terms 1 to 30 this first gives 24 and 12, then all thirty from the longest down. The
  // button is drawn only while something is left out.
  const shown = showsAll ? longestFirst(options) : filterFeaturedInstallments(options);
  return (
    <>
      <RadioButtonGroup
        options={shown.map((option) => ({
          id: String(option.quantidadeParcela),
          ...termOption(option),
          description: monthly(option.percentualJuroMensal),
          unit: `Total ${inReais(option.valorTotalSomatorioParcela)}`,
        }))}
        selectedId={chosen && String(chosen.quantidadeParcela)}
        onSelect={(id) => onChoose(Number(id))}
      />
      {shown.length < options.length && (
        <Button label="Ver todas as opções" kind="transparent" onPress={() => setShowsAll(true)} />
      )}
    </>
  );
}
