/*
 * The tests run described journeys from start to finish: they render the real stage, open a
 * journey, press and type as a customer would, and check the texts, the stack and the requests
 * sent. A fresh sandbox and the gateway before it are shared by the helpers through module
 * variables, so the helpers only work inside a test. Mostly, describe answers screen requests from
 * a table of descriptions and then calls enter, which logs in, renders and opens the journey.
 * Later calls of gateway.at change the answer for requests that follow, so their place between two
 * presses matters. What was sent is read back through requests, in the order of arrival.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { pause } from '@/core/date';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { open } from '@/core/open';
import { forgetAnswers } from '@/core/query/testing';
import { journeyRecord, type Navigation, type TemplateJourney } from '@/core/records';
import { KovRNCaptcha } from '@/core/shell';
import { KovUser } from '@/core/user';
import { requestBalance } from '@/journeys/balances/operations';
import { reply } from '@/journeys/flow/reply';
import { field, prepareStage, press, pressLabel, routes, see, seeStack, type } from '@/journeys/flow/testing';
import { answering, hurry, silent, standBefore, without } from '@/journeys/testing';
import { described, startSandbox } from '@/sandbox';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import '@/ui-kit/register';
import type { Action, Configuration, Item, Parameters } from './description/configuration';
import { fetchScreen, type ScreenRequest, sendOrder } from './description/operations';
import './register';
import { templateScreens } from './screens';

/**
 * A scene that only shows a text, which is enough for tests to recognise where the customer has
 * arrived.
 */
const plain = (text: string) => ({ screen: () => <Text>{text}</Text> });
// Runs while the module loads, before a test renders the stage. The scene names are the ones that
// seeStack expects, and the shared template screens add Ostrel, Base and the camera screen to the
// same stack.
defineBundle({
  name: BASE_BUNDLE,
  scenes: { Start: plain('Começo'), Other: plain('Outra tela'), HomeTabContainer: plain('Início') },
  shared: templateScreens,
});

// Months count from zero here, so 4 is May and the stage is set for noon on 15 May 2026. The
// calendar tests that expect Maio de 2026, and the carousel test that goes back to 042026, depend
// on this date.
prepareStage(new Date(2026, 4, 15, 12));

// The screen is a lazy import. Returning its promise makes the runner wait for it, so that the
// first test doesn't spend its own waiting time on loading the module.
beforeAll(() => templateScreens.Ostrel.load?.());

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// The order matters, because the gateway is built around the bank of the sandbox that was just
// started. Both are replaced before each test, so orders, balances and substituted answers start
// afresh.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * This is a function because the navigation has to be read at the moment of use, not when the
 * module loads. The cast only concerns types and checks nothing at run time.
 */
const navigation = () => KovNavigation.navigation as Navigation;

/** The requests that the template server has received. The latest one is last. */
const requests = (): ScreenRequest[] =>
  vi
    .mocked(sandbox.bank.handle)
    .mock.calls.flatMap(([{ url, text }]) => (url.includes('/ostrel/') ? JSON.parse(text ?? '') : []));

/**
 * Removes the previous rendering, user and cached answers first, which lets a test enter several
 * times. The login comes before rendering, and the journey is only opened once Start is visible.
 * Without a journey the customer stays on Start. The returned customer lets tests compare the
 * bank's own data, such as a balance, before and after.
 */
async function enter(journey?: TemplateJourney, who: 'marina' | 'bento' | 'helena' = 'marina') {
  cleanup();
  KovUser.clear();
  forgetAnswers();
  const customer = await sandbox.logIn(who);
  render(<BundleStage />);
  await seeStack('Start');
  if (journey) await open(journeyRecord(journey));
  return customer;
}

/** Opens a journey with these screens, starting with "start". */
function describe(screens: Record<string, Configuration | string>) {
  // The function runs anew for each request and looks up the configName of the latest one, so the
  // request being answered must already be recorded. The opening request below has no configName
  // and therefore gets "start".
  gateway.at(fetchScreen, (pass) => answering(200, screens[requests().at(-1)?.configName ?? 'start'])(pass));
  // The parameter from: 'opener' is a marker. Expectations that contain it show that a request
  // kept the parameters of the opened journey, as a refresh does, while those for goTo leave it
  // out.
  return enter({ partnerName: 'p', serviceName: 's', entryPoint: 'welcome', requestParams: { from: 'opener' } });
}

/** A page with one link per action. */
const page = (title: string, actions: Record<string, Action> = {}, more?: Parameters) =>
  described.screen(
    'ContentVIZ',
    title,
    { items: [{ type: 'divider' }, ...Object.entries(actions).map(([label, action]) => ({ type: 'link', label, action }))] },
    more,
  );

/** Options in the format of every template. */
const optionsFor = (ids: string[]) => ids.map((id) => ({ id, value: id, label: `Opção ${id}`, left: { text: `Opção ${id}` } }));

/**
 * Wraps an action as a whole description, so that the server's answer is something to do instead
 * of something to draw.
 */
const acting = (action: Action): Configuration => ({ parameters: { name: 'PerformAction', performAction: { action } } });

/**
 * The field is looked up again after typing, and Enter confirms the password without a button.
 */
async function signWith(password: string) {
  await type('Senha de 8 dígitos', password);
  fireEvent.keyDown(await field('Senha de 8 dígitos'), { key: 'Enter' });
}

// The name constructor is chosen because plain JavaScript objects inherit a property of that name,
// so a careless lookup of templates by name would find something. The three actions that lead back
// to themselves would go on forever if nothing stopped them: the answer to the refresh, for
// example, is the same refresh again.
test.each<[string, Configuration | string, string | RegExp]>([
  ['no template', { parameters: { name: '' } }, 'Não foi possível recuperar o nome do template na configuração'],
  ['an unknown template', { parameters: { name: 'constructor' } }, /versão mais nova/],
  ['only unknown items', described.screen('FormVIZ', 'T', { items: [{ type: 'hologram' }] }), /sem conteúdo/],
  [
    'only lines without labels',
    described.screen('ContentVIZ', 'T', { contentLinesProps: [{ items: [{ value: 'x' }] }] }),
    /sem conteúdo/,
  ],
  ['an action that requests itself', acting({ name: 'refresh' }), /tente novamente mais tarde/],
  ['an action that leads to itself', acting(described.goTo('start')), /tente novamente mais tarde/],
  ['an action that starts over', acting({ name: 'reset', params: { goToFirstScreen: true } }), /tente novamente mais tarde/],
  ['a malformed head', page('T', {}, { screenParams: { inlineMessage: { message: { a: 1 } } } }), /tente novamente mais tarde/],
])('a response with %s shows the error screen, which leaves the journey', async (_, start, text) => {
  // Errors are expected in these cases, so their console output is muted.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await describe({ start });
  await see(text);
  await press('IR PARA A TELA INICIAL');
  await seeStack('Start');
});

