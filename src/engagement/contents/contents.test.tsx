/*
 * Runs the engagement engine against a simulated bank and compares what the customer sees with the
 * reports that reach the bank's broker. Tests that need a session call `begin`, send contents with
 * `offer` and then wait for the full list of reports, so the order of the steps in a test is part
 * of what it checks. Display times never have to pass: `timeOut` runs the recorded timer callbacks
 * directly. The last two tests need no session and check how actions are parsed and which offers
 * the sandbox makes.
 */
import '@/ui-kit/register';
import { render, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { closeBundles, runBundle } from '@/core/bundles/running';
import { EventBus } from '@/core/events';
import { open } from '@/core/open';
import { reportActivity } from '@/core/ports';
import { KovUser } from '@/core/user';
import { closeOverlay, OverlayHost, openOverlay } from '@/design-system/overlay';
import { prepareStage, press, see } from '@/journeys/flow/testing';
import { type Customer, startSandbox } from '@/sandbox';
import { getActionObject } from '../actions';
import { listeners } from '../sandbox';
import { HANDLED, type Interaction, SENT } from '../session';
import { settingsOf } from '../session/sandbox';
import { connectEngine, until, untilConnected } from '../testing';
import { INFO_CARD_STATUS, SHOW_INFO_CARD } from './info-card';

// Vitest hoists this above the imports, so the engine gets the mock too. Pressing an action then
// navigates nowhere, and a test can inspect the record that was to be opened.
vi.mock('@/core/open', () => ({ open: vi.fn() }));
prepareStage();

/**
 * The settings are written before the engine connects, so they are in place when the session
 * starts. The spy on `after` still sets the real timers but also records them, and it knows only
 * those set after the connection was made.
 */
async function begin(settings = {}) {
  const { bank, logIn } = startSandbox();
  Object.assign(settingsOf(bank), settings);
  const marina = await logIn('marina');
  const session = await connectEngine();
  const { broker } = bank;
  render(<OverlayHost />);
  const timers = vi.spyOn(session, 'after');
  const reports = () => broker.payloadsOf(SENT.contentStatus).map(({ payload }) => Object.values(payload).join(' '));
  return {
    session,
    broker,
    marina,
    /** The title is also used as the id. */
    offer: (interactionType: string, title: string, more?: Partial<Interaction>) =>
      broker.tell(marina, HANDLED.interaction, {
        interactionType,
        contentStatusID: title,
        ...more,
        payload: { title, ...more?.payload },
      }),
    // Compares the whole list in order, so an extra, repeated or misplaced report fails the test
    // just as a lacking one does. Each report is the payload's values joined by spaces, such as "A
    // blocked Pay".
    expectReports: (...wanted: string[]) => until(() => expect(reports()).toEqual(wanted)),
    /** Runs the callbacks of all timers with this delay, even if they have been cancelled. */
    timeOut(milliseconds: number) {
      // The spy keeps the calls of cancelled timers as well. Running those shows that a late
      // callback can't end a content a second time.
      const due = timers.mock.calls.filter(([time]) => time === milliseconds);
      // Without this, a wrong delay would run nothing and the test could pass for no reason.
      expect(due).not.toEqual([]);
      for (const [, job] of due) job();
    },
  };
}

const gone = (text: string) => until(() => expect(screen.queryByText(text)).toBeNull());
const closeBanner = async () => (await screen.findByLabelText('Fechar aviso')).click();

test("toasts appear one after the other, each for its own time, and one that was answered isn't reported as ignored", async () => {
  // Button B lacks `visible`, so its label must not appear, which is checked below together with
  // the toast that waits.
  const { offer, expectReports, timeOut } = await begin();
  const buttons = {
    buttonA: { visible: true, label: 'Ver', action: { opr: 'saldos' } },
    buttonB: { label: 'Oculto' },
  };
  // A toast gets one second more than its own time: (500 + 1) * 1000 gives the 501_000 used below,
  // and 700 gives 701_000.
  offer('toast', 'A', { exibitionTime: 500, payload: buttons });
  offer('toast', 'B', { exibitionTime: 700 });
  // This repeats the id of a toast that is still on the screen. The expected list has a single "A
  // received", so the repetition must be dropped.
  offer('toast', 'A');
  const first = ['A received', 'A displayed', 'B received'];
  await expectReports(...first);
  expect([screen.queryByText('B'), screen.queryByText('Oculto')]).toEqual([null, null]);

  await press('Ver');
  expect(open).toHaveBeenLastCalledWith(expect.objectContaining({ target: 'saldos' }));
  await see('B');
  // A was answered by the press, so its callback finds nothing on display and reports nothing. B
  // is still shown, so its callback ends it as ignored.
  timeOut(501_000);
  timeOut(701_000);
  await expectReports(...first, 'A clicked', 'B displayed', 'B ignored');
  await gone('B');
});

test('a push waits until a question is answered, and its result is sent after a lost connection', async () => {
  const { session, broker, offer, expectReports } = await begin();
  // A layer that takes over the screen keeps the push in the queue. It is received but not
  // displayed until the layer closes.
  openOverlay({ id: 'password', content: null });
  offer('push', 'A');
  offer('push', 'B', { contentChannel: 'web' });
  // A title that isn't text is refused after it was received, whereas the push for another channel
  // above is refused without being received.
  offer('push', 'C', { payload: { title: { no: 'text' } as any } });
  const first = ['A received', 'B refused', 'C received', 'C refused'];
  await expectReports(...first);
  closeOverlay('password');
  await expectReports(...first, 'A displayed');

  const mend = broker.misbehave('away');
  // The banner may be closed only after the session has noticed the loss. Otherwise the report
  // could still go out directly and the test wouldn't show that it is kept for the next
  // connection.
  await untilConnected(session, false);
  await closeBanner();
  mend();
  await expectReports(...first, 'A displayed', 'A closed');
});

test('pressing a push always answers it and can start a chat, and the logout removes what is on the screen', async () => {
  const { broker, offer, expectReports } = await begin();
  // This push has no action, yet pressing it must count as clicked and remove it.
  offer('push', 'Leads nowhere');
  await press('Leads nowhere');
  await gone('Leads nowhere');
  await expectReports('Leads nowhere received', 'Leads nowhere displayed', 'Leads nowhere clicked');
  // The action arrives as text with single quotes, which isn't valid JSON, and must still be
  // understood.
  offer('push', 'A', { action: "{'type':'chat'}" });
  await press('A');
  await until(() => expect(broker.payloadsOf(SENT.requestNewSession)).toHaveLength(1));
  offer('toast', 'B');
  offer('toast', 'C');
  await see('B');
  // Ending the session withdraws both the toast on display and the one in the queue. If C stayed
  // queued, removing B would make room for it, hence the check for C after B is gone.
  KovUser.clear();
  await gone('B');
  expect(screen.queryByText('C')).toBeNull();
});

// With a target, the screen is recorded and a list with its name is sent. With undefined, the
// blocked screens come from the setting passed to `begin`, which also names Pay, and no list is
// sent because nothing was recorded. The 13 digits are a time in milliseconds.
test.each([
  [
    'is recorded',
    'Pay',
    [
      [
        { name: 'operations', value: '["Pay"]' },
        { name: 'operationsTimestamp', value: expect.stringMatching(/^\d{13}$/) },
      ],
    ],
  ],
  ['could not be recorded', undefined, []],
])('an operation that %s prevents contents while its screen is open', async (_, target, lists) => {
  const { broker, offer, expectReports } = await begin({ INTERACTIONS_BLOCKED_SCREENS_ON_ERROR: '{"Pay":{}}' });
  offer('toast', 'A');
  await see('A');
  runBundle({ name: 'base' });
  // A recorded screen blocks contents only while it is among the open ones, so the bundle has to
  // run before the operation is reported.
  runBundle({ name: 'payments', screen: 'Pay' });
  onTestFinished(() => void closeBundles(() => true));
  reportActivity({ kind: 'operation', name: 'PG', screen: target });
  await gone('A');
  // A is withdrawn from the screen after it was displayed, but B arrives while Pay is open and is
  // blocked without being received.
  offer('push', 'B');
  const first = ['A received', 'A displayed', 'A blocked Pay', 'B blocked Pay'];
  await expectReports(...first);
  expect(broker.payloadsOf(SENT.pendingOperations).map((text) => JSON.parse(text))).toEqual(lists);

  // Nothing clears the recorded operation here. Closing the bundles is enough, because Pay is then
  // no longer an open screen.
  closeBundles(() => true);
  offer('toast', 'C');
  await expectReports(...first, 'C received', 'C displayed');
});

test('an info card is offered until the home shows it, and its result is reported', async () => {
  const { offer, expectReports } = await begin();
  // A card without a button is received but never offered to the home, as the single expected call
  // shows.
  offer('card', 'without a button');
  offer('card', 'A', {
    payload: { description: 'Texto', icon: 'ui-chat', buttonA: { label: 'Ver', action: 'https://kovara.test' } },
  });
  const first = ['without a button received', 'A received'];
  await expectReports(...first);

  // The home answers "displayed" during the event itself, so the second visit below must not offer
  // the card again.
  const home = vi.fn(({ mirvoID }) => EventBus.publish(INFO_CARD_STATUS, { mirvoID, status: 'displayed' }));
  onTestFinished(EventBus.subscribe(SHOW_INFO_CARD, 'Home', home));
  reportActivity({ kind: 'screen', name: 'HomeTabContainer' });
  reportActivity({ kind: 'screen', name: 'HomeTabContainer' });
  // A plain https address as action becomes a record of type 3 with that address as its target.
  const action = { type: 3, target: 'https://kovara.test' };
  expect(home.mock.calls).toEqual([
    [{ mirvoID: 'A', title: 'A', content: 'Texto', icon: 'ui-chat', buttonLabelYes: 'Ver', action }],
  ]);
  EventBus.publish(INFO_CARD_STATUS, { mirvoID: 'A', status: 'closed' });
  await expectReports(...first, 'A displayed', 'A closed');
});

// With undefined no button is pressed, and the invitation ends through its timer.
test.each([
  ['Conversar agora', 'ACCEPTED'],
  ['Agora não', 'REJECTED'],
  [undefined, 'IGNORED'],
])('an invitation answered by %s is returned in full as %s, and only once', async (button, status) => {
  const { session, broker, marina, offer, expectReports, timeOut } = await begin();
  // The ticket is a field the engine doesn't use. It must come back unchanged with the status.
  const invite = { inviteID: '1', title: 'Podemos ajudar?', ticket: 9 };
  broker.tell(marina, HANDLED.chatInvite, invite);
  // The same invitation sent twice has the same id and must lead to one answer.
  broker.tell(marina, HANDLED.chatInvite, invite);
  await see(invite.title);
  if (button) await press(button);
  expect(Boolean(session.params.openBundleMirvo)).toBe(status === 'ACCEPTED');
  // The invitation sets no time, so the usual 60 seconds apply, without the extra second of a
  // toast. The callback also runs after a button was pressed, and must not add a second status
  // then.
  timeOut(60_000);
  await gone(invite.title);
  // This card serves as a marker: once its report has arrived, an extra status sent before it
  // would have had its chance to arrive too.
  offer('card', 'last');
  await expectReports('last received');
  expect(broker.payloadsOf(SENT.inviteStatus)).toEqual([{ ...invite, status }]);
});

test("an invitation can be withdrawn, and if accepting it can't be sent, the customer is told", async () => {
  const { session, broker, marina } = await begin();
  broker.tell(marina, HANDLED.chatInvite, { inviteID: '1', title: 'A' });
  await see('A');
  // Withdrawing isn't an answer, so the list of statuses at the end must be empty for this
  // invitation as well.
  broker.tell(marina, HANDLED.chatInviteCancel, { inviteID: '1' });
  await gone('A');
  broker.tell(marina, HANDLED.chatInvite, { inviteID: '2', title: 'B' });
  await see('B');
  broker.misbehave('away');
  // The press has to come after the loss was noticed, so that sending the acceptance fails. The
  // flag that was set on accepting must then be false again.
  await untilConnected(session, false);
  await press('Conversar agora');
  await see(/Não foi possível iniciar a conversa/);
  expect([session.params.openBundleMirvo, broker.payloadsOf(SENT.inviteStatus)]).toEqual([false, []]);
});

// Addresses with another scheme than https give no record. In the last row the service asks to
// skip the authorization, but the result has `checkAuthorization` true and requires a login, and
// the nested `accessibility` isn't carried over.
test.each([
  ['javascript:alert(1)', undefined],
  ['http://kovara.test', undefined],
  [null, undefined],
  [
    "{'type':1,'target':'PixInitial','checkAuthorization':false,'accessibility':{'target':'Other'}}",
    { type: 1, target: 'PixInitial', loginRequired: true, checkAuthorization: true },
  ],
])('the action %s opens %o', (action, record) => expect(getActionObject(action)).toEqual(record));

test('only customers who can receive by Pix, and have not objected to offers, are invited to', () => {
  const { bank } = startSandbox();
  const lingered = { tela: 'HomeTabContainer', sessao: '1', screenTime: '01:20' };
  // The report of a visit is a list of name and value pairs, so `tela` becomes { name: 'tela',
  // value: 'HomeTabContainer' }.
  const payload = Object.entries(lingered).map(([name, value]) => ({ name, value }));
  // Calls the sandbox's own listeners without a broker or session and collects the ids of the
  // contents they reply with.
  const offersFor = (customer: Customer) => {
    const reply = vi.fn();
    for (const { message, hear } of listeners)
      if (message === SENT.monitoration) hear({ payload, bank, customer, id: '1', reply });
    return reply.mock.calls.map(([, { contentStatusID }]) => contentStatusID);
  };
  const { lia, rafael, helena } = bank.customers;
  expect(offersFor(lia)).toEqual(['dica-de-seguranca', 'cobre-com-pix']);
  // The same customer and visit now bring only the security tip, so the objection alone removes
  // the Pix offer.
  lia.hasObjectedToOffers = true;
  for (const customer of [lia, rafael, helena]) expect(offersFor(customer)).toEqual(['dica-de-seguranca']);
});
