/*
 * Checks how a step flow turns a step's name or number into routes, both when it rebuilds the
 * stack and when it moves on. Both tests share one mocked navigation that is not cleared between
 * them, so each check reads the latest call.
 */
import { expect, it, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { startSandbox } from '@/sandbox';
import { stepFlow } from './stepFlow';

const steps = [
  { name: 'Welcome', property: { title: 'Oi' } },
  { name: 'Documents', code: 9, property: { title: 'Seus documentos' } },
  { name: 'Done' },
];
const navigation = { navigate: vi.fn(), dispatch: vi.fn() };
const stack = navigation as unknown as Navigation;
/**
 * A reset reaches the navigation as a dispatched action, whose payload lists the new stack from
 * bottom to top.
 */
const routes = () => navigation.dispatch.mock.lastCall?.[0].payload.routes;

it('resumes a step above the first one, which gets the same parameters', () => {
  const { phone } = startSandbox();
  const flow = stepFlow({ steps, findNextScreen: async () => 9 });
  flow.resetStackToScreen(9, stack, { client: 'Ana' });
  expect(routes()).toEqual([
    { name: 'Welcome', params: { client: 'Ana', property: { title: 'Oi' } } },
    { name: 'Documents', params: { client: 'Ana', property: { title: 'Seus documentos' } } },
  ]);
  expect(phone.reported).toContainEqual(['sendFirebaseEvent', 'Documents', undefined]);

  // The wanted step is already the lowest one, so nothing is put below it.
  flow.resetStackToScreen('Welcome', stack);
  expect(routes()).toHaveLength(1);
  // The flow reads this field at each reset, so a change after its creation still moves the bottom
  // of the stack.
  flow.initialRoute = 'Done';
  flow.resetStackToScreen(9, stack);
  expect(routes().map(({ name }: { name: string }) => name)).toEqual(['Done', 'Documents']);
});

it('goes on where whoever decides says, and tells of a step that it lacks', async () => {
  startSandbox();
  const findNextScreen = vi.fn(async () => 9);
  const flow = stepFlow({ steps, findNextScreen });
  await flow.navigateToNextScreen(stack, { client: 'Ana' });
  expect(findNextScreen).toHaveBeenCalledWith({ client: 'Ana' });
  expect(navigation.navigate.mock.lastCall?.[0]).toMatchObject({ name: 'Documents', params: { client: 'Ana' } });
  // No step has the code 77, so the search for it throws before the navigation is called.
  findNextScreen.mockResolvedValue(77);
  await expect(flow.navigateToNextScreen(stack)).rejects.toThrow('versão mais nova');
});
