import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { useAnswer } from '@/core/query';
import { press, see, seeScreen } from '../flow/testing';
import { enterScreen, prepareHome } from '../flow/testing-bundles';
import { answering, gateway, sandbox } from '../testing';
import { Loaded } from './Loaded';

const Phone = () => <Loaded query={useAnswer(readDeviceStatus)}>{() => <p>Liberado</p>}</Loaded>;

prepareHome(new Date(2026, 4, 15, 12), { Phone: { screen: Phone } });

test("a refusal is told in the bank's words with the way back, and only other failures offer another try", async () => {
  gateway.at(readDeviceStatus, answering(422, { error: 'Disponível a partir das 8h', providencia: 'Volte amanhã.' }));
  await enterScreen(() => sandbox.logIn('marina'), 'Phone');
  await see('Disponível a partir das 8h');
  await see('Volte amanhã.');
  expect(screen.queryByText('Tentar de novo')).toBeNull();
  await press('Voltar');
  await seeScreen('HomeTabContainer');

  gateway.at(readDeviceStatus, answering(404));
  await enterScreen(() => sandbox.logIn('marina'), 'Phone');
  await see('Não foi possível carregar');
  gateway.at(readDeviceStatus);
  await press('Tentar de novo');
  await see('Liberado');
});
