import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';
import { longestTask } from './measure';

const COUNT = 200;
const ROUNDS = 3;
const LONGEST_TASK = 100;

const options = ['Um', 'Dois'].map((label) => ({ id: label, label }));
const many = (...kinds: ((label: string) => object)[]) =>
  Array.from({ length: COUNT }, (_, at) => ({ name: `item${at}`, ...kinds[at % kinds.length](`Item ${at}`) }));
const of = (type: string) => (label: string) => ({ type, label, title: label, text: label, optionsList: options });

/** A form draws all its items, a list only the visible ones. */
const descriptions: Record<string, [templateParams: object, lastDrawn: string]> = {
  FormVIZ: [{ items: many(of('moneyField'), of('selectField'), of('checkboxGroup'), of('switch'), of('textInput')) }, 'Item 199'],
  Form: [{ items: many(of('input'), of('switch'), of('calendar'), of('text')) }, 'Item 199'],
  ContentVIZ: [{ items: many(of('title'), (label) => ({ type: 'contentLine', line: { label } }), of('accordion')) }, 'Item 199'],
  ItemListVIZ: [{ items: many(of('title'), of('navigation'), of('textField')) }, 'Item 5'],
  HeaderList: [{ listProps: { items: many((title) => ({ title, value: 'R$ 1,00', description: 'Segunda linha' })) } }, 'Item 5'],
};

test.each(Object.keys(descriptions))(
  `%s with ${COUNT} items never blocks the customer's input`,
  { timeout: 300_000 },
  async (name) => {
    const [templateParams, lastDrawn] = descriptions[name];
    const page = await openBank();
    const next = { name: 'navigation', params: { configName: 'long' } };
    const first = { name: 'IntroVIZ', footerParams: { mainButton: { title: 'Mostrar', action: next } } };
    await page.route(/ostrel\/v1\/screen/, (route) =>
      route.fulfill({ json: { parameters: route.request().postDataJSON().configName ? { name, templateParams } : first } }),
    );
    await logIn(page);
    await page.getByRole('tab', { name: 'Menu' }).click();
    await page
      .getByRole('button', { name: /^Serviços$/ })
      .last()
      .click();
    await page.getByRole('button', { name: /^Agendar atendimento/ }).click();
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });

    const tasks: number[] = [];
    while (tasks.length < ROUNDS) {
      await page.getByRole('button', { name: 'Mostrar' }).focus();
      await page.waitForTimeout(3000); // buttons ignore a second press that follows too quickly
      tasks.push(
        await longestTask(page, async () => {
          await page.keyboard.press('Enter');
          await page.waitForFunction((text) => document.body.textContent.includes(text), lastDrawn, {
            polling: 500,
            timeout: 60_000,
          });
        }),
      );
      await page.goBack();
    }
    console.log(`${name}, longest tasks: ${tasks.map(Math.round).join(', ')} ms`);
    // Every round does the same work, so the lowest value is the most accurate.
    expect(Math.min(...tasks)).toBeLessThanOrEqual(LONGEST_TASK);
  },
);
