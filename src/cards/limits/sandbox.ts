/*
 * Answers the limit and terms requests from the sandbox customer's cards, and supplies the menu
 * entry and pilot name that go with them. Card state is kept in cents while the requests carry
 * reais, so amounts are converted on the way in and out. On a card, limit is the amount in force
 * and granted is the ceiling; a missing granted counts as equal to limit.
 */
import { flag } from '@/core/text';
import { ANY, answer, type Card, type Customer, cents, formatCents, type MenuEntry, reais, refuse, usedOf } from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { cardOfAccount, DONE } from '../store/sandbox';
import {
  additionalLimitConsult,
  getCustomLimitsRequest,
  requestAdditionalLimits,
  requestCustomLimit,
  requestTermSignature,
  requestTermSignatureStatus,
} from './operations';

/**
 * The function gives the starting state. Signing changes the record in place, and the status
 * request reads it from here again.
 */
const termOf = (customer: Customer) => customer.records('limit term', () => ({ isSigned: false }));
/**
 * Extras without a bearer are dropped. The bearer object is passed on without copying, and the
 * change of additional limits relies on that to write to the card.
 */
const additionalOf = ({ extras }: Card) => extras.flatMap(({ ending, bearer }) => (bearer ? { ending, bearer } : []));
/** The holder may have lowered the card's own limit since. */
export const limitOf = (card: Card, { limit }: { limit: number }) => reais(Math.min(limit, card.limit));
const fields = { numeroContaCartao: ANY, indicadorParticipanteLimiteUnico: ANY };

export const answers = [
  answer(
    getCustomLimitsRequest,
    ({ customer, body }) => {
      const { limit, granted = limit } = cardOfAccount(customer, body.numeroContaCartao);
      // A chosen limit of 0 means none was chosen. With limit and granted both at 500000 cents the
      // first field is 0; with limit at 300000 it carries that amount in reais.
      return {
        valorLimiteContaCartao: limit < granted ? reais(limit) : 0,
        valorLimiteMaximo: reais(granted),
        indicadorParticipanteLimiteUnico: flag(customer.cards.filter((card) => card.limit).length > 1),
      };
    },
    { fields: { numeroPlastico: ANY } },
  ),
  answer(additionalLimitConsult, ({ customer, body }) => {
    const card = cardOfAccount(customer, body.numeroContaCartao);
    const list = additionalOf(card).map(({ ending, bearer }) => ({
      quatroUltimosDigitosCartao: ending,
      nomePersonalizadoPortador: bearer.name,
      valorLimite: limitOf(card, bearer),
    }));
    // An empty list is sent as a missing field, which useAdditionalLimits turns back into an empty
    // list.
    return { listaItemLimiteAdicionais: list.length ? list : undefined };
  }),
  answer(
    requestCustomLimit,
    ({ customer, user, body }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      const [limit, granted, used] = [cents(body.valorLimiteContaCartao), card.granted ?? card.limit, usedOf(card)];
      // The negated form also refuses NaN, for which both comparisons are false.
      if (!(limit > 0 && limit <= granted)) throw refuse(422, 'O valor deve caber no limite aprovado');
      if (limit < used) throw refuse(422, `O limite não pode ser menor que os R$ ${formatCents(used)} já utilizados`);
      // Storing granted keeps the ceiling. Otherwise, lowering 500000 cents to 300000 would make
      // 300000 the most that the next change could ask for.
      Object.assign(card, { limit, granted });
      return DONE.centralCartoesV2;
    },
    { fields },
  ),
  answer(
    requestAdditionalLimits,
    ({ customer, user, body: { listaItemLimiteAdicionais: list, ...body } }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      // The whole list is checked before the loop changes a card, so a refusal leaves every limit
      // as it was.
      if (list.some(({ valorLimite }) => cents(valorLimite) > card.limit))
        throw refuse(422, 'O valor deve caber no limite do titular');
      for (const plastic of additionalOf(card)) {
        const asked = list.find(({ quatroUltimosDigitosCartao }) => quatroUltimosDigitosCartao === plastic.ending);
        // A card that the list doesn't mention keeps its limit.
        if (asked) plastic.bearer.limit = cents(asked.valorLimite);
      }
      return DONE.centralCartoesV2;
    },
    { fields },
  ),
  answer(requestTermSignatureStatus, ({ customer }) => ({
    assinaturaTermo: {
      termoAssinado: termOf(customer).isSigned,
      preTermo: 'Você só precisa aceitar uma vez.',
      Termo:
        'Autorizo o Kovara a recusar compras acima do limite que eu definir. Posso alterá-lo a qualquer momento, até o valor aprovado pelo banco.',
    },
  })),
  answer(requestTermSignature, ({ customer }) => {
    termOf(customer).isSigned = true;
    return DONE.centralCartoesV2;
  }),
];

export const pilots = ['PERSONALIZACAO_LIMITE'];

export const menu: MenuEntry[] = [
  { group: 'Cartões', place: 30, text: 'Ajustar limite', screen: 'CustomLimitScreen', kinds: ['PF', 'PJ', 'NC'] },
];
