/*
 * Edits the payment filters of one batch as a draft and writes them to chosenFilters only on
 * leaving through a footer button. The list of the batch reads the same store under the same batch
 * number, so nothing is handed back through the navigation. Going back in another way drops the
 * draft.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { writeDecimal } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { BOXES, boundOf, chosenFilters, type FilterState } from './filters';

const BATCH_FILTERS_HEADER_TITLE = 'Filtro de Pagamentos';

const options = BOXES.map(({ id, label }) => ({ id, label }));

/** Filters only apply after the customer confirms them. */
export default function RemittanceBatchFilters({ navigation, route: { params } }: ScreenProps<{ numeroLote: number }>) {
  // Starts from the filters in force, so reopening the screen shows what was chosen before. The
  // initializer runs once, and later changes to the store don't overwrite the draft.
  const [state, setState] = useState<FilterState>(() => chosenFilters.getState()[params.numeroLote] ?? {});
  const change = (changes: FilterState) => setState((before) => ({ ...before, ...changes }));
  // An empty amount gives 0, which the fields below turn into null so that they start blank.
  const [least, most] = [boundOf(state.minimo), boundOf(state.maximo)];

  // Without an argument the entry of this batch becomes undefined, which the list treats as no
  // filter.
  function leaveWith(filters?: FilterState) {
    chosenFilters.setState({ [params.numeroLote]: filters });
    navigation.goBack();
  }
  function apply() {
    // A maximum of 0 means no upper limit, so it has to pass before the comparison. With
    // “1.000,00” and “500,00”, 1000 <= 500 is false and the customer stays here with the message.
    if (most === 0 || least <= most)
      return leaveWith({ ...state, searchText: state.searchText?.trim(), nome: state.nome?.trim() });
    tell({ title: 'Confira os valores', text: 'O valor mínimo é maior que o máximo.' });
  }

  // A change in the checkboxes writes all the box ids as true or false, so that unticking one
  // overwrites its earlier true in the draft.
  return (
    <ScreenContainer
      header={BATCH_FILTERS_HEADER_TITLE}
      footer={
        <>
          <Button label="Aplicar filtro" onPress={apply} />
          <Button label="Limpar filtro" kind="transparent" onPress={() => leaveWith(undefined)} />
        </>
      }
    >
      <CheckboxGroup
        borderless
        label="Tipo de pagamento"
        options={options}
        checkedIds={new Set(BOXES.map(({ id }) => id).filter((id) => state[id]))}
        onCheck={(ids) => change(Object.fromEntries(BOXES.map(({ id }) => [id, ids.has(id)])))}
      />
      <TextField label="Favorecido" value={state.nome ?? ''} onChangeText={(nome) => change({ nome })} />
      <TextField label="Descrição" value={state.searchText ?? ''} onChangeText={(searchText) => change({ searchText })} />
      <MoneyField
        label="Valor mínimo"
        initialValue={least || null}
        onChange={({ value }) => change({ minimo: writeDecimal(value) })}
      />
      <MoneyField
        label="Valor máximo"
        initialValue={most || null}
        onChange={({ value }) => change({ maximo: writeDecimal(value) })}
      />
    </ScreenContainer>
  );
}
