/*
 * Lets the customer choose families, risks, a minimum amount and a sort order for the fund list.
 * The choices gather in local state that starts from the current filter, and onApply hands them
 * over as a whole. Clearing skips that state and hands over NO_FILTER directly.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { inReais } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { RiskLevelLabels } from '../../shared/products';
import type { Fund } from '../operations';
import { type FundFilter, type FundQuery, getFundFamilies, NO_FILTER, SORTS } from './filter';

/**
 * The id is the plain number as text, so "500" can be turned back with Number. An emptied
 * selection falls back to "0", which stands for any amount.
 */
const VALUES = [100, 500, 1000, 5000].map((value) => ({ id: String(value), label: inReais(value) }));
/**
 * The heading already says "Risco", so a label such as "Risco alto" is shortened to "alto".
 */
const RISKS = Object.entries(RiskLevelLabels).map(([id, label = '']) => ({ id, label: label.replace('Risco ', '') }));
const ORDERS = Object.entries(SORTS).map(([id, { label }]) => ({ id, label }));

/** The list only changes when the customer applies the filter. */
export function FundFilterPanel({
  funds,
  filter,
  onApply,
}: {
  funds: Fund[];
  filter: FundFilter;
  onApply(filter: FundFilter): void;
}) {
  // The filter is read only when the panel first renders, so a later change of the prop wouldn't
  // reach an open panel.
  const [chosen, setChosen] = useState(filter);
  // Serves the groups with several choices. The new set replaces the codes under its own key and
  // leaves the other keys alone, and deselecting everything leaves an empty list.
  const codesOf = (key: keyof FundQuery) => ({
    multiple: true,
    checkedIds: new Set(chosen.query[key]),
    onSelect: (ids: Set<string>) => setChosen({ ...chosen, query: { ...chosen.query, [key]: [...ids] } }),
  });
  const families = getFundFamilies(funds).map(({ name, cod }) => ({ id: String(cod), label: name }));
  return (
    <View style={{ gap: 16 }}>
      <SelectButtons stacked label="Categoria" options={families} {...codesOf('codigoTipoFamiliaFundo')} />
      <SelectButtons stacked label="Risco" options={RISKS} {...codesOf('codigoTipoRiscoFundo')} />
      <SelectButtons
        stacked
        label="Aplicação mínima a partir de"
        options={[{ id: '0', label: 'Qualquer valor' }, ...VALUES]}
        checkedIds={new Set([String(chosen.initialValue)])}
        onSelect={([id = '0']) => setChosen({ ...chosen, initialValue: Number(id) })}
      />
      <SelectButtons
        stacked
        label="Ordenar por"
        options={ORDERS}
        checkedIds={new Set([chosen.currentSort])}
        onSelect={([id = NO_FILTER.currentSort]) => setChosen({ ...chosen, currentSort: id as FundFilter['currentSort'] })}
      />
      <View style={{ gap: 8 }}>
        <Button label="Aplicar filtros" onPress={() => onApply(chosen)} />
        <Button label="Limpar filtros" kind="transparent" onPress={() => onApply(NO_FILTER)} />
      </View>
    </View>
  );
}
