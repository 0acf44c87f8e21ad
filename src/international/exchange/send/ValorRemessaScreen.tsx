/*
 * Lets the customer fix one side of the transfer, in reais or in the foreign currency, and derives
 * the other side from the current quote. The typed side lives in the local state fixed, while the
 * draft remembers which side was chosen. amountsIn combines fixed with a quote, and validation,
 * the summary and submit all go through it, so they work with the same pair of amounts. On submit
 * the dossier is prepared first, and then it is either saved at once for a known beneficiary or
 * passed to the next step.
 */
import { useState } from 'react';
import { onlyCurrent, useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { writePercent } from '@/journeys/amounts/writePercent';
import { mostOf } from '@/journeys/balances';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { useSources } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { toForeign, toReais, writeRate } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import type { Currency } from '../operations';
import { sendFlow } from './flow';
import { prepareDossier } from './prepare';
import { quoteSale, type SaleQuote } from './quote';
import { saveDossier } from './save';

const IN_REAIS = 'reais';
const IN_CURRENCY = 'currency';

/** What the customer has typed. */
type Fixed = { amount: Cents } | { foreign: Cents<string> };

/** The customer enters either the amount to debit or the amount to receive. The other one is calculated. */
export default function ValorRemessaScreen(props: FlowProps) {
  const flow = useFlow(sendFlow, props);
  const { draft, change, next } = flow;
  // Without an earlier choice in the draft, the customer starts with the amount in reais.
  const { dossier, showDebitarExatamente = true } = draft;
  // The currency must already be in the draft when this screen opens, because reading siglaMoeda
  // from undefined would throw.
  const { siglaMoeda } = draft.currency as Currency;
  // Takes the starting amount from the dossier on the first render only. Later changes to the
  // dossier don't overwrite what the customer is typing. A missing amount starts as 0, which
  // problemOf rejects.
  const [fixed, setFixed] = useState<Fixed>(() =>
    showDebitarExatamente
      ? { amount: Money.cents(dossier.valorOperacao ?? 0) }
      : { foreign: Money.of(dossier.valorOperacaoMoedaEstrangeira ?? 0, siglaMoeda).cents },
  );
  const reais = useReais();
  const { funds } = useSources()[0];
  // Stays undefined until the funds are there. The hint and the balance check are left out in that
  // case.
  const most = funds && mostOf(funds);
  const query = onlyCurrent(useAnswer(quoteSale, draft));

  // Keeps the typed side exactly as it is and converts only the other one. Typing 10000 cents in
  // reais gives { amount: 10000, foreign: converted }, so rounding in the conversion can't change
  // what the customer entered.
  const amountsIn = (quote: SaleQuote) =>
    'amount' in fixed
      ? { ...fixed, foreign: toForeign(fixed.amount, quote) }
      : { ...fixed, amount: toReais(fixed.foreign, quote) };

  const field = { name: 'amount', hint: funds && `Saldo disponível ${reais(funds.shown)}` };

  // Returns the first problem found, or undefined if the amounts can be used. Both sides are
  // tested against zero, because a very small amount may become 0 when it is converted.
  function problemOf(quote: SaleQuote): string | undefined {
    const { amount, foreign } = amountsIn(quote);
    if (amount <= 0 || foreign <= 0) return 'Informe um valor maior que zero.';
    if (amount > quote.most) return `Para esta finalidade, o máximo é ${writeMoney(quote.most)} por remessa.`;
    // The fee is added on top of the amount. With 10000 cents, a fee of 500 and a limit of 10400,
    // the sum of 10500 is refused. Comparing with undefined matters, because a limit of 0 must
    // still count.
    if (most !== undefined && Money.sum([amount, quote.fee]) > most)
      return 'Com a tarifa, o saldo da conta não cobre este valor.';
  }

  async function submit() {
    const quote = query.data;
    if (!quote) return;
    // If the preparation yields nothing, the customer stays on this screen with the typed amount
    // unchanged.
    const prepared = await run(() => prepareDossier(draft, amountsIn(quote)));
    if (!prepared) return;
    // The quote travels with the prepared values, so the steps that follow get the same rate and
    // fee that these amounts were calculated with.
    const ready = { ...prepared, quote };
    await (ready.isKnownBeneficiary ? saveDossier(flow, ready.dossier, ready) : next(ready));
  }

  // Switches the side that the customer fixes, and starts it with the value calculated so far.
  // setFixed and change belong together: fixed decides which field is drawn, and
  // showDebitarExatamente decides which button is marked and how the summary reads.
  function turn(unit: string) {
    const isReais = unit === IN_REAIS;
    // Nothing happens if the chosen side is already active, or if there is no quote to convert
    // with.
    if (isReais === showDebitarExatamente || !query.data) return;
    const { amount, foreign } = amountsIn(query.data);
    setFixed(isReais ? { amount } : { foreign });
    change({ showDebitarExatamente: isReais });
  }

  return (
    <ExchangePage
      progress={25}
      title="Quanto você quer enviar?"
      onSubmit={() => void submit()}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(quote) => {
          // The two amount fields below have different keys, so React creates a new field when the
          // side changes, and initialValue is read again.
          const { amount, foreign } = amountsIn(quote);
          return (
            <>
              <SelectButtons
                options={[
                  { id: IN_REAIS, label: 'Em reais' },
                  { id: IN_CURRENCY, label: `Em ${siglaMoeda}` },
                ]}
                checkedIds={new Set([showDebitarExatamente ? IN_REAIS : IN_CURRENCY])}
                onSelect={([unit]) => turn(unit)}
              />
              {'amount' in fixed ? (
                <AmountField
                  {...field}
                  key="reais"
                  accessibilityLabel="Valor em reais"
                  initialValue={fixed.amount}
                  onChange={(typed) => setFixed({ amount: typed })}
                  check={() => problemOf(quote)}
                />
              ) : (
                <AmountField
                  {...field}
                  key="foreign"
                  accessibilityLabel={`Valor em ${siglaMoeda}`}
                  currency={siglaMoeda}
                  initialValue={fixed.foreign}
                  onChange={(typed) => setFixed({ foreign: typed })}
                  check={() => problemOf(quote)}
                />
              )}
              {quote.isHoliday && <Note>Hoje é feriado no país desta moeda. O dinheiro chega a partir do próximo dia útil.</Note>}
              <Details
                details={[
                  showDebitarExatamente
                    ? { label: 'Chega ao destino', value: writeMoney({ cents: foreign, currency: siglaMoeda }) }
                    : { label: 'Em reais, com IOF', value: writeMoney(amount) },
                  { label: `1 ${siglaMoeda}`, value: writeRate(quote.rate) },
                  { label: 'IOF, já incluído', value: writePercent(quote.tax) },
                  { label: 'Tarifa', value: writeMoney(quote.fee) },
                  { label: 'Total que sai da conta', value: writeMoney(amount > 0 ? Money.sum([amount, quote.fee]) : 0) },
                ]}
              />
            </>
          );
        }}
      </Loaded>
    </ExchangePage>
  );
}
