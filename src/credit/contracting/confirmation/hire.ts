import { passGate } from '@/core/authorisation';
import { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { optional, orFailure } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { choose } from '@/journeys/asking/choose';
import type { Movement } from '@/journeys/movement/movement';
import type { Done } from '@/journeys/order/ending';
import { newIn } from '@/journeys/order/newIn';
import { type Order, order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { maskPhone } from '@/journeys/sms-code/maskPhone';
import { run } from '@/journeys/task/run';
import { getOperationDetails, listCreditOperations } from '../../contracts/operations';
import {
  confirmOperationSmsCodeStep1,
  confirmOperationSmsCodeStep2,
  confirmOperationSmsCodeStep3,
  type Inclusion,
} from '../back-end/operations';
import { type Contract, type Draft, lineOf } from '../draft';
import { askCode, type CodeHints, RESEND } from './askCode';

/** Finds the new loan in the customer's list, which only tells its amount with taxes and insurance. */
const loanMade = (draft: Draft, { title }: Hiring) =>
  newIn(
    async () => (await listCreditOperations()).listaOperacao ?? [],
    ({ numeroContratoOperacao }) => numeroContratoOperacao,
    async ({ numeroContratoOperacao, codigoLinhaCredito, quantidadeParcelaContrato: count }) =>
      codigoLinhaCredito === lineOf(draft).codigoLinhaCredito &&
      count === (draft.deadline?.quantidadeParcela ?? count) &&
      Money.cents((await getOperationDetails({ numeroContratoOperacao })).valorSolicitado) === title.amount,
  );

/** Only the list of loans is sure to tell the contract's number, and whether it's still a proposal. */
async function withState(done: Done<Contract> | undefined, find: () => Promise<Contract | undefined>) {
  if (!done || (done.answer.numeroContratoOperacao && done.answer.indicadorProposta)) return done;
  const made = await run(() => orFailure(find()));
  return { ...done, answer: { ...made?.data, ...done.answer } };
}

/** The newer back end puts the receipt into the summary instead. */
async function withReceipt(done: Done<Contract> | undefined, draft: Draft): Promise<Done<Contract> | undefined> {
  if (!done || done.answer.base64Comprovante || !draft.backEnd.isCloud) return done;
  const summary = await run(() => optional(draft.backEnd.summary(draft)));
  return { ...done, answer: { ...done.answer, base64Comprovante: summary?.base64Comprovante } };
}

/** `leave` leads to the customer's loans. */
type Hiring = Pick<Order<unknown>, 'leave'> & { title: Movement; text?: string };

export async function hireWithPassword(draft: Draft, hiring: Hiring): Promise<Done<Contract> | undefined> {
  const { prepare, lookUp } = loanMade(draft, hiring);
  let before = {};
  const find = () => lookUp(before);
  const done = await sign({
    ...hiring,
    async prepare() {
      const [send, known] = await Promise.all([draft.backEnd.prepare(draft), prepare()]);
      before = known;
      return { ...known, send };
    },
    send: (password, { send }) => send(password),
    lookUp: find,
  });
  return withReceipt(await withState(done, find), draft);
}

/** Returns false if no code was sent. The customer has then seen a message or hasn't chosen a phone. */
async function sendCode(params: Inclusion): Promise<boolean> {
  const isSent = await run(async () => {
    const phones = (await confirmOperationSmsCodeStep1(params)).info?.telefones ?? [];
    if (phones.length === 0)
      throw new KovError('Você não tem celular cadastrado. Cadastre um em "Meu cadastro" para receber o código.');
    const options = phones.map(({ telefone }) => ({ label: maskPhone(telefone) || telefone, value: telefone }));
    const telefone =
      phones.length > 1 ? await choose({ title: 'Para qual celular enviamos o código?', options }) : phones[0].telefone;
    if (!telefone) return false;
    await confirmOperationSmsCodeStep2({ ...params, telefone });
    return true;
  });
  return isSent === true;
}

/**
 * Signs with a code by SMS instead of the password. The sheet opens again after a wrong code or when a new SMS has been
 * requested.
 */
export async function hireWithCode(draft: Draft, hiring: Hiring): Promise<Done<Contract> | undefined> {
  // Phones that may not sign with the account's password may not sign with a code either.
  if (!KovUser.isNaoCorrentista() && !(await passGate(KovNavigation.navigation?.navigate))) return undefined;
  const { prepare, lookUp } = loanMade(draft, hiring);
  const [params, before = {}] = (await run(() => Promise.all([draft.backEnd.smsParams?.(draft), prepare()]))) ?? [];
  if (!params || !(await sendCode(params))) return undefined;
  const find = () => lookUp(before);

  let news: CodeHints = {};
  for (;;) {
    const typed = await askCode(news);
    // The customer stays on the summary, because the password still works there.
    if (typed === undefined) return undefined;
    if (typed === RESEND) {
      news = { hint: (await sendCode(params)) ? 'Código SMS enviado!' : undefined };
      continue;
    }
    news = {};
    const done = await order({
      ...hiring,
      prepare: async () => before,
      send: () => confirmOperationSmsCodeStep3({ ...params, codigoValidacao: typed }),
      lookUp: find,
      tell(refusal) {
        news = { error: refusal.message };
      },
    });
    if (news.error === undefined) return withState(done, find);
  }
}
