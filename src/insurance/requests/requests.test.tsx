import { screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import '@/bundles/qel-react-native-tervida';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { filesOf, sendDocuments } from '../claims/documents';
import { listClaimDocuments, updateClaimDocument } from '../claims/operations';
import { policiesOf } from '../policies/sandbox';
import { fetchTracking, getTracking } from './operations';
import { remainingPeriodsOfDay } from './periods';
import { addRequest, requestsOf, stateOf } from './sandbox';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// A Tuesday.
prepareStage(new Date(2027, 0, 12, 11));

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
const goOn = () => press(/^Avançar$/i);
const enter = (name: 'marina' | 'bento' | 'sebastiao', screenName: string, params: object) =>
  enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn(name), screenName, params);
function passMinutes(count = 1) {
  vi.setSystemTime(Date.now() + count * 60_000);
  sandbox.bank.clock.catchUp();
}

test.each([
  ['13/01/2027', '19:00', 3],
  ['12/01/2027', '09:30', 2],
  ['12/01/2027', '12:00', 1],
  ['12/01/2027', '19:00', 0],
  ['12/01/2027', '07:00', 0],
])('for %s there are, on the 12th at %s, %d periods', (day, time, count) => {
  const periods = ['08:00', '12:00', '16:00', '20:00'].flatMap((fim, place, all) =>
    place ? [{ inicio: all[place - 1], fim }] : [],
  );
  const [hour, minute] = time.split(':').map(Number);
  expect(remainingPeriodsOfDay(periods, day, new Date(2027, 0, 12, hour, minute))).toHaveLength(count);
});

test('a locksmith is called for a day, comes on another one, and is called off', async () => {
  const marina = await enter('marina', 'InsurancePolicyScreen', { proposalId: 410_000 });
  await press('Chaveiro');
  await see('0 de 3');
  await press('Pedir assistência');
  await goOn();
  await see('Responda para continuar.');
  await press('Perdi a chave');
  await goOn();
  await press('Não');
  await goOn();
  await see('Ponto de referência');
  await goOn();
  await press('Agendar');
  await press('Das 16:00 às 20:00');
  await goOn();
  await see('(61) 99999-0000');
  await goOn();
  await see('12/01/2027, das 16:00 às 20:00');
  await press('Pedir assistência');
  await press('Acompanhar pedido');
  await see('Visita agendada');

  await press('Reagendar');
  await press('Das 12:00 às 16:00');
  await press('Reagendar');
  await see('Reagendamento solicitado');
  const [request] = requestsOf(marina);
  passMinutes();
  expect([stateOf(request), request.attendance?.periodo.inicio]).toEqual(['AGENDADO', '12:00']);
  await enter('marina', 'InsuranceHistoryScreen', { proposalId: 410_000, product: 'residencial' });
  await press('Chaveiro');
  await press('Cancelar');
  await press('Cancelar assistência');
  await see('Cancelamento solicitado');
  passMinutes();
  await enter('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 1 });
  await see('0 de 3');
});

test('a service that is used up, and one without a questionnaire, lead to the insurer', async () => {
  const marina = await enter('marina', 'InsuranceHistoryScreen', { proposalId: 410_000, product: 'residencial' });
  await see('Você ainda não fez nenhum pedido');
  const used = {
    policy: policiesOf(sandbox.bank, marina)[0],
    type: 'ASSISTENCIA' as const,
    title: 'Encanador',
    steps: [],
    end: 'CONCLUIDO',
  };
  for (const serviceId of [2, 2]) addRequest(sandbox.bank, marina, { ...used, serviceId });
  await enter('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 2 });
  await see('Você já usou este serviço');
  await press('Falar com a seguradora');
  await see('Central de atendimento');

  await enter('bento', 'AssistanceRequest', { proposalId: 409_998, product: 'vida', serviceId: 1 });
  await press('Falar com a seguradora');
  await see('Central de atendimento');
});

test('a lost crop is reported, its documents are sent again after a failure, and the insurer pays', async () => {
  const sebastiao = await enter('sebastiao', 'InsuranceClaim', { proposalId: 409_997, product: 'rural' });
  await press('Granizo e geada');
  await goOn();
  await press(/^Dia do ocorrido/);
  await press('14');
  await press('Confirmar');
  await type('Como aconteceu', 'Granizo à noite');
  await goOn();
  await see('O dia do ocorrido não pode estar no futuro.');
  await press('OK');
  await press(/^Dia do ocorrido/);
  await press('11');
  await press('Confirmar');
  await goOn();
  await press(/^Tipo de bem/);
  await press('Lavoura');
  await press(/^Tipo de dano/);
  await press('Perda total');
  await type(/^Valor estimado/, '20000000');
  await goOn();
  await press('Milho verão');
  await goOn();
  await press('Sacas');
  await type('Sacas', '90001');
  await goOn();
  await press('Vento');
  await goOn();
  await press(/^Manhã/);
  await goOn();
  await see('Como a seguradora fala com você?');
  await goOn();
  await see('9.000 Sacas');
  await press('Avisar sinistro');
  await press('Acompanhar pedido');
  await see('Faltam documentos');

  const [{ protocol, id: requestId }] = requestsOf(sebastiao);
  const request = { protocol, requestId, proposalId: 409_997 };
  const list = async () => filesOf(await listClaimDocuments({ numProtocolo: protocol, sinistroId: requestId }));
  const picture = { base64: 'iVBORw0KGgo=', type: 'image', mimetype: 'image/png' };
  const gateway = standBefore(sandbox.bank);
  const wanted = { 1: picture, 2: picture };
  let count = 0;
  gateway.at(updateClaimDocument, (pass) => (++count === 2 ? answering(200, { resultado: 'ERRO' })(pass) : pass()));
  await expect(sendDocuments(request, await list(), wanted)).rejects.toThrow('Envie de novo');
  await sendDocuments(request, await list(), wanted);
  expect([count, (await list())[2]]).toEqual([3, picture]);

  const [account] = sebastiao.accounts;
  const before = account.balance;
  passMinutes(2);
  expect([stateOf(requestsOf(sebastiao)[0]), account.balance - before]).toEqual(['PAGO', 12_000_000]);
});

test('a request whose category the insurer leaves out counts as not loaded, and life has cards in the place of the protocol', async () => {
  const bento = await enter('bento', 'InsurancePolicyScreen', { proposalId: 409_998 });
  const given = { policy: policiesOf(sandbox.bank, bento)[0], type: 'SINISTRO' as const, title: 'Morte', steps: [], end: 'PAGO' };
  const { protocol, id } = addRequest(sandbox.bank, bento, given);
  const request = { protocol, requestId: id, proposalId: 409_998 };
  await enter('bento', 'RequestTrackingScreen', request);
  await see('Estamos com você');
  expect(screen.queryByText('Número do protocolo')).toBeNull();

  standBefore(sandbox.bank).at(fetchTracking, answering(200, { etapas: [] }));
  await expect(getTracking(request)).rejects.toThrow();
  await enter('bento', 'InsuranceHistoryScreen', { proposalId: 409_998, product: 'vida' });
  await press('Morte');
  await see(/^Não foi possível prosseguir com a sua solicitação/);
  await press('OK');
  await see('Sinistros');
});
