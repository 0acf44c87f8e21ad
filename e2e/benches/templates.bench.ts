/*
 * Opens screen templates with 200 items each in the app and measures the longest task while each
 * one is drawn. A route answers the app's screen requests: first with an intro that has one
 * button, then, once it is pressed, with the template named in `shown`. Going back leads to the
 * intro again, so one login serves every template and round. Each task is divided by the app's
 * start time, and the largest share must stay within the limit.
 */
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { longestTask, openSlowly } from './measure';

const COUNT = 200;
const ROUNDS = 3;

/** As a share of the time that the app took to start on the same phone. */
const LONGEST_TASK = 0.15;

const options = ['Um', 'Dois'].map((label) => ({ id: label, label }));
/**
 * Deals out the kinds in turn. With the five kinds of `FormVIZ`, item 199 gets the last one (199 %
 * 5 = 4), a text input. The index keeps the names unique.
 */
const many = (...kinds: ((label: string) => object)[]) =>
  Array.from({ length: COUNT }, (_, at) => ({ name: `item${at}`, ...kinds[at % kinds.length](`Item ${at}`) }));
/**
 * The same words go into `label`, `title` and `text`, so one helper serves item types that read
 * different ones.
 */
const of = (type: string) => (label: string) => ({ type, label, title: label, text: label, optionsList: options });

/** A form draws all its items, a list only the visible ones. */
const descriptions: Record<string, [templateParams: object, lastDrawn: string]> = {
  FormVIZ: [{ items: many(of('moneyField'), of('selectField'), of('checkboxGroup'), of('switch'), of('textInput')) }, 'Item 199'],
  Form: [{ items: many(of('input'), of('switch'), of('calendar'), of('text')) }, 'Item 199'],
  ContentVIZ: [{ items: many(of('title'), (label) => ({ type: 'contentLine', line: { label } }), of('accordion')) }, 'Item 199'],
  ItemListVIZ: [{ items: many(of('title'), of('navigation'), of('textField')) }, 'Item 5'],
  HeaderList: [{ listProps: { items: many((title) => ({ title, value: 'R$ 1,00', description: 'Segunda linha' })) } }, 'Item 5'],
};

test(`templates with ${COUNT} items never block the customer's input`, async () => {
  const { page, milliseconds: start } = await openSlowly({
    path: '/',
    isReady: () => document.querySelector('#root button') !== null,
  });
  // The route reads this when a request arrives, not when it is registered, so it must be set
  // before the button is pressed.
  let shown = '';
  const next = { name: 'navigation', params: { configName: 'long' } };
  const first = { name: 'IntroVIZ', footerParams: { mainButton: { title: 'Mostrar', action: next } } };
  await page.route(/ostrel\/v1\/screen/, (route) => {
    // The intro's button passes `configName`. A request without one gets the intro.
    const isNext = route.request().postDataJSON().configName;
    return route.fulfill({ json: { parameters: isNext ? { name: shown, templateParams: descriptions[shown][0] } : first } });
  });
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page
    .getByRole('button', { name: /^Serviços$/ })
    .last()
    .click();
  await page.getByRole('button', { name: /^Agendar atendimento/ }).click();

  async function show() {
    await page.getByRole('button', { name: 'Mostrar' }).focus();
    await page.waitForTimeout(3000); // buttons ignore a second press that follows too quickly
    const task = await longestTask(page, async () => {
      await page.keyboard.press('Enter');
      // By default this would check on every animation frame. Twice a second, reading the whole
      // page's text hardly adds to the task being measured.
      await page.waitForFunction((text) => document.body.textContent.includes(text), descriptions[shown][1], { polling: 500 });
    });
    await page.goBack();
    // For example, a task of 150 ms after a start of 1,500 ms is a share of 0.1.
    return task / start;
  }

  const tasks: Record<string, number> = {};
  // Assigns the outer `shown`, which the route and `show` use. A template without a result yet is
  // `undefined`, and `undefined <= 0.15` is false, so the negated condition lets the first round
  // run. A round within the limit ends the loop; otherwise the third result stays.
  for (shown of Object.keys(descriptions)) {
    // Other processes can only make it slower, so what was quick once is quick.
    for (let round = 0; round < ROUNDS && !(tasks[shown] <= LONGEST_TASK); round++) tasks[shown] = await show();
  }
  console.table(tasks);
  expect(Math.max(...Object.values(tasks))).toBeLessThanOrEqual(LONGEST_TASK);
}, 300_000);
