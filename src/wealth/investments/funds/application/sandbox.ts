/*
 * Plays the bank for fund orders in the sandbox. A check keeps a Request together with a carryOut
 * closure, which a later call runs. Signed orders are carried out by confirmFundRequest, while
 * external ones wait until their charge is paid and onPaid runs the closure. The movement is
 * stored in `done`, from which the records are completed. Requests are found by the number given
 * out at the check, so the check has to come first.
 */
import { issueCharge } from '@/payments/checkout/register/sandbox';
import { ANY, answer, type Customer, cents, type HoldingMovement, investing, reais, refuse, wireDay } from '@/sandbox';
import { applyAll, checkPurchases } from '../../order/sandbox';
import { positionIn } from '../../portfolio/sandbox';
import {
  confirmFundRequest,
  confirmPaymentOpenBanking,
  type FundRequest,
  findFundRequest,
  sendSolicitationNumberPaymentOpenBankingV1,
  validateInvestment,
  validateOpenBankingV1,
  validateRedemptionFund,
} from '../operations';
import { closingTimeOf, findFund } from '../sandbox';

/** An order to invest or redeem, from the time it is checked. Its number is its position in the list, starting at one. */
interface Request {
  name: string;
  amount: number;
  /**
   * Set at the check for redemptions and absent for investments. Once the order is done, the date
   * of the movement replaces it in the record.
   */
  due?: Date;
  /** What the bank keeps if it's redeemed today. */
  tax?: number;
  /** Paid through the checkout instead of being signed. */
  isExternal?: boolean;
  /**
   * Missing until a payment number is asked for. confirmPaymentOpenBanking finds the request by
   * it.
   */
  charge?: number;
  /**
   * Executes the order and returns its movement. The caller must store that in `done`, or a
   * repeated confirmation would execute it again.
   */
  carryOut(): HoldingMovement | undefined;
  done?: HoldingMovement;
}

/**
 * Requests may only be appended. Removing one would shift those after it and change the numbers
 * already given out.
 */
const requestsOf = ({ interim }: Customer) => interim('fund requests', (): Request[] => []);

function findRequest(customer: Customer, number: number): Request {
  // Number 1 is found at index 0. Zero or a number past the end finds nothing and is refused with
  // 404.
  const request = requestsOf(customer)[number - 1];
  if (!request) throw refuse(404, 'Solicitação não encontrada');
  return request;
}

function recordOf(customer: Customer, request: Request): FundRequest {
  const { amount, done } = request;
  // The customer may have signed it on a later day than they began.
  const { due, tax } = done ?? request;
  // indexOf compares by identity, so this needs the very object that is in the list. A copy would
  // be reported as number 0.
  return {
    numeroSolicitacao: requestsOf(customer).indexOf(request) + 1,
    valor: reais(amount),
    dataCredito: due && wireDay(due),
    valorImposto: tax === undefined ? undefined : reais(tax),
    numeroDocumento: done?.number,
    dataMovimento: done && wireDay(done.date),
  };
}

function keep(customer: Customer, request: Request): FundRequest {
  // Pushing comes first, because recordOf finds the number by looking in the list. The first
  // request kept gets 1.
  requestsOf(customer).push(request);
  return recordOf(customer, request);
}

const NOTIFICATION = { tipoNotificacao: 1, numeroSequencialNotificacao: 1 };

