import { expect, test } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, see } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { joinClub } from './operations';
import { clubOf } from './sandbox';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

const membership = {
  codigoClubeBeneficio: 2,
  diaDebitoMensalidade: 10,
  dataInicioCobrancaMensalidade: '10/06/2026',
  codigoPonto: 1,
  numeroDiscagemDiretaDistanciaBonificacao: 61,
  numeroTelefoneBonificacao: 999990000,
};

test('a member chooses another bonus than the current one', async () => {
  const sandbox = startSandbox();
  const logIn = async () => {
    await sandbox.logIn('marina');
    await joinClub(membership, '11223344');
  };
  await enterBundle(BUNDLES.IMOBILIARIO, logIn, 'BenefitsClub');
  await see('Pontos Pontara');
  await press('Bônus');
  await press('Créditos para o celular');
  await press('Continuar');
  await see('Confira antes de confirmar');
  await press('Salvar mudança');
  await see('Clube atualizado');
  expect(clubOf(sandbox.bank.customers.marina).now).toEqual({ ...membership, codigoPonto: 2 });
});