// The body is a complete page with an added error, so only the status 422 tells it apart from a
// screen. Its title must not appear, and no retry is offered, unlike after the failures in the
// next test.
test('a refusal is an error, even if its content looks like a screen', async () => {
  gateway.at(fetchScreen, answering(422, { ...page('Falso'), error: 'Serviço suspenso' }));
  await enter({ partnerName: 'p', serviceName: 's' });
  await see(/Serviço suspenso/);
  expect(screen.queryByText('Falso')).toBeNull();
  expect(screen.queryByText('Tentar de novo')).toBeNull();
});

// The three answers fail in different ways: a server error, a success whose body isn't JSON, and a
// success with an empty body. All of them have to lead to the same question.
test.each([answering(500), answering(200, '<html>'), answering(200, '')])(
  "a screen that the bank couldn't send can be asked for again, and otherwise the journey be left (%#)",
  async (reply) => {
    // The substitute stays in place, so the first retry fails as well and the question comes back.
    // Declining it leads to the error screen, and from there to Start.
    gateway.at(fetchScreen, reply);
    await enter({ partnerName: 'p', serviceName: 's' });
    await press('Tentar de novo');
    await press('Agora não');
    await see('ERRO NO APLICATIVO');
    await press('IR PARA A TELA INICIAL');
    await seeStack('Start');

    // The second visit takes the other path. The answer is replaced while the question is open, so
    // the retry gets a real page and the error screen must not be left behind.
    await open(journeyRecord({ partnerName: 'p', serviceName: 's' }));
    await see('Agora não');
    gateway.at(fetchScreen, answering(200, page('Recarga')));
    await press('Tentar de novo');
    await see('Recarga');
    expect(screen.queryByText('ERRO NO APLICATIVO')).toBeNull();
  },
);

// IntroVIZ receives the null icon and the description both as its content and as screen
// parameters, while FormVIZ receives them only as screen parameters, together with a footer that
// is null.
test.each(['IntroVIZ', 'FormVIZ'])('%s needs no icon or footer, and its description is written with its markup', async (name) => {
  const news = { title: 'T', icon: null, description: 'O cartão final <b>4821</b>' };
  await describe({
    start: described.screen(name, 'T', name === 'IntroVIZ' ? news : { internalFooterVIZ: null }, { screenParams: news }),
  });
  // Finding 4821 as a text of its own shows that the bold part became a separate element. The
  // parent's text then proves that the sentence is whole and that no tags are written out. If
  // nothing matches, findAllByText fails, so the loop can't pass by being empty.
  for (const text of await screen.findAllByText('4821')) expect(text.parentElement?.textContent).toBe('O cartão final 4821');
});

test('unknown or malformed items are left out', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The items fail at different depths: no object at all, an unknown type, a known type without
  // its options, and a caption whose text is an object. The valid caption comes last, so it only
  // appears if none of the others stops the list.
  const items = [
    null,
    { type: 'hologram' },
    { type: 'selectButtons' },
    { type: 'caption', text: {} },
    { type: 'caption', text: 'Fica' },
  ];
  await describe({ start: described.screen('ItemListVIZ', 'T', { items }) });
  await see('Fica');
});

// The picture has to be reachable by its role and label together, since a label on an element
// without the role would not be found here.
test('screen readers read each picture of a carousel as one element', async () => {
  const carouselImages = [{ uri: 'https://kovara.example/casa.png', accessibilityLabel: 'Feirão da casa própria' }];
  await describe({ start: described.screen('ContentVIZ', 'T', { items: [{ type: 'carousel', carouselImages }] }) });
  expect(await screen.findByRole('img', { name: 'Feirão da casa própria' })).toBeTruthy();
});

// The second event has lines but no title, so its date must not appear. The link of the first
// event is pressed as well, because it has to run its action and not just be drawn.
test('a timeline shows its events with their texts and links, but none without a title', async () => {
  const events = [
    {
      title: 'Enviado',
      auxiliarLines: ['12/05', 'Pelos correios'],
      linkNavigation: { label: 'Rastrear', action: described.goTo('next') },
    },
    { auxiliarLines: ['13/05'] },
  ];
  await describe({
    start: described.screen('ContentVIZ', 'T', { items: [{ type: 'timeline', items: events }] }),
    next: page('Seguinte'),
  });
  for (const text of ['Enviado', '12/05', 'Pelos correios']) await see(text);
  expect(screen.queryByText('13/05')).toBeNull();
  await press('Rastrear');
  await see('Seguinte');
});

// Only the last of the four buttons is looked for in the menu, by its accessibility label, because
// in the header a button is drawn as an icon and has no visible name.
test("buttons that don't fit into the header are in its menu, with their names", async () => {
  const rightButtons = ['Um', 'Dois', 'Três', 'Quatro'].map((accessibilityLabel) => ({
    icon: 'ui-information',
    accessibilityLabel,
    action: described.goTo('next'),
  }));
  await describe({ start: page('T', {}, { headerParams: { rightButtons } }), next: page('Seguinte') });
  await pressLabel('Mais opções');
  await see('Quatro');
});

test('actions can push, replace, call back, refresh and start over', async () => {
  // Parameters of successive refreshes add up, and later ones win. The link sends a: 1 and b: 1,
  // then the callback action sends b: 2, so the last request has a: 1, b: 2 and the opener's own
  // parameter.
  const refresh = (requestParams: object) => ({ name: 'refresh', params: { requestParams } });
  await describe({
    start: page('Um', { ida: described.goTo('two'), a: refresh({ a: 1, b: 1 }) }, { callbackActions: [refresh({ b: 2 })] }),
    two: page('Dois', { avisa: { name: 'callback' }, segue: described.goTo('three') }),
    three: page('Três', { troca: { name: 'replacePrevious', params: { configName: 'four' } } }),
    four: page('Quatro', { recomeça: { name: 'reset', params: { goToFirstScreen: true } } }),
  });
  await press('a');
  await press('ida');
  await press('avisa');
  // The callback has also closed the second page, since only the journey's first screen is left
  // above Start.
  await seeStack('Start', 'Ostrel');
  await waitFor(() =>
    expect(requests().at(-1)).toMatchObject({ entryPoint: 'welcome', requestParams: { from: 'opener', a: 1, b: 2 } }),
  );

  await press('ida');
  await seeStack('Start', 'Ostrel', 'Base');
  await press('segue');
  await press('troca');
  await see('Quatro');
  // Page three was opened on top of page two, yet one Base remains: replacePrevious puts page four
  // in the place of both.
  await seeStack('Start', 'Ostrel', 'Base');
  await press('recomeça');
  await seeStack('Start', 'Base');
  // Starting over goes back to the parameters with which the journey was opened. The comparison is
  // exact, so a and b from the earlier refreshes must be gone.
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ from: 'opener' }));
});

