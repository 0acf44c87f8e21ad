/*
 * Plays one customer's way through the game against the sandbox, from opening it to joining the
 * queue for a later season, with failures in between. Calling gateway.at with a behaviour changes
 * how that operation answers; calling it without one lets the sandbox answer again. Each step
 * builds on the one before, so their order matters.
 */
import { beforeEach, test } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, pressLabel, see } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, lostAfter, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { findRewards, getUseTerms, postRegisterInterest, postUseTerms } from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

test('without a connection, customers stay where they are and can try again; without the rewards they can still play', async () => {
  // Stays in place for the whole test. Seasons still open, since prepareSeason treats the rewards
  // as optional.
  gateway.at(findRewards, answering(422, { error: 'Consulta recusada' }));
  // This answer has no link to the terms, so loading fails although the request itself succeeds.
  gateway.at(getUseTerms, answering(200, { indicadorAceiteTermos: 'N' }));
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('marina'), 'MissionsGame');
  // Nobody can agree to terms that they can't read.
  await see(/^O Trilhon está indisponível no momento/);
  await press(/^ok$/i);
  gateway.at(getUseTerms);
  await press('Tentar de novo');
  await press('AVANÇAR');
  await press('AVANÇAR');
  await press('Quero participar');
  await press('Li os termos de uso e concordo com eles');
  // The acceptance is recorded but its answer gets lost. Sending it again just sets the same flag
  // once more.
  gateway.at(postUseTerms, lostAfter);
  await press('Aceitar e jogar');
  await see('Sem confirmação');
  await press(/^ok$/i);
  gateway.at(postUseTerms);
  await press('Aceitar e jogar');

  await see('Primeiros passos');
  await pressLabel('Próxima temporada');
  await see('Ritmo de viagem');
  await pressLabel('Próxima temporada');
  gateway.at(postRegisterInterest, lostAfter);
  await press('Entrar na fila');
  await see('Sem confirmação');
  await press(/^ok$/i);
  // The first attempt has reached the bank, which refuses a second one.
  gateway.at(postRegisterInterest);
  // The refusal carries error code 010, which addUserToGameQueue treats as success, so the
  // customer reads the usual confirmation.
  await press('Entrar na fila');
  await see('Você está na fila');
});
