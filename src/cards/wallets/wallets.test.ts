/*
 * Runs the wallet actions against the sandbox bank and checks what the customer sees, which
 * requests went out and how the devices end up. All tests but the first begin with `start`, whose
 * gateway can count or disturb requests. The first sets up its own bank, because the card must be
 * replaced before anything reads its devices.
 */
import { expect, it, vi } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { keepSecret } from '@/core/user';
import { answering, lostAfter, pretendKit, standBefore, withoutContent } from '@/journeys/testing';
import { replacePlastic, startSandbox } from '@/sandbox';
import { loadCards, numberOf } from '../store';
import { addToGooglePay, changeDevice } from './actions';
import { GooglePayStatusEnum, isIn, statusOf } from './device';
import { activateElo, activateVisa, type Device, getListOfDevices, suspendDevice } from './operations';

// Answers the password question at once, so the tests need no dialog.
vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('11223344') }));

/**
 * `devices` asks the bank directly, so unlike the screen's list it includes deleted devices.
 */
async function start(who: 'marina' | 'otavio') {
  const screen = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn(who);
  const [card] = (await loadCards()).cards;
  return { screen, bank, card, gateway: standBefore(bank), devices: () => getListOfDevices({ numeroPlastico: numberOf(card) }) };
}

// The last value is the number of devices that still pay. Only the running watch among the samples
// is ACTIVE, hence 1 or 0.
it.each([
  ['no longer pays with a card that was lost', true, 0],
  ['still pays with a card that was only replaced', false, 1],
])('%s, also if nobody has looked at the devices before', async (_, isBlocked, paying) => {
  const { bank, logIn } = startSandbox();
  const [card] = (await logIn('marina')).cards;
  card.isBlocked = isBlocked;
  replacePlastic(bank, { card, address: 'Rua 12 Norte' });
  bank.clock.advance(6);
  // The tokens are only created by this read, but they carry the bank's starting date, so the
  // replacement still counts as later than them.
  const devices = await getListOfDevices({ numeroPlastico: card.number });
  expect(devices.filter((device) => isIn(device, 'ACTIVE'))).toHaveLength(paying);
});

it("follows a device through its states, and doesn't activate a brand that doesn't support it", async () => {
  const { screen, card, gateway, devices } = await start('marina');
  // The second sample, the work phone, is INACTIVE and so waits for its activation.
  const [, waiting] = await devices();
  const leave = vi.fn();
  // Only this copy has the other brand. `prepareActivation` throws on it, which is why neither
  // activation request is counted below.
  await changeDevice(card, { ...waiting, bandeira: 'MASTERCARD' }, 'ATIVAR', leave);
  expect(leave).not.toHaveBeenCalled();
  expect(screen.saw.at(-1)).toContain('só pode ser ativado');
  expect(gateway.sent(activateElo) + gateway.sent(activateVisa)).toBe(0);

  // Whether the answer is empty or lost, the customer returns to the list, which shows the new state.
  for (const [label, how] of [['Ativo'], ['Suspenso', withoutContent], ['Ativo'], ['Suspenso', lostAfter]] as const) {
    gateway.at(suspendDevice, how);
    // Read again in each round, because the device's current state decides the next action.
    const [, device] = await devices();
    leave.mockClear();
    // The rounds run ATIVAR, SUSPENDER, REATIVAR and SUSPENDER, so both disturbed answers fall on
    // a suspension.
    await changeDevice(card, device, statusOf(device).action ?? 'EXCLUIR', leave);
    expect(leave).toHaveBeenCalledOnce();
    expect(statusOf((await devices())[1]).label).toBe(label);
  }
});

it("a device that somebody has removed hasn't been suspended by an order that never arrived", async () => {
  const { screen, bank, card, gateway, devices } = await start('marina');
  const [device] = await devices();
  gateway.at(suspendDevice, (pass) => {
    // The list exists already, as `devices` has read it, so this finds the bank's own tokens and
    // the fallback isn't needed.
    const [token] = bank.customers.marina.records<{ device: Device }[]>('wallet tokens', () => []);
    token.device.codigoEstado = GooglePayStatusEnum.DELETED;
    // The order itself isn't passed on. The look-up then finds DELETED where it wants SUSPENDED,
    // so the outcome stays unknown to the customer.
    return answering(504)(pass);
  });
  await changeDevice(card, device, 'SUSPENDER', () => {});
  expect(screen.saw.at(-1)).toContain('Ainda não sabemos');
});

it("sends nothing from a phone that hasn't been released", async () => {
  const { card, gateway, devices } = await start('otavio');
  await changeDevice(card, (await devices())[0], 'SUSPENDER', () => {});
  expect(gateway.sent(suspendDevice)).toBe(0);
});

it('adds a card to the wallet once, and checks the phone with the bank before reporting a refusal', async () => {
  const { screen, card, gateway, devices } = await start('marina');
  await addToGooglePay(card);
  expect((await devices()).at(-1)?.nomeDispositivo).toBe('Este celular');
  const asked = gateway.sent(readDeviceStatus);
  await addToGooglePay(card);
  // `addToGooglePay` doesn't wait for the refusal to be reported, so the test has to.
  await vi.waitFor(() => expect(screen.saw).toContainEqual(expect.stringContaining('já está no Google Pay')));
  expect(gateway.sent(readDeviceStatus)).toBe(asked + 1);
});

it('also adds the card to a second phone, and tells the two apart', async () => {
  const { bank, card, devices } = await start('marina');
  await addToGooglePay(card);
  const tokens = bank.customers.marina.records<{ phone?: string }[]>('wallet tokens', () => []);
  // Moves the first token to another phone. Otherwise the second attempt would be refused, because
  // this phone would already have the card.
  Object.assign(tokens[tokens.length - 1], { phone: 'the first one' });
  await addToGooglePay(card);
  expect((await devices()).slice(-2).map(({ nomeDispositivo }) => nomeDispositivo)).toEqual(['Outro celular', 'Este celular']);
});
