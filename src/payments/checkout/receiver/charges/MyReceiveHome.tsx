/*
 * Lists the receiver's charges by month, with a text search, chips for the situation and a
 * separate screen for further filters. Two sources make up the request: the route's parameters,
 * which ChargeFilters sets by rebuilding the route, and the chips, which are state of this screen.
 * Both also feed the label of the active filter, and clear has to undo both.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SelectButtonsItem } from '@/design-system/components/choice/SelectButtonsItem';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Caption } from '@/design-system/components/text/Caption';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { useRecords } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import type { Search } from '@/journeys/lists/useFound';
import { ListButton } from '../shared/Page';
import { chargeValueText, NEW_SOLICITATION } from '../shared/words';
import { chargeRecords, countPayments, openCharge } from './charges';
import { ALL, CHIPS, describeFilter, filterOf, formOf, type ListParams, pressChip } from './filters';
import type { ChargeSummary, Situation } from './operations';

/**
 * Months follow the creation date, not the due date.
 */
const grouping = byMonth((charge: ChargeSummary) => charge.dataCriacaoSolicitacaoPagamento);
const search: Search<ChargeSummary> = {
  placeholder: 'Busque pela descrição',
  textsOf: (charge) => [charge.nomeSolicitacaoPagamento],
};

/** The charges that the receiver has issued. */
export default function MyReceiveHome({ navigation, route: { params } }: ScreenProps<ListParams>) {
  // toExpire is read once, when the screen is created. Afterwards the chips alone decide, so the
  // customer can deselect 'a_vencer' although the parameter is still there.
  const [situations, setSituations] = useState<Situation[]>(params?.toExpire ? ['a_vencer'] : []);
  // listaSituacao comes after the spread, so the chips win over a value from filterOf.
  const list = useRecords(chargeRecords, { ...filterOf(params), listaSituacao: situations });
  // ALL is not stored: it counts as chosen when the list of situations is empty.
  const isChosen = (id: Situation | typeof ALL) => (id === ALL ? situations.length === 0 : situations.includes(id));
  const filtered = describeFilter(params);
  // Joins the names of the chosen chips and the described filter with a dot. ALL is left out, so
  // with nothing chosen the label is empty and RecordList gets no filter.
  const label = [...CHIPS.filter(({ id }) => id !== ALL && isChosen(id)).map(({ name }) => name), filtered]
    .filter(Boolean)
    .join(' · ');
  // The route's filter can't be cleared through state, so the screen is replaced by one without
  // parameters, which also starts with no chips. If there is no such filter, emptying the chips is
  // enough and the screen stays.
  const clear = () => (filtered ? navigation.replace('MyReceiveHome') : setSituations([]));

  const filters = {
    iconProps: { name: 'ui-filter' },
    accessibilityLabel: 'Filtrar',
    // Hands over the current filter, so the form opens with it filled in. The chips are not part
    // of it.
    onPress: () => navigation.navigate('ChargeFilters', formOf(params)),
  };
  const tools = (
    <>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {CHIPS.map(({ id, name, accessibilityLabel }) => (
          <SelectButtonsItem
            key={id}
            label={name}
            accessibilityLabel={accessibilityLabel}
            selected={isChosen(id)}
            debounceTime={0}
            onPress={() => setSituations(pressChip(situations, id))}
          />
        ))}
      </View>
      {filtered ? <Caption>{filtered}</Caption> : null}
    </>
  );

  // In the rows, a charge without a value, or with 0, reads 'Em aberto', and the line with the
  // number of payments and the amount received needs at least one payment.
  return (
    <ListScreen
      header={<NavbarHeader title="Minhas cobranças" rightIconButtons={filters} />}
      footer={<ListButton label={NEW_SOLICITATION} onPress={() => navigation.push('ChargeInitial')} />}
    >
      <RecordList
        list={list}
        grouping={grouping}
        search={search}
        tools={tools}
        filter={label ? { label, clear } : undefined}
        nothingFoundPicture={<Illustration illustration="no_receive_found_by_filter" size="small" />}
        empty={{
          picture: <Illustration illustration="no_receive_home" size="small" />,
          title: 'Você ainda não tem cobranças',
          text: 'Crie a primeira e envie o link a quem vai pagar.',
        }}
        renderRow={(charge) => (
          <RecordRow
            title={charge.nomeSolicitacaoPagamento}
            amount={charge.valorSolicitacaoPagamento ? chargeValueText(charge.valorSolicitacaoPagamento) : 'Em aberto'}
            lines={[
              [DateUtil.format(charge.dataCriacaoSolicitacaoPagamento)],
              charge.quantidadePagamentos > 0
                ? [countPayments(charge.quantidadePagamentos), inReais(charge.valorRecebidoSolicitacaoPagamento)]
                : [],
            ]}
            onPress={() => openCharge(navigation, charge)}
          />
        )}
      />
    </ListScreen>
  );
}
