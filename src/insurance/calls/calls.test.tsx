/*
 * Tests the booking of insurer calls, from the request bodies up to saving, listing and changing
 * them against a simulated bank. Each test gets a new sandbox with marina logged in, so the codes
 * of booked calls begin at 1 again and can be written as plain numbers.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { callValuesOf, loadAppointments, saveAppointment } from './appointments';
import { changedAppointment, newAppointment } from './bodies';
import { editScheduleRequest, registerScheduleRequest } from './operations';
import '@/ui-kit/register';
import { kit } from '@/core/ports';
import { answering, standBefore } from '@/journeys/testing';
import { dayText, startSandbox } from '@/sandbox';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  sandbox = startSandbox();
  await sandbox.logIn('marina');
});

const values = { date: '05/03/2027', phones: ['(61) 99999-9999', '(11) 3333-4444'] };

test('a second phone number is sent with its own type and priority, and only with its area code', () => {
  expect(newAppointment(values).listaTelefone[1]).toEqual({
    numeroSequencialTelefone: 2,
    codigoTipoTelefone: 3,
    codigoPrioridadeTelefone: 2,
    numeroDiscagemDiretaDistanciaTelefoneAgenda: 11,
    numeroTelefoneAgenda: 33334444,
  });
  // A bare “(11)” is expected to be left out, so the count is 1 although two phones were entered.
  expect(changedAppointment(1, { ...values, phones: [values.phones[0], '(11)'] })).toMatchObject({
    dataAgendaCotatoSeguro: '05.03.2027',
    quantidadeTelefone: 1,
  });
});

test("a call can't be moved to a day that already has one", async () => {
  await saveAppointment(values);
  await saveAppointment({ ...values, date: '06/03/2027' });
  // The two bookings got codes 1 and 2. Moving 2 onto the day of 1 collides; changing 1 on its own
  // day doesn't, as a call is not compared with itself.
  await expect(editScheduleRequest(changedAppointment(2, values))).rejects.toThrow('já tem uma ligação');
  await editScheduleRequest(changedAppointment(1, { ...values, phones: values.phones.slice(0, 1) }));
});

test.each(['aurora', 'bento', 'rafael'] as const)('%s can see the booked calls', async (name) => {
  await sandbox.logIn(name);
  await saveAppointment(values);
  expect((await loadAppointments()).listaDetalheAgenda).toHaveLength(1);
});

test('a call is listed until its day has passed', async () => {
  const { clock } = sandbox.bank;
  await saveAppointment({ ...values, date: dayText(clock.now()) });
  const listed = async () => (await loadAppointments()).listaDetalheAgenda.length;
  expect(await listed()).toBe(1);
  // A call for today still counts as coming; one day later it is over and leaves the list.
  clock.advance(1);
  expect(await listed()).toBe(0);
});

test('a call is booked and changed, and an empty response confirms a change, but no new call', async () => {
  await saveAppointment(values);
  // The second argument is the code of the call to change, so the list keeps one entry, with the
  // new day.
  await saveAppointment({ ...values, date: '06/03/2027' }, 1);
  expect((await loadAppointments()).listaDetalheAgenda.map(callValuesOf)).toEqual([{ ...values, date: '06/03/2027' }]);

  const alert = vi.spyOn(kit().KovAlert, 'alert').mockImplementation(vi.fn());
  const gateway = standBefore(sandbox.bank);
  gateway.at(editScheduleRequest, answering(200, ''));
  // An empty answer to a change counts as success, since that operation declares mayBeEmpty.
  // Registering doesn't, so the same answer gives false and an alert.
  expect(await saveAppointment(values, 1)).toBe(true);
  gateway.at(registerScheduleRequest, answering(200, ''));
  expect(await saveAppointment(values)).toBe(false);
  await vi.waitFor(() => expect(alert).toHaveBeenCalledOnce());
  expect(alert.mock.calls[0][0]).toMatchObject({ message: 'Erro ao tentar cadastrar um novo agendamento!' });
});
