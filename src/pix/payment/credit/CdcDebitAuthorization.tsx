/*
 * Shows the contract texts on how the instalments are debited and takes the customer's permission.
 * Loading yields one title and one joined text. Confirming then asks for the contract status, and
 * the chosen debits go on through the flow together with whether the general clauses must still be
 * accepted.
 */
import { useEffect } from 'react';
import { KovError } from '@/core/errors';
import { inPilot } from '@/core/features';
import { contractTexts, DebitAuthorization, type Debits, getAdhesionContractStatus, needsClauses } from '@/credit';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { pixFlow } from '../flow';
import { reportCredit } from './events';
import { getFormsPayment, getFormsPaymentV2, NO_FORMS, PIX_ORIGIN } from './operations';

const HOW = 'Como as parcelas são pagas';

/** Asks for permission to debit the instalments. */
export default function CdcDebitAuthorization(props: FlowProps) {
  const { draft, next } = useFlow(pixFlow, props);
  useEffect(() => reportCredit('VISUALIZED_SCREEN', ' tela do bacen 4790.'), []);

  async function load() {
    const find = inPilot('CDC_BACEN_4790') ? getFormsPayment : getFormsPaymentV2;
    try {
      const forms = await find({ siglaSistemaOrigem: PIX_ORIGIN, codigoLinhaCredito: draft.instalments?.creditLine });
      // Several texts become one page under the first one's title: "A" and "B" are joined as "A",
      // an empty line, "B".
      const texts = contractTexts(forms, HOW);
      const text = texts.map(({ text }) => text).join('\n\n');
      // Nobody should allow a debit without having read them.
      if (!text) throw new KovError(NO_FORMS);
      return { title: texts[0].title, text };
    } catch (failure) {
      // Reported here and thrown again, because DebitAuthorization must still learn that loading
      // failed.
      reportCredit('ERROR', ` na consulta dos textos de forma sobre de pagamento: ${(failure as Error).message} .`);
      throw failure;
    }
  }
  async function confirm(debits: Debits) {
    const status = await run(() =>
      getAdhesionContractStatus().catch((failure) => {
        reportCredit('ERROR', ` na adesão das cláusulas: ${failure.message}.`);
        throw failure;
      }),
    );
    // Without a status it is unknown whether clauses are needed, so the flow stays on this screen.
    if (!status) return;
    reportCredit('SCREEN_4790');
    await next({ debits, needsClauses: needsClauses(status) });
  }

  return (
    <DebitAuthorization
      navigation={props.navigation}
      load={load}
      chosen={draft.debits}
      onConfirm={(debits) => void confirm(debits)}
      onClose={() => reportCredit('CLOSE_SCREEN', ' bacen 4790.')}
    />
  );
}
