import { DateUtil } from '@/core/date';
import { ANY, answer, refuse } from '@/sandbox';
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
      const expires = DateUtil.addDays(bank.clock.now(), 5 * 365);
      return { codigoVerificadorValidadeCartao: card.code, dataValidadePlastico: DateUtil.format(expires, 'MM/YY') };
    },
    { fields: { numeroContaCartao: ANY, password: ANY } },
  ),
];