// The stack has no Ostrel between Start and Other, so going back from Other can't reach a screen
// that would perform the action again.
test("a description that only performs an action isn't shown as a screen", async () => {
  await describe({ start: acting({ name: 'open', params: { type: 'SCREEN', target: 'Other' } }) });
  await seeStack('Start', 'Other');
});

test('a description that arrives after the customer has left does nothing', async () => {
  let answerLate: (() => void) | undefined;
  const late = answering(200, acting(described.orderOf('do')));
  // The answer is held back until the test calls answerLate, which only exists once the request
  // has arrived. That is why the test waits for it before leaving the journey.
  gateway.at(fetchScreen, (pass) => new Promise((resolve) => (answerLate = () => resolve(late(pass)))));
  await enter({ partnerName: 'p', serviceName: 's' });
  await waitFor(() => expect(answerLate).toBeDefined());
  navigation().goBack();
  await seeStack('Start');
  answerLate?.();
  // Nothing visible would mark the end of this wait, so the test gives a wrongly performed order
  // some time to be sent. It would be the second request, and only the first one may exist.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(requests()).toHaveLength(1);
});

// The name given in the action becomes the key of the parameter, so reading A-1 under etiqueta
// sends { etiqueta: 'A-1' }. The test answers through the reader of the third route, which is the
// camera's, and the next page then takes the camera's place in the stack.
test('a code read by the camera is passed to the next action', async () => {
  const read = { name: 'readQrCode', params: { name: 'etiqueta', action: described.goTo('two') } };
  await describe({ start: page('Um', { lê: read }), two: page('Dois') });
  await press('lê');
  await seeStack('Start', 'Ostrel', 'QRCodeReaderScreen');
  reply<string>(routes()[2].params.reader, 'A-1');
  await seeStack('Start', 'Ostrel', 'Base');
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ etiqueta: 'A-1' }));
});

test('a step that requires a released phone waits until it is', async () => {
  await describe({ start: page('Um', { ida: { name: 'navigation', params: { configName: 'two', checkAuthorization: true } } }) });
  // The gate is made to refuse, and the test waits until it has been asked. Without that wait, the
  // unchanged stack could merely mean that the press had not been handled yet. The spy is removed
  // afterwards so that it doesn't refuse for other tests.
  const passGate = vi.spyOn(await import('@/core/authorisation'), 'passGate').mockResolvedValue(false);
  await press('ida');
  await waitFor(() => expect(passGate).toHaveBeenCalled());
  passGate.mockRestore();
  await seeStack('Start', 'Ostrel');
});

// If a link's own configuration were drawn, anybody who writes a link could show a page of their
// choice inside the app. Either error text is accepted, because the two screens reject such a link
// in different ways.
test.each(['Base', 'Ostrel'])("a link to %s can't contain its own description", async (target) => {
  await enter();
  await open({ type: 'SCREEN', target, params: { journey: {}, configuration: page('Golpe') } });
  await see(/ERRO NO APLICATIVO|não existe no banco de testes/);
  expect(screen.queryByText('Golpe')).toBeNull();
});

// The redirecting screen must not stay in the stack, or going back would redirect again. The exact
// comparison shows that the number stays a number and that currentClient isn't passed on.
test('a redirected screen opens its journey, with its simple parameters', async () => {
  await enter();
  navigation().push('OstrelRedirect', { redirectedScreen: 'Card', userVersion: '9.4.0', id: 2, currentClient: '{}' });
  await see(/não existe no banco de testes/);
  await seeStack('Start', 'Ostrel');
  expect(requests().at(-1)?.requestParams).toEqual({ redirectedScreen: 'Card', userVersion: '9.4.0', id: 2 });
});

// The request must contain the password, while the routes, written out as text, must not contain
// it anywhere, including in the parameters of the page that follows.
test("a form's password is only sent with its request, and never in a route", async () => {
  const items = [{ type: 'password', name: 'pin', label: 'PIN' }];
  const footerParams = { mainButton: { title: 'Seguir', action: described.goTo('two') } };
  await describe({ start: described.screen('FormVIZ', 'T', { items }, { footerParams }), two: page('Dois') });
  await type('PIN', 'segredo');
  await press('Seguir');
  await see('Dois');
  expect(requests().at(-1)?.requestParams).toEqual({ pin: 'segredo' });
  expect(JSON.stringify(routes())).not.toContain('segredo');
});

// Typing 60000 breaks the limit of 500 in both kinds: the money field reads its last two digits as
// cents, which makes 600,00. After clearing, the rule must no longer block the form, and the empty
// field is sent as an empty text, not as zero.
test.each(['moneyField', 'numberField'])('an optional %s with a highest amount can stay empty', async (kind) => {
  const validations = [{ jsExpression: '__value <= 500', errorMessage: 'No máximo 500' }];
  const items = [{ type: kind, name: 'extra', label: 'Valor extra', validations }];
  const footerParams = { mainButton: { title: 'Seguir', action: described.goTo('two') } };
  await describe({ start: described.screen('FormVIZ', 'T', { items }, { footerParams }), two: page('Dois') });
  await type(/^Valor extra/, '60000');
  await press('Seguir');
  await see('No máximo 500');
  await type(/^Valor extra/, '');
  await press('Seguir');
  await see('Dois');
  expect(requests().at(-1)?.requestParams).toEqual({ extra: '' });
});

