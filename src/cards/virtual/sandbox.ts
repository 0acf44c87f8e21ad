import { DateUtil } from '@/core/date';
import { isYes } from '@/core/text';
import { ANY, answer, type Card, type Customer, cents, type MenuEntry, newPlastic, type Plastic, reais, refuse } from '@/sandbox';
import { checkBearer, checkCardPassword } from '../credential/sandbox';
import { cardOfAccount, DONE, plasticOf, recordOf } from '../store/sandbox';
import {
  requestCreateVirtualCard,
  requestDeleteVirtualCard,
  requestUpdateVirtualCard,
  requestVirtualCards,
  requestVirtualCardTransactions,
  type VirtualCardTerms,
} from './operations';

function virtualOf(customer: Customer, numeroPlastico: string) {
  const plastic = plasticOf(customer, numeroPlastico);
  const card = customer.cards.find(({ extras }) => extras.includes(plastic));
  if (!card || !plastic.terms) throw refuse(422, 'Cartão virtual não encontrado');
  return { card, plastic };
}

function setTerms(card: Card, plastic: Plastic, asked: VirtualCardTerms): Plastic {
  const limit = cents(asked.valorLimiteCartao);
  if (limit <= 0 || limit > card.limit) throw refuse(422, 'O limite do cartão virtual deve caber no limite do seu cartão');
  const terms = {
    nickname: asked.nomeCartao ?? plastic.terms?.nickname ?? '',
    limit,
    purchaseLimit: asked.valorMaximoTransacao ? cents(asked.valorMaximoTransacao) : (plastic.terms?.purchaseLimit ?? 0),
    purchases: asked.quantidadeLimiteTransacao ?? plastic.terms?.purchases ?? 0,
    expires: DateUtil.newDate(asked.dataVigenciaHabilitacao ?? ''),
    recurs: isYes(asked.indicadorPagamentoRecorrente),
  };
  return Object.assign(plastic, { terms, worksAbroad: isYes(asked.indicadorUtilizacaoExterior) });
}

const terms = { dataVigenciaHabilitacao: ANY, indicadorEnvioSms: 'S', codigoProduto: 9 } as const;

export const answers = [
  answer(
    requestVirtualCards,
    ({ customer, user, bank, body }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      checkBearer(user, card);
      const cartoesVirtuaisV5 = card.extras
        .filter(({ kind }) => kind === 'virtual')
        .map((plastic) => {
          const record = recordOf(card, bank.clock.now(), plastic);
          return {
            nomeApelidoCartaoVirtual: record.nomeApelidoCartaoVirtual,
            numeroPlastico: plastic.number,
            dataValidadePlastico: record.dataValidadePlastico,
            valorLimiteDisponivel: record.valorLimiteDisponivel,
            codigoVerificadorValidadeCartao: plastic.code,
          };
        });
      return [{ contaCartao: [{ numeroContaCartao: Number(card.id), cartoesVirtuaisV5 }] }];
    },
    { fields: { numeroContaCartao: ANY, titularidade: 1 } },
  ),
  answer(
    requestCreateVirtualCard,
    ({ customer, user, body }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      checkBearer(user, card);
      if (card.isBlocked)
        throw refuse(422, 'Este cartão está bloqueado', { providencia: 'Desbloqueie-o para criar um cartão virtual.' });
      // Newest first.
      card.extras.unshift(setTerms(card, newPlastic('virtual'), body));
      return DONE.centralCartoesV2;
    },
    { fields: { ...terms, nomeCartao: ANY } },
  ),
  answer(
    requestUpdateVirtualCard,
    ({ customer, body }) => {
      const { card, plastic } = virtualOf(customer, body.numeroPlastico);
      setTerms(card, plastic, body);
      return DONE;
    },
    { fields: terms },
  ),
  answer(requestDeleteVirtualCard, ({ customer, body }) => {
    const { card, plastic } = virtualOf(customer, body.numeroPlastico);
    card.extras.splice(card.extras.indexOf(plastic), 1);
    return DONE;
  }),
  answer(requestVirtualCardTransactions, ({ customer, body }) => {
    const { card, plastic } = virtualOf(customer, body.numeroPlastico);
    const bought = card.purchases.filter((purchase) => purchase.plastic === plastic).reverse();
    return {
      listaTransacao: bought.map(({ id, description, date, amount }) => ({
        identificador: id,
        nomeEstabelecimento: description,
        dataTransacao: DateUtil.format(date),
        valorTransacao: reais(amount),
      })),
    };
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Cartões',
    place: 20,
    text: 'Cartão virtual',
    screen: 'VirtualCardsScreen',
    description: 'Para compras pela internet',
    kinds: ['PF', 'PJ', 'NC'],
  },
];
