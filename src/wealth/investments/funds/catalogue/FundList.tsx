/*
 * Shows the funds with a search field, a filter and a choice of order. The filter and the search
 * term are the only state, and the rows are worked out from them and `funds` at each render.
 * Changes to either go through `apply`, whether they come from the field, the panel or the clear
 * button. The chosen order also decides which return the rows show and how the list is titled.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { countOf, inReais } from '@/core/text';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { writePercent } from '@/journeys/amounts/writePercent';
import { NothingFound } from '@/journeys/lists/NothingFound';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Message } from '@/journeys/pages/Message';
import { report } from '../../shared/events';
import { RiskLevelLabels } from '../../shared/products';
import type { Fund } from '../operations';
import { FundFilterPanel } from './FundFilterPanel';
import { type FundFilter, filterEventsOf, filterFunds, getFilterQuantity, NO_FILTER } from './filter';

interface Props {
  funds: Fund[];
  navigation: Navigation;
  onRefresh(): Promise<unknown>;
}

export function FundList({ funds, navigation, onRefresh }: Props) {
  const [filter, setFilter] = useState(NO_FILTER);
  const [search, setSearch] = useState('');
  // No funds at all is a different case from no match: there is nothing to search or filter, so
  // those controls are left out. The check has to stay below the hooks, which React needs to run
  // in the same order at each render.
  if (funds.length === 0) {
    const picture = <Illustration illustration="ilustração-fundos-indisponivel" size="small" />;
    return <Message picture={picture} title="Nenhum fundo disponível agora" text="Volte mais tarde." />;
  }

  const shown = filterFunds(funds, filter, search);
  // Appears on the filter button, and tells NothingFound whether the filter may be why the list is
  // empty.
  const count = getFilterQuantity(filter);
  // Only the order by month switches to the return of the month. Any other order shows the return
  // of twelve months.
  const isByMonth = filter.currentSort === 'month';

  // Without a term the current search is kept, so the panel changes only the filter. When nothing
  // is found, the clear button first empties the search and keeps the filter. Only a press with an
  // empty search resets the filter.
  function apply(chosen: FundFilter, term = search) {
    setFilter(chosen);
    setSearch(term);
    for (const event of filterEventsOf(chosen)) report(event, 'InvestmentFunds');
  }

  function openPanel() {
    // `close` is declared further down. That works because this function runs on a press in the
    // panel, after openBottomSheet has returned and the constant is set.
    const applyAndClose = (chosen: FundFilter) => {
      apply(chosen);
      close();
    };
    const close = openBottomSheet({
      title: 'Filtrar fundos',
      children: <FundFilterPanel funds={funds} filter={filter} onApply={applyAndClose} />,
    });
  }

  // A risk code without a label falls back to the text of the fund's family. The percentage has to
  // follow the same switch as the section title, or it would be read as the return of another
  // period.
  const row = (fund: Fund) => (
    <NavigationLine
      label={fund.nomeReduzidoFundo}
      description={`${RiskLevelLabels[fund.codigoTipoRiscoFundo] ?? fund.textoTipoFamiliaFundo}\nA partir de ${inReais(fund.valorAplicacaoMinimo)}`}
      value={writePercent(isByMonth ? fund.percentualRentabilidadeMes : fund.percentualRentabilidadePrimeiroAno)}
      onPress={() => navigation.navigate('Fund', { item: fund, trackingOptions: { eventPrefix: `GFI${fund.codigoFundo}` } })}
    />
  );

  // With no match there is no section, so the title disappears too, and the footer shows
  // NothingFound in place of the notice.
  return (
    <SectionCards
      sections={
        shown.length > 0
          ? [{ key: 'funds', title: isByMonth ? 'Rentabilidade no mês' : 'Rentabilidade em 12 meses', data: shown }]
          : []
      }
      keyExtractor={({ codigoFundo }) => String(codigoFundo)}
      renderRow={row}
      onRefresh={onRefresh}
      header={
        <View style={styles.head}>
          <SearchField
            accessibilityLabel="Buscar fundo"
            placeholder="Buscar fundo"
            value={search}
            onChangeText={(term) => apply(filter, term)}
          />
          <Button
            label={count > 0 ? `Filtros (${count})` : 'Filtrar e ordenar'}
            kind="secondary"
            size="small"
            onPress={openPanel}
            style={styles.button}
          />
        </View>
      }
      footer={
        shown.length > 0 ? (
          <Caption style={styles.note}>
            Fundos seguem o código de autorregulação da ANBIMA e não contam com o Fundo Garantidor de Créditos. Rentabilidade
            passada não garante rentabilidade futura.
          </Caption>
        ) : (
          <NothingFound
            term={search}
            filter={count > 0 ? countOf(count, 'critério') : undefined}
            onClear={() => (search ? apply(filter, '') : apply(NO_FILTER))}
          />
        )
      }
    />
  );
}

const styles = { head: { gap: 8, marginTop: 16 }, button: { alignSelf: 'flex-start' }, note: { marginTop: 16 } } as const;