// Typed digits fill the money field from the cents. So 200001 is 2.000,01, one cent above the
// limit, and 200000 is exactly the limit, which is allowed. The request has the number 2000, not
// the text. A limit that isn't a number, such as Sem limite, counts as no limit.
test('a field understands amounts that the server writes as text', async () => {
  const items = [
    { type: 'moneyField', name: 'valor', label: 'Valor', value: '1.500,00', maxValue: '2.000,00' },
    { type: 'numberField', name: 'vezes', label: 'Vezes', initialValue: 3, maxValue: 'Sem limite' },
  ];
  const footerParams = { mainButton: { title: 'Seguir', action: described.goTo('two') } };
  await describe({ start: described.screen('FormVIZ', 'T', { items }, { footerParams }), two: page('Dois') });
  expect(await field(/^Valor/)).toHaveProperty('value', '1.500,00');
  await type(/^Valor/, '200001');
  await press('Seguir');
  await see(/2\.000,00/);
  await type(/^Valor/, '200000');
  await press('Seguir');
  await see('Dois');
  expect(requests().at(-1)?.requestParams).toEqual({ valor: 2000, vezes: 3 });
});

// The exact comparisons tell 7 from '7', so an id that became a text on its way through a field
// would fail here.
test('the id of a choice is sent as the server has written it, also if that is a number', async () => {
  const optionsList = [{ id: 7, label: 'Sete' }];
  const items = [
    { type: 'selectField', name: 'a', optionsList, useRefresh: true },
    { type: 'checkboxGroup', name: 'b', optionsList: [{ id: 8, label: 'Oito', checked: true }] },
    { type: 'radioGroup', name: 'c', optionsList: [{ id: 9, label: 'Nove' }], value: 9 },
  ];
  const footerParams = { mainButton: { title: 'Seguir', action: described.goTo('two') } };
  const buttons = { type: 'selectButtons', selectButton: { name: 'd', options: optionsList } };
  await describe({
    start: described.screen('FormVIZ', 'T', { items }, { footerParams }),
    two: described.screen('ItemListVIZ', 'Dois', { items: [buttons] }, { footerParams }),
  });
  await press('Selecione');
  await press('Sete');
  // A select field with useRefresh asks for the screen again at once and sends its own choice with
  // the opener's parameters. The other fields, b and c, are not part of that request and only
  // follow with the button.
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ from: 'opener', a: 7 }));
  await press('Seguir');
  // A checkbox group sends a list even for one choice, while a radio group and a select field send
  // the bare id.
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ a: 7, b: [8], c: 9 }));
  await press('Sete');
  await press('Seguir');
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ d: 7 }));
});

// The two lists are stored under different global variables. The second one arrives by a refresh
// of the same screen, and the choices from the first must survive it.
test('buttons that leave the form alone still send the quantities that the customer has chosen, also in a former list', async () => {
  const list = (globalVariable: string, label: string) => {
    const products = [{ type: 'product', name: label.toLowerCase(), label, price: 100 }];
    const footerParams = {
      mainButton: { title: 'Outra lista', action: { name: 'refresh' } },
      secondaryButton: { title: 'Pagar', action: described.goTo('two') },
    };
    return described.screen('ProductList', 'T', { products, globalVariable }, { footerParams });
  };
  await describe({ start: list('sacola', 'Caneca') });
  await pressLabel('Um a mais: Caneca');
  gateway.at(fetchScreen, answering(200, list('presentes', 'Laço')));
  await press('Outra lista');
  // Prices of products are in cents, so 100 is R$ 1,00. The total covers both lists: two mugs,
  // after adding one to the initial one, and one ribbon make R$ 3,00.
  await see('R$ 3,00');
  gateway.at(fetchScreen, answering(200, page('Dois')));
  await press('Pagar');
  await see('Dois');
  expect(requests().at(-1)?.requestParams).toEqual({ sacola: { caneca: 2 }, presentes: { laço: 1 } });
});

// Two options are selected from the start. Tapping rosa adds it and tapping azul takes it away,
// which leaves verde and rosa in a list.
test('if the server allows several buttons to be selected, all of them are sent', async () => {
  const options = ['azul', 'verde', 'rosa'].map((id) => ({ id, label: id }));
  const items = [
    { type: 'selectButtons', selectButton: { name: 'cores', multiple: true, checkedIds: ['azul', 'verde'], options } },
  ];
  const footerParams = { mainButton: { title: 'Filtrar', action: described.goTo('two') } };
  await describe({ start: described.screen('ItemListVIZ', 'T', { items }, { footerParams }), two: page('Dois') });
  await press('rosa');
  await press('azul');
  await press('Filtrar');
  await see('Dois');
  expect(requests().at(-1)?.requestParams).toEqual({ cores: ['verde', 'rosa'] });
});

// Only the price differs between the two versions of the form. The name has no value from the
// server, so the refresh has no reason to replace what the customer has typed.
test('after a refresh, a field shows the value that the server has changed, and others keep what was typed', async () => {
  const form = (price: number) =>
    described.screen('FormVIZ', 'T', {
      items: [
        { type: 'selectField', name: 'plano', label: 'Plano', useRefresh: true, optionsList: [{ id: 'b', label: 'Completo' }] },
        { type: 'moneyField', name: 'preco', label: 'Preço', value: price },
        { type: 'textInput', name: 'nome', label: 'Nome' },
      ],
    });
  await describe({ start: form(10) });
  await type('Nome', 'Ana');
  // If the refresh fails, the price still belongs to the former choice, and the customer can choose again.
  gateway.at(fetchScreen, answering(500));
  await press('Selecione');
  await press('Completo');
  await press(/^ok$/i);
  gateway.at(fetchScreen, answering(200, form(25)));
  // The placeholder Selecione can only be pressed again because the failed refresh has undone the
  // choice. If it had been kept, choosing the same option might count as no change and the price
  // would stay out of date.
  await press('Selecione');
  await press('Completo');
  await waitFor(async () => expect(await field(/^Preço/)).toHaveProperty('value', '25,00'));
  expect(await field('Nome')).toHaveProperty('value', 'Ana');
});

