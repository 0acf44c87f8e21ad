/*
 * Plays the bank's side of requests: it lists what a customer owes, lets guardians decline, and
 * tells a young customer which guardians can be asked. Requests aren't stored separately but
 * derived from the sandbox's charges on each call, so a payment or refusal shows up in the next
 * answer. Declining marks the charge itself and then notifies the dependant. The file also
 * registers the feature's pilots, link operation and menu entries.
 */
import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type Customer,
  type FeatureSandbox,
  hasAccount,
  LINK_PAGE,
  type MenuEntry,
  type Party,
  reais,
  refuse,
  type User,
} from '@/sandbox';
import { CHARGE_STATE } from '../charges/operations';
import { type Charge, charges, checkPayable, isOnItsWay, lastDayOf, paymentsOf, stateOf } from '../charges/record/sandbox';
import { payments } from '../shared/sandbox';
import { DATES } from '../shared/tables';
import { REQUEST_OPERATION, REQUEST_PAGE } from './link';
import { tellDependant } from './notice/sandbox';
import {
  declineRequest,
  getRequestsReceived,
  listaAgenciaContaPushCadastrado,
  listResponsibles,
  NO_DUE_DATE,
  type ReceivedRequest,
  STILL_OPEN,
} from './operations';

/** Charges by other customers of this bank, newest first. */
const owedBy = (bank: Bank, { document }: Party) =>
  charges(bank)
    .filter(({ payee, debtor }) => payee.account && debtor?.document === document)
    .reverse();

/**
 * Whether this customer has nothing left to pay. The charge can still be active: it may accept several payments, or the payment is
 * on its way.
 */
const isSettledBy = (bank: Bank, customer: Customer, charge: Charge) =>
  [...paymentsOf(charge), ...charge.payments.filter(isOnItsWay)].some(({ endToEndId }) =>
    hasAccount(customer, payments(bank).get(endToEndId)?.from),
  );

/**
 * Guardians are compared as objects, not by document. A payee without an account here gives
 * undefined, which counts as no.
 */
const isOfDependant = ({ payee }: Charge, user: User) => payee.account?.owner.guardians.includes(user) === true;

/**
 * Describes a charge as this user sees it: the same charge is a dependant's request for a guardian
 * and an ordinary one for others.
 */
function requestOf(bank: Bank, charge: Charge, user: User): ReceivedRequest {
  const { payee, due, expiresAt } = charge;
  // A due date decides the last day, otherwise the expiry does. With neither, the request is sent
  // as valid until 9999-12-31.
  const lastDay = due ? lastDayOf(due) : expiresAt;
  return {
    codigoIdentificadorSolicitacao: charge.id,
    codigoClienteSolicitante: Number(bank.findParty(payee.document)?.mci),
    nomeSolicitante: payee.name,
    valorSolicitacao: reais(charge.amount),
    textoSolicitacao: charge.name,
    dataVencimentoSolicitacao: due ? DateUtil.format(due.day, 'YYYY-MM-DD') : NO_DUE_DATE,
    dataFimVigenciaSolicitacao: lastDay ? DateUtil.format(lastDay, 'YYYY-MM-DD') : '9999-12-31',
    timestampExpiracao: expiresAt && DateUtil.format(expiresAt, DATES.TIMESTAMP),
    indicadorSolicitacaoDependente: isOfDependant(charge, user) ? 'S' : 'N',
  };
}

/**
 * Kept small: three open charges already need a second page.
 */
const PAGE = 2;

export const answers: Answer[] = [
  answer(
    getRequestsReceived,
    ({ body: { numeroUltimaSolicitacaoPagador: last }, bank, asker, customer, user }) => {
      // `last` is the id the previous page ended with, and 0 starts at the top. With open charges
      // 9, 7 and 4, the first page holds 9 and 7 and says "S"; asking again with 7 returns 4 and
      // "N". This needs ids that fall along the list.
      const left = owedBy(bank, asker).filter(
        (charge) =>
          stateOf(bank, charge) === CHARGE_STATE.ACTIVE &&
          !isSettledBy(bank, customer, charge) &&
          (last === 0 || charge.id < last),
      );
      const page = left.slice(0, PAGE);
      return {
        indicadorContinuidadePesquisa: left.length > PAGE ? 'S' : 'N',
        numeroUltimaSolicitacaoPagador: page.at(-1)?.id,
        listaSolicitacaoPagador: page.map((charge) => requestOf(bank, charge, user)),
      };
    },
    { fields: { codigoEstadoSolicitacao: STILL_OPEN, numeroUltimaSolicitacaoPagador: ANY } },
  ),
  answer(declineRequest, ({ body, bank, asker, user }) => {
    // Only charges owed by the asker are searched. An unknown id and a charge that isn't a
    // dependant's get the same answer, so the reply doesn't reveal which it was.
    const charge = owedBy(bank, asker).find(({ id }) => id === Number(body.codigoIdentificadorSolicitacao));
    if (!charge || !isOfDependant(charge, user)) throw refuse(404, 'Pedido não localizado');
    // Declining again succeeds without sending the dependant a second notice.
    if (charge.isDeclined) return;
    // Has to run before the change, so that a charge it refuses stays as it was and nobody is
    // notified.
    checkPayable(bank, charge);
    charge.isDeclined = true;
    tellDependant(bank, charge, asker);
  }),
  answer(listResponsibles, ({ customer }) => ({
    listaResponsavel: customer.guardians.map(({ mci, name, cpf }) => ({
      codigoClienteVinculo: Number(mci),
      nomeCliente: name.toUpperCase(),
      numeroCpf: Number(cpf),
    })),
  })),
  answer(listaAgenciaContaPushCadastrado, ({ body, bank, customer }) => {
    // Only the customer's own guardians are searched, so the number of any other customer ends in
    // the 404 below.
    const guardian = customer.guardians.find(({ mci }) => Number(mci) === body.codigoClienteVinculoDevedor);
    const known = bank.findCustomer(guardian?.cpf);
    if (!known) throw refuse(404, 'Responsável não localizado');
    // Counts the guardian's accounts, not the asking customer's. The count is 0 as long as the
    // guardian has no released phone.
    return { quantidadeOcorrencia: bank.actAs(guardian, () => (known.hasReleasedPhone ? known.accounts.length : 0)) };
  }),
];

export const pilots = ['PIX_COBRANCAS_RECEBIDAS', 'PIX_ALERTA_JOVEM_PUSH_RESPONSAVEL'];

/**
 * The address of the page that shared links open.
 */
export const parameters = { [REQUEST_PAGE]: LINK_PAGE };

/**
 * Where a shared link leads: the request's details in the Pix bundle, after the login.
 */
export const operations: FeatureSandbox['operations'] = [
  {
    opr: REQUEST_OPERATION,
    rn: true,
    targetBundle: BUNDLES.PIX,
    target: 'PixRequestMoneyDetailsReceivement',
    loginRequired: true,
    checkAuthorization: true,
  },
];

/**
 * Asking for money is limited to young customers. The list has no such limit.
 */
export const menu: MenuEntry[] = [
  { group: 'Pix', place: 42, text: 'Pedir dinheiro', screen: 'PixRequestMoney', kinds: ['YOUTH'] },
  {
    group: 'Pix',
    place: 44,
    text: 'Cobranças recebidas',
    screen: 'PixReceivedRequests',
    description: 'O que pediram para você pagar',
  },
];
