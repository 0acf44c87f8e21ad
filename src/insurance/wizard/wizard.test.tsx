/*
 * Tests the wizard at two levels. The first tests call the pure functions directly: filling
 * placeholders, trimming the stack, merging what the insurer sends and working out values. The
 * later ones open the insurance flow on sandbox data, either with a small description answered by
 * the gateway or with the sandbox's own home wizard, and go through it as a customer would.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { field, press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { policiesOf } from '../policies/sandbox';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import type { Questionnaire, WireQuestionnaire, WizardComponent } from './description';
import { mergeConfirmedComponents, merged, replaceComponentItemsByPath, replaceQuestionnaires } from './merge';
import { fetchWizard } from './operations';
import { refreshed, type StackEntry, trimStackToBasedRoute, valuesOf, withScreen } from './stack';
import { fillTemplateFields, writtenScreen } from './texts';
import { questionOf, shownValue } from './values';

prepareInsurance();

// Values are inserted literally, so `$&` isn't read as a replacement pattern. A path that goes on
// beyond a plain value, as `a.b.c` does when `a` is 1, gives nothing. Braces with a space or a
// hyphen inside aren't placeholders and stay. The last two rows give an empty text because there
// is no data, or no placeholder.
test.each([
  ['Pedido {pedido.numero}', { pedido: { numero: 42 } }, 'Pedido 42'],
  ['{a} e {a}', { a: '$&' }, '$& e $&'],
  ['Pedido {pedido.numero}', { pedido: {} }, 'Pedido '],
  ['{a.b.c}{constructor}{}', { a: 1 }, ''],
  ['{ a } {b-c} {a}', { a: 1 }, '{ a } {b-c} 1'],
  ['Pedido {numero}', {}, ''],
  ['Pedido', { numero: 1 }, ''],
])('%s is filled from %j', (text, data, filled) => expect(fillTemplateFields(text, data)).toBe(filled));

test('everything that a screen says can have placeholders, but the answers that it sends stay as they are', () => {
  const items = [{ title: 'Só {tipo}', description: '{tipo}' }];
  // `{3}` in `pattern` has the form of a placeholder, but must survive because only the texts that
  // are shown get filled in.
  const described = {
    title: 'Sua {tipo}',
    type: 'radio',
    description: 'Da {tipo}',
    items,
    props: { subtitle: '{tipo}', pattern: '{3}' },
  };
  const said = writtenScreen({ id: 's', title: '{tipo}', components: [{ id: 'x', ...described }] }, { tipo: 'casa' });
  // The item has no value of its own, so its answer is the title as it was before filling: "Só
  // {tipo}", not "Só casa".
  expect(said).toMatchObject({
    title: 'casa',
    components: [
      {
        title: 'Sua casa',
        description: 'Da casa',
        props: { subtitle: 'casa', pattern: '{3}' },
        items: [{ title: 'Só casa', description: 'casa', value: 'Só {tipo}' }],
      },
    ],
  });
});

test('returning to a base screen removes the screens that came after it', () => {
  // An entry has just the fields that matter here, and the cast stands in for the rest.
  const entry = (screenId: string, goBackTypes?: 'basedRoute') => ({ screenId, navigate: { goBackTypes } }) as StackEntry;
  const [a, b, c, again] = [entry('a'), entry('b', 'basedRoute'), entry('c'), entry('b')];
  // The mark is on the earlier visit to `b`, not on the new one. That visit and `c` go, while `a`
  // stays below. In the next two cases nothing is removed: first `b` is at the bottom of the
  // stack, then it has no earlier visit.
  expect(trimStackToBasedRoute([a, b, c, again], again)).toEqual([a, again]);
  expect(trimStackToBasedRoute([b, c, again], again)).toEqual([b, c, again]);
  expect(trimStackToBasedRoute([a, c, again], again)).toEqual([a, c, again]);
});

test('later answers only change the components that they name', () => {
  const component = (id: string, more = {}): WizardComponent => ({ id, type: 'text', ...more });
  const of = (id: string, components: WizardComponent[], confirmMergeComponents = false): Questionnaire => ({
    id,
    screens: [{ id: 's', components, confirmMergeComponents }],
  });
  // Only the screen in `q` has `confirmMergeComponents` set, which is what separates the two
  // questionnaires in the merge below.
  const current = [of('q', [component('a', { title: 'A', value: '1' }), component('b')], true), of('other', [component('a')])];
  const sent = [
    of('q', [component('a', { title: 'Novo', items: [] })]),
    of('other', [component('a', { title: 'x' })]),
    of('new', []),
  ];

  // Replacing takes over whole questionnaires, so component `b` is lost. `new` is left out because
  // there is no current questionnaire with that id.
  expect(replaceQuestionnaires(current, sent)).toEqual(sent.slice(0, 2));
  // Merging goes field by field: `a` gets the new title and items but keeps its value "1", and `b`
  // stays although it wasn't sent. `other` lacks the flag and doesn't change.
  expect(mergeConfirmedComponents(current, sent)).toEqual([
    of('q', [component('a', { title: 'Novo', value: '1', items: [] }), component('b')], true),
    current[1],
  ]);
  const items = [{ title: 'Um' }];
  // The path names the questionnaire, the screen and the component. Only the items of that
  // component change, and a path that leads nowhere changes nothing.
  const [named, kept] = replaceComponentItemsByPath(current, { questionnaires: sent, items }, 'q/s/a');
  expect([named.screens[0].components[0].items, kept]).toEqual([items, current[1]]);
  expect(replaceComponentItemsByPath(current, { questionnaires: sent, items }, 'gone/s/a')).toEqual(current);
});

test("a new value from the insurer replaces the customer's, and all other answers stay", () => {
  const input = (id: string, value?: string): WizardComponent => ({ id, type: 'input', value });
  const described = (...components: WizardComponent[]): Questionnaire[] => [
    { id: 'q', screens: [{ id: 's', confirmMergeComponents: true, components }] },
  ];
  // The stack holds the customer's answers, "Rua A" and "10", while `current` below is built from
  // a description without values.
  const shown = withScreen([], described(input('street', 'Rua A'), input('number', '10'))[0].screens[0], { type: 'navigation' });
  const update = { questionnaires: described(input('street', 'Rua B'), input('number')) };
  const current = merged(described(input('street'), input('number')), update);
  // The update has a value for the street, which wins, but none for the number, so "10" stays.
  expect(valuesOf(refreshed(shown, current, update))).toEqual({ street: 'Rua B', number: '10' });
  // With a path, the same update leaves the customer's street alone.
  expect(valuesOf(refreshed(shown, current, { ...update, path: 'q/s/street' }))).toEqual({ street: 'Rua A', number: '10' });
});

test('a choice that the insurer no longer offers is not sent', () => {
  const described = (...titles: string[]): Questionnaire[] => {
    const items = titles.map((title) => ({ title }));
    const components = [
      { id: 'plan', type: 'radio', items, value: 'Básico' },
      { id: 'extras', type: 'checkbox', items, value: ['Básico', 'Completo'] },
    ];
    return [{ id: 'q', screens: [{ id: 's', components }] }];
  };
  const shown = withScreen([], described('Básico', 'Completo')[0].screens[0], { type: 'navigation' });
  expect(valuesOf(shown)).toEqual({ plan: 'Básico', extras: ['Básico', 'Completo'] });
  // "Básico" is gone from the items. The single choice therefore has no answer at all, and the
  // checkbox keeps just "Completo", even though the path names only `plan`.
  expect(valuesOf(refreshed(shown, described('Completo'), { path: 'q/s/plan' }))).toEqual({ extras: ['Completo'] });
});

test('the app calculates a value itself, and screen readers ignore flags', () => {
  // Answers are texts, so the first expression has to convert "70" before it gives 140.
  const shown = (more: Partial<WizardComponent>) => shownValue({ id: 'x', type: 'input', ...more }, { area: '70' });
  // A comparison gives a boolean, which is never shown, and the expression that reaches for
  // `globalThis` shows nothing. The number 0 does appear, since only null, undefined and booleans
  // count as empty. A list shows up for a checkbox but not for a date.
  expect([
    shown({ evalValue: 'Number(values.area) * 2' }),
    shown({ evalValue: 'values.area === "70"' }),
    shown({ evalValue: 'globalThis.alert(1)' }),
    shown({ value: true }),
    shown({ value: 0 }),
    shown({ type: 'date', value: ['01/02/2027'] }),
    shown({ type: 'checkbox', value: ['1', '2'] }),
  ]).toEqual(['140', '', '', '', '0', '', ['1', '2']]);
  const items = [
    { title: 'Casa', value: '' },
    { title: 'Loja', value: '2' },
  ];
  // An empty value counts as none, so the answer for the first item is its title.
  expect(questionOf({ id: 'x', type: 'radio', items })?.options?.map(({ id }) => id)).toEqual(['Casa', '2']);
});

/**
 * Everything from the first brace of the path on is replaced with the same proposal and journey
 * that the entry screen gets, so that its request meets this answer.
 */
