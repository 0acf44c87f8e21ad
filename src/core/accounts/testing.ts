/*
 * Provides sample logins for tests, and a way to simulate a phone whose storage refuses writes.
 */
import { vi } from 'vitest';
import type { LoginNC, LoginPF, LoginPJ } from '@/core/records';

export const ana: LoginPF = {
  mci: 100,
  nomeCliente: 'Ana',
  agencia: '1234-5',
  conta: '67890-X',
  titularidade: 1,
  tipoConta: 1,
  segmento: 'PESSOA_FISICA',
};

export const padaria: LoginPJ = {
  chavePJ: 'KE100001',
  nomeUsuario: 'Ana',
  mciPf: 100,
  mciPj: 900,
  tipoConta: 1,
};

export const bruno: LoginNC = { cpf: '12345678909', mci: 200, nomeCliente: 'Bruno' };

/** From now on the phone fails to store anything. Returns a function that makes it work again. */
export function fullPhone(): () => void {
  const { getItem } = localStorage;
  // Reading still works. `getItem` is bound to the real storage, which it needs as `this`, before
  // the stub takes its place.
  vi.stubGlobal('localStorage', {
    getItem: getItem.bind(localStorage),
    setItem: () => {
      throw new Error('The phone is full');
    },
  });
  const log = vi.spyOn(console, 'info').mockImplementation(() => {});
  return () => {
    // This also undoes globals that the test itself has stubbed.
    vi.unstubAllGlobals();
    log.mockRestore();
  };
}
