/*
 * Plays the bank for the payer of a request. All three answers find the request with `payable`,
 * which refuses unknown and archived ones. The first describes the request, the second issues a
 * slip or returns an open one, and the third calculates the price for each usable card. They work
 * on the shared `bank`, so a slip issued here is found again by the next call.
 */
import { BASE_BUNDLE } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { maskDocument } from '@/pix/shared/sandbox';
import {
  ANY,
  answer,
  type Bank,
  cents,
  drawPdf,
  type FeatureSandbox,
  formatCents,
  hasAccount,
  offeredCards,
  refuse,
} from '@/sandbox';
import { billDocument } from '../../../bills/sandbox';
import { withSurcharge } from '../../payer/sandbox';
import { checkPayment, noteSlip } from '../../register/sandbox';
import { PAYMENT_TYPE } from '../../shared/codes';
import { codeOf, linkOf, type Request, requests } from '../requests/sandbox';
import { findRequestToPay, INVALID_REQUEST, issueRequestSlip, listConfirmTransferCardToAccount } from './operations';

const SLIP_DAYS = 3;

/**
 * Finds a request by its id, the text of its QR code or its link. The id may be text, so "12"
 * finds request 12. A missing id becomes NaN, which equals no id, and leaves the search to
 * `qrcode`.
 */
function payable(bank: Bank, id?: number | string, qrcode = ''): Request {
  const request = requests(bank).find((each) => each.id === Number(id) || [codeOf(each), linkOf(each)].includes(qrcode));
  if (!request) throw refuse(422, INVALID_REQUEST);
  if (request.charge.isDeleted) throw refuse(422, 'Esta solicitação foi arquivada e não recebe mais pagamentos');
  return request;
}

/**
 * The same constants that `retrieveCardOption` sends, so change them together. `given` names the
 * fields that differ between payments.
 */
const fixed = { dataTransferencia: '0000000', quantidadeParcelas: 1, opcaoData: 1, tipoCartao: 1, prazo: 0 };
const given = {
  dependenciaDestino: ANY,
  numeroContratoDestino: ANY,
  valor: ANY,
  listaCartoes: ANY,
  dataCriacao: ANY,
  identificadorTrans: ANY,
};

export const answers = [
  answer(findRequestToPay, ({ body, bank, customer }) => {
    const request = payable(bank, body.paymentID, body.qrcode);
    const { id, charge, account } = request;
    // Nobody can pay into their own account this way.
    if (hasAccount(customer, account))
      throw refuse(422, 'Esta solicitação é sua', { providencia: 'Envie o link a quem vai pagar.' });
    const { name, document } = charge.receiver;
    // `paymentType` is 1 if the request was found by the text of its QR code, and 2 if by link or
    // id. The `sequential` is the request's id, which comes back later as `identificadorTrans`.
    return {
      value: String(charge.amount),
      transactionInfo: {
        paymentType: body.qrcode === codeOf(request) ? 1 : 2,
        qrcode: codeOf(request),
        paymentID: id,
        transactionName: charge.name,
      },
      dstClientInfo: {
        agency: account.branch,
        account: account.number,
        name,
        photo: account.owner.users.find(({ cpf }) => cpf === document)?.photo,
        bank: 'Kovara',
        identifier: maskDocument(document),
      },
      identifier: { date: DateUtil.format(charge.createdAt, 'YYYYMMDD'), sequential: id },
      numeroSolicitacaoPagamento: charge.number,
      indicadorBoleto: request.takesSlips,
    };
  }),
  answer(
    issueRequestSlip,
    async ({ body, bank, asker, customer }) => {
      const { charge, takesSlips, slips } = payable(bank, body.paymentID);
      if (!takesSlips) throw refuse(422, 'Esta solicitação não aceita boleto');
      // The amount arrives in reais, so 150 becomes 15000 cents before it is checked. What
      // `checkPayment` returns is the amount of the slip.
      const amount = checkPayment(bank, { charge, kind: PAYMENT_TYPE.DEBITO, amount: cents(body.valor) });
      // The same person gets the same slip again while it is open. Another amount, or a slip that
      // is no longer open, leads to a new one.
      let slip = slips.find(
        (each) => each.debtor?.document === asker.document && each.amount === amount && each.state === 'open',
      );
      if (!slip) {
        slip = bank.slips.issue({
          issuer: charge.receiver,
          payer: customer,
          debtor: asker,
          amount,
          due: DateUtil.addDays(bank.clock.now(), SLIP_DAYS),
          // Connects a later payment of the slip with the charge of this request.
          onPaid: (paid) => noteSlip(bank, charge, paid),
        });
        // Without this, the search above wouldn't find the slip next time and would issue a second
        // one.
        slips.push(slip);
      }
      return { arquivoBase64: await drawPdf(billDocument(slip, bank.clock.now())) };
    },
    { fields: { paymentID: ANY, valor: ANY } },
  ),
  answer(
    listConfirmTransferCardToAccount,
    ({ body, bank, customer }) => {
      const { charge, account } = payable(bank, body.identificadorTrans);
      if (body.numeroContratoDestino !== account.number) throw refuse(422, 'Conta de destino inválida');
      // Already in cents, unlike the amount for a slip.
      const amount = Number(body.valor);
      // Keeps the cards that the bank offers and the app has also sent.
      const cards = offeredCards({ bank, customer }).filter(({ number }) => body.listaCartoes.includes(number));
      if (cards.length === 0) throw refuse(422, 'Você não tem um cartão de crédito que possa ser usado agora');
      // `fillOptionCard` checks the second parameter, so `valor` has to stay in second place.
      const list = cards.map(({ number }) => ({
        parametros: [
          { chave: 'numeroCartao', valor: number },
          { chave: 'valor', valor: String(withSurcharge(charge, amount)) },
          {
            chave: 'textoAjuda',
            valor: `${charge.receiver.name} recebe R$ ${formatCents(amount)} na hora. A diferença é a tarifa do cartão.`,
          },
          { chave: 'tokenTransacional', valor: crypto.randomUUID() },
        ],
      }));
      return { list };
    },
    { fields: { ...fixed, ...given } },
  ),
];

export const operations: FeatureSandbox['operations'] = [
  { opr: 'PG', rn: true, target: 'PayOrReceiveCheckout', targetBundle: BASE_BUNDLE, loginRequired: true },
];

/**
 * Must equal `PAY_OR_RECEIVE_CREDIT_CARD`, which decides whether the card row is shown.
 */
export const pilots = ['PAGAR_RECEBER_CARTAO'];
