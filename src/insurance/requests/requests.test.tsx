/*
 * Takes customers through requesting, moving and cancelling assistance and claims, against a
 * simulated insurer. Some tests press and read what a customer would and compare it with the
 * sandbox's records; others call the operations directly. `gateway.at` swaps the answer to one
 * operation, and a call without an answer brings the usual one back. Changes that the sandbox
 * confirms after a delay need `passMinutes` before their result can be checked.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { pressBack } from '@/core/navigation';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, rewritten, sandbox, without } from '@/journeys/testing';
import { fieldsOf } from '../assistance/fields';
import { confirmAssistanceActivation, getServiceDetailsData, getVehicleModels } from '../assistance/operations';
import { loadService } from '../assistance/product';
import { ASSISTANCE_SCHEDULING_TYPE, FORA_PERIODO_PERMITIDO } from '../assistance/records';
import { issuePolicy, policiesOf } from '../policies/sandbox';
import { enterInsurance, goOn, passMinutes, prepareInsurance } from '../testing';
import {
  fetchFirstAttendance,
  fetchPeriods,
  fetchTracking,
  getTracking,
  listHistory,
  sendClaimCancellation,
  sendRescheduling,
} from './operations';
import { remainingPeriodsOfDay } from './periods';
import { addRequest, requestsOf, stateOf } from './sandbox';

prepareInsurance();

// A period that has begun no longer counts: at 09:30 the one from 08:00 is gone, and at 12:00 so
// is the one that starts at that very minute. The 07:00 row expects none although all three lie
// ahead, so counting later starts isn't the whole rule.
test.each([
  ['13/01/2027', '19:00', 3],
  ['12/01/2027', '09:30', 2],
  ['12/01/2027', '12:00', 1],
  ['12/01/2027', '19:00', 0],
  ['12/01/2027', '07:00', 0],
])('for %s there are, on the 12th at %s, %d time slots', (day, time, count) => {
  // Pairs each time with the one before it. The first has none, and its place 0 is falsy, so four
  // times give three periods: 08:00 to 12:00, 12:00 to 16:00 and 16:00 to 20:00.
  const periods = ['08:00', '12:00', '16:00', '20:00'].flatMap((fim, place, all) =>
    place ? [{ inicio: all[place - 1], fim }] : [],
  );
  const [hour, minute] = time.split(':').map(Number);
  // `Date` counts months from zero, so month 0 is January, as in the table.
  expect(remainingPeriodsOfDay(periods, day, new Date(2027, 0, 12, hour, minute))).toHaveLength(count);
});

/** Answers everything before the question when the locksmith should come. */
async function explainLostKey() {
  await press('Perdi a chave');
  await goOn();
  await press('Não');
  await goOn();
  // Nothing is typed here, so going on must work without it.
  await see('Ponto de referência');
  await goOn();
}

