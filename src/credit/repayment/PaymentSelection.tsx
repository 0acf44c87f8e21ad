/*
 * Offers the means of payment that the bank lists for this repayment and starts the chosen one.
 * Debits from an account or savings continue to the flow's next step, a slip is issued here and
 * then shown on its own screen, and the checkout leaves the flow for another module. All of them
 * work from the instalments and the amount already in the draft.
 */
import { useAnswer } from '@/core/query';
import { inReais, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { run } from '@/journeys/task/run';
import { openCheckout } from '@/payments';
import { resetToMyLoans } from '../contracts/queries';
import { CreditPage } from '../shared/CreditPage';
import { accumulated, amortizationOf, keyOf, meansFor } from './draft';
import { repaymentFlow } from './flow';
import { AmortizationOptionsService, PaymentMeans, requestCheckout } from './operations';
import { issueSlip } from './slip/slip';

/** The customer chooses how to pay. */
export default function PaymentSelection(props: FlowProps) {
  const { navigation } = props;
  const { draft, next, goTo } = useFlow(repaymentFlow, props);
  // The request depends on how many instalments were chosen, which is 0 when the draft only lowers
  // their amount. The select step then drops the checkout for such a draft, since it takes whole
  // instalments only.
  const query = useAnswer(
    AmortizationOptionsService.loadList,
    { ...keyOf(draft), quantidadeParcelaAmortizacao: draft.parcels.length },
    { select: ({ listaAmortizacao }) => meansFor(draft, listaAmortizacao) },
  );

  async function payBySlip() {
    const text = `O boleto será de ${writeMoney(draft.amount)}. Se você já tem outro deste empréstimo, pague só um deles.`;
    // Issuing a slip changes data at the bank and replaces an unpaid one, so nothing is sent
    // before the customer agrees.
    if (!(await ask({ title: 'Gerar boleto?', text, yes: 'Gerar boleto', no: 'Agora não' }))) return;
    const slip = await issueSlip(amortizationOf(draft));
    // LoanSlipSummary never applies by itself in the flow, so it has to be opened by name, with
    // the slip put into the draft.
    if (slip) goTo('LoanSlipSummary', { slip });
  }

  async function payByCheckout() {
    // Without a request there is no number to open the checkout with, so the customer stays on
    // this screen.
    const request = await run(() => requestCheckout(amortizationOf(draft)));
    if (!request) return;
    const onCloseModuleButton = () => resetToMyLoans(navigation);
    await openCheckout({ solicitationNumber: request.numeroSolicitacaoPagamento, onCloseModuleButton }, navigation);
  }

  // Keyed by the bank's code: 3, for example, calls next with isPoupador true, which later makes
  // the confirmation name the savings account. The bank may list a code that has no entry here;
  // its row then gets a general icon and label, and pressing it goes to the customer's loans.
  const means: Record<number, { icon: string; label: string; pay(): unknown } | undefined> = {
    [PaymentMeans.ACCOUNT]: { icon: 'fin-bank-account', label: 'Débito em conta', pay: () => next({ isPoupador: false }) },
    [PaymentMeans.SAVINGS]: { icon: 'money-note-coin', label: 'Débito na poupança', pay: () => next({ isPoupador: true }) },
    [PaymentMeans.SLIP]: { icon: 'file-dollar', label: 'Boleto', pay: payBySlip },
    [PaymentMeans.CHECKOUT]: { icon: 'credit-card', label: 'Kov Pay', pay: payByCheckout },
  };

  // The instalment rows follow the order of selection and show a running total from the second row
  // on, as the first total would only repeat its own value. Instalments of 100 and 90 reais give
  // "Soma" with 190 on the second row.
  return (
    <CreditPage heading="Pagar empréstimo" title="Como você quer pagar?">
      <Details details={fact('Valor total', writeMoney(draft.amount))} />
      <WaitingNote about={draft.numberOperation} />
      <LoadedRows
        query={query}
        alert={{ leave: navigation.goBack }}
        isPart
        empty={{ iconName: 'ui-information', title: 'Nenhuma forma de pagamento agora', text: 'Tente de novo mais tarde.' }}
      >
        {({ codigoTipoAmortizacao: code, textoTipoAmortizacao, textoComplemento }) => (
          <NavigationLine
            key={code}
            prefixIconProps={{ name: means[code]?.icon ?? 'money-note' }}
            label={textoTipoAmortizacao ?? means[code]?.label ?? 'Outra forma'}
            description={textoComplemento}
            onPress={() => void (means[code] ? means[code].pay() : resetToMyLoans(navigation))}
          />
        )}
      </LoadedRows>
      <CardRows title="Parcelas deste pagamento">
        {accumulated(draft).map((parcel, position) => (
          <SimpleLine
            key={parcel.numeroParcela}
            label={`Parcela ${parcel.numeroParcela}`}
            description={position > 0 ? `Soma: ${inReais(Number(parcel.valorAcumuladoParcela))}` : undefined}
            value={inReais(parcel.valorParcelaAtualizado)}
          />
        ))}
      </CardRows>
    </CreditPage>
  );
}
