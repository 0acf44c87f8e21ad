/*
 * Plays the bank's part in replacing cards: it quotes the fee, carries out the order and adds a
 * menu entry for it. Both answers use the same exemption rule, so the fee that is quoted is also
 * the one that is charged.
 */
import { flag } from '@/core/text';
import { ANY, answer, type Card, checkNoneIsComing, type MenuEntry, reais, renumber, replacePlastic } from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { destinationOf } from '../delivery/sandbox';
import { cardOfAccount, DONE, plasticOf } from '../store/sandbox';
import { requestCardReissue, requestCardReissueFare } from './operations';

/**
 * In cents: the customer sees R$ 15,00.
 */
const FARE = 1500;

/** No fee for debit cards, for cards that have never been used, or if the bank has blocked the card after a fraud. */
const isExempt = ({ limit, awaitsRelease, isCompromised }: Card) => limit === 0 || awaitsRelease || isCompromised;

export const answers = [
  answer(
    requestCardReissueFare,
    ({ customer, bank, body }) => {
      // Comparing with this very object limits the loop to the physical card itself. If a
      // replacement is already coming, the customer learns it here, before ordering.
      const plastic = plasticOf(customer, body.numeroPlastico);
      for (const card of customer.cards.filter((card) => card === plastic && !card.isDigital))
        checkNoneIsComing(card, bank.clock.now());
      // The amount is sent either way, so readers must look at the flag first.
      const isFree = customer.cards.some((card) => card === plastic && isExempt(card));
      return {
        centralCartoesV2: { segundaVia: { indicadorIsentoTarifa: flag(isFree), valorSegundoViaPlastico: reais(FARE) } },
      };
    },
    { fields: { numeroPlastico: ANY } },
  ),
  answer(
    requestCardReissue,
    ({ customer, user, bank, body }) => {
      // Comes first, so that a wrong password is refused before a fee is charged or the card
      // changes.
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      // Passed on as a function, so that `replacePlastic` decides when the fee is due. The `||`
      // skips the charge for exempt cards, and the digital branch never calls it.
      const pay = () => isExempt(card) || bank.levy({ card, amount: FARE, description: 'Tarifa de segunda via' });
      if (card.isDigital) renumber(bank.clock, card);
      else replacePlastic(bank, { card, address: destinationOf(customer, body.codigoTipoEnvioPlastico) }, pay);
      return DONE;
    },
    { fields: { numeroContaCartao: ANY, numeroPlastico: ANY, numeroSequencialTitularidadePortador: ANY } },
  ),
];

export const menu: MenuEntry[] = [
  { group: 'Cartões', place: 45, text: 'Solicitar segunda via', screen: 'ChooseCard', params: { action: 'SEGUNDA_VIA' } },
];
