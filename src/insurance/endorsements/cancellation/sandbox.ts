/*
 * Plays the insurer for the cancellation operations, with the customers and policies of the
 * sandbox. One route goes from the list of reasons to cancelInsurance; the other validates a
 * change, explains it and includes it by its code. On both, offerOf notes the refund that the
 * customer is shown, and cancel later hands the recalculated amount to checkTold under the same
 * key. An open claim blocks both routes.
 */
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import {
  type Account,
  ANY,
  type Answer,
  accountName,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  checkTold,
  dayText,
  noteTold,
  type Policy,
  type PremiumRefund,
  receiverOf,
  refundOf,
  refuse,
  writeMoney,
} from '@/sandbox';
import { findPaidPolicy } from '../../policies/sandbox';
import { hasOpenClaim, hasVisit } from '../../requests/sandbox';
import { done } from '../sandbox';
import {
  cancelInsurance,
  fetchCancellationReasons,
  fetchContractChassis,
  fetchEndorsementTexts,
  includeEndorsement,
  validateEndorsement,
} from './operations';

const REASONS = ['Não preciso mais do seguro', 'Encontrei um preço melhor', 'Não gostei do atendimento', 'Outro motivo'];

const CLAIM_FIRST = {
  title: 'A seguradora ainda analisa um sinistro deste seguro',
  advice: 'Veja em “Pedidos e alterações” o que falta, e espere a decisão.',
};

/** The unused premium comes back, so the insurer first has to know what it pays for. */
export function checkNoClaim(policy: Policy) {
  if (hasOpenClaim(policy)) throw refuse(422, CLAIM_FIRST.title, { providencia: CLAIM_FIRST.advice });
}

/**
 * Used wherever a cancellation is prepared or carried out with an error as the refusal. Steps that
 * only look at the policy call findPaidPolicy directly.
 */
function findCancellable(bank: Bank, customer: Customer, id: unknown): Policy {
  const policy = findPaidPolicy(bank, customer, id);
  checkNoClaim(policy);
  return policy;
}

/** "R$ 80,00 de volta no cartão final 4821 e R$ 20,00 na conta 45678-9". Empty if nothing comes back. */
function writeRefund({ amount, card, toCard, account }: PremiumRefund): string {
  // Without an account at this bank, the text can only name the customer's account elsewhere.
  const place = account ? `na conta ${accountName(account)}` : 'na sua conta em outro banco';
  const parts: [number, string][] = [
    [toCard, `no cartão final ${card?.ending}`],
    [amount - toCard, place],
  ];
  // Parts of zero are dropped before the index is counted, so "de volta" goes with the first part
  // that remains. With an amount of 100 and 80 for the card, the card's part has it and the other
  // 20 follow after " e ". With nothing for the card, the account's part comes first and has it
  // instead.
  return parts
    .filter(([part]) => part > 0)
    .map(([part, where], index) => `${writeMoney(part)} ${index === 0 ? 'de volta ' : ''}${where}`)
    .join(' e ');
}

type Asking = Pick<CustomerVisit<unknown>, 'bank' | 'session'>;

/**
 * The key that links the offer to the cancellation. It contains the policy's id, so the amounts of
 * different policies don't mix.
 */
const aboutRefund = ({ id }: Policy) => `refund for cancelling ${id}`;

/** Customers know what they get back, and where, before they decide. For home insurance, they still choose the account. */
function offerOf({ bank, session }: Asking, policy: Policy): string | undefined {
  const refund = refundOf(policy, bank.clock.now());
  // Noted even if the amount is zero and no sentence is shown, because cancel does its check in
  // either case.
  noteTold(session, aboutRefund(policy), refund.amount);
  const text = policy.group === 'residencial' ? `${writeMoney(refund.amount)} de volta` : writeRefund(refund);
  return refund.amount > 0 ? `Se você cancelar hoje, recebe ${text}.` : undefined;
}

/** Returns what the customer is told about the consequences. */
function cancel({ bank, session }: Asking, policy: Policy, to?: Account): string {
  // The visit and the refund are both read before cancelPolicy runs, so the sentence describes the
  // policy as it stood until then.
  const visit = hasVisit(policy) ? ' A visita marcada também foi cancelada.' : '';
  const returned = refundOf(policy, bank.clock.now(), to);
  // Must come before cancelPolicy, so that a refund that differs from the offer can still stop the
  // cancellation. The amount can change between the two steps, since refundOf depends on the
  // clock.
  checkTold(session, aboutRefund(policy), returned.amount, 'O valor que você recebe de volta mudou');
  const refund = writeRefund(returned);
  bank.cancelPolicy(policy, to);
  // Both sentences start with a space because the callers append them directly to their own. If
  // nothing comes back and no visit was planned, the result is empty and the caller's sentence
  // stands alone.
  return (refund && ` Você recebe ${refund}.`) + visit;
}

