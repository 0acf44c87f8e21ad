/*
 * Checks that a face recognition flag needs both the server's parameter and the pilot for the
 * current platform, and that the decision is reported.
 */
import { expect, it } from 'vitest';
import { QelParametersPersistenceAS } from '@/core/storage';
import { startSandbox } from '@/sandbox';
import { FacetecFlags } from '.';

// In the second row the iOS pilot doesn't count on Android, so only the login flag is on.
it.each([
  ['ios', ['HABILITA_FACETEC_IOS'], 'S', true, false],
  ['android', ['HABILITA_FACETEC_IOS', 'HABILITA_FACETEC_AUTENTICACAO_ANDROID'], 'S', false, true],
  ['android', ['HABILITA_FACETEC_ANDROID', 'HABILITA_FACETEC_AUTENTICACAO_ANDROID'], 'N', false, false],
] as const)('on %s with the pilots %j and the parameter at %s', async (platform, pilots, USAR_FACETEC, release, login) => {
  const { bank, phone, logIn } = startSandbox({ platform });
  bank.customers.marina.pilots = [...pilots];
  await logIn('marina');
  QelParametersPersistenceAS.qelParameters = { USAR_FACETEC };
  expect([FacetecFlags.useFacetec(), FacetecFlags.useFacetecAuth()]).toEqual([release, login]);
  // useFacetec is called first, so the first report is its own.
  expect(phone.reported[0].at(-1)).toEqual({
    useFacetecQel: USAR_FACETEC === 'S',
    isSOEnabled: pilots[0].endsWith(platform.toUpperCase()),
  });
});
