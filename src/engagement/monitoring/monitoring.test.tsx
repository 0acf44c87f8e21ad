/*
 * Runs the monitoring against the sandbox's bank and checks what its broker receives, then tests
 * the rule, path and comparison functions on their own. The tests with a session start with
 * `begin`, which logs in, connects the engine and hands it a list of elements. They then cause
 * activity or press rendered components, and read the reports as text through `reported`. Messages
 * travel asynchronously, so `reported` first waits for a round trip.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { reportActivity } from '@/core/ports';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { startSandbox } from '@/sandbox';
import { HANDLED, message, SENT } from '../session';
import type { Field, MonitoredElement } from '../session/catalogue';
import { settingsOf } from '../session/sandbox';
import { connectEngine, until, untilConnected } from '../testing';
import { applyPilotRules, checkPropertyRules, checkVersion } from './compare';
import { addNavigation } from './elements';
import { MONIT_MOBILE, type Rule, RuleBook } from './rules';
import { withMirvoEvent } from './withMirvoEvent';

const mark = message<object>('test', 'mark');

async function begin(elms: Partial<MonitoredElement>[] = [], settings = {}) {
  const { bank, logIn } = startSandbox();
  // The session gets its settings together with its access, so they must be in place before it
  // connects. Without a name in SEND_MONIT_ERROR, problems aren't sent and can't mix with the
  // reports.
  Object.assign(settingsOf(bank), { SEND_MONIT_ERROR: null, ...settings });
  const marina = await logIn('marina');
  const session = await connectEngine();
  const { broker } = bank;

  /** Waits until everything that both sides have sent has arrived. */
  async function settle() {
    // The mark queues behind what was already sent to the session, and the answer behind what the
    // session sent itself. Counting from the current number lets a test settle repeatedly.
    const marks = broker.payloadsOf(mark).length;
    broker.tell(marina, mark, {});
    await until(() => expect(broker.payloadsOf(mark)).toHaveLength(marks + 1));
  }
  // Must be registered before the first `settle`, which would otherwise wait for an answer that
  // never comes.
  session.on(mark, () => session.publish(mark));
  // The sample service answers a new connection with elements of its own. Waiting for them makes
  // the test's list the later one.
  await settle();
  broker.tell(marina, HANDLED.elements, { elms: elms as MonitoredElement[] });
  await settle();
  // Gives one string for each message, with its fields in the order sent. A message without fields
  // becomes "".
  async function reported() {
    await settle();
    return broker
      .payloadsOf(SENT.monitoration)
      .map((fields) => (fields as Field[]).map(({ name, value }) => `${name}=${value}`).join(' '));
  }
  return { session, broker, reported };
}

const rule = (more: Partial<Rule>): Rule => ({
  targetBundle: '',
  targetScreen: '',
  targetComponent: 'Field',
  service: 'monitor',
  operation: 'send',
  ...more,
});
/**
 * Rules travel as text inside an element, with single quotes instead of double ones, like the
 * action {'type':'chat'} in the sample campaigns.
 */
