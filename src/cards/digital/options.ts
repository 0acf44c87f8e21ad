import { KovError } from '@/core/errors';
import { keepSecret } from '@/core/user';
import { alertError } from '@/journeys/task/run';
import { signWithCard } from '../credential';
import { defineCardOption, type Opening, paramsOf } from '../options';
import { isDigital } from '../store';
import { requestDigitalCardData } from './operations';

async function openDigitalCard({ card, navigation }: Opening) {
  const done = await signWithCard(card, {
    title: 'Ver cartão digital',
    send: ({ senha }) => requestDigitalCardData({ numeroContaCartao: card.numeroContaCartao, password: senha }),
    // This only reads data, so a missing answer leaves nothing unclear.
    tellUnknown: (bankText) => alertError(new KovError(bankText ?? 'Não foi possível mostrar o cartão. Tente de novo.')),
  });
  if (!done) return;
  const { codigoVerificadorValidadeCartao: code, dataValidadePlastico: expires } = done.answer;
  navigation.navigate('DigitalCardViewScreen', { ...paramsOf(card), expires, handle: keepSecret(code) });
}

export const digitalCardOption = defineCardOption({
  id: 'CARTAO_DIGITAL',
  label: 'Ver cartão digital',
  description: 'Número, validade e código para comprar',
  iconName: 'mobile-phone',
  place: 'card',
  visibleWhen: isDigital,
  needsWorkingCard: true,
  target: openDigitalCard,
});
