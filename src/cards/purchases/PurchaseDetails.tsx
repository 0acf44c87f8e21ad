/*
 * Shows one purchase from an invoice and what the customer can do about it. The invoice's data
 * fills the title, amount and facts immediately, while `loadReceipt` fetches the receipt and
 * builds the purchase that `InstalmentPlan` works with. The receipt also decides whether the
 * screen offers a dispute, shows the protocol of an earlier one or explains why there is none.
 * Without a receipt, the instalments and the dispute remain available.
 */
import { DateUtil, daysBetween } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { inReais, isNo } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { BASE_1_TRANSACTION, getPurchaseLineTexts, isForeign, type Transaction } from '../invoices/model';
import { InstalmentPlan, type PlanParams } from './instalments/InstalmentPlan';
import { type PurchaseReceipt, requestTransactionReceipt } from './operations';
import { buildPurchaseFromReceipt, DISPUTABLE_DAYS, dayOf, prepareTransactionReceiptRequest, writeMoment } from './receipt';

/** The older invoice screen passes the purchase as `data`, the newer one as `invoice`. */
type Props = ScreenProps<({ data: Transaction } | { invoice: Transaction }) & PlanParams & { numeroContaCartao?: number }>;

/** The bank doesn't have a receipt of every purchase, and instalments and disputes don't need it. */
async function loadReceipt(transaction: Transaction) {
  // The request is kept in a variable because its fields are also merged into the purchase below.
  const request = prepareTransactionReceiptRequest(transaction);
  const receipt = await optional(requestTransactionReceipt(request));
  const { textoMovimentoContaCartao = '', valorTransacaoReal } = transaction;
  // Without a receipt, the invoice's own text and amount take its place, so a purchase is built
  // either way.
  const known = receipt ?? { textoHistoricoTransacao: textoMovimentoContaCartao, valorTransacao: valorTransacaoReal };
  // The request is spread last, so its fields win over fields of the same name in the transaction.
  // The receipt itself is returned too, because the screen must know whether there was one.
  return { receipt, purchase: buildPurchaseFromReceipt({ ...transaction, ...request }, known) };
}

function tellNotHere(purchase: Transaction) {
  // The count runs up to the server's time, so a wrong clock on the device doesn't change the
  // answer. A purchase exactly `DISPUTABLE_DAYS` old is already too late.
  const isTooLate = daysBetween(DateUtil.newDate(dayOf(purchase, '/')), KovUser.serverNow()) >= DISPUTABLE_DAYS;
  const why = isTooLate ? 'O prazo para contestar compras deste dia acabou.' : 'Este lançamento não é contestado aqui.';
  return `${why} Se foi uma compra, peça a devolução a quem recebeu. Se não foi você que pagou, bloqueie o cartão e fale com o atendimento.`;
}

/** Unless the bank says no, the customer can try. It decides about each dispute anyway. */
const mayDispute = ({ indicadorContestarCompras, numeroProtocolo }: Partial<PurchaseReceipt> = {}) =>
  !isNo(indicadorContestarCompras) && !numeroProtocolo;

/** One purchase. The data from the invoice is shown at once, the possible actions when the receipt has loaded. */
export default function PurchaseDetails({ navigation, route: { params } }: Props) {
  const transaction = 'data' in params ? params.data : params.invoice;
  const { codigoAprovacaoTransacao, quantidadePontoTransacao: points, nomeModalidade = 'Cartão', finalCartao } = transaction;
  const query = useAnswer(loadReceipt, transaction);
  // With `||`, an amount of 0 in reais also gives way to the movement's amount, not just a missing
  // one.
  const amount = transaction.valorTransacaoReal || transaction.valorMovimentoContaCartao;
  // This affects the explanation below: entries of zero or less get no note on why they can't be
  // disputed.
  const isCharge = amount > 0;
  // A missing count becomes NaN, which isn't greater than 1, so the purchase is treated as a
  // single payment.
  const isInInstalments = Number(transaction.quantidadeParcelaTransacao) > 1;
  // Conditions pass false instead of a text where a fact doesn't apply. `Boolean(points)` does
  // this for 0 points, which `String` would turn into the text "0".
  const facts = [
    ...fact('Data', writeMoment(transaction)),
    ...fact('Situação', transaction.codigoTipoTransacao === BASE_1_TRANSACTION && 'Em processamento'),
    ...fact('Valor original', isForeign(transaction) && getPurchaseLineTexts(transaction, '').subtitle),
    ...fact('Cartão', finalCartao ? `${nomeModalidade} final ${finalCartao}` : nomeModalidade),
    ...fact('Pago com', query.data?.receipt?.textoFormaPagamento),
    // The invoice only contains one instalment.
    ...fact(isInInstalments ? 'Pontos desta parcela' : 'Pontos', Boolean(points) && String(points)),
    ...fact('Autorização', codigoAprovacaoTransacao),
  ];
  // A protocol number replaces both the dispute row and the refusal note, even if the receipt says
  // no. A `cardModality` from the route wins over the transaction's name because `params` is
  // spread last.
  return (
    <ScreenContainer header="Detalhes da compra">
      <Title size="small">{transaction.textoMovimentoContaCartao ?? 'Compra'}</Title>
      <Title size="display">{inReais(amount)}</Title>
      <Details details={facts} />
      <Loaded query={query} what="os detalhes desta compra">
        {({ receipt, purchase }) => (
          <>
            {!receipt && <NotLoaded what="o comprovante desta compra" />}
            {receipt?.numeroProtocolo && <Note>{`Você contestou esta compra. Protocolo ${receipt.numeroProtocolo}.`}</Note>}
            {isInInstalments && (
              <InstalmentPlan
                purchase={purchase}
                navigation={navigation}
                params={{ cardModality: transaction.nomeModalidade, ...params }}
              />
            )}
            {isCharge && isNo(receipt?.indicadorContestarCompras) && !receipt?.numeroProtocolo && (
              <Note>{tellNotHere(transaction)}</Note>
            )}
            {mayDispute(receipt) && (
              <CardRows>
                <NavigationLine
                  prefixIconProps={{ name: 'payment-attention' }}
                  label="Contestar compra"
                  description="Não reconheço ou tive um problema"
                  onPress={() => navigation.navigate('ContestationMotive', { transaction })}
                />
              </CardRows>
            )}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