// The last column holds what is sent after the chosen option has disappeared: an empty text for
// single buttons and an empty list for checkboxes. The radio group of Form is different and sends
// new, the first option of the refreshed list, although nobody has pressed it.
test.each<[string, (ids: string[]) => Item[], Record<string, unknown>]>([
  ['ItemListVIZ', (ids) => [{ type: 'selectButtons', selectButton: { name: 'a', options: optionsFor(ids) } }], { a: '' }],
  ['FormVIZ', (ids) => [{ type: 'checkboxGroup', name: 'a', optionsList: optionsFor(ids) }], { a: [] }],
  ['Form', (ids) => [{ type: 'checkbox', name: 'a', items: optionsFor(ids) }], { a: [] }],
  ['Form', (ids) => [{ type: 'radioGroup', name: 'a', values: optionsFor(ids) }], { a: 'new' }],
])(
  "in %s, a choice isn't sent if a refresh has removed it, and neither is another one in its place",
  async (name, itemsFor, sent) => {
    // The new option takes the position of the old one while the second stays. A choice remembered
    // by position instead of by id would therefore move to the new option.
    const form = (...ids: string[]) =>
      described.screen(
        name,
        'T',
        { items: itemsFor(ids) },
        {
          headerParams: { rightButtons: [{ icon: 'ui-update', accessibilityLabel: 'Atualizar', action: { name: 'refresh' } }] },
          footerParams: { mainButton: { title: 'Enviar', action: described.goTo('two') } },
        },
      );
    await describe({ start: form('old', 'other') });
    await press('Opção old');
    gateway.at(fetchScreen, answering(200, form('new', 'other')));
    await pressLabel('Atualizar');
    await see('Opção new');
    await press('Enviar');
    // The three requests are the opening, the refresh and the sending. Waiting for the count makes
    // sure that the last one is the sending.
    await waitFor(() => expect(requests()).toHaveLength(3));
    expect(requests().at(-1)?.requestParams).toEqual(sent);
  },
);

test('typed text stays when its field is hidden for a while, and when a refresh adds other fields', async () => {
  // An added item also puts a caption before the form, which moves the whole form down by one
  // place, and the new field shares its name with an existing one. Typed text can therefore be
  // tied neither to the position nor to the name alone.
  const form = (...added: Item[]) =>
    described.screen(
      'ContentVIZ',
      'T',
      {
        items: [
          ...added.map(() => ({ type: 'caption', text: 'Mais um' })),
          {
            type: 'formItems',
            items: [
              { type: 'textInput', name: 'fone', label: 'Telefone' },
              ...added,
              { type: 'switch', name: 'tem', label: 'Tem recado', toggled: true },
              { type: 'textInput', name: 'recado', label: 'Recado', visibleWhen: { name: 'tem' } },
              { type: 'textInput', name: 'fixo', label: 'Fixo', required: true, disabled: true },
            ],
          },
          { type: 'link', label: 'Adicionar', action: { name: 'refresh' } },
        ],
      },
      { footerParams: { mainButton: { title: 'Enviar', action: described.goTo('two') } } },
    );
  await describe({ start: form() });
  await type('Telefone', '4004');
  await type('Recado', 'Com a Ana');
  const toggle = await screen.findByRole('switch');
  // The first click hides the message field, because it depends on the switch, and the second one
  // brings it back with its text.
  toggle.click();
  toggle.click();
  gateway.at(fetchScreen, answering(200, form({ type: 'textInput', name: 'fone', label: 'Outro telefone' })));
  await press('Adicionar');
  await type('Outro telefone', '4005');
  await press('Enviar');
  await waitFor(() => expect(requests()).toHaveLength(3));
  // Two fields with the same name are sent as one list under the name with __ARRAY, in the order
  // of the form. The last field is required but disabled, and since nobody can fill it in, it is
  // sent empty instead of blocking the form.
  expect(requests().at(-1)?.requestParams).toMatchObject({ fone__ARRAY: ['4004', '4005'], recado: 'Com a Ana', fixo: '' });
});

// The limit has to be measured in digits for formatted fields. A CPF of 11 digits takes 14
// characters with its punctuation, and 123456 becomes 1.234,56 with 8 characters against a limit
// of 6. Plain text is cut as usual: Aninha has six letters, so the sixth is dropped.
test.each([
  ['Form', 'input'],
  ['FormVIZ', 'textInput'],
])(
  'in %s, a whole CPF or amount fits, even if the server only counts digits, and other texts have its limit',
  async (name, kind) => {
    const items = [
      { type: kind, name: 'cpf', label: 'CPF', format: 'cpf', maxLength: 11 },
      { type: kind, name: 'valor', label: 'Valor', format: 'decimal', maxLength: 6 },
      { type: kind, name: 'apelido', label: 'Apelido', maxLength: 5 },
    ];
    await describe({ start: described.screen(name, 'T', { items }) });
    await type('CPF', '52998224725');
    await type('Valor', '123456');
    await type('Apelido', 'Aninha');
    const texts = ['529.982.247-25', '1.234,56', 'Aninh'];
    expect(await Promise.all(['CPF', 'Valor', 'Apelido'].map(field))).toMatchObject(texts.map((value) => ({ value })));
  },
);

// The price is part of both labels, in the form and in the footer. Consent belongs to the text
// that was read, so when 10 becomes 20 both boxes must be empty again, and the button must ask for
// acceptance although it was given before.
test('if a refresh changes what the customer has agreed to, they have to agree again', async () => {
  const form = (price: number) =>
    described.screen(
      'FormVIZ',
      'T',
      {
        items: [
          { type: 'selectField', name: 'a', useRefresh: true, optionsList: optionsFor(['x']) },
          { type: 'checkbox', name: 'b', label: `Pago ${price} por mês` },
        ],
      },
      {
        footerParams: {
          mainButton: { title: 'Enviar', action: described.goTo('two') },
          type: { type: 'checkbox', label: `Aceito pagar ${price}` },
        },
      },
    );
  await describe({ start: form(10) });
  await press('Aceito pagar 10');
  await press('Pago 10 por mês');
  gateway.at(fetchScreen, answering(200, form(20)));
  await press('Selecione');
  await press('Opção x');
  await see('Aceito pagar 20');
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
  await press('Enviar');
  await see('É necessário aceitar para avançar.');
});

test('in a form with tabs, the current tab determines what is checked and sent', async () => {
  const tabs = [
    { label: 'Agência', events: [{ type: 'hide', names: ['fone'] }] },
    { label: 'Telefone', events: [{ type: 'show', names: ['fone'] }] },
  ];
  const items = [
    { type: 'tabGroup', tabs },
    { type: 'input', name: 'fone', label: 'Número', format: 'number', required: true },
    { type: 'picker', name: 'turno', value: 'm', options: [{ label: 'Manhã', value: 'm' }] },
    {
      type: 'radioGroup',
      name: 'com',
      values: [
        { label: 'A', value: 1 },
        { label: 'B', value: 2, initialValue: true },
      ],
    },
    { type: 'slider', name: 'minutos', minValue: '10', maxValue: 60, value: 'x' },
    { type: 'submitButton', label: 'Enviar', action: { name: 'refresh' } },
  ];
  await describe({ start: described.screen('Form', 'T', { items }) });
  await press('Enviar');
  // The first tab hides the phone number, so this required field neither blocks the form nor
  // appears in the request. The slider's value x isn't a number, so it starts from its lowest
  // value, which is written as text and sent as the number 10.
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ from: 'opener', turno: 'm', com: 2, minutos: 10 }));
  await press('Telefone');
  // On the second tab the number is visible and still empty, so this press must not send anything.
  // After typing 12a the numeric format keeps 12, and the next press goes through.
  await press('Enviar');
  await type('Número', '12a');
  await press('Enviar');
  await waitFor(() => expect(requests().at(-1)?.requestParams?.fone).toBe('12'));
  // The opening and two sendings make three requests, which proves that the press with the empty
  // field sent none.
  expect(requests()).toHaveLength(3);
});

