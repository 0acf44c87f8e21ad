/*
 * Plays the bank for the requests in `operations`: price, list, check of a person, and order. The
 * additional cards are those `extras` of a card that have a bearer. `checkPerson` guards both the
 * check and the order, and a blocked card of the same person is replaced by the new one. Amounts
 * are kept in cents and cross the border in reais.
 */
import { flag, isValidCpf } from '@/core/text';
import {
  ANY,
  annuityOfAdditional,
  answer,
  arrivalOf,
  type Card,
  cents,
  type MenuEntry,
  newPlastic,
  type Plastic,
  reais,
  refuse,
  ship,
} from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { deliveryAddressesOf, destinationOf } from '../delivery/sandbox';
import { limitOf } from '../limits/sandbox';
import { cardOfAccount, DONE } from '../store/sandbox';
import { checkBearer, getAnnuity, requestAdditionalCard, requestAdditionalCards } from './operations';

/**
 * Extras without a bearer never match, as their CPF is undefined.
 */
const additionalOf = ({ extras }: Card, cpf: string) => extras.find(({ bearer }) => bearer?.cpf === cpf);

function checkPerson(card: Card, cpf: string) {
  if (!isValidCpf(cpf)) throw refuse(422, 'CPF inválido');
  if (cpf === card.holder.cpf) throw refuse(422, 'Este é o seu CPF', { providencia: 'O adicional é para outra pessoa.' });
  // A blocked card doesn't stand in the way, which is what makes a replacement possible. An active
  // one or one on its way does.
  const present = additionalOf(card, cpf);
  if (present && !present.isBlocked) {
    throw refuse(422, 'Esta pessoa já tem um adicional deste cartão', {
      providencia: 'Se ele se perdeu, bloqueie-o e peça outro.',
    });
  }
}

/**
 * Being on its way comes first: a card that is blocked before it arrives is still "A caminho".
 */
const stateOf = ({ awaitsRelease, isBlocked }: Plastic) => (awaitsRelease ? 'A caminho' : isBlocked ? 'Bloqueado' : 'Ativo');

const account = { numeroContaCartao: ANY };
const person = { ...account, nome: ANY, cpf: ANY, dataNascimento: ANY };

export const answers = [
  answer(
    getAnnuity,
    ({ customer, body }) => {
      const annuity = annuityOfAdditional(cardOfAccount(customer, body.numeroContaCartao));
      // Zero installments tell the app that there is no annuity; `priceOf` looks at this count and
      // not at the amount.
      return { quantidadeParcelaAdicional: annuity ? 12 : 0, valorParcelaAdicional: reais(annuity?.monthly ?? 0) };
    },
    { fields: account },
  ),
  answer(
    requestAdditionalCards,
    ({ customer, body }) => {
      const card = cardOfAccount(customer, body.numeroContaCartao);
      // `flatMap` drops the extras without a bearer, as they give an empty list.
      return card.extras.flatMap(({ bearer, ...plastic }) =>
        bearer
          ? {
              numeroPlastico: plastic.number,
              indicadorBloqueioProvisorio: flag(plastic.isBlocked),
              nomePersonalizadoPortador: bearer.name,
              quatroUltimosDigitosCartao: plastic.ending,
              valorLimite: limitOf(card, bearer),
              textoSituacao: stateOf(plastic),
            }
          : [],
      );
    },
    { fields: account },
  ),
  answer(
    checkBearer,
    ({ customer, body }) => {
      checkPerson(cardOfAccount(customer, body.numeroContaCartao), body.cpf);
      return { enderecos: deliveryAddressesOf(customer) };
    },
    { fields: person },
  ),
  answer(
    requestAdditionalCard,
    ({ customer, user, bank, body }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      // Checked again, because the order is a request of its own and the person's cards may have
      // changed since the first check.
      checkPerson(card, body.cpf);
      // Back to cents, so 800.5 becomes 80050 and can be compared with `card.limit`.
      const bearer = { name: body.nome, cpf: body.cpf, limit: cents(body.valorLimite) };
      if (bearer.limit > card.limit) throw refuse(422, 'Limite acima do limite do titular');
      // Blocked if present, since `checkPerson` has refused the other case. If there is none, the
      // filter below removes nothing.
      const lost = additionalOf(card, body.cpf);
      const terms = { bearer, annuity: annuityOfAdditional(card), awaitsRelease: true };
      // This very object must go into `card.extras`: the clock changes it on arrival, and a copy
      // in the list would stay "A caminho".
      const plastic = { ...newPlastic('additional'), ...terms };
      const shipment = ship(bank, { card, plastic, bearer: bearer.name, address: destinationOf(customer, body.seqEnd) });
      // What was bought with the lost card isn't moved to the new one.
      card.extras = [...card.extras.filter((each) => each !== lost), plastic];
      // The card's user activates it on their own phone.
      bank.clock.at(arrivalOf(shipment), () => Object.assign(plastic, { awaitsRelease: false }));
      return DONE.centralCartoesV2;
    },
    { fields: { ...person, valorLimite: ANY, seqEnd: ANY } },
  ),
];

/**
 * Opens the choice of a card first. `action` must equal the `id` of `additionalCardsOption`.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Cartões',
    place: 36,
    text: 'Cartões adicionais',
    screen: 'ChooseCard',
    params: { action: 'CARTAO_ADICIONAL' },
    kinds: ['PF', 'NC'],
  },
];
