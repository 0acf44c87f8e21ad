import { isOwnBank } from '@/journeys/bank-account/banks';
import {
  type Account,
  ANY,
  type Answer,
  addUp,
  answer,
  type Bank,
  dayText,
  type Policy,
  paidDues,
  refuse,
  writeReais,
} from '@/sandbox';
import { findPaidPolicy } from '../../policies/sandbox';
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

/** What was paid for the time after the cancellation. If the policy hasn't started yet, that is everything. */
function unusedOf({ payments, premiums, starts, ends }: Policy, now: Date) {
  const used = Math.max(0, Number(now) - Number(starts)) / (Number(ends) - Number(starts));
  return Math.max(0, Math.round(addUp(paidDues(payments).map(({ amount }) => amount)) - addUp(premiums) * used));
}

/**
 * Ends the policy, and returns the rest of the premium to the card that paid, or else to an account. `to` is the account that the
 * customer has chosen. Returns what the customer is told about it.
 */
function cancel(bank: Bank, policy: Policy, to?: Account | 'another bank'): string {
  const { owner, product, insurer: counterpart, payments } = policy;
  const rest = unusedOf(policy, bank.clock.now());
  const { card, account = card ? undefined : owner.accounts[0] } = payments.payer;
  const purchase = payments.list.findLast((due) => due.purchase)?.purchase;
  bank.endPolicy(policy);
  if (rest === 0) return '';
  const known = to ?? account;
  if (known && known !== 'another bank') {
    bank.move({
      to: known,
      amount: rest,
      description: `Devolução ${product}`,
      counterpart,
      meaning: 'refund',
      refundOf: product,
    });
  } else if (!known) {
    if (!card || !purchase || purchase.contestation) return '';
    bank.reverse({ card, purchase, amount: rest, instalments: 1 });
  }
  return ` Você recebe ${writeReais(rest)} de volta.`;
}

export const answers: Answer[] = [
  answer(fetchCancellationReasons, ({ body, bank, customer }) => {
    const isOfAccidents = findPaidPolicy(bank, customer, body.proposalId).group === 'acidentesPessoais';
    const [title, list] = ['Por que você quer cancelar?', 'Escolha um motivo'];
    // For newer products, the answer describes the whole screen.
    return isOfAccidents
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
    ({ body, bank, customer, password: _signed }) => {
      const policy = findPaidPolicy(bank, customer, body.proposalId);
      const isOther = body.banco && !isOwnBank({ valor: body.banco, texto: '', codigoISPB: '' });
      const own = body.banco && !isOther ? customer.accounts.find(({ number }) => number === body.conta) : undefined;
      if (body.banco && !isOther && !own) {
        throw refuse(422, 'Esta conta não é sua', { providencia: 'Confira a agência e a conta.' });
      }
      const told = `Seguro cancelado.${cancel(bank, policy, isOther ? 'another bank' : own)}`;
      return done({ bank, customer }, policy, 'Cancelamento', told);
    },
    { fields: { motivo: ANY } },
  ),

  answer(validateEndorsement, ({ body, bank, customer }) => {
    findPaidPolicy(bank, customer, body.proposalId);
    return { endossoValido: true };
  }),
  answer(fetchEndorsementTexts, ({ body, bank, customer }) => {
    const { ends } = findPaidPolicy(bank, customer, body.proposalId);
    return {
      textoTitulo: 'Antes de cancelar',
      textoConteudo:
        'Com o cancelamento, seus beneficiários deixam de receber a indenização, e as próximas parcelas não são cobradas.',
      textoComplemento: `Sem cancelar, você fica protegido até ${dayText(ends)}.`,
    };
  }),
  answer(includeEndorsement, ({ body, bank, customer }) => {
    if (body.code !== 'CANCELAMENTO') throw refuse(422, 'Alteração desconhecida');
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    const told = `Seu seguro de vida foi cancelado.${cancel(bank, policy)}`;
    const { mensagem, protocolo } = done({ bank, customer }, policy, 'Cancelamento', told);
    return { textoMotivoEndossoResposta: `${mensagem} Protocolo ${protocolo}` };
  }),
];