// A null limit, text, initial value or action is treated as if it had been left out, so the switch
// starts as false. In the request parameters and in the value of a radio option, null is data of
// the server and has to return unchanged.
test('null means that something is missing, except in what is sent back to the server', async () => {
  const items = [
    {
      type: 'checkbox',
      name: 'a',
      minChecked: 1,
      maxChecked: null,
      items: [{ value: 1, left: { text: 'Aceito' }, right: null }],
    },
    { type: 'switch', name: 'b', title: 'Avisar', initialValue: null, action: null },
    { type: 'radioGroup', name: 'd', values: [{ value: null, label: 'Tanto faz' }] },
    { type: 'submitButton', label: 'Enviar', action: { name: 'refresh', params: { requestParams: { c: null } } } },
  ];
  await describe({ start: described.screen('Form', 'T', { items }) });
  await press('Aceito');
  await press('Enviar');
  await waitFor(() => expect(requests().at(-1)?.requestParams).toEqual({ from: 'opener', a: [1], b: false, c: null, d: null }));
});

// The two fields differ only in that one has null for both texts and the other leaves them out.
// Finding each default text exactly once shows that null switches it off.
test('a drop-down field has texts by default, but none if the server writes null', async () => {
  const without = { label: null, selectionLabel: null };
  const fields = [without, {}].map((own, index) => ({ type: 'selectField', name: `f${index}`, ...own }));
  await describe({ start: described.screen('FormVIZ', 'T', { items: fields }) });
  expect(await see('Caixa de seleção')).toHaveLength(1);
  expect(await see('Selecione')).toHaveLength(1);
});

test('photos are still there after going back and returning, but not in the next journey', async () => {
  let taken = 0;
  // The picker hands over a numbered photo at once, without a camera. The numbers show which tap
  // produced which document.
  vi.spyOn(KovDocumentSelector.prototype, 'beginPicker').mockImplementation((_, keep) =>
    keep(`photo ${++taken}`, 'image', 'image/png'),
  );
  gateway.at(sendOrder, answering(200, described.done('Enviado', { again: 'Enviar outro' })));
  const items = [{ key: 'id', name: 'Identidade', required: true }];
  await describe({
    start: page('Início', { Documentos: described.goTo('papers') }),
    papers: described.screen(
      'DocumentList',
      'Papéis',
      { items },
      { footerParams: { mainButton: { title: 'Enviar', action: described.orderOf('send') } } },
    ),
  });
  await press('Documentos');
  await press('Identidade');
  await press('Adicionar documento');
  await see('Documento 2');
  // Going back removes the page with the documents, so the photos have to be kept outside it for
  // as long as the journey lasts.
  navigation().goBack();
  await press('Documentos');
  await see('Documento 2');
  await press('Adicionar documento');
  await press('Enviar');
  await press('Enviar outro');
  // The order has to be searched for by its name, because Enviar outro has already started the
  // journey again and the latest request is that of its first screen. Documents that the customer
  // adds get keys of their own, counted from 1, next to the key id from the description.
  const { documents } = requests().findLast(({ configName }) => configName === 'send')?.requestParams ?? {};
  expect(documents.map(({ key, base64 }: Item) => [key, base64])).toEqual([
    ['id', 'photo 1'],
    ['added 1', 'photo 2'],
    ['added 2', 'photo 3'],
  ]);
  await press('Documentos');
  await see('Toque para enviar');
});

// The lower limit of 2020 keeps March 2021 within reach. Without a month in the description, the
// calendar follows the fixed date of the stage, which is in May 2026.
test("a form's calendar starts in the month that the description names, or else in the current one", async () => {
  const day = { type: 'calendar', openMode: 'screen', minDate: '2020-01-01' };
  const items = [
    { ...day, name: 'a', label: 'Nascimento', current: '2021-03-01' },
    { ...day, name: 'b', label: 'Visita' },
  ];
  await describe({ start: described.screen('Form', 'T', { items }) });
  await pressLabel(/^Nascimento/);
  await see('Março de 2021');
  navigation().goBack();
  await pressLabel(/^Visita/);
  await see('Maio de 2026');
});

test('a date field accepts the days that the server allows, however it writes them', async () => {
  const calendarProps = { minDate: '2026-05-10T00:00:00', maxDate: '20/05/2026' };
  await describe({ start: described.screen('FormVIZ', 'T', { items: [{ type: 'dateField', label: 'Visita', calendarProps }] }) });
  await pressLabel(/^Visita/);
  // An allowed day has no aria-disabled at all, and any text in that attribute counts as closed
  // here. The start of the label is anchored, so that 9 doesn't also match 19 or 29.
  const isOpen = (day: number) => !screen.getByLabelText(new RegExp(`^${day} de maio de 2026`)).getAttribute('aria-disabled');
  await see('Maio de 2026');
  // Both limits are included: 10 and 20 are open, 9 and 21 are not, although one limit carries a
  // time and the other is written with the day first.
  expect([9, 10, 20, 21].map(isOpen)).toEqual([false, true, true, false]);
});

test('if a chosen day opens another screen, customers who have returned can confirm the same day', async () => {
  const calendarProps = { initialDate: '2026-05-20' };
  await describe({
    start: described.screen('FormVIZ', 'Um', {
      items: [{ type: 'dateField', label: 'Visita', calendarProps, action: described.goTo('two') }],
    }),
    two: page('Dois'),
  });
  // The second round is the actual test. The day is the same as before, so an action that only ran
  // when the value changes would not run again.
  for (const _ of ['first', 'again']) {
    await pressLabel(/^Visita/);
    await pressLabel(/^20 de maio de 2026/);
    await press('Confirmar');
    await seeStack('Start', 'Ostrel', 'Base');
    navigation().goBack();
    await seeStack('Start', 'Ostrel');
  }
});

