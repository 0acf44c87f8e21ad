/*
 * Plays the bank's side of the digital card request: it checks the password, finds the card by its
 * account and answers with code and expiry. The password check comes first, ahead of any look-up.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { ANY, answer, type Bank, type Card, checkPassword, refuse } from '@/sandbox';
import { cardOfAccount } from '../store/sandbox';
import { requestDigitalCardData } from './operations';

/** The date is set once, so that it doesn't move from day to day. */
const expiryOf = ({ records, clock }: Bank, { number }: Card) =>
  records(`expiry of card ${number}`, () => shift(clock.now(), 5, 'y'));

export const answers = [
  answer(
    requestDigitalCardData,
    ({ customer, user, bank, body }) => {
      checkPassword(user.passwords, body.password);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      if (!card.isDigital) throw refuse(422, 'Este cartão não é digital');
      // Five years are added to the sandbox clock, so a first request in 03/2025 gives "03/30".
      const dataValidadePlastico = DateUtil.format(expiryOf(bank, card), 'MM/YY');
      return { codigoVerificadorValidadeCartao: card.code, dataValidadePlastico };
    },
    { fields: { numeroContaCartao: ANY, password: ANY } },
  ),
];
