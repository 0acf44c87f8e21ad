/*
 * Asks the customer to authorise the debits for the chosen credit line, then checks the adhesion
 * contract before moving on. The step stores both the debits and whether general clauses are
 * needed.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { needsClauses } from '../authorisation/clauses';
import { DebitAuthorization } from '../authorisation/DebitAuthorization';
import { type Debits, findDebitTexts } from '../authorisation/debits';
import { getAdhesionContractStatus } from '../authorisation/operations';
import { consumerCreditFlow } from './flow';

export default function CDCModuleDebitAuthorization(props: FlowProps) {
  const { draft, next } = useFlow(consumerCreditFlow, props);

  async function confirm(debits: Debits) {
    const status = await run(() => getAdhesionContractStatus());
    // Without a status it is unknown whether clauses are needed, so the customer stays here and
    // the debits are not stored.
    if (status) await next({ debits, needsClauses: needsClauses(status) });
  }
  return (
    <DebitAuthorization
      navigation={props.navigation}
      load={() => findDebitTexts(draft.codigoLinhaCredito)}
      chosen={draft.debits}
      onConfirm={(debits) => void confirm(debits)}
    />
  );
}
