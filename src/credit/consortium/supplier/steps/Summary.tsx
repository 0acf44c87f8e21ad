/*
 * Shows the whole purchase for a last check, then has the payment signed and sent to the bank. One
 * movement feeds the amount at the top, the button and the signing step, so they agree with each
 * other. After a successful signature the journey finishes on the success screen and the draft is
 * dropped.
 */
import { inReais, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { streetOf } from '@/journeys/address/delivery';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../../../shared/CreditPage';
import { sellerFacts } from '../../../shared/seller/seller';
import { assetName } from '../../quotas/quota';
import { forgetPayment, supplierFlow } from '../flow';
import { loadPayments } from '../follow-up/payments';
import { insertPayment, wrapRequestInput } from '../operations';
import { creditLetterUsedList, isSameRequest, paidByLetters, requestOf } from '../request';

/**
 * The fixed answer that the last callback of newIn returns. It holds no details of the payment
 * that was found.
 */
const REGISTERED = { indicadorRegistroSolicitacaoPagamento: 'S' };

export default function CreditLetterSummary(props: FlowProps) {
  const { id, draft, finish } = useFlow(supplierFlow, props);
  const { seller, address } = draft;
  // The amount is the part paid by the letters and not the price, because the entrance goes
  // straight from the customer to the seller.
  const movement: Movement = { does: 'pay', amount: paidByLetters(draft), payee: seller?.name };

  async function request() {
    // Built once, so that the request sent and the one compared with the bank's payments are the
    // same, even if the draft changes during signing.
    const asked = requestOf(draft);
    const done = await sign({
      title: movement,
      text: `${seller?.name} recebe da sua carta de crédito.`,
      // Leaving ends on the list of payments instead of the success screen, and this path doesn't
      // call forgetPayment.
      leave: () => finish('CreditLetterPayments'),
      // The password comes from the signing step and goes beside the request, not inside it. It is
      // not stored in the draft.
      send: (password) => insertPayment(wrapRequestInput(asked), password),
      // The bank may have refused the same payment before.
      ...newIn(
        loadPayments,
        ({ numeroSolicitacao }) => numeroSolicitacao,
        (payment) => isSameRequest(payment, asked),
        () => REGISTERED,
      ),
    });
    // Without a result the customer stays on the summary with the draft intact.
    if (!done) return;
    finish('CreditLetterSuccess');
    // Must come last. This screen draws itself from the draft, so the journey has to move on
    // before the draft is forgotten.
    forgetPayment(id);
  }

  return (
    <CreditPage heading="Confira o pagamento" footer={<Button label={actionOf(movement)} onPress={() => void request()} />}>
      <AmountHead {...headOf(movement)} />
      <Details
        title="Compra"
        details={[
          ...fact('Finalidade', draft.purpose.nomeTipoPagamento),
          ...fact('Bem', draft.assetName),
          ...fact('Valor do bem', writeMoney(draft.assetValue)),
          ...fact('Entrada', draft.entrance > 0 && writeMoney(draft.entrance)),
          ...fact('Endereço', address && streetOf({ textoLogradouro: address.txLgrS, textoComplemento: address.txCmptS })),
          ...fact('Documentos', String(requestOf(draft).listaDocumento.length)),
        ]}
      />
      <Details
        title="Cartas de crédito"
        details={creditLetterUsedList(draft).map((letter) => ({
          label: `${assetName(letter)}, carta ${letter.numeroAutorizacaoFaturamento}`,
          value: inReais(letter.valorUtilizado),
        }))}
      />
      <Details title="Quem recebe" details={seller ? sellerFacts(seller) : []} />
    </CreditPage>
  );
}
