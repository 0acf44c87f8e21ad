import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { startSandbox } from '@/sandbox';
import { defineFlow, useFlow } from './flow';

interface Order {
  client: string;
  isCompany?: boolean;
}
const steps = [
  { name: 'Welcome', property: { title: 'Oi' } },
  { name: 'Partners', applies: ({ isCompany }: Order) => isCompany === true },
  { name: 'Documents', code: 9, property: { title: 'Seus documentos' } },
];
const below = { index: 0, routes: [] as { name: string }[] };
const stack = { navigate: vi.fn(), dispatch: vi.fn(), pop: vi.fn(), getState: () => below };
const navigation = stack as unknown as Navigation;
const opened = () => stack.navigate.mock.lastCall?.[0];
const routes = () => stack.dispatch.mock.lastCall?.[0].payload.routes;

beforeEach(() => {
  below.routes = [];
});

/** The flow, as the screen that was opened last sees it. */
function onScreen(flow: ReturnType<typeof defineFlow<Order>>) {
  const route = opened();
  return renderHook(() => useFlow(flow, { navigation, route })).result;
}

it('carries one draft over the steps that it needs, and back', async () => {
  const flow = defineFlow<Order>({ steps });
  flow.begin({ client: 'Ana' }, navigation);
  const welcome = onScreen(flow);
  expect(welcome.current.draft).toEqual({ client: 'Ana' });
  await act(() => welcome.current.next({ client: 'Ana Lima' }));
  expect(opened()).toMatchObject({ name: 'Documents', params: { property: { title: 'Seus documentos' } } });
  expect(JSON.stringify(opened())).not.toContain('Ana');
  expect(onScreen(flow).current.draft.client).toBe('Ana Lima');

  await act(() => welcome.current.next({ isCompany: true }));
  expect(opened().name).toBe('Partners');
  below.routes = [{ name: 'Home' }, { name: 'Welcome' }, { name: 'Partners' }, { name: 'Documents' }];
  const documents = onScreen(flow);
  act(() => documents.current.goTo('Welcome', { client: 'Ana' }));
  expect(stack.pop).toHaveBeenCalledWith(2);
  expect(welcome.current.draft.client).toBe('Ana');

  act(() => welcome.current.finish('Done'));
  expect(routes()).toEqual([{ name: 'Done', params: { flow: opened().params.flow } }]);
});

it('keeps two journeys apart, and takes in who comes with parameters of their own', () => {
  const flow = defineFlow<Order>({ steps });
  const open = (params: object) =>
    renderHook(() => useFlow(flow, { navigation, route: { name: 'Welcome', params } }, ({ name }) => ({ client: name }))).result;
  const [ana, rui] = [open({ name: 'Ana' }), open({ name: 'Rui' })];
  act(() => rui.current.change({ isCompany: true }));
  expect(ana.current.draft).toEqual({ client: 'Ana' });
  expect(rui.current.draft).toEqual({ client: 'Rui', isCompany: true });
});

it('forgets the drafts of a customer who leaves', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const flow = defineFlow<Order>({ steps });
  flow.begin({ client: 'Ana' }, navigation);
  await logIn('otavio');
  expect(onScreen(flow).current.draft).toBeUndefined();
});

it('resumes a step above the first one, which gets the same draft', () => {
  const { phone } = startSandbox();
  const flow = defineFlow<Order>({ steps });
  flow.resume(9, { client: 'Ana' }, navigation);
  expect(routes().map(({ name }: { name: string }) => name)).toEqual(['Welcome', 'Documents']);
  expect(routes()[0].params.flow).toBe(routes()[1].params.flow);
  expect(phone.reported).toContainEqual(['sendFirebaseEvent', 'Documents', undefined]);

  flow.resume('Welcome', { client: 'Ana' }, navigation);
  expect(routes()).toHaveLength(1);
  flow.initialRoute = 'Partners';
  flow.resume(9, { client: 'Ana' }, navigation);
  expect(routes().map(({ name }: { name: string }) => name)).toEqual(['Partners', 'Documents']);
});

it('goes on where the server says, and tells of a step that it lacks', async () => {
  const findNextScreen = vi.fn(async () => 9);
  const flow = defineFlow<Order>({ steps, findNextScreen });
  flow.begin({ client: 'Ana' }, navigation);
  const welcome = onScreen(flow);
  await act(() => welcome.current.next());
  expect(findNextScreen).toHaveBeenCalledWith({ client: 'Ana' });
  expect(opened().name).toBe('Documents');
  findNextScreen.mockResolvedValue(77);
  await expect(welcome.current.next()).rejects.toThrow('versão mais nova');
});
