/*
 * Shows a fund's statement one month at a time, with a carousel to change the month. The selected
 * month is kept as the bank's own text, such as "MAIO/2026", and both the request and the
 * carousel's labels are derived from it. Selecting another month changes the request's body, and
 * the answer is drawn by Month as a summary and a list of entries.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { MONTHS } from '@/core/date/pattern';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { useReais } from '@/journeys/amounts/amounts';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { mountPeriodLabel, periodOf } from '@/journeys/periods/periods';
import { type FundStatement, makeExtractFundsDatail, type OfFund } from '../operations';

interface Params {
  fund: OfFund & { nomeFundo: string };
  /** "MAIO/2026" */
  mesReferencia: string;
  /** Newest first. */
  meses?: string[];
}

/**
 * Splits "MAIO/2026" into the numbers that the request needs: with "maio" at index 4 of MONTHS,
 * the result is ano 2026 and mes 5. The name is put in lower case first because indexOf needs an
 * exact match. A name that isn't in MONTHS gives mes 0.
 */
function readMonth(reference: string) {
  const [name, year] = reference.split('/');
  return { ano: Number(year), mes: MONTHS.indexOf(name.toLowerCase()) + 1 };
}

function itemOf(reference: string) {
  const { ano, mes } = readMonth(reference);
  // The month is padded to two digits, so May 2026 is passed as "2026-05".
  const period = periodOf(`${ano}-${String(mes).padStart(2, '0')}`);
  return { label: mountPeriodLabel(period), accessibilityLabel: period.monthComplete };
}

/** A fund's statement by month. */
export default function ExtractDatailScreen({ route }: ScreenProps<Params>) {
  // Without a list of months, the carousel holds just the reference month.
  const { fund, mesReferencia, meses = [mesReferencia] } = route.params;
  const [month, setMonth] = useState(mesReferencia);
  // The bank sends the newest month first, and the carousel runs from the oldest. The list is
  // copied because reverse works in place and would change the route's params. Positions in the
  // carousel refer to this reversed list, both for the selected item and in onSelect.
  const months = [...meses].reverse();
  const body = { ...readMonth(month), codigoFundo: fund.codigoFundo };
  const query = useAnswer(makeExtractFundsDatail, body);
  return (
    <ListScreen header={fund.nomeFundo}>
      <PeriodCarousel
        items={months.map(itemOf)}
        selectedItemIndex={months.indexOf(month)}
        onSelect={(place) => setMonth(months[place])}
      />
      <TabPage>
        <Loaded query={query}>{(statement) => <Month statement={statement} />}</Loaded>
      </TabPage>
    </ListScreen>
  );
}

function Month({ statement }: { statement: FundStatement }) {
  const write = useReais();
  // Statement amounts are in reais, while write takes cents.
  const plain = (reais: number) => write(Money.cents(reais));
  // Zero counts as neither gain nor loss and gets the default status. The const assertion keeps
  // each status as its literal instead of widening it to string.
  const signed = (reais: number) =>
    ({ data: plain(reais), status: reais > 0 ? 'positive' : reais < 0 ? 'negative' : 'default' }) as const;
  // A month without entries may lack the list. The empty one lets CardRows show its own message.
  const { lancamentos = [] } = statement;
  return (
    <>
      <CardRows title="Resumo do mês">
        <SimpleLine label="Saldo anterior" value={plain(statement.valorSaldoAnterior)} />
        <SimpleLine label="Aplicações" value={plain(statement.valorAplicacoes)} />
        <SimpleLine label="Resgates" value={plain(-statement.valorResgates)} />
        <SimpleLine label="Rendimento" value={signed(statement.valorRendimento)} />
        <SimpleLine label="Saldo final" value={plain(statement.valorSaldoAtual)} />
        {!!statement.valorImposto && <SimpleLine label="Imposto de Renda retido" value={plain(statement.valorImposto)} />}
      </CardRows>
      <CardRows title="Lançamentos" empty={{ iconName: 'calendar-empty', title: 'Nenhum lançamento neste mês' }}>
        {lancamentos.map(({ numeroDocumento, data, descricao, valor }) => (
          <SimpleLine key={numeroDocumento} label={descricao} description={withSlashes(data)} value={signed(valor)} />
        ))}
      </CardRows>
    </>
  );
}
