import { expect, test } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, pressEnter, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { openAccount, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { getListTypeRewardClubBonus, joinClub } from './operations';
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

/** Opens the club for a member. */
async function enter() {
  const sandbox = startSandbox();
  const logIn = async () => {
    await sandbox.logIn('marina');
    await joinClub(membership, '11223344');
  };
  await enterBundle(BUNDLES.IMOBILIARIO, logIn, 'BenefitsClub');
  return sandbox;
}

test('a member chooses another bonus than the current one, which changes nothing about the account that pays', async () => {
  const sandbox = await enter();
  const { marina } = sandbox.bank.customers;
  const payer = clubOf(marina).charge?.next?.from;
  openAccount({ owner: marina, branch: '1234-5', number: '90001-1' });
  marina.accounts.reverse();
  await sandbox.logIn('marina'); // with the new account
  await see('Pontos Pontara');
  await press('Bônus');
  await press('Créditos para o celular');
  await press('Continuar');
  await see('Confira antes de confirmar');
  await press('Salvar mudança');
  await see('Clube atualizado');
  expect(clubOf(marina).now).toEqual({ ...membership, codigoPonto: 2 });
  expect(clubOf(marina).charge?.next?.from).toBe(payer);
});

test('whoever is refused the list of bonuses reads why, but a plan may also have none', async () => {
  const { bank } = await enter();
  const gateway = standBefore(bank);
  gateway.at(getListTypeRewardClubBonus, answering(422, { error: 'Prêmios em revisão' }));
  await press('Plano');
  await press(/^Clube Completo/);
  await press('Continuar');
  await press('Continuar');
  await see('Prêmios em revisão');
  gateway.at(getListTypeRewardClubBonus, answering(200, { listaTipoPremio: [] }));
  await press('Voltar');
  await press('Continuar');
  await see('Qual é o seu telefone?');
  await press('Continuar');
  await press('Mudar de plano');
  await type(/^Senha de/, '11223344');
  await pressEnter();
  await see('Clube atualizado');
  expect(clubOf(bank.customers.marina).now?.codigoClubeBeneficio).toBe(3);
});
