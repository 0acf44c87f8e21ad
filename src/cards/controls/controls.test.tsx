/*
 * Checks which control options a card offers and what the debit, release and block actions send.
 * Each test starts from a sandbox customer through `startWithCard` and compares what the customer
 * saw with the state held at the bank. The password prompt and the animation are replaced, so the
 * actions run through without them.
 */
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { registerJourneyOpener } from '@/core/ports';
import type { TemplateJourney } from '@/core/records';
import { keepSecret, revealHeld } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { press, see } from '@/journeys/flow/testing';
import { isOffered } from '../options';
import type { Card } from '../store';
import { firstCard, startWithCard } from '../store/testing';
import { askAutomaticDebit, blockCard, releaseCard } from './actions';
import { controlOptions } from './options';

// Whatever asks for a password gets this one at once, as a handle, like the real prompt returns.
vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));
// `hide` calls its callback immediately; without that, code waiting for the animation to end would
// never go on.
vi.mock('@/ui-kit/overlays/KovReinforcementAnimation', () => ({
  KovReinforcementAnimation: { show() {}, leave() {}, hide: (_: boolean, then: () => void) => then() },
}));

// An undefined block state offers neither blocking nor unblocking, because the option to block
// needs an explicit no. A card awaiting release can be blocked but not enabled for use abroad.
it.each<[Partial<Card>, string[]]>([
  [{}, ['BLOQUEAR_CARTAO', 'USO_EXTERIOR']],
  [{ indicadorBloqueioProvisorio: 'S' }, ['DESBLOQUEAR_CARTAO']],
  [{ indicadorBloqueioProvisorio: undefined }, ['USO_EXTERIOR']],
  [{ indicadorPendenciaLiberacao: 'S' }, ['LIBERAR_CARTAO', 'BLOQUEAR_CARTAO']],
])('offers what is possible for a card with %o', async (state, expected) => {
  const { card } = await startWithCard();
  const offered = controlOptions.filter((option) => isOffered(option, { ...card, ...state })).map(({ id }) => id);
  // The pattern also matches DESBLOQUEAR_CARTAO and leaves out options such as contactless
  // payment. The result keeps the order of `controlOptions`, so moving an entry there can break
  // this comparison.
  expect(offered.filter((id) => /BLOQUEAR|LIBERAR|EXTERIOR/.test(id))).toEqual(expected);
});

it('asks the customer before changing the automatic debit, and debits the account in use', async () => {
  const { screen, atBank, card, navigation } = await startWithCard();
  const { accounts } = atBank.owner;
  // Taken before the reversal below, which changes the array in place.
  const [inUse] = accounts;
  accounts.reverse(); // another account is now the first one
  render(<OverlayHost />);
  // Not awaited yet: the promise settles only after a button is pressed, so awaiting it here would
  // hang the test.
  const refused = askAutomaticDebit(card, navigation);
  await press('Cancelar');
  await refused;
  expect([screen.saw.at(-1), atBank.isDebitedAutomatically]).toEqual(['Alteração não efetuada', false]);
  const authorised = askAutomaticDebit(card, navigation);
  await press(/^Autorizar/);
  await authorised;
  expect([screen.saw.at(-1), atBank.isDebitedAutomatically]).toEqual(['Adesão efetuada com sucesso.', true]);
  expect(atBank.debited).toBe(inUse);
  // The earlier `card` object may still say that the debit is off, so the card is read again to
  // make the action offer the opposite.
  const cancelled = askAutomaticDebit(await firstCard(), navigation);
  await see(/será desabilitado/);
  await press('Desabilitar');
  await cancelled;
  expect([screen.saw.at(-1), atBank.isDebitedAutomatically]).toEqual(['Adesão cancelada com sucesso.', false]);
});

it("passes a card's number to the bank's journeys without putting it in the route", async () => {
  const { atBank, card, navigation } = await startWithCard();
  const opener = vi.fn((_journey: TemplateJourney) => true);
  registerJourneyOpener(opener);
  await releaseCard(card, navigation);
  await blockCard(card, navigation);
  const [release, block] = opener.mock.calls.map(([journey]) => journey);
  // The whole journey is searched as text, so the number would be found at any depth.
  expect(JSON.stringify([release, block])).not.toContain(atBank.number);
  expect(revealHeld(release.requestParams ?? {})).toMatchObject({
    numeroPlastico: atBank.number,
    nomeModalidade: 'Kovara Ouro Visa',
  });
  expect(block).toMatchObject({ partner: 'VIP', partnerName: 'cartoes', serviceName: 'blq-dblq-crt', entryPoint: 'welcome' });
  // `toEqual` demands the exact set of fields, so adding one to `cartao` in `blockCard` means
  // changing this too.
  expect(revealHeld(block.requestParams ?? {}).cartao).toEqual({
    numeroContaCartao: Number(atBank.id),
    numeroPlastico: atBank.number,
    numeroPlasticoMascarado: `**** **** **** ${atBank.ending}`,
    modalidade: card.nomeModalidade,
    codigoModalidadeCartao: card.codigoModalidadeCartao,
  });
});
