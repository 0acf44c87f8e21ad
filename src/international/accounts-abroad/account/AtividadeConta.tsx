/*
 * Shows the balance of the selected account and its entries for one month, chosen in a carousel.
 * The selected index leads to a month, the month to a period, and the period to the request, so
 * choosing another month is enough to load it. The entries that arrive are grouped by day.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { renewAnswers, useAnswer } from '@/core/query';
import type { Month } from '@/design-system/calendar/months';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { AbroadList, LoadedAbroad } from '../frame/AbroadScreen';
import { abroad, useConta, useRotulos } from '../frame/store';
import { AtividadeRow, byDay } from './AtividadeRow';
import { Flag } from './Flag';
import { monthLabel, monthName, opcoesMeses, periodOfMonth } from './months';
import { getAtividadePeriodo } from './operations';
import { Saldo } from './Saldo';

/** Balance and entries of the selected account. Each month loads separately, by default the current one first. */
export default function AtividadeConta({ route: { params } }: ScreenProps<{ month?: Month }>) {
  const rotulos = useRotulos();
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  const { siglaPais, siglaAgencia, nomeAgencia, numeroConta, dataAtualAgencia, moeda } = useConta();
  // The months are counted from the branch's date, not from the device's.
  const months = useMemo(() => opcoesMeses(dataAtualAgencia), [dataAtualAgencia]);
  const [abaSelecionada, selectAba] = useState(() => {
    // A month that is missing or not on offer gives -1, and the last one is selected, which is the
    // current month. This runs only on the first render, so later params don't move the selection.
    const wanted = months.indexOf(params.month ?? '');
    return wanted < 0 ? months.length - 1 : wanted;
  });
  const period = periodOfMonth(months[abaSelecionada], dataAtualAgencia);
  // The period is part of the request's input, which gives each month its own answer.
  const activity = useAnswer(getAtividadePeriodo, { siglaAgencia, numeroConta, ...period });

  // Stays outside `LoadedAbroad`, so the balance and the carousel don't depend on the answer for
  // the month.
  const header = (
    <View style={{ gap: 12 }}>
      <View style={{ paddingTop: 16, paddingHorizontal: 16, gap: 12 }}>
        <Flag countryCode={siglaPais} branchName={nomeAgencia} branchNumber={numeroConta} currency={moeda} />
        <View>
          <Caption>{rotulos.balance}</Caption>
          <Saldo />
        </View>
      </View>
      <PeriodCarousel
        items={months.map((month) => ({
          label: monthLabel(month, idioma, months[months.length - 1]),
          accessibilityLabel: monthName(month, idioma),
        }))}
        selectedItemIndex={abaSelecionada}
        onSelect={selectAba}
      />
    </View>
  );
  return (
    <AbroadList title={rotulos.saldoEAtividade}>
      {header}
      <LoadedAbroad
        query={activity}
        listIn={({ objetoRetorno }) => objetoRetorno}
        empty={({ textoMensagem }) => ({
          iconName: 'ui-search',
          title: rotulos.semLancamentos,
          text: textoMensagem || rotulos.semLancamentosTexto,
        })}
      >
        {(_, entries) => (
          <SectionCards
            sections={byDay(entries, idioma)}
            keyExtractor={({ id }) => id}
            renderRow={(entry) => <AtividadeRow entry={entry} moeda={moeda} />}
            onRefresh={renewAnswers}
          />
        )}
      </LoadedAbroad>
    </AbroadList>
  );
}
