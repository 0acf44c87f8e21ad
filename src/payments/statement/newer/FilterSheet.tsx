/*
 * Opens a bottom sheet in which the customer chooses movement, order, first day and categories.
 * The controls keep a draft in their own state and hand each change to `openFilterSheet`, whose
 * buttons live outside that component. Nothing reaches the caller before a button is pressed: one
 * hands over the latest draft, the other only asks for a reset.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { upperFirst } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ORDER, type SortOrder } from '../record/order';
import { CATEGORIES, type Filters, MOVEMENTS, toggleCategory } from './filters';

const BOTTOM_SHEET_ID = 'STATEMENT_FILTERS';

export type Selection = Filters & { order: SortOrder };

interface Request {
  initial: Selection;
  /** Number of possible start dates. Undefined for scheduled entries, which can't be filtered by date or sorted. */
  days?: number;
  onApply(selection: Selection): void;
  onClear(): void;
}

/** Filters only apply after the customer confirms them. */
export function openFilterSheet({ initial, days, onApply, onClear }: Request) {
  // A plain variable and not state, because the buttons are created just once here. Their closures
  // read it at the time of the press, so `keep` must run on every change, or `onApply` would get
  // the initial selection.
  let selection = initial;
  const keep = (changed: Selection) => {
    selection = changed;
  };
  openBottomSheet({
    bottomSheetId: BOTTOM_SHEET_ID,
    title: 'Filtros',
    children: <Choices initial={initial} days={days} onChange={keep} />,
    onPressButton: () => closeBottomSheet(BOTTOM_SHEET_ID),
    buttonGroupProps: {
      inline: true,
      children: [
        <Button key="clear" label="Limpar" kind="secondary" onPress={onClear} />,
        <Button key="apply" label="Aplicar" onPress={() => onApply(selection)} />,
      ],
    },
  });
}

const optionsOf = (ids: string[]) => ids.map((id) => ({ id, label: upperFirst(id) }));

function Choices({ initial, days, onChange }: Pick<Request, 'initial' | 'days'> & { onChange(selection: Selection): void }) {
  const [selection, setSelection] = useState(initial);
  function change(changed: Partial<Selection>) {
    setSelection({ ...selection, ...changed });
    // The merged object is built again for the parent, because `selection` still holds the old
    // values until the next render.
    onChange({ ...selection, ...changed });
  }
  const oneOf = (name: 'movement' | 'order', ids: string[]) => ({
    options: optionsOf(ids),
    checkedIds: new Set([selection[name]]),
    // Takes the first id of the set. If the chosen option is pressed again and the set is empty,
    // the default keeps the present value, so one option stays chosen.
    onSelect: ([id = selection[name]]: Set<string>) => change({ [name]: id }),
  });
  function pressCategory(ids: Set<string>) {
    // The control reports the whole new set, so the pressed category is the one whose membership
    // has changed. With "Todas" chosen and a set of "Todas" and "Pix", that is "Pix", and
    // `toggleCategory` then returns only "Pix".
    const pressed = CATEGORIES.find((id) => ids.has(id) !== selection.category.includes(id));
    if (pressed) change({ category: toggleCategory(selection.category, pressed) });
  }
  return (
    <View style={column}>
      <SelectButtons stacked label="Movimentação" {...oneOf('movement', Object.values(MOVEMENTS))} />
      {days !== undefined && (
        <>
          <SelectButtons stacked label="Mostrar primeiro" {...oneOf('order', Object.values(ORDER))} />
          <SelectField
            label="A partir do dia"
            optionsList={optionsOf(Array.from({ length: days }, (_, place) => String(place + 1)))}
            value={selection.day}
            onSelect={(day) => change({ day })}
          />
        </>
      )}
      <SelectButtons
        stacked
        multiple
        label="Categoria"
        options={optionsOf(CATEGORIES)}
        checkedIds={new Set(selection.category)}
        onSelect={pressCategory}
      />
    </View>
  );
}

const column = { gap: 16 };
