import { DateUtil } from '@/core/date';
import { ANY, answer, expiryOf, refuse } from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { cardOfAccount } from '../store/sandbox';
import { requestDigitalCardData } from './operations';

export const answers = [
  answer(
    requestDigitalCardData,
    ({ customer, user, bank, body }) => {
      checkCardPassword(user, { senha: body.password });
      const card = cardOfAccount(customer, body.numeroContaCartao);
      if (!card.isDigital) throw refuse(422, 'Este cartão não é digital');
      const dataValidadePlastico = DateUtil.format(expiryOf(card, bank.clock.now()), 'MM/YY');
      return { codigoVerificadorValidadeCartao: card.code, dataValidadePlastico };
    },
    { fields: { numeroContaCartao: ANY, password: ANY } },
  ),
];
