import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, see } from '@/journeys/flow/testing';
import { enterBundle, routes } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});

const enter = (screen?: string, params = {}) => enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('marina'), screen, params);

test('the key of an outside entry is in no route', async () => {
  await enter('RealEstateCredit', { externalPath: true, keyToken: 'k1' });
  await see('Proposta 6912');
  expect(JSON.stringify(routes())).not.toMatch(/k1|externalPath/);
});
