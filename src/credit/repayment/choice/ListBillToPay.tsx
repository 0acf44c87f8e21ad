/*
 * Lets customers without an account choose instalments and turns the choice directly into a
 * payment slip. It uses its own list request and skips the choice of payment means, so the slip is
 * issued here and the flow then jumps to the slip's summary. Closing the screen closes the whole
 * bundle.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { CheckLine } from '../../shared/CheckLine';
import { amortizationOf, keyOf } from '../draft';
import { repaymentFlow } from '../flow';
import { loadListNC } from '../operations';
import { issueSlip } from '../slip/slip';
import { InstalmentChoice } from './InstalmentChoice';
import type { Picked } from './run';

/** Customers without an account choose the instalments for a payment slip. */
export default function ListBillToPay(props: FlowProps) {
  const { draft, goTo } = useFlow(repaymentFlow, props);
  const query = useAnswer(loadListNC, keyOf(draft));
  useErrorAlert(query.error, { title: 'Erro ao obter lista das parcelas' });
  async function onPressGenerateBill(picked: Picked) {
    // The draft doesn't contain the selection yet, so it is laid over the draft to build the
    // request.
    const slip = await issueSlip(amortizationOf({ ...draft, ...picked }));
    // The selection is handed over together with the slip, so it enters the flow only once a slip
    // exists.
    if (slip) goTo('LoanSlipSummary', { ...picked, slip });
  }
  return (
    <InstalmentChoice
      draft={draft}
      query={query}
      action="Gerar boleto"
      onPick={(picked) => void onPressGenerateBill(picked)}
      onClose={() => KovBundleNavigation.closeBundle()}
      renderRow={(parcel, count, mark) => {
        const line = {
          label: `Parcela ${parcel.numeroParcela} de ${count}`,
          description: parcel.textoEstadoPagamento,
          value: inReais(parcel.valorParcelaAtualizado),
        };
        return mark ? <CheckLine {...line} {...mark} /> : <SimpleLine {...line} />;
      }}
    />
  );
}