const carrying = (rules: Rule[]) => ({ ElmSelector: MONIT_MOBILE, ElmEventValue: JSON.stringify(rules).replace(/"/g, "'") });

test("titles and presses are reported as the service asks, without the customer's name or the keys of a password", async () => {
  // An empty selector matches every value, so "Fazer um Pix" triggers four of the click elements,
  // but the one for `token` reports nothing because that isn't among the facts an element can ask
  // for.
  const { session, reported } = await begin([
    { ElmEventName: 'screenTitle', ElmSelector: '', ElmID: 'title', ElmDataType: 'value' },
    { ElmEventName: 'click', ElmSelector: '', ElmID: 'any', ElmDataType: 'value' },
    { ElmEventName: 'click', ElmSelector: 'Pix', ElmID: 'fixed', ElmDataType: 'fixedValue', ElmEventValue: 7 },
    { ElmEventName: 'click', ElmSelector: 'Pix', ElmID: 'path', ElmDataType: 'attr', ElmEventValue: 'navigationPath' },
    { ElmEventName: 'click', ElmSelector: 'Pix', ElmID: 'token', ElmDataType: 'attr', ElmEventValue: 'token' },
  ]);
  const labels = ['7', 'Copiar 52998224725', 'Fazer um Pix'];
  // The name here is the customer's. Only the label may turn up in the report.
  reportActivity({ kind: 'title', name: 'Marina', label: 'Página Inicial' });
  render([
    <NavbarHeader key="" title="Pagar" />,
    ...labels.map((label) => <Button key={label} label={label} onPress={() => {}} />),
  ]);
  for (const label of labels) fireEvent.click(screen.getByText(label));
  // The press on "7" is missing both as a report and in the path, since single digits could be the
  // keys of a password. The long number is masked.
  expect(await reported()).toEqual(
    [
      'title=Página Inicial',
      'title=Pagar',
      'any=Copiar ***',
      'any=Fazer um Pix',
      'fixed=7',
      'path=CopiarMobile>FazerumPixMobile',
    ].map((field) => `${field} screenTime=00:00`),
  );
  expect(session.params.currentClient).toEqual({ nickname: 'Marina' });
});

test('rules report a component within their limits, and only have access to listed properties', async () => {
  const place = { targetBundle: 'pix', targetScreen: 'Value' };
  const field = (name: string) => [{ name, value: 'x' }];
  // The first element can't be parsed and mustn't prevent the others from being read. The property
  // `value` isn't readable: the first rule leaves it out, and the condition on '11' fails although
  // "112233" contains it. A limit of 0 blocks a rule entirely, and a limit given as text counts
  // like a number.
  const { session, broker, reported } = await begin([
    { ElmSelector: MONIT_MOBILE, ElmEventValue: '[{' },
    carrying([
      rule({
        ...place,
        props: [{ prop: 'label' }, { prop: 'value' }, { prop: 'labels', args: true }],
        addBundle: true,
        maximumCalls: '1',
        maximumCallID: 'a',
      }),
      rule({ ...place, fields: field('never'), maximumCalls: 0, maximumCallID: 'b' }),
      rule({ ...place, fields: field('guessed'), conditions: [{ prop: 'value', comparison: 'CONTAINS', value: '11' }] }),
      rule({ ...place, fields: field('elsewhere'), service: 'pesquisa', operation: 'resposta' }),
      rule({ ...place, targetScreen: 'Other', fields: field('other') }),
      rule({ ...place, directEvent: { params: { name: 'screenID', value: 'x' } }, maximumCalls: 1, maximumCallID: 'c' }),
      rule({ ...place, directEvent: { params: { name: 'segment', value: 7 } }, operation: 'state' }),
    ]),
  ]);
  // The rules are looked up by the current bundle and screen, so both must be known before the
  // press.
  reportActivity({ kind: 'bundle', name: 'pix' });
  reportActivity({ kind: 'screen', name: 'Value' });
  // Passes 1 as the argument, which picks "b" from `labels`. Without a debounce time, two presses
  // in quick succession both count.
  const Field = withMirvoEvent(
    ({ onPress }: Record<string, any>) => <Button label="Ok" debounceTime={0} onPress={() => onPress(1)} />,
    { component: 'Field' },
  );
  const onPress = vi.fn();
  render(<Field label="Senha" labels={['a', 'b']} value="112233" onPress={onPress} />);
  fireEvent.click(screen.getByText('Ok'));
  fireEvent.click(screen.getByText('Ok'));

  // Two presses give one message from each of the two limited rules. The empty one is the direct
  // event, which has no fields and instead stores `screenID` in the session's parameters.
  expect(await reported()).toEqual(['label=Senha labels=b bundleName=pix', '']);
  expect(onPress.mock.calls).toEqual([[1], [1]]);
  expect(session.params.screenID).toBe('x');
  const inSegment = (value: number) => ({ values: [{ type: 'params', attr: 'segment', comparison: 'EQUAL', value }] });
  expect([7, 8].map((value) => applyPilotRules(session, inSegment(value)))).toEqual([true, false]);
  expect(broker.payloadsOf(message('pesquisa', 'resposta'))).toEqual([field('elsewhere'), field('elsewhere')]);
  expect(broker.payloadsOf(SENT.bundleState)).toContainEqual([{ name: 'bundleName', value: 'pix' }]);
});

// The pilot rule names no type, so `channel` is looked up in the shared values. It is "mobile"
// there, not "web". An unknown channel would let the customer in.
test.each([
  { MINIMUM_APP_VERSION: '999.0' },
  { MIRVO_PILOT: { values: [{ attr: 'channel', comparison: 'EQUAL', value: 'web' }] } },
])('nothing is reported for customers outside %o', async (settings) => {
  const { reported } = await begin([{ ElmEventName: 'screen', ElmSelector: '', ElmID: 'a', ElmDataType: 'value' }], settings);
  reportActivity({ kind: 'screen', name: 'Value' });
  expect(await reported()).toEqual([]);
});

test('there is only one heartbeat and one session timer, even after a lost connection', async () => {
  // Must come before `begin`, so that the intervals started on connecting are already fake.
  // `setTimeout` stays real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const { session, broker, reported } = await begin([], { HEARTBEAT_INTERVAL: '9000', SESSION_TIME_INTERVAL: '9000' });
  // Losing and regaining the connection starts the clocks a second time. If the first ones kept
  // running, 9 seconds would bring four messages instead of two.
  broker.misbehave('away')();
  await untilConnected(session, false);
  await untilConnected(session);
  reportActivity({ kind: 'bundle', name: 'pix' });
  reportActivity({ kind: 'title', name: 'Pix' });
  // `publish` also sends through `pullTo`, so one spy sees both clocks. It starts late to leave
  // out the messages about connecting and the title.
  const sent = vi.spyOn(session, 'pullTo');
  vi.advanceTimersByTime(9000);
  expect(sent.mock.calls).toEqual([
    [
      { service: 'userStatus', operation: 'heartbeat', version: 310 },
      { channel: 'mobile', origin: 'pix' },
    ],
    [SENT.monitoration, expect.anything()],
  ]);
  // The session began before the reconnection and may be older than the screen, whose time must
  // stay below ten seconds.
  expect((await reported()).at(-1)).toMatch(/^sessao=00:\d\d screenTime=00:0\d$/);
});

test('rules for the bundle, the screen and everywhere are returned in this order', () => {
  const [everywhere, ofScreen, ofBundle] = [
    rule({}),
    rule({ targetBundle: 'b', targetScreen: 's' }),
    rule({ targetBundle: 'b' }),
  ];
  const book = new RuleBook([everywhere, ofScreen, ofBundle]);
  expect(book.getRules('Field', 'b', 's')).toEqual([ofBundle, ofScreen, everywhere]);
  // Without a bundle, the key for the bundle equals the one for everywhere, so that rule comes
  // back twice.
  expect(book.getRules('Field', '', 's')).toEqual([everywhere, everywhere]);
});

test('the path contains the last twenty different labels', () => {
  expect(['Pagar', 'Pagar', 'Ação Rápida 2'].reduce(addNavigation, [])).toEqual(['PagarMobile', 'AcaoRapidaMobile']);
  // 21 letters make 21 entries, so "a" drops out. Only a label that directly repeats the previous
  // one is left out.
  const path = [...'abcdefghijklmnopqrstu'].reduce(addNavigation, []);
  expect([path.length, path[0]]).toEqual([20, 'bMobile']);
});

// 1.10 becomes 1010 and 1.9 becomes 1009. "7" has no dot and becomes 0, which isn't above 6005. An
// unknown operator gives false.
test.each([
  ['1.10', '>', '1.9', true],
  ['2.0', '===', '2.0.0', true],
  ['7', '>', '6.5', false],
  ['1.0', '>', undefined, false],
  ['1.0', '!==', '2.0', false],
])('version %s %s %s is %s', (version, operator, held, holds) => expect(checkVersion(version, held, operator)).toBe(holds));

// Text is searched in its JSON form, which is why "PF" is found with its quotes. An unknown value
// passes, but an unknown comparison fails the pilot.
test.each([
  ['fileSize', 'GREATER_THAN', 5, true],
  ['fileSize', 'LESS_THAN', '4', false],
  ['appChannel', 'CONTAINS', '"PF"', true],
  ['appChannel', 'NOT_EQUAL', 'PF', false],
  ['missing', 'EQUAL', 1, true],
  ['fileSize', 'BETWEEN', 5, false],
])('pilot: %s %s %s is %s', (attr, comparison, value, passes) => {
  const known = {
    params: { mirvoVersion: '', fileSize: 5, appChannel: 'PF' },
    shared: { usuarioLogado: true, offlineMode: false },
  };
  expect(applyPilotRules(known, { values: [{ type: 'params', attr, comparison, value }] })).toBe(passes);
});

// Unlike in a pilot, BETWEEN ends the check as passed, so the EQUAL after it, which would fail, is
// never reached.
test.each([
  [['EQUAL'], false],
  [['BETWEEN', 'EQUAL'], true],
  [['NOT_EQUAL', 'CONTAINS'], true],
  [['CONTAINS', 'NOT_CONTAINS'], false],
])('conditions %o give %s', (comparisons, passes) => {
  const rules = comparisons.map((comparison) => ({ prop: 'label', comparison, value: 'Pix' }));
  expect(checkPropertyRules(rules, { label: 'Fazer Pix' })).toBe(passes);
});