test('a locksmith is booked for one day, moved to another, and cancelled', async () => {
  const marina = await enterInsurance('marina', 'InsurancePolicyScreen', { proposalId: 410_000, product: 'residencial' });
  await press('Chaveiro');
  await see('0 de 3');
  await press('Pedir assistência');
  await goOn();
  await see(/^Responda “.*” para continuar/);
  await explainLostKey();
  await press('Agendar');
  await press('Das 16:00 às 20:00');
  await goOn();
  await see('(61) 99123-4567');
  await goOn();
  await see('12/01/2027, das 16:00 às 20:00');
  // After a broken connection, nothing has to be entered again, and only one locksmith comes.
  gateway.at(confirmAssistanceActivation, answering(504));
  // A 504 doesn't tell whether the request got through, so the app must call the outcome unknown
  // instead of reporting a failure.
  await press('Pedir assistência');
  await see(/^Ainda não sabemos se “Pedir assistência \(Chaveiro, apólice \d+\)” deu certo/);
  await press(/^ok$/i);
  await see('Você ainda não fez nenhum pedido');
  pressBack();
  gateway.at(confirmAssistanceActivation, lostAfter);
  await press('Pedir assistência');
  // As the first outcome is still open, asking again needs an explicit confirmation. This time the
  // visit is booked although the answer gets lost.
  await press(/^Pedir assistência .*mesmo assim$/);
  await press('Acompanhar pedido');
  await see('Visita agendada');

  await press('Reagendar');
  await press('Das 12:00 às 16:00');
  gateway.at(sendRescheduling, lostAfter);
  await press('Reagendar');
  await see('Reagendamento solicitado');
  const [request, ...others] = requestsOf(marina);
  // Two attempts and a lost answer must leave a single record, or two locksmiths would come.
  expect(others).toEqual([]);
  // The sandbox confirms a change 15 seconds after it is requested. Only then does it clear
  // `asked`, which lets the step's own AGENDADO show again, and replace the period from 16:00 with
  // the one from 12:00.
  passMinutes();
  expect([stateOf(request), request.attendance?.periodo.inicio]).toEqual(['AGENDADO', '12:00']);
  // What the insurer doesn't say about the visit is left out.
  gateway.at(fetchTracking, without('periodo', 'etapas'));
  await enterInsurance('marina', 'InsuranceHistoryScreen', { proposalId: 410_000, product: 'residencial' });
  await press('Chaveiro');
  // With no steps in the answer, `changesTo` goes by the state alone. AGENDADO isn't over, so
  // cancelling is still offered.
  await press('Cancelar');
  await press('Cancelar assistência');
  await see('Cancelamento solicitado');
  passMinutes();
  await enterInsurance('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 1 });
  // `usesOf` skips cancelled requests, so the count is back to 0 instead of staying at 1.
  await see('0 de 3');
});

test('if the first possible day is missing, the customer chooses one, and nobody comes right away', async () => {
  gateway.at(fetchFirstAttendance, answering(422, { error: 'Agenda indisponível' }));
  await enterInsurance('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 1 });
  await see('0 de 3');
  await press('Pedir assistência');
  await explainLostKey();
  await press('Agendar');
  await see('Não foi possível obter a data e períodos iniciais. Agenda indisponível');
  // No time has been chosen yet. Once it has, the reminder about it must be gone, which
  // `queryByText` can check because it returns null instead of throwing.
  await goOn();
  gateway.at(fetchPeriods, answering(503));
  await press(/^Dia da visita/);
  await press('14');
  await press('Confirmar');
  await see('Não foi possível obter os períodos para esta data');
  // Brings back the sandbox's own periods, so that the retry can succeed.
  gateway.at(fetchPeriods);
  await press('Tentar de novo');
  await press('Das 12:00 às 16:00');
  expect(screen.queryByText('Falta escolher o horário')).toBeNull();
  await goOn();
  await see('(61) 99123-4567');
  await goOn();
  await see('14/01/2027, das 12:00 às 16:00');
});

test('if the insurer only sends the protocol number, the request is in the list', async () => {
  // Without the request's id, the follow-up leads to the list, where the customer picks the
  // request.
  gateway.at(confirmAssistanceActivation, without('solicitacaoId'));
  await enterInsurance('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 1 });
  await see('0 de 3');
  await press('Pedir assistência');
  await explainLostKey();
  await press('Agora');
  await goOn();
  await see('(61) 99123-4567');
  await goOn();
  await see('Quando');
  await press('Pedir assistência');
  await press('Acompanhar pedido');
  await press('Chaveiro');
  await see('Pedido recebido');
});

test('a tow truck can be requested even if the list of vehicle brands is missing', async () => {
  const marina = await sandbox.logIn('marina');
  const terms = { group: 'auto', plan: 'Leve', coverages: [], premiums: [1_000], payer: { account: marina.accounts[0] } };
  const { id: proposalId } = issuePolicy(sandbox.bank, marina, { ...terms, assistances: ['Guincho: 200 km'] });
  gateway.at(getVehicleModels, answering(422, { error: 'Tipo de veículo inválido' }));
  const { service } = await loadService({ proposalId, product: 'auto', serviceId: 1 });
  // With no models to choose from, the brand has to become a text field, so that the customer can
  // still answer.
  const [brand] = fieldsOf(service.questionario[1]);
  expect(brand).toMatchObject({ title: 'Marca', kind: 'text' });
});

test('nobody comes after the insurance has ended, whenever that is', async () => {
  const marina = await sandbox.logIn('marina');
  const [policy] = marina.policies;
  const texts = { numeroContrato: '1', codObjetoSegurado: '1', nome: '', cpfCnpj: '', endereco: '', razao: '' };
  const book = (data: string) =>
    confirmAssistanceActivation({
      ...{ ...texts, propostaId: policy.id, apoliceId: policy.id, servicoId: 1, respostas: [], contato: {} },
      ...{ tipoAtendimento: ASSISTANCE_SCHEDULING_TYPE, data, periodo: { inicio: '08:00', fim: '12:00' } },
    });
  await expect(book('12/03/2027')).rejects.toThrow('Este seguro vale até');
  await book('14/01/2027');
  sandbox.bank.cancelPolicy(policy);
  sandbox.bank.clock.advance(3);
  // The single entry shows that the rejected booking left no record. CANCELADO isn't stored
  // anywhere: `stateOf` derives it when the policy ended early and the provider hasn't set off.
  expect(requestsOf(marina).map(stateOf)).toEqual(['CANCELADO']);
});

test('if a service is used up, closed or has no questionnaire, the customer is referred to the insurer', async () => {
  const marina = await enterInsurance('marina', 'InsuranceHistoryScreen', { proposalId: 410_000, product: 'residencial' });
  await see('Você ainda não fez nenhum pedido');
  const used = {
    policy: policiesOf(sandbox.bank, marina)[0],
    type: 'ASSISTENCIA' as const,
    title: 'Encanador',
    about: 'agora',
    steps: [],
    end: 'CONCLUIDO',
  };
  // A request without steps is finished as soon as it is added. That is why the same one can be
  // added twice: for assistance, the duplicate check only objects to requests that still have a
  // current step. Both count as uses of service 2.
  for (const serviceId of [2, 2]) addRequest(sandbox.bank, marina, { ...used, serviceId });
  await enterInsurance('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 2 });
  await see('Você já usou este serviço');
  await press('Falar com a seguradora');
  await see('Central de atendimento');

  const closed = { fluxo: { nome: 'Chaveiro' }, errorCode: FORA_PERIODO_PERMITIDO };
  // The refusal comes with status 200, so the app has to look at `errorCode` too.
  gateway.at(getServiceDetailsData, answering(200, closed));
  await enterInsurance('marina', 'AssistanceRequest', { proposalId: 410_000, product: 'residencial', serviceId: 1 });
  await see('Este serviço não atende neste horário');
  gateway.at(getServiceDetailsData);

  await enterInsurance('bento', 'AssistanceRequest', { proposalId: 409_998, product: 'vida', serviceId: 1 });
  await press('Falar com a seguradora');
  await see('Central de atendimento');
});

test('a claim is cancelled as a claim, and not as an assistance service', async () => {
  const bento = await enterInsurance('bento', 'InsuranceHistoryScreen', { proposalId: 409_998, product: 'vida' });
  // Adding the claim ends “Aviso” at once. “Análise” has no `ends`, so the claim stays there, open
  // and cancellable, however much time passes.
  addRequest(sandbox.bank, bento, {
    policy: policiesOf(sandbox.bank, bento)[0],
    type: 'SINISTRO',
    title: 'Invalidez',
    about: '',
    steps: ['Aviso', 'Análise'].map((titulo) => ({ tipo: 'event', titulo, state: 'EM_ANALISE' })),
    end: 'PAGO',
  });
  await enterInsurance('bento', 'InsuranceHistoryScreen', { proposalId: 409_998, product: 'vida' });
  await press('Invalidez');
  // Whatever the insurer calls the state, it may want documents.
  await press('Documentos');
  await see('Documentos do sinistro');
  pressBack();
  await press('Cancelar');
  await press('Cancelar aviso');
  await see('Cancelamento solicitado');
  // In the sandbox both kinds of cancellation lead to the same state, so only the count of calls
  // shows that the claim's own operation was used.
  expect(gateway.sent(sendClaimCancellation)).toBe(1);
});

test('a request without a category counts as not loaded, and life insurance shows cards instead of the protocol number', async () => {
  const bento = await enterInsurance('bento', 'InsurancePolicyScreen', { proposalId: 409_998, product: 'vida' });
  const given = {
    policy: policiesOf(sandbox.bank, bento)[0],
    type: 'SINISTRO' as const,
    title: 'Morte',
    about: '',
    steps: [],
    end: 'PAGO',
  };
  const { protocol, id } = addRequest(sandbox.bank, bento, given);
  const request = { type: given.type, protocol, requestId: id, proposalId: 409_998 };
  await enterInsurance('bento', 'RequestTrackingScreen', request);
  await see('Estamos com você');
  expect(screen.queryByText('Número do protocolo')).toBeNull();

  gateway.at(fetchTracking, answering(200, { etapas: [] }));
  // The answer has no `categoria`, and `getTracking` must reject it rather than return a request
  // with gaps.
  await expect(getTracking(request)).rejects.toThrow();
  await enterInsurance('bento', 'InsuranceHistoryScreen', { proposalId: 409_998, product: 'vida' });
  await press('Morte');
  await see(/^Não foi possível prosseguir com a sua solicitação/);
  await press('OK');
  await see('Sinistros');

  // Gives the entries a `tipo` that the app doesn't know. They must still be listed, and pressing
  // one leads to the insurer's contact page.
  gateway.at(
    listHistory,
    rewritten((name, value) => (name === 'tipo' ? 'a kind of request that we know nothing of' : value)),
  );
  await enterInsurance('bento', 'InsuranceHistoryScreen', { proposalId: 409_998, product: 'vida' });
  await press('Morte');
  await see('Central de atendimento');
});
