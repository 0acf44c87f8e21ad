/*
 * Runs the attendance screens against a sandbox bank, from the login to the visible text. Two
 * tables check plain functions first. The other tests log in a sandbox customer, mount
 * `BundleStage`, and then judge by the stack of routes, the texts on the screen and what reached
 * the desk or the broker. `sandbox` is shared by the whole file but replaced before each test.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, onTestFinished, test } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, NavigationTypes, pressBack } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { field, prepareStage, press, pressLabel, pushScreen, see, stack, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { deskOf, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { fraudChat } from '../chatTarget';
import { type DebateType, getDebatesFaleCom, installDebateFaleCom, requestListDebates } from '../debates/operations';
import { notices } from '../debates/sandbox';
import { mirvoConnect } from '../engine';
import { CHAT_SENT } from '../session';
import { connectEngine } from '../testing';
import { lineOfTalk } from './lines';
import { checkDebateAndIMList } from './new-attendance';
import { chatScreens } from './screens';

/**
 * Enough for routes that only have to appear in the stack. The chat screens beside them are the
 * real ones.
 */
const empty = { screen: () => null };
defineBundle({ name: BASE_BUNDLE, scenes: { Start: empty, Phones: empty, LoginModal: empty, ...chatScreens } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
// The user is kept outside the rendered tree, so unmounting alone wouldn't end the login.
afterEach(() => KovUser.clear());

/**
 * Waits for `Start` before pushing, because there is nothing to push onto earlier. It doesn't wait
 * for the pushed screen, so callers continue with `see` or `press`.
 */
async function enter(route: string, params = {}) {
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  pushScreen(route, { animated: false, ...params });
}

const debateType = (nome: string, indicadorProtocoloAberto: string) => ({ nome, indicadorProtocoloAberto }) as DebateType;
const room = (cellSubject: string, defaultRoom = false) => ({
  cellSubject,
  room: { monit: '', cell: '', team: '', defaultRoom },
});

test.each([
  [
    [debateType('Z', 'N'), debateType('Y', 'S')],
    [room('Pix'), room('Água')],
    ['Z', 'Água', 'Pix'],
  ],
  [[debateType('Y', 'S')], [room('Geral', true)], ['Geral']],
  [[debateType('Z', '0')], [room('Geral', true)], ['Z']],
])(
  'subjects without a conversation come before the sorted rooms, and the default room only if there is nothing else (%#)',
  (types, rooms, offered) => {
    // Only rooms have a `room` field, which tells the two kinds of entry apart. In the first case
    // 'Y' is left out because 'S' marks an open conversation, and 'Água' precedes 'Pix', which a
    // comparison by character codes would reverse. In the third, '0' counts as not open, so 'Z' is
    // offered and the default room isn't.
    expect(checkDebateAndIMList(types, rooms).map((entry) => ('room' in entry ? entry.cellSubject : entry.nome))).toEqual(
      offered,
    );
  },
);

test.each([
  [{ lastMessage: { content: 'Oi, #BANCO#<br>aqui', indicatorID: 1 }, messageText: 'Antes' }, 'Oi, Kov aqui'],
  [{ lastMessage: { content: 'Oi', status: 'removed' } }, 'Mensagem apagada'],
  [{ lastMessage: {}, messageText: 'Antes' }, 'Antes'],
])('the last line of the conversation %o is "%s"', (told, line) => {
  const indicators = [{ indicatorID: 1, indicatorReplacements: [{ replaceFrom: '#BANCO#', replaceTo: 'Kov' }] }];
  const attendance = { sessionTicket: 1, protocolNumber: 2, status: 'OPEN', statusTimestamp: 3, ...told };
  // The content of the last message goes before `messageText`, which is used only in the third
  // case. In the first, `indicatorID` 1 selects the replacement of '#BANCO#', and the line break
  // becomes a space.
  expect(lineOfTalk(attendance, indicators).text).toBe(line);
});

test("a new chat opens its screen, which keeps what is typed and mentions once that it's after hours", async () => {
  const marina = await sandbox.logIn('marina');
  await connectEngine();
  await enter('ChatMirvoFaleCom');
  await see('Nenhum atendimento em andamento');
  await press('NOVO ATENDIMENTO');
  await press('Conta e senhas');
  await see(/^Olá! Sou a Ana/);
  await type('Mensagem', 'Meio escrito');
  const roomSchedule = { isRequestOutOfSchedule: true, allowAttendanceOutOfSchedule: true, message: 'Respondemos amanhã.' };
  // Changes the newest conversation in the sandbox while the first visit is already drawn.
  // `cleanup` then unmounts everything, so the draft found afterwards can't come from the state of
  // the old screen.
  Object.assign(deskOf(sandbox.bank, marina).all.at(-1) ?? {}, { roomSchedule });
  cleanup();

  await enter('ChatMirvoFaleCom');
  await press(/^Olá! Sou a Ana/);
  expect(await field('Mensagem')).toHaveProperty('value', 'Meio escrito');
  // One history request belongs to each visit. Waiting for the second keeps the test from sending
  // before the new visit has asked for the changed conversation.
  await waitFor(() => expect(sandbox.bank.broker.payloadsOf(CHAT_SENT.history)).toHaveLength(2));
  await pressLabel('Enviar mensagem');
  await see('Respondemos amanhã.');
  await press(/^ok$/i);
  await waitFor(() => expect(screen.queryByText('Respondemos amanhã.')).toBeNull());
  await type('Mensagem', '  ');
  await pressLabel('Enviar mensagem');
  await see(/^Anotei/);
  expect(screen.queryByText('Respondemos amanhã.')).toBeNull();
  // For an array, `toMatchObject` also compares the length, so this proves that the two spaces
  // weren't sent as a second message.
  expect(sandbox.bank.broker.payloadsOf(CHAT_SENT.sendText)).toMatchObject([{ content: 'Meio escrito' }]);
});

test.each([
  ['marina', 'chatMirvo'],
  ['marina', 'ChatMirvoFaleCom'],
  ['rafael', 'Chat'],
] as const)('%s finds a conversation in %s right after the login, before the engine would have started', async (name, route) => {
  // Nothing here calls `connectEngine`, unlike in the test above, so the screen itself has to
  // obtain the session. The message is put on the desk before the screen opens.
  const desk = deskOf(sandbox.bank, await sandbox.logIn(name));
  const attendance = desk.open('Pix');
  desk.say(attendance, desk.requester, { content: 'Ainda aí?' });
  await enter(route, { protocol: attendance.protocolNumber });
  await see('Ainda aí?');
});

test('whoever was deceived talks about it after one press, and returns to the same conversation after another', async () => {
  const desk = deskOf(sandbox.bank, await sandbox.logIn('marina'));
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  await open(fraudChat());
  await see(/^Olá! Sou a Ana/);
  pressBack();
  await see('Golpe ou fraude');
  // The list lies under the conversation. `AttendanceHome` forgets the wanted room before opening
  // it, otherwise going back would lead straight into the chat again.
  expect(stack()).toEqual(['Start', 'ChatMirvoFaleCom']);
  pressBack();
  await open(fraudChat());
  await see(/^Olá! Sou a Ana/);
  // The second visit found the open conversation by its title. Had it begun another, there would
  // be two.
  expect(desk.all.filter(({ cellSubject }) => cellSubject === 'Golpe ou fraude')).toHaveLength(1);
});

test('in the older chat, too, whoever was deceived talks about it after one press', async () => {
  await sandbox.logIn('aurora');
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  await open(fraudChat());
  await see('Atendimento iniciado');
  // The route `Chat` is the list here and `ChatFaleCom` the debate, so one step back shows the
  // list with the new entry.
  expect(stack()).toEqual(['Start', 'Chat', 'ChatFaleCom']);
  pressBack();
  await see('Golpe ou fraude');
});

test('a company that was deceived logs in to talk about it with the account that is on this phone', async () => {
  await sandbox.logIn('aurora');
  // Logs out but leaves the account on the phone, which is the state this test needs.
  KovUser.clear();
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  // Not awaited, because the test stops at the login and doesn't complete it.
  void open(fraudChat());
  await waitFor(() => expect(stack()).toEqual(['Start', 'LoginModal']));
});

test('if the service refuses, its message is shown', async () => {
  const desk = deskOf(sandbox.bank, await sandbox.logIn('marina'));
  // Three open conversations make the desk refuse the next one.
  for (const subject of ['Um', 'Dois', 'Três']) desk.open(subject);
  const session = await connectEngine();
  await enter('ChatMirvoFaleCom');
  await press('NOVO ATENDIMENTO');
  await press('Conta e senhas');
  await see(/^Você já tem três atendimentos/);
  // The customer stays on the list, and the flag in the session is false after the refusal.
  expect([stack(), session.params.openBundleMirvo]).toEqual([['Start', 'ChatMirvoFaleCom'], false]);
});

test("if the broker isn't available, debates can be used, and its conversations appear when it's back", async () => {
  deskOf(sandbox.bank, await sandbox.logIn('bento')).open('Pix');
  const mend = sandbox.bank.broker.misbehave('away');
  // Started while the broker is away. `onTestFinished` closes the session even if an expectation
  // fails.
  const session = mirvoConnect(true);
  onTestFinished(() => session.close());
  await enter('ChatMirvoFaleCom');
  await see('Meu gerente');
  await press('NOVO ATENDIMENTO');
  // Subjects of debates are on offer, but the rooms, such as 'Conta e senhas', are missing without
  // the broker.
  await see('Investimentos');
  expect(screen.queryByText('Conta e senhas')).toBeNull();
  // The list gains 'Pix' while the choice is still open, and the subject offered earlier must
  // remain usable.
  mend();
  await see('Pix');
  await press('Investimentos');
  await see('Atendimento iniciado');
  expect(stack()).toEqual(['Start', 'ChatMirvoFaleCom', 'ChatFaleCom']);
});

test('if there are no conversations and nothing to offer, the customer is told so', async () => {
  const gateway = standBefore(sandbox.bank);
  // Both questions succeed with empty answers, so this is the case of nothing to offer and not of
  // a failure.
  gateway.at(requestListDebates, answering(200, { listaDebates: {} }));
  gateway.at(getDebatesFaleCom, answering(200, { listaOcorrencia: [] }));
  await sandbox.logIn('aurora');
  await enter('Chat');
  await see('Nenhum atendimento em andamento');
  await press('NOVO ATENDIMENTO');
  await see('Nenhum atendimento disponível no momento. Tente novamente mais tarde.');
});

test.each([
  ['the subjects', getDebatesFaleCom, [], ['Start']],
  ['the opening of a debate', installDebateFaleCom, ['NOVO ATENDIMENTO', 'Cartões'], ['Start', 'Chat', 'Phones']],
])('a failure of %s is shown, and the customer can continue', async (_, operation, presses, end) => {
  standBefore(sandbox.bank).at(operation, answering(422, { error: 'Fora do ar.' }));
  await sandbox.logIn('aurora');
  await enter('Chat');
  // After the presses of the case, the alert is confirmed. Without subjects the list can't be
  // used, so it goes back to `Start`; if only the opening fails, `Phones` is put on top of the
  // list.
  for (const text of [...presses, /^ok$/i]) await press(text);
  await waitFor(() => expect(stack()).toEqual(end));
});

test('a message about an answer opens that debate, and if it no longer exists, the customer is told', async () => {
  await sandbox.logIn('bento');
  // `opr` names the operation and becomes the target, while the other fields are passed on as its
  // parameters.
  const { opr, ...params } = notices?.(sandbox.bank)[0].opens ?? {};
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  await open({ type: NavigationTypes.OPERATION, target: opr, params });
  await see(/^Pode, sim/);
  // Pushed directly, with a number for which the sandbox has no debate.
  KovNavigation.navigation?.push('ChatFaleCom', { animated: false, numeroSequencial: 1 });
  await see(/^Atendimento não está mais disponível/);
});
