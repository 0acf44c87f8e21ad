/*
 * Plays journeys on a real stack of screens and checks which screens and drafts are left.
 * `FlowScreen` stands for each step and stores what `useFlow` gives it in `screens`, by route key.
 * The moves take those functions from the top screen, as a button press would, and `play` runs
 * them one after the other. The flow is defined again before each test, so drafts don't carry
 * over.
 */
import { act, cleanup, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BUNDLES, closeBundles } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, type Navigation, unchecked } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { pretendKit } from '../testing';
import { defineFlow, type FlowProps, type Journey, useFlow } from './flow';
import type { Step, StepScreen } from './steps';
import { routes } from './testing';

interface Opening {
  client: string;
  /**
   * Only `true` makes the step `Partners` apply, so a draft without it goes from `Welcome`
   * straight to the front photo.
   */
  isCompany?: boolean;
}
// These screens only exist here.
const steps = [
  { name: 'Welcome', validate: ({ client }) => (client ? undefined : 'Digite seu nome') },
  { name: 'Partners', applies: ({ isCompany }) => isCompany === true },
  { name: 'Photo', property: { side: 'front' } },
  { name: 'Photo', property: { side: 'back' } },
  { name: 'Terms' },
] satisfies (Omit<Step<Opening>, 'name' | 'property'> & { name: string; property?: object })[] as object[] as Step<Opening>[];
/**
 * Resuming here gives a single route, because `resume` passes the first and the wanted place
 * through a `Set`.
 */
const FIRST = 'Welcome' as StepScreen;
const LAST = 'Terms' as StepScreen;
const ana = { client: 'Ana' };

let flow = defineFlow<Opening>({ steps });
/** The functions of each screen on the stack, by the key of its route. */
const screens = new Map<string, Journey<Opening> & FlowProps>();
let home: Navigation;

/**
 * Only `Welcome` can create a draft from its parameters. The other screens need a journey that
 * exists already, or `useFlow` throws.
 */
function FlowScreen(props: any) {
  const draftOf = props.route.name === 'Welcome' ? ({ name }: any) => ({ client: name }) : undefined;
  screens.set(props.route.key, { ...useFlow(flow, props, draftOf), ...props });
  // Thrown after `useFlow` has prepared the draft, but before the layout effect that would store
  // it can run.
  if (props.route.params?.name === 'unreadable') throw new Error('Unreadable');
  return null;
}
function Home({ navigation }: any) {
  home = navigation;
  return <Text>Home</Text>;
}
const others = ['Welcome', 'Partners', 'Photo', 'Terms', 'Help', 'Done'].map((name) => [name, { screen: FlowScreen }]);
defineBundle({ name: BUNDLES.LOGIN, scenes: { Home: { screen: Home }, ...Object.fromEntries(others) } });

/**
 * Both photo steps share one route name, so the side tells them apart.
 */
const stack = () => routes().map(({ name, params }) => (name === 'Photo' ? params.property.side : name));
/**
 * Finds a screen only once it has been drawn, so moves must call this when they run, not when the
 * table is built.
 */
const top = () => screens.get((routes().at(-1) as any).key) as NonNullable<ReturnType<typeof screens.get>>;

type Move = () => unknown;
/**
 * Awaits each move in its own `act`, so that the next one finds the new top screen already drawn.
 */
async function play(...moves: Move[]) {
  for (const move of moves) await act(async () => void (await move()));
}
const begin = () => flow.begin(ana, home);
const next = () => top().next();
/**
 * Opens the screen without a flow id, as other parts of the app would, so that `useFlow` creates
 * the draft from `name`.
 */
const enter = (name: string) => () => unchecked(home).navigate('Welcome', { name });
/**
 * Copies the parameters, and with them the journey's id. `Help` is no step, so `next` continues
 * from the step below it.
 */
const help = () => unchecked(top().navigation).navigate('Help', top().route.params);
const showHelp = (from = top()) => from.show('Help' as 'HomeTabContainer');
const finish = () => top().finish('Done' as 'HomeTabContainer');

let customer: ReturnType<typeof pretendKit>;
let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  customer = pretendKit();
  sandbox = startSandbox();
  await sandbox.logIn('marina');
  flow = defineFlow({ steps });
  render(<BundleStage />);
  // `home` is set when `Home` is drawn, and the moves need it.
  await screen.findByText('Home');
});
afterEach(() => {
  closeBundles(() => true);
  cleanup();
});

