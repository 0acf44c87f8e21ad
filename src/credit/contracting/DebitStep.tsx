/*
 * Asks the customer to authorise the debits and passes them on in the draft, together with whether
 * the general clauses still have to be accepted.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { needsClauses } from '../authorisation/clauses';
import { DebitAuthorization } from '../authorisation/DebitAuthorization';
import type { Debits } from '../authorisation/debits';
import { CreditLineCodes } from '../lines/codes';
import { reportClose } from '../shared/events';
import { useJourney } from './useJourney';

export default function DebitStep(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  const { backEnd } = draft;
  const line = draft.line?.codigoLinhaCredito ?? CreditLineCodes.CREDITO_AUTOMATICO;

  async function confirm(debits: Debits) {
    // If `run` yields nothing, the empty array leaves `adhesion` undefined and the customer stays
    // on this step. The classic back end has no `recordDebits`, so there the second entry is
    // simply undefined.
    const [adhesion] = (await run(() => Promise.all([backEnd.adhesion(draft), backEnd.recordDebits?.(draft, debits)]))) ?? [];
    if (adhesion) await next({ debits, needsClauses: needsClauses(adhesion) });
  }
  return (
    <DebitAuthorization
      {...page}
      progress={80}
      navigation={props.navigation}
      load={() => backEnd.debitTexts(draft)}
      chosen={draft.debits}
      onConfirm={(debits) => void confirm(debits)}
      onClose={() => reportClose(` da tela autorização de débitos, codigoLinha: ${line}.`)}
    />
  );
}
