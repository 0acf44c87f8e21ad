/*
 * Shows what the customer will get in reais for an order from abroad, and has the receipt signed.
 * The order, the reason and the dossier number come from the flow's draft, while the amounts are
 * loaded for that dossier. One set of terms feeds the button, the breakdown and the signature.
 * Once signed, these terms go to the final screen together with a summary loaded at that point.
 */
import { onlyCurrent, useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { writePercent } from '@/journeys/amounts/writePercent';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { inCurrency, writeRate } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import { stateInList } from '../remittances/queries';
import { EstadoRemessa, RECEIPT_REFUSED } from '../remittances/states';
import { toRemittances } from '../remittances/toRemittances';
import { receiveFlow } from './flow';
import {
  confirmarRecebimento,
  listarOcorrencias,
  type PaymentOrder,
  type PurchaseTerms,
  recuperarDossie,
  type Summary,
} from './operations';

/**
 * Takes the first entry of the list. A failed request and an empty list both give {}, so readers
 * must expect each field of the summary to be missing.
 */
const summaryOf = async (numeroIdentificadorDossieCambio: number): Promise<Partial<Summary>> =>
  (await listarOcorrencias({ codigoTipoOcorrencia: 0, numeroIdentificadorDossieCambio }).catch(() => []))[0] ?? {};

/**
 * The button, the large amount and the title of the signature are all built from this movement, so
 * they can't disagree about the amount or the sender. The amount is in cents.
 */
const receiptOf = ({ valorTotalCredito }: PurchaseTerms, { nomeRemetente, numeroOrdemPagamento }: PaymentOrder): Movement => ({
  does: 'receive',
  amount: Money.cents(valorTotalCredito),
  payee: `${nomeRemetente} (ordem ${numeroOrdemPagamento})`,
});

/** What the customer gets for one unit of the currency, after tax. It changes with the rate, also while this screen is open. */
const effectiveRateOf = ({ valorTotalCredito, valorMoedaEstrangeira, siglaMoeda }: PurchaseTerms) =>
  Money.cents(valorTotalCredito) / Money.of(valorMoedaEstrangeira, siglaMoeda).cents;

/** Summary of the amount that the customer will receive, and the signature. */
export default function ConfirmarReceber(props: FlowProps) {
  const { draft, finish } = useFlow(receiveFlow, props);
  // The order must be in the draft, as it is read without a check. The reason may be missing,
  // which affects only its own line under "Origem". A missing dossier number becomes 0, which
  // keeps the type a plain number for the requests.
  const { ordem, natureza, numeroIdentificadorDossieCambio = 0, codigoEtapaDossieCambio } = draft;
  const dossier = { numeroIdentificadorDossieCambio };
  const query = onlyCurrent(useAnswer(recuperarDossie, dossier));
  useScreenAhead('ResumoScreenCompraConfirmacao');

  // Gets the terms as they were when the button was pressed. If the rate changes while the
  // customer is signing, the signature's title and the final screen still show the same amount.
  async function receive(terms: PurchaseTerms) {
    // The spread adds the options that stateInList makes for this dossier. Among the states, the
    // condition accepts LIQUIDADA alone as a completed receipt.
    const done = await sign({
      title: receiptOf(terms, ordem),
      leave: () => toRemittances(props.navigation),
      // Sends the dossier's number and its step with the password, but no amount. The step comes
      // from the draft, so it has to match the dossier opened earlier in the flow.
      send: (password) => confirmarRecebimento({ ...dossier, codigoEtapaDossieCambio }, password),
      ...stateInList(numeroIdentificadorDossieCambio, (state) => state === EstadoRemessa.LIQUIDADA, RECEIPT_REFUSED),
    });
    // Without a completed signature, the customer stays on this screen and the flow isn't
    // finished.
    if (!done) return;
    // The money has already been accepted here, so a failure to load the summary must not look
    // like a failed receipt. That is why summaryOf swallows errors.
    const resumoScreenData = await summaryOf(numeroIdentificadorDossieCambio);
    finish('ResumoScreenCompraConfirmacao', {}, { resumoScreenData, terms, ordem });
  }

  // The lines for the rate, the value in reais and the VET get an empty text if the rate is 0 or
  // missing, and the IOF line if there is no tax. For the VET, 540000 cents of reais credited for
  // 100000 cents of dollars give 5.4.
  return (
    <ExchangePage
      heading="Receber remessa"
      progress={80}
      title="Confira antes de receber"
      footer={
        query.data && (
          <Button label={actionOf(receiptOf(query.data, ordem))} onPress={() => void receive(query.data as PurchaseTerms)} />
        )
      }
    >
      <Loaded shape="amount" query={query}>
        {(terms) => (
          <>
            <AmountHead amount={headOf(receiptOf(terms, ordem)).amount} text="entram na sua conta" />
            <Details
              title="Como chegamos a este valor"
              details={[
                { label: 'Valor enviado', value: inCurrency(terms.valorMoedaEstrangeira, terms.siglaMoeda) },
                ...fact(`Câmbio, 1 ${terms.siglaMoeda}`, terms.valorTaxaCambio ? writeRate(terms.valorTaxaCambio) : ''),
                ...fact('Valor em reais', terms.valorTaxaCambio ? inReais(terms.valorMoedaNacional) : ''),
                ...fact(`IOF de ${writePercent(terms.percentualIof)}`, terms.valorIof ? `− ${inReais(terms.valorIof)}` : ''),
                ...fact('VET', terms.valorTaxaCambio ? `${writeRate(effectiveRateOf(terms))} por ${terms.siglaMoeda}` : ''),
              ]}
            />
            <Details
              title="Origem"
              details={[
                { label: 'De', value: ordem.nomeRemetente },
                ...fact('País', ordem.nomePais),
                ...fact('Motivo', natureza?.textoFatoOperacionalCambioReduzido),
              ]}
            />
          </>
        )}
      </Loaded>
    </ExchangePage>
  );
}