export const answers = [
  answer(
    validateInvestment,
    ({ body, customer, account, bank }) => {
      const purchase = { product: findFund(body.codigoFundo), amount: cents(body.valor) };
      checkPurchases(bank, account, [purchase]);
      const carryOut = () => applyAll(bank, account, [purchase])[0].movements.at(-1);
      return keep(customer, { name: purchase.product.name, amount: purchase.amount, carryOut });
    },
    { fields: { codigoFundo: ANY, valor: ANY } },
  ),
  answer(
    validateRedemptionFund,
    ({ body, customer, account, bank }) => {
      const product = findFund(body.codigoFundo);
      // A total redemption takes what is available at the check and ignores the amount sent. The
      // closures below keep using this amount.
      const amount = body.indicadorResgateTotal === 'S' ? positionIn(customer, product.code).available : cents(body.valor);
      const taxToday = () => investing.checkRedemption({ product, account, amount }).taxOn(amount);
      const tax = taxToday();
      const due = investing.paidOutOn(product, bank.clock.now());
      const carryOut = () => {
        // The tax is worked out again when the order is signed. If it was 12.00 at the check and
        // is 10.00 now, the order is refused, because the customer agreed to other figures.
        if (taxToday() !== tax) throw refuse(422, 'O imposto mudou', { providencia: 'Volte e confira o resgate.' });
        return bank.redeem({ product, account, amount });
      };
      return keep(customer, { name: product.name, amount, due, tax, carryOut });
    },
    { fields: { codigoFundo: ANY, valor: ANY, indicadorResgateTotal: ANY } },
  ),
  answer(confirmFundRequest, ({ body, customer }) => {
    const request = findRequest(customer, body.numeroSolicitacao);
    // An external order is carried out by its payment. Confirming it here would invest money that
    // hasn't arrived.
    if (request.isExternal) throw refuse(422, 'Esta aplicação é paga em outra instituição');
    // A second confirmation finds `done` filled and returns the same movement without carrying out
    // the order again.
    request.done ??= request.carryOut();
    return recordOf(customer, request);
  }),
  answer(findFundRequest, ({ body, customer }) => recordOf(customer, findRequest(customer, body.numeroSolicitacao))),
  answer(
    validateOpenBankingV1,
    ({ body, customer, account, bank }) => {
      const [product, amount] = [findFund(body.fundoOptado), cents(body.valor)];
      if (!closingTimeOf(product)) throw refuse(422, 'Este fundo não aceita pagamento de outra instituição');
      checkPurchases(bank, account, [{ product, amount }], true);
      const carryOut = () => bank.invest({ product, account, amount, isPaidElsewhere: true }).movements.at(-1);
      // The flag keeps confirmFundRequest away from this order. Its number goes back to the app as
      // `numeroSolicitacaoAplicacao`.
      const { numeroSolicitacao } = keep(customer, { name: product.name, amount, isExternal: true, carryOut });
      return { valor: body.valor, numeroSolicitacaoAplicacao: numeroSolicitacao, ...NOTIFICATION };
    },
    {
      fields: {
        data: ANY,
        fundoOptado: ANY,
        valor: ANY,
        codigoProdutoAtivo: 352,
        codigoModalidadeAtivo: ANY,
        textoSubModalidadeAtivo: ANY,
      },
    },
  ),
  answer(
    sendSolicitationNumberPaymentOpenBankingV1,
    ({ body, customer, account, bank }) => {
      const request = findRequest(customer, body.solicitacaoPagamento);
      // Asking again for the same order returns the charge already issued, so the customer doesn't
      // end up with two to pay.
      request.charge ??= issueCharge(bank, {
        // The money first arrives in the customer's account, and is invested from there.
        receiver: { name: 'Kovara Fundos', document: '04123001000190', account },
        receivedAs: 'Pix recebido',
        name: `Aplicação em ${request.name}`,
        amount: request.amount,
        kinds: ['OPB'],
        isSingle: true,
        onPaid() {
          // Filling `done` here is what lets confirmPaymentOpenBanking succeed. Until then it
          // refuses.
          request.done = request.carryOut();
        },
      }).number;
      return { numeroSolicitacaoPagamento: request.charge };
    },
    { fields: { fundoOptado: ANY, solicitacaoPagamento: ANY, ...NOTIFICATION } },
  ),
  answer(confirmPaymentOpenBanking, ({ body, customer }) => {
    // The app sends the number of the charge here, not the position in the list, so findRequest
    // wouldn't do.
    const request = requestsOf(customer).find(({ charge }) => charge === body.numeroSolicitacaoPagamento);
    // An unknown charge and one that is still unpaid are refused alike.
    if (!request?.done) throw refuse(422, 'O pagamento ainda não chegou');
    return { ...recordOf(customer, request), nomeReduzidoFundo: request.name };
  }),
];