function enterDescribed(...questionnaires: WireQuestionnaire[]) {
  const path = fetchWizard.path.replace(/\{.*/, '410000/questionario/imovel');
  gateway.at({ method: 'GET', path }, answering(200, { questionnaires }));
  return enterInsurance('marina', 'InsuranceWizardEntry', { proposalId: 410_000, journey: 'imovel' });
}

test('a wizard without questions says so', async () => {
  await enterDescribed({ id: 'imovel', screens: [] });
  await see(/^A seguradora não tem perguntas/);
});

test('a wizard begins with the first questionnaire that has questions', async () => {
  const start = { id: 'inicio', title: 'Seu imóvel', components: [{ id: 'a', type: 'text', title: 'Conte sobre ele' }] };
  // The first questionnaire doesn't even have a list of screens, and must be passed over without
  // an error.
  await enterDescribed({ id: 'vazio' }, { id: 'imovel', screens: [start] });
  await see('Conte sobre ele');
});

test.each([
  [undefined, /^A próxima etapa não está disponível/],
  ['order', /^Os dados do imóvel foram atualizados/],
] as const)('if the next screen of a wizard is missing (%s), it ends with the reason, or with the result', async (sends, end) => {
  // No screen is called "fim". That is a failure for a plain route, but the normal end after an
  // order.
  const route = { type: 'navigation', screenId: 'fim', sends } as const;
  await enterDescribed({ id: 'q', screens: [{ id: 's', components: [{ id: 'a', type: 'button', title: 'Enviar', route }] }] });
  await press('Enviar');
  // Only the order asks for a signature.
  if (sends) await signInsurance();
  await see(end);
  // After an order, the message about the missing step must not appear on top of the insurer's
  // answer.
  expect(screen.queryAllByText(/próxima etapa/)).toHaveLength(sends ? 0 : 1);
  await press(/^(OK|Entendi)$/i);
  await waitFor(() => expect(screen.queryByText('Enviar')).toBeNull());
});

test('a customer tells the insurer about the home in a described wizard', async () => {
  const marina = await enterInsurance('marina', 'EndorsementMenuScreen', {
    proposalId: 410_000,
    product: 'residencial',
  });
  await press(/^Dados do imóvel/);
  // Going on without an answer must name the open question and not open the next screen, which the
  // check for "Tipo do imóvel" confirms.
  await press(/^Avançar$/i);
  await see(/^Responda “.*” para continuar/);
  expect(screen.queryByText('Tipo do imóvel')).toBeNull();
  await press('Apartamento');
  await press(/^Avançar$/i);
  await press(/^O que conta/);
  await press(/^Entendi$/i);
  await press(/^Avançar$/i);
  await press('Alarme');
  await press('Idade da construção');
  await press('Até 10 anos');
  // An area of 0 is filled in but still refused, so this covers more than a missing answer.
  await type(/^Área/, '0');
  await press(/^Avançar$/i);
  await see(/^Informe a área/);
  await press(/^OK$/i);
  // The amount follows the typing, without a press. It is 2,500 for each square metre: 1200 gives
  // 3,000,000 and 70 gives 175,000.
  await type(/^Área/, '1200');
  await see('R$ 3.000.000,00');
  await type(/^Área/, '70');
  await see('R$ 175.000,00');
  // Looking at the previous screen again doesn't lose the answers.
  (await field('Voltar')).click();
  await see('Há atividade comercial no imóvel');
  await press(/^Avançar$/i);
  await see('R$ 175.000,00');
  await press(/^Avançar$/i);
  await see('Apartamento de 70 m²');
  await see('Alarme');
  await press('Atualizar dados');
  await signInsurance();
  await see(/^Os dados do imóvel foram atualizados/);
  // Reads the policy from the sandbox's data, which shows that the order changed it and didn't
  // just end with a message.
  expect(policiesOf(sandbox.bank, marina)[0].property).toBe('Apartamento, 70 m²');
  expect(screen.queryByText('Atualizar dados')).toBeNull();
});