export const answers: Answer[] = [
  answer(fetchCancellationReasons, (visit) => {
    const { body, bank, customer } = visit;
    const policy = findCancellable(bank, customer, body.proposalId);
    // This call also notes the refund for the later check, so it is needed even when there is no
    // offer and the plain question becomes the title.
    const [title, list] = [offerOf(visit, policy) ?? 'Quer cancelar o seguro?', 'Por que você quer cancelar?'];
    // For newer products, the answer describes the whole screen.
    return policy.group === 'acidentesPessoais'
      ? {
          tela: { cabecalho: { titulo: title } },
          motivos: { etiqueta: list, itens: REASONS.map((etiqueta, place) => ({ id: place + 1, etiqueta })) },
          modal: {
            titulo: 'Quer mesmo cancelar?',
            descricao: 'Você fica sem proteção no mesmo dia.',
            botaoConfirmar: 'Cancelar seguro',
            botaoCancelar: 'Manter seguro',
          },
        }
      : { titulo: title, tituloListaMotivos: list, listaMotivos: REASONS.map((texto, place) => ({ id: place + 1, texto })) };
  }),
  answer(fetchContractChassis, ({ body, bank, customer }) => ({
    numeroContrato: String(findPaidPolicy(bank, customer, body.proposalId).id),
    nomeIdentificadorChassi: 'RESIDENCIAL',
  })),
  answer(
    cancelInsurance,
    (visit) => {
      const { body, bank, customer } = visit;
      const policy = findCancellable(bank, customer, body.proposalId);
      const { banco, agencia: branch, conta: number = '' } = body;
      const isSavings = body.tipoConta === ACCOUNT_KINDS.poupanca;
      // Only requests that name a bank choose an account. Otherwise `to` stays undefined, and
      // refundOf and cancelPolicy are called without a receiver.
      const to = banco ? receiverOf(customer, { bank: banco, branch, number, isSavings }) : undefined;
      const told = `Seguro cancelado.${cancel(visit, policy, to)}`;
      return done({ bank, customer }, policy, 'Cancelamento', told);
    },
    { fields: { motivo: ANY } },
  ),

  answer(validateEndorsement, ({ body, bank, customer }) => {
    // An open claim is a regular answer here, not an error, because the screen shows the text as
    // the reason for the refusal. That is why this doesn't use findCancellable, which would throw.
    const isClaimed = hasOpenClaim(findPaidPolicy(bank, customer, body.proposalId));
    const textoMensagem = isClaimed ? `${CLAIM_FIRST.title}. ${CLAIM_FIRST.advice}` : undefined;
    return { endossoValido: !isClaimed, textoMensagem };
  }),
  answer(fetchEndorsementTexts, (visit) => {
    const { body, bank, customer } = visit;
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    return {
      textoTitulo: 'Antes de cancelar',
      textoConteudo:
        'Com o cancelamento, seus beneficiários deixam de receber a indenização, e as próximas parcelas não são cobradas.',
      textoComplemento: [offerOf(visit, policy), `Sem cancelar, você fica protegido até ${dayText(policy.ends)}.`]
        .filter(Boolean)
        .join(' '),
    };
  }),
  answer(includeEndorsement, (visit) => {
    const { body, bank, customer } = visit;
    // The code comes from the request's path, and cancellation is the only change that is carried
    // out here.
    if (body.code !== 'CANCELAMENTO') throw refuse(422, 'Alteração desconhecida');
    // Checks for a claim again, although validateEndorsement has already done so: one may have
    // been opened while the customer was reading.
    const policy = findCancellable(bank, customer, body.proposalId);
    const told = `Seu seguro de vida foi cancelado.${cancel(visit, policy)}`;
    const { mensagem, protocolo } = done({ bank, customer }, policy, 'Cancelamento', told);
    return { textoMotivoEndossoResposta: `${mensagem} Protocolo ${protocolo}` };
  }),
];
