/*
 * Shows a card's balance, a choice of months, and the statement, purchases and charges below it.
 * The chosen month is the only local state, and the period for the purchases and the PDF is
 * derived from it. Balances and statements are loaded for all of the customer's cards and then
 * narrowed down to this one. Each part has its own query and loading frame, so they don't wait for
 * one another.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import type { ForeignAmount } from '@/core/text';
import { firstDay } from '@/design-system/calendar/months';
import { Button } from '@/design-system/components/press/Button';
import { showDocument } from '@/journeys/documents/showDocument';
import { Details, fact } from '@/journeys/pages/Details';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { monthLabel, monthName, opcoesMeses } from '../../account/months';
import { LoadedAbroad } from '../../frame/AbroadScreen';
import { formatDay } from '../../frame/dates';
import { abroad, useConta, useIdCliente, useRotulos } from '../../frame/store';
import { useAmounts } from '../../frame/useAmounts';
import { type CardAccount, getResumoFaturaCartao, getSaldo, getTransactionHistoryPdf, obterEncargosFatura } from '../operations';
import { statementsOf } from './statements';
import { Transactions } from './Transactions';

interface Props {
  card: CardAccount;
  navigation: Navigation;
}

/** The card's balance, with its statement and purchases by month. */
export function CardStatement({ card: { referenceId, moeda }, navigation }: Props) {
  const rotulos = useRotulos();
  const customerId = useIdCliente();
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  const { dataAtualAgencia } = useConta();
  // Taken from the branch's current date and not from the phone's clock, as are the months below.
  const statementDate = DateUtil.format(dataAtualAgencia, 'YYYY-MM-DD');
  const months = opcoesMeses(dataAtualAgencia);
  // The carousel opens on the last month. Only the position is stored, so the statement, the
  // purchases and the PDF can't get out of step with the selected tab.
  const [place, setPlace] = useState(months.length - 1);
  const mesAno = months[place];
  // Spans the whole calendar month, from its first to its last day. The purchases and the PDF both
  // take this object, so they cover the same days.
  const period = { referenceId, dataInicio: firstDay(mesAno), dataFim: DateUtil.lastDayOfMonth(firstDay(mesAno)) };

  const balances = useAnswer(getSaldo, { customerId, statementDate });
  // Asks for one month more than there are tabs, because the first tab also shows the statement
  // before it: 12 tabs need 13 months. The arguments don't depend on the chosen tab, so changing
  // it needs no new request.
  const statements = useAnswer(getResumoFaturaCartao, { customerId, meses: months.length + 1, statementDate });
  const charges = useAnswer(obterEncargosFatura, { referenceId });
  const writeAmount = useAmounts();
  // Compares with `undefined` so that an amount of 0 is still written. A missing amount becomes
  // false, which is handed to `fact` in place of a text.
  const write = (amount?: ForeignAmount) => amount !== undefined && writeAmount(amount, moeda);

  return (
    <>
      <View style={within}>
        <LoadedAbroad query={balances} isPart>
          {(all) => {
            // The answer covers several cards. If this one isn't among them, `balance` is
            // undefined and so are all three amounts.
            const balance = all.find((each) => each.referenceId === referenceId);
            return (
              <Details
                details={[
                  ...fact(rotulos.limiteDisponivel, write(balance?.valorDisponivel)),
                  ...fact(rotulos.limiteUtilizado, write(balance?.valorUtilizado)),
                  ...fact(rotulos.limiteTotal, write(balance?.valorLimite)),
                ]}
              />
            );
          }}
        </LoadedAbroad>
      </View>
      <PeriodCarousel
        items={months.map((month) => ({
          label: monthLabel(month, idioma, statementDate),
          accessibilityLabel: monthName(month, idioma),
        }))}
        selectedItemIndex={place}
        onSelect={setPlace}
      />
      <View style={within}>
        <LoadedAbroad query={statements} isPart>
          {(all) => {
            // A month without a statement shows a total of 0, while its minimum, payment and due
            // date have no value. The former statement is looked up on its own and may exist even
            // then.
            const { statement, former } = statementsOf(all, referenceId, mesAno);
            return (
              <Details
                title={rotulos.fatura}
                details={[
                  ...fact(rotulos.total, write(statement ? statement.valorTotal : 0)),
                  ...fact(rotulos.pagamentoMinimo, write(statement?.valorMinimo)),
                  ...fact(rotulos.pago, write(statement?.valorPago)),
                  ...fact(rotulos.vencimento, statement && formatDay(statement.dataVencimento)),
                  ...fact(rotulos.faturaAnterior, write(former?.valorTotal)),
                ]}
              />
            );
          }}
        </LoadedAbroad>
        <Transactions period={period} currency={moeda} />
        <Button
          label={rotulos.verTransacoesPdf}
          kind="secondary"
          onPress={() =>
            void showDocument(
              () => getTransactionHistoryPdf(period),
              {
                title: rotulos.transacoes,
                fileName: `${referenceId}-${mesAno}.pdf`,
                rigthButtonLabel: rotulos.salvarOuCompartilhar,
              },
              navigation,
            )
          }
        />
        <LoadedAbroad query={charges} isPart>
          {(all) => (
            <Details
              title={rotulos.encargos}
              details={all.map(({ descricao, percentual }) => ({
                label: descricao,
                value: `${new Intl.NumberFormat(idioma).format(percentual)}%`,
              }))}
            />
          )}
        </LoadedAbroad>
      </View>
    </>
  );
}

/**
 * Used by the parts above and below the carousel, which itself lies outside them and so gets no
 * side padding.
 */
const within = { gap: 12, paddingHorizontal: 16 } as const;
