import { vi } from 'vitest';
import '@/bundles/qel-react-native-tervida';
import { BUNDLES } from '@/core/bundles';
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';

/** For test files about insurance. The tests start on Tuesday, 12 January 2027. */
export const prepareInsurance = (scenes?: Parameters<typeof prepareHome>[1]) => prepareHome(new Date(2027, 0, 12, 11), scenes);

export const enterInsurance = (who: Parameters<typeof sandbox.logIn>[0], screen: string, params = {}) =>
  enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn(who), screen, params);

export const goOn = () => press(/^Avançar$/i);

export async function goOnTo(text: string | RegExp) {
  await goOn();
  await see(text);
}

/** Enters another postal address, Avenida Paulista, 1000, which is then the chosen one. */
export async function enterAddress() {
  await press('Endereço');
  await press('Adicionar endereço');
  await type('CEP', '01310-100');
  await type('Número', '1000');
  await press('Salvar');
  await see(/^Avenida Paulista, 1000/);
}

export async function signInsurance(password = '11223344') {
  await type(/^Senha de \d dígitos/, password);
  await pressEnter();
}

export async function signUntil(result: string | RegExp) {
  await signInsurance();
  await see(result);
}

/** Lets time pass, so that the insurer makes progress. */
export function passMinutes(count = 1) {
  vi.setSystemTime(Date.now() + count * 60_000);
  sandbox.bank.clock.catchUp();
}
