/*
 * Takes an amount that lowers the remaining instalments and has the bank calculate their new value
 * before the flow goes on. The one submit button serves two steps: the first press simulates, and
 * the next one continues with the result. A result counts only while the typed amount and the debt
 * are the ones it was calculated for.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { type Cents, inReais, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { keyOf } from '../draft';
import { repaymentFlow } from '../flow';
import { loadList, simulateNewValue } from '../operations';
import { debtOf } from '../standing';

/**
 * One simulation together with the inputs it belongs to, which are kept so that an outdated result
 * can be recognised.
 */
interface Proposal {
  amount: Cents;
  /** What was owed then. It changes every day, and with each payment. */
  debt: Cents;
  originalParcelValue: string;
  newParcelValue: string;
}

/**
 * Returns a message for a refused amount and undefined for a valid one. The debt itself is
 * refused: with 50000 cents owed, 49999 passes and 50000 doesn't.
 */
function checkAmount(amount: Cents, debt: Cents) {
  if (amount <= 0) return 'Informe quanto você quer pagar.';
  if (amount >= debt) return `Informe menos de ${writeMoney(debt)}. Para quitar, pague todas as parcelas.`;
}

/** The customer enters an amount, which reduces all remaining instalments. */
export default function NewInstallmentValue(props: FlowProps) {
  const { draft, next } = useFlow(repaymentFlow, props);
  const query = useAnswer(loadList, keyOf(draft));
  const [typed, setTyped] = useState<Cents>(0);
  const [simulated, setSimulated] = useState<Proposal>();
  const open = query.data?.listaParcela ?? [];
  const debt = debtOf(query.data ?? {});
  // Comparing at each render means no handler has to clear an old result. Editing 10000 to 12000
  // cents hides the proposal and brings back the calculate button; typing 10000 again restores it
  // if the debt is unchanged.
  const proposal = simulated?.amount === typed && simulated.debt === debt ? simulated : undefined;

  async function submit() {
    // This payment removes no instalment, so all open ones remain and the first of them is still
    // the next one due.
    if (proposal) return next({ ...proposal, parcelsToPay: open.length, nextParcelDate: open[0]?.dataVencimentoParcela });
    const newValueInfo = await run(() => simulateNewValue({ ...keyOf(draft), valorAmortizacao: Money.reais(typed) }));
    if (!newValueInfo) return;
    // The amount and debt are those from the moment of submitting. If the customer edits the field
    // while the request runs, the result doesn't match and stays hidden.
    setSimulated({
      amount: typed,
      debt,
      originalParcelValue: inReais(newValueInfo.valorOriginalParcela),
      newParcelValue: inReais(newValueInfo.valorNovoParcela),
    });
  }

  const label = proposal ? 'Continuar' : 'Calcular nova parcela';
  return (
    <CreditPage
      heading="Diminuir parcelas"
      title="Quanto você quer pagar?"
      onSubmit={() => void submit()}
      footer={query.data && <Button label={label} onPressFormBehavior="submit" />}
    >
      <Loaded query={query} isPart>
        {() => (
          <AmountField
            name="paymentValue"
            accessibilityLabel="Valor"
            hint={`Saldo devedor: ${writeMoney(debt)}`}
            check={(amount) => checkAmount(amount, debt)}
            onChange={setTyped}
          />
        )}
      </Loaded>
      {proposal && (
        <Details
          title="ITENS DA PROPOSTA"
          details={[
            ...fact('Valor da parcela atual', proposal.originalParcelValue),
            ...fact('Novo valor da parcela', proposal.newParcelValue),
            ...fact('Parcelas restantes', String(open.length)),
          ]}
        />
      )}
    </CreditPage>
  );
}
