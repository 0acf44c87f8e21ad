/*
 * Plays the bank's side of asking for money: it offers the survey, hands out tokens and creates
 * requests. A token is obtained by a logged-in customer and kept with that account and user.
 * Creating a request looks both up by the token, so it needs no login at that moment. The tokens
 * live in the records of one bank, so a token from another bank is unknown.
 */
import { ratingsOf } from '@/base/shared/rating/sandbox';
import {
  type Account,
  ANY,
  answer,
  answerAnyone,
  type Bank,
  cents,
  drawQrCode,
  type MenuEntry,
  refuse,
  type User,
} from '@/sandbox';
import { addRequest, checkName, codeOf, linkOf, namedAccount, recordOf } from '../requests/sandbox';
import { createPaymentRequest, findResearch, obtainToken } from './operations';

/** With a token, this user can ask for money without a login. The account alone doesn't tell which of its holders that is. */
export const tokens = (bank: Bank) =>
  bank.records('pay-or-receive tokens', () => new Map<string, { account: Account; user: User }>());

const research = { researchId: 41, bannerText: 'O que você achou do Pagar ou receber?' };

export const answers = [
  answer(
    findResearch,
    ({ customer }) => (ratingsOf(customer).some((each) => each.researchId === research.researchId) ? {} : research),
    {
      fields: { mci: ANY },
    },
  ),
  answer(obtainToken, (visit) => {
    const { body, bank, customer, user } = visit;
    // A company has to send both pj and conta. Other customers can leave them out, as fetchToken
    // does when it sends no body for them.
    if (customer.mode === 'PJ' && !(body.pj && body.conta)) throw refuse(400, 'Requisição inválida: pj');
    const account = namedAccount(visit);
    const token = crypto.randomUUID();
    tokens(bank).set(token, { account, user });
    return { token, agencia: Number.parseInt(account.branch, 10), conta: Number.parseInt(account.number, 10) };
  }),
  answerAnyone(
    createPaymentRequest,
    async ({ body, bank }) => {
      const known = tokens(bank).get(body.token);
      if (!known) throw refuse(403, 'Entre na sua conta para criar a solicitação');
      // Written as a negation so that a missing amount is refused too, because undefined >= 0 is
      // false. Zero passes and creates a request with an open amount.
      if (!(body.valor >= 0)) throw refuse(422, 'Valor inválido');
      const { account, user } = known;
      const terms = { account, name: checkName(body.descricao), amount: cents(body.valor), takesSlips: body.indicadorBoleto };
      // Nobody is logged in here, so the request is added in the name of the user who obtained the
      // token.
      const request = bank.actAs(user, () => addRequest(bank, terms));
      const { id, nome, data, valor } = recordOf(request);
      return { id, nome, data, valor, link: linkOf(request), qrCode: await drawQrCode(codeOf(request)) };
    },
    { fields: { token: ANY, valor: ANY, descricao: ANY, indicadorBoleto: ANY } },
  ),
];

export const pilots = ['PAGAR_RECEBER_PJ_NAO_LOGADO'];

export const menu: MenuEntry[] = [
  { group: 'Pagamentos', place: 40, text: 'Pagar ou receber', screen: 'PayOrReceiveInitial', kinds: ['PF', 'YOUTH', 'PJ'] },
];
