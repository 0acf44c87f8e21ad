/*
 * Lets the customer choose between crops and livestock, then an item, then its size. All choices
 * live in the flow's draft, which the productivity step reads next. The activity decides which
 * items are requested, and the chosen item puts all its rows into the draft, since each row may
 * carry another yield.
 */
import { useAnswer } from '@/core/query';
import { flag, isYes } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { QuantityField } from '../QuantityField';
import { RuralPage } from '../RuralPage';
import { fundingFlow } from './flow';
import { requestListBankableItems } from './operations';

/**
 * The ids are the flags that the bank's request uses, so `flag` and `isYes` convert between the
 * selection and the draft's boolean.
 */
const activities = [
  { id: 'N', label: 'Lavoura' },
  { id: 'S', label: 'Pecuária' },
];

/**
 * Choices depend on the ones above them. Another activity clears item, size and productivity, as
 * the old item isn't in the new list. Another item clears only the productivity and keeps the
 * size.
 */
export default function FundingScene(props: FlowProps) {
  const { draft, change, next } = useFlow(fundingFlow, props);
  const { isPecuario, options, size } = draft;
  // The flag is part of the request, so each activity has its own list. An answer without
  // `listaItem` counts as an empty list.
  const items = useAnswer(
    requestListBankableItems,
    { indicadorPecuaria: flag(isPecuario) },
    { select: ({ listaItem = [] }) => listaItem },
  );
  // All options share one item code, so the first is enough for the selected value and the unit.
  // It is undefined until an item is chosen, which hides the quantity field.
  const [chosen] = options;

  // An item with three yields arrives as three rows. The map keyed by `codigoItem` makes them one
  // choice, and selecting it filters all three back into the draft. A size of 0 shows as an empty
  // field and doesn't pass validation.
  return (
    <RuralPage
      progress={5}
      title="O que você quer financiar?"
      onSubmit={() => void next()}
      footer={items.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        accessibilityLabel="Atividade"
        options={activities}
        selectedId={flag(isPecuario)}
        onSelect={(id) => change({ isPecuario: isYes(id), options: [], size: 0, productivity: undefined })}
      />
      <Loaded query={items} what="o que pode ser financiado">
        {(all) => (
          <>
            <SelectField
              name="codigoItem"
              label={isPecuario ? 'Rebanho' : 'Cultura'}
              required
              optionsList={[...new Map(all.map((item) => [item.codigoItem, item.textoDescricaoItem]))].map(([id, label]) => ({
                id: String(id),
                label,
              }))}
              value={chosen && String(chosen.codigoItem)}
              onSelect={(id: string) =>
                change({ options: all.filter((item) => String(item.codigoItem) === id), productivity: undefined })
              }
            />
            {chosen && (
              <QuantityField
                name="quantidadeAreaUnidade"
                label={isPecuario ? 'Quantos animais?' : 'Área a plantar'}
                unit={chosen.nomeUnidadeMedida}
                isWhole={isPecuario}
                initialValue={size || undefined}
                customValidation={({ value }: { value: number }) => (value > 0 ? undefined : 'Informe a quantidade.')}
                onChange={({ value }) => change({ size: value })}
              />
            )}
          </>
        )}
      </Loaded>
    </RuralPage>
  );
}