test('if a button for a choice opens another screen, customers who have returned can tap it again', async () => {
  const selectButton = { name: 'dia', options: [{ id: 1, label: 'Hoje' }], action: described.goTo('two') };
  await describe({
    start: described.screen('ItemListVIZ', 'Um', { items: [{ type: 'selectButtons', selectButton }] }),
    two: page('Dois'),
  });
  // As with the date, one round would prove too little: the option has already been tapped when
  // the customer returns, and it still has to open the page.
  for (const _ of ['first', 'again']) {
    await press('Hoje');
    await seeStack('Start', 'Ostrel', 'Base');
    navigation().goBack();
    await seeStack('Start', 'Ostrel');
  }
});

test('a field for a month keeps its limits if the server writes them without days', async () => {
  const item = {
    type: 'dateField',
    label: 'Início',
    calendarType: 'month',
    calendarProps: { minDate: '2026-04', maxDate: '2026-06' },
  };
  await describe({ start: described.screen('FormVIZ', 'T', { items: [item] }) });
  await pressLabel(/^Início/);
  await see('Maio');
  // The text is inside the button, so the state is read from the nearest surrounding button. April
  // and June are the limits themselves and must be open.
  const isOpen = (month: string) => !screen.getByText(month).closest('[role=button]')?.getAttribute('aria-disabled');
  expect(['Março', 'Abril', 'Junho', 'Julho'].map(isOpen)).toEqual([false, true, true, false]);
});

/**
 * Goes through the sandbox's own shop up to the step where the customer pays, with two mugs and
 * express delivery for 119,70 in total. It ends only when the account is visible, because orders
 * are refused until the ways to pay have appeared.
 */
async function fillBag() {
  localStorage.clear(); // on the first visit there is a welcome
  const customer = await enter({ partnerName: 'mobile-kov', serviceName: 'lojinha' });
  await press('ENTENDI');
  await press('Caneca térmica');
  await press('Comprar');
  await pressLabel('Um a mais: Caneca térmica');
  await press('Continuar');
  await press(/^Expressa/);
  await see(/119,70/);
  await press('Continuar');
  await see('Conta corrente');
  return customer;
}

test('nothing is bought before the customer can choose how to pay, whichever button is pressed', async () => {
  const buttons = {
    mainButton: { title: 'Comprar', action: described.orderOf('buy') },
    secondaryButton: { title: 'Reservar', action: described.orderOf('book') },
    tertiaryButton: { title: 'Desistir', action: { name: 'back' } },
  };
  gateway.at(sendOrder, answering(200, described.done('Feito')));
  // The balance request never gets an answer, which keeps the ways to pay from appearing. Both
  // buttons that order must be stopped, while the one that only goes back still works.
  gateway.at(requestBalance, silent);
  await describe({ start: described.screen('PaymentMode', 'T', {}, { footerParams: buttons }) });
  for (const title of ['Comprar', 'Reservar']) {
    await press(title);
    await see('Suas formas de pagamento ainda não apareceram.');
  }
  expect(gateway.sent(sendOrder)).toBe(0);
  await press('Desistir');
  await seeStack('Start');

  // The account can pay even if the bank doesn't tell its balance.
  gateway.at(requestBalance, without('valor'));
  await describe({ start: described.screen('PaymentMode', 'T', {}, { footerParams: buttons }) });
  await see('Conta corrente');
  await press('Reservar');
  await see('Feito');
  expect(requests().at(-1)?.requestParams).toMatchObject({ paymentMode: 'CONTA_CORRENTE' });
});

// The balance is read before buying because the account is the bank's own object, which changes
// with the purchase. Balances are in cents, so the price of 119,70 is 11_970.
test('a purchase requires accepting the terms and a password, and its result replaces the journey', async () => {
  const [account] = (await fillBag()).accounts;
  const before = account.balance;
  await press('Cartão de crédito');
  await see('Em breve no cartão');
  await see('Cartão de crédito (Em breve)');
  await press('ENTENDI');

  // The first press comes before the terms are accepted, so it must only show the reminder and not
  // ask for the password yet.
  await press(/^Pagar R/);
  await see('É necessário aceitar para avançar.');
  await press('Li e aceito as condições');
  await press(/^Pagar R/);
  await signWith('11223344');
  await see('Compra feita');
  // The result stands directly on Start, so going back can't return to the payment step of a
  // finished purchase.
  await seeStack('Start', 'Base');
  expect(before - account.balance).toBe(11_970);
  // The password must be neither in the bodies of the template requests nor in the routes, which
  // is checked by searching both as text.
  expect(JSON.stringify([requests(), routes()])).not.toContain('11223344');
});

// The bank carries out the order but its answer never arrives. The app has to find out the result
// without sending the order again, since a second one could buy twice.
test('an order whose answer gets lost shows its result, and its password is only sent once', async () => {
  await fillBag();
  sandbox.bank.misbehave(sendOrder, 'lost after acting');
  await press('Li e aceito as condições');
  await press(/^Pagar R/);
  await signWith('11223344');
  await see('Compra feita');
  expect(gateway.sent(sendOrder)).toBe(1);
});

test("if the connection breaks off during an order, the customer finds it from the journey's first screen as soon as the connection is back", async () => {
  await fillBag();
  // The call takes effect at once, and what it returns is run when the test is over, even if the
  // test fails.
  onTestFinished(hurry());
  const mendLine = gateway.cutLineAfter(sendOrder);
  await press('Li e aceito as condições');
  await press(/^Pagar R/);
  await signWith('11223344');
  await see(/^Ainda não sabemos se “Pagar R/);
  await press('OK');
  await see('ERRO NO APLICATIVO');
  // Nobody presses a retry after the line is mended. The first screen has to load by itself, and
  // the order must still have been sent only once.
  mendLine();
  await press('Meus pedidos');
  expect(gateway.sent(sendOrder)).toBe(1);
});

// In the first case the order was on the journey's first screen, so returning there would invite
// the customer to order again, and they go to Start instead. In the second it was on a later page,
// so the first screen is shown again.
test('after a lost answer, customers return to the first screen, or to where they came from if that one has asked for the order', async () => {
  onTestFinished(hurry());
  gateway.at(sendOrder, answering(504));
  const order = { faz: described.orderOf('do') };
  for (const [start, stack, text] of [
    [page('Bloquear?', order), ['Start'], 'Começo'],
    [page('Início', { ida: described.goTo('two') }), ['Start', 'Base'], 'ida'],
  ] as const) {
    await describe({ start, two: page('Dois', order) });
    if (text === 'ida') await press('ida');
    await press('faz');
    await see(/^Ainda não sabemos/);
    await press('OK');
    await see(text);
    await seeStack(...stack);
  }
});

