/*
 * Loads the categories, then opens a bottom sheet with a checkbox for each. The selection is kept
 * in two places: React state inside the sheet redraws the checkboxes, and a variable outside it
 * serves the footer buttons. Both change together through select, which also reports to onSelect.
 */
import { useState } from 'react';
import { answerAtHand } from '@/core/query';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { findCategories } from './operations';

interface Filter {
  selectedCategories: string[];
  /** Called for each change. */
  onSelect(selectedCategories: string[]): void;
  /**
   * Called with the current selection when the customer presses FILTRAR. LIMPAR TUDO calls only
   * onSelect, with an empty list, and leaves the sheet open.
   */
  onFilter(selectedCategories: string[]): void;
}

/** Lets the customer choose categories. */
export const openFilter = ({ selectedCategories, onSelect, onFilter }: Filter) =>
  run(async () => {
    const categories = await answerAtHand(findCategories);
    const options = categories.map(({ codigoCategoria, textoNomeCategoria }) => ({
      id: codigoCategoria,
      label: textoNomeCategoria,
    }));
    let selected = new Set(selectedCategories);
    // Does nothing until the sheet renders and useStateHandler puts the working function here. The
    // buttons therefore call it through an arrow function, which looks up the current value.
    let select = (_: Set<string>) => {};
    const close = openBottomSheet({
      title: 'Mais Filtros',
      useStateHandler() {
        const [checkedIds, setCheckedIds] = useState(selected);
        select = (ids) => {
          selected = ids;
          setCheckedIds(ids);
          onSelect([...ids]);
        };
        return { states: { checkedIds }, setStates: {} };
      },
      children: ({ states }) => (
        <CheckboxGroup
          accessibilityLabel="Categorias"
          options={options}
          checkedIds={states.checkedIds}
          onCheck={(ids) => select(ids)}
          borderless
        />
      ),
      buttonGroupProps: {
        children: [
          <Button
            key="filter"
            label="FILTRAR"
            onPress={() => {
              close();
              onFilter([...selected]);
            }}
          />,
          <Button key="clear" label="LIMPAR TUDO" kind="secondary" debounceTime={0} onPress={() => select(new Set())} />,
        ],
      },
    });
  });