// In the rows with two calls of `top()`, both are taken before the first press takes effect. The
// second `next` then finds the step already on the stack and opens nothing. With two journeys
// open, `finish` and `resume` cut the stack at the first screen of the inner one, so the outer
// `Welcome front` stays.
it.each<[string, Move[], string]>([
  ["skips steps that the draft doesn't need", [begin, next], 'Welcome front'],
  ['includes a step that is needed after a change', [begin, () => top().next({ isCompany: true })], 'Welcome Partners'],
  ['shows one screen for two steps, and continues after both', [begin, next, next, next], 'Welcome front back Terms'],
  [
    'goes back to the requested one of the two',
    [begin, next, next, next, () => top().goTo('Photo' as StepScreen)],
    'Welcome front',
  ],
  [
    'opens a step once, even if requested several times',
    [begin, () => Promise.all([top(), top()].map((step) => step.next()))],
    'Welcome front',
  ],
  ['shows another screen once, even if requested twice', [begin, () => [top(), top()].map(showHelp)], 'Welcome Help'],
  ['shows it again above an earlier one', [begin, () => showHelp(), next, () => showHelp()], 'Welcome Help front Help'],
  ['continues from another screen as from the step below it', [begin, next, help, next], 'Welcome front Help back'],
  ['stays on a step with a problem', [begin, () => top().next({ client: '' })], 'Welcome'],
  ['keeps the home below its last screen', [begin, next, finish], 'Done'],
  ['also if it was opened with other parameters', [enter('Rui'), next, finish], 'Done'],
  ['goes back to a step that was opened like that', [enter('Rui'), next, () => top().goTo(FIRST)], 'Welcome'],
  [
    'resumes above the first step and replaces its open screens',
    [begin, next, () => flow.resume(LAST, ana, home)],
    'Welcome Terms',
  ],
  ['resumes the first step alone', [() => flow.resume(FIRST, ana, home)], 'Welcome'],
  [
    'resumes above another journey, which stays',
    [begin, next, begin, next, () => flow.resume(LAST, ana, home)],
    'Welcome front Welcome Terms',
  ],
  ['ends only the inner of two journeys', [begin, next, begin, next, finish], 'Welcome front Done'],
])('%s', async (_, moves, expected) => {
  await play(...moves);
  expect(stack().join(' ')).toBe(`Home ${expected}`);
});

it("keeps one draft across its screens, never in their routes, and shows a step's problems", async () => {
  // The changes are saved before the step is validated. That is why `isCompany` is still in the
  // draft at the end, although this call leaves the customer on the step.
  await play(begin, () => top().next({ client: '', isCompany: true }));
  expect(customer.saw).toEqual(['Digite seu nome']);
  await play(() => top().next({ client: 'Ana Lima' }), finish);
  expect(top().draft).toEqual({ client: 'Ana Lima', isCompany: true });
  expect(JSON.stringify(routes())).not.toContain('Ana');
});

it('a covered step gets the changes of later steps when the customer returns to it', async () => {
  await play(begin);
  // Index 0 is `Home`, so this is the key of `Welcome`.
  const first = (routes()[1] as any).key;
  await play(next, () => top().next({ client: 'Rui' }));
  // The store already holds "Rui", but a screen without focus keeps the draft it last showed.
  // Gaining focus makes it read the store again.
  expect(screens.get(first)?.draft.client).toBe('Ana');
  await play(() => top().goTo(FIRST));
  await waitFor(() => expect(screens.get(first)?.draft.client).toBe('Rui'));
});

it('continues with the latest draft that is wanted, if there is one', async () => {
  await play(begin, () => top().next({ client: 'Rui' }));
  const continueClosed = () => flow.continue(({ client }, isOpen) => client === 'Rui' && !isOpen, {}, home);
  // The journey is still on the stack, so `isOpen` is true and the draft isn't wanted.
  await play(() => expect(continueClosed()).toBe(false));
  // Leaving the screens doesn't remove the draft, so the same call succeeds now.
  await play(() => home.popToTop());
  await play(() => expect(continueClosed()).toBe(true));
  await play(() => home.popToTop());
  await play(() => expect(flow.continue(({ client }) => client === 'Bia', {}, home)).toBe(false));
  await play(() => expect(flow.continue(({ client }) => client === 'Rui', { isCompany: true }, home)).toBe(true));
  expect(stack()).toEqual(['Home', 'Welcome']);
  // One entry, because `continue` writes the changes under the id it found instead of beginning
  // another journey.
  expect(Object.values(flow.drafts.getState())).toEqual([{ client: 'Rui', isCompany: true }]);
});

it('starts again if its open screen is opened with other parameters', async () => {
  await play(enter('Rui'), () => top().next({ isCompany: true }), enter('Bia'));
  // `isCompany` is gone, because different parameters begin a journey with a new id and a new
  // draft.
  expect(top().draft).toEqual({ client: 'Bia' });
});

it('keeps nothing from a render that React discards', async () => {
  // React logs errors thrown while rendering, and this one is expected.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await play(enter('unreadable'));
  expect(flow.drafts.getState()).toEqual({});
});

it('shows no step without a draft, only the way back', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await play(() => unchecked(home).navigate('Terms'));
  expect(screen.getByText('Esta tela não abriu')).toBeTruthy();
  expect(screen.getByText('Voltar')).toBeTruthy();
});

it('reports the step at which a journey is resumed', async () => {
  await play(() => flow.resume(LAST, ana, home));
  expect(sandbox.phone.reported).toContainEqual(['sendFirebaseEvent', 'Terms', undefined]);
});

it('discards the draft when the customer leaves, and opens nothing more', async () => {
  // After the logout `change` finds no draft, so `next` and `finish` return before they touch the
  // stack.
  await play(begin, KovUser.clear, () => top().next({ isCompany: true }), finish);
  // `Welcome` can still be drawn, because `useFlow` falls back to the last draft it showed.
  expect(stack()).toEqual(['Home', 'Welcome']);
  expect(flow.drafts.getState()).toEqual({});
});
