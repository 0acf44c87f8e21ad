/*
 * Asks for the account password through sign, fetches the card's code and expiry with it, and
 * opens the screen that shows them. The expiry goes into the route as it is, but the code goes as
 * a handle from keepSecret.
 */
import type { KovError } from '@/core/errors';
import { keepSecret } from '@/core/user';
import { sign } from '@/journeys/order/sign';
import { defineCardOption, type Opening, paramsOf } from '../options';
import { isDigital, nameCard } from '../store';
import { requestDigitalCardData } from './operations';

/** This only reads data, so a missing answer leaves nothing unclear. */
function asRefusal(failure: KovError): never {
  // Changes the error itself and throws it again, so its class and message survive and sign still
  // sees a failure.
  throw Object.assign(failure, { nothingDone: true });
}

async function openDigitalCard({ card, navigation }: Opening) {
  const done = await sign({
    title: 'Ver cartão digital',
    text: nameCard(card),
    repeatable: true,
    send: (password) => requestDigitalCardData({ numeroContaCartao: card.numeroContaCartao, password }).catch(asRefusal),
  });
  // Without a result there is no code to show, so the customer stays here.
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
