import { isOwnBank } from '@/journeys/bank-account/banks';
import { ANY, type Answer, answer, dayText, refuse, writeReais } from '@/sandbox';
import { cancelPolicy, findPolicy, type Policy, productOf } from '../../policies/sandbox';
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

/** The premiums already paid for the time after the cancellation. */
function unusedOf({ premiums, due, starts, ends }: Policy, now: Date) {
  const [all, paid] = [premiums, premiums.slice(0, due)].map((list) => list.reduce((sum, each) => sum + each, 0));
  const used = (Number(now) - Number(starts)) / (Number(ends) - Number(starts));
  return Math.max(0, Math.round(paid - all * used));
}

export const answers: Answer[] = [
  answer(fetchCancellationReasons, ({ body, bank, customer }) => {
    const isOfAccidents = findPolicy(bank, customer, body.proposalId).group === 'acidentesPessoais';
    const [title, list] = ['Por que você quer cancelar?', 'Escolha um motivo'];
    // From version 3 on, the answer describes the whole screen.
    return body.version === 'v3' || isOfAccidents
      ? {
          tela: { cabecalho: { titulo: title } },
          motivos: { etiqueta: list, itens: REASONS.map((etiqueta, place) => ({ id: place + 1, etiqueta })) },
          modal: isOfAccidents
            ? {
                titulo: 'Quer mesmo cancelar?',
                descricao: 'Você fica sem proteção no mesmo dia.',
                botaoConfirmar: 'Cancelar seguro',
                botaoCancelar: 'Manter seguro',
              }
            : undefined,
        }
      : { titulo: title, tituloListaMotivos: list, listaMotivos: REASONS.map((texto, place) => ({ id: place + 1, texto })) };
  }),
  answer(fetchContractChassis, ({ body, bank, customer }) => ({
    numeroContrato: String(findPolicy(bank, customer, body.proposalId).id),
    nomeIdentificadorChassi: 'RESIDENCIAL',
  })),
  answer(
    cancelInsurance,
    ({ body, bank, customer, password: _signed }) => {
      const policy = findPolicy(bank, customer, body.proposalId);
      const rest = unusedOf(policy, bank.clock.now());
      const account = body.banco
        ? customer.accounts.find(({ number }) => number === body.conta)
        : (policy.payer.account ?? customer.accounts[0]);
      if (body.banco && isOwnBank({ valor: body.banco, texto: '', codigoISPB: '' }) && !account) {
        throw refuse(422, 'Esta conta não é sua', { providencia: 'Confira a agência e a conta.' });
      }
      cancelPolicy(bank, customer, policy.id);
      if (rest > 0 && account) {
        bank.move({ to: account, amount: rest, description: `Devolução ${productOf(policy)}`, counterpart: 'Tervida' });
      }
      return done(
        { bank, customer },
        policy,
        'Cancelamento',
        rest > 0 ? `Seguro cancelado. Você recebe ${writeReais(rest)} de volta.` : 'Seguro cancelado.',
      );
    },
    { fields: { motivo: ANY } },
  ),

  answer(validateEndorsement, ({ body, bank, customer }) => {
    findPolicy(bank, customer, body.proposalId);
    return { endossoValido: true };
  }),
  answer(fetchEndorsementTexts, ({ body, bank, customer }) => {
    const { ends } = findPolicy(bank, customer, body.proposalId);
    return {
      textoTitulo: 'Antes de cancelar',
      textoConteudo:
        'Com o cancelamento, seus beneficiários deixam de receber a indenização, e as próximas parcelas não são cobradas.',
      textoComplemento: `Sem cancelar, você fica protegido até ${dayText(ends)}.`,
    };
  }),
  answer(includeEndorsement, ({ body, bank, customer }) => {
    if (body.code !== 'CANCELAMENTO') throw refuse(422, 'Alteração desconhecida');
    const policy = cancelPolicy(bank, customer, body.proposalId);
    const { mensagem, protocolo } = done({ bank, customer }, policy, 'Cancelamento', 'Seu seguro de vida foi cancelado.');
    return { textoMotivoEndossoResposta: `${mensagem} Protocolo ${protocolo}` };
  }),
];