test("after a lost answer, customers read that before anything else, even if the journey's first screen can't be loaded", async () => {
  await describe({ start: page('Início', { ida: described.goTo('two') }), two: page('Dois', { paga: described.orderOf('do') }) });
  await press('ida');
  await see('paga');
  onTestFinished(hurry());
  gateway.at(sendOrder, answering(504));
  // Screens may only start to fail once the page with the order is visible, otherwise the test
  // would never get to the order.
  gateway.at(fetchScreen, answering(504));
  await press('paga');
  await see(/^Ainda não sabemos/);
  await see('ERRO NO APLICATIVO');
  // The first screen fails while the message about the order is open. The pause gives the question
  // about retrying time to appear wrongly on top of it; it may only come after OK.
  await pause(2000);
  expect(screen.queryByText('Tentar de novo')).toBeNull();
  await press('OK');
  gateway.at(fetchScreen, answering(200, page('Início')));
  await press('Tentar de novo');
  await see('Início');
});

// The token fails only once, so the second press uses the real function, whose tokens start with
// form-. Between the two presses there is one request, the opening, which shows that no order
// leaves without a token.
test('an order that requires a captcha is only sent with its token', async () => {
  gateway.at(sendOrder, answering(200, described.done('Feito')));
  await describe({ start: page('Um', { faz: { name: 'order', params: { configName: 'do', captcha: true } } }) });
  vi.spyOn(KovRNCaptcha, 'getToken').mockResolvedValueOnce({ success: false });
  await press('faz');
  await see(/não foi possível comunicar com o servidor/);
  await press('OK');
  expect(requests()).toHaveLength(1);
  await press('faz');
  await see('Feito');
  expect(requests().at(-1)?.requestParams).toEqual({ captchaToken: expect.stringMatching(/^form-/) });
});

// In both cases the order itself has succeeded and only its result can't be shown. An error could
// make customers order again, so they read a plain confirmation instead.
test.each<[string, Configuration]>([
  ["can't be drawn", { parameters: { name: 'Hologram' } }],
  ["leads to a screen that can't be loaded", acting(described.goTo('lost'))],
])("an order that was carried out isn't an error, even if its result %s", async (_, result) => {
  gateway.at(sendOrder, answering(200, result));
  await describe({ start: page('Um', { faz: described.orderOf('do') }), lost: '<html>' });
  await press('faz');
  await see('O banco confirmou o seu pedido.');
});

// The confirmation belongs to the order's own result. Once that result is on the screen, a later
// step that fails has to be reported as an ordinary loading problem, even if it started from
// there.
test("what customers do after an order isn't confirmed if it fails", async () => {
  const more = { name: 'navigation', params: { configName: 'act', loadingStyle: 'overlay' } };
  gateway.at(sendOrder, answering(200, page('Feito', { mais: more })));
  await describe({ start: page('Um', { faz: described.orderOf('do') }), act: acting(described.goTo('lost')), lost: '<html>' });
  await press('faz');
  await press('mais');
  await see('Ocorreu um problema no carregamento');
});

test('a new card is released with its code, and after a wrong one the form stays open', async () => {
  // The card is the bank's own object, so the last line sees whether the bank has really released
  // it. If no card were waiting, the test would fail there instead of passing by accident.
  const card = sandbox.bank.customers.bento.cards.find(({ awaitsRelease }) => awaitsRelease);
  await enter({ partnerName: 'cartoes', serviceName: 'lib-crt-novo', requestParams: { numeroPlastico: card?.number } }, 'bento');
  await type('Código de segurança', '999');
  await press(/^Liberar cartão final/);
  await see(/Código de segurança incorreto/);
  await press('OK');
  // The stack is unchanged after the wrong code, so the customer can correct it without opening
  // the journey again.
  await seeStack('Start', 'Ostrel');
  await type('Código de segurança', '123');
  await press(/^Liberar cartão final/);
  await see('Cartão liberado');
  expect(card?.awaitsRelease).toBe(false);
});

// The symbol of the real is searched for in the whole page, so that a single amount that ignores
// the account's currency is enough to fail.
test("an entry of an account abroad is shown in the account's currency", async () => {
  const lancamento = { numeroDocumento: String(sandbox.bank.customers.helena.accounts[0].entries[0].id) };
  await enter({ partnerName: 'detalhamento-extrato', serviceName: 'cntr-dett-lqdd', requestParams: { lancamento } }, 'helena');
  await see(/US\$/);
  expect(document.body.textContent).not.toContain('R$');
});

test('a month only shows its own sections, combined by title and never from a late response, and can be reloaded after a failure', async () => {
  // The entries are numbered across all sections. Maio, Outro, Maio gives the entries Maio 0,
  // Outro 1 and Maio 2, and because equal titles are combined, the heading Maio appears once while
  // Maio 2 is still shown.
  const month = (...titles: string[]) => {
    const sections = titles.map((title, at) => ({ title, data: [{ title: `${title} ${at}` }] }));
    return described.screen('MonthPeriodCarousel', 'T', { sectionProps: { formatData: true, sections } });
  };
  await describe({ start: month('Maio', 'Outro', 'Maio') });
  await see('Maio 2');
  expect(await see('Maio')).toHaveLength(1);

  let answerLate = () => {};
  // The answer for April is kept back while the customer moves on to March. The parameter mesAno
  // has the month before the year, so April 2026 is 042026.
  gateway.at(fetchScreen, (pass) => new Promise((resolve) => (answerLate = () => resolve(answering(200, month('Abril'))(pass)))));
  await pressLabel(/abril\/2026/);
  await waitFor(() => expect(requests().at(-1)?.requestParams?.mesAno).toBe('042026'));
  gateway.at(fetchScreen, answering(500));
  await pressLabel(/março\/2026/);
  await see('Não foi possível carregar');
  gateway.at(fetchScreen, answering(200, month('Março')));
  await press('Tentar de novo');
  await see('Março 0');
  // April arrives when March is already on the screen. After a short wait its entry must still be
  // absent, because an answer only counts for the month that is selected.
  answerLate();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(screen.queryByText('Abril 0')).toBeNull();
});
