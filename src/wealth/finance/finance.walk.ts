/*
 * Walks through the app in a browser: it reads last month's amounts for three categories, moves
 * one course from Educação to Lazer, splits R$ 120,00 of it off to Saúde, and expects the same new
 * amounts on the spending and the planning screens. The expected figures are worked out from the
 * first reading and the course's own price, so no total is fixed here. All amounts are compared in
 * whole cents.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('after an entry is recategorised and split, the spending and the plan show it', async () => {
  const page = await openBank();
  const shown = { visible: true };
  // Several matches can be in the page at once. Hidden ones are dropped, and of the rest the last
  // in document order is used.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter(shown).last();
  const option = (name: string) => page.getByRole('dialog').getByText(name, { exact: true }).last();
  const more = (widget: string) => page.getByRole('link', { name: new RegExp(`Ver mais.*${widget}`) });
  const categories = ['Saúde', 'Educação', 'Lazer'];
  // "R$ 1.234,56" becomes 123456, because everything but digits is removed. A text without an
  // amount counts as 0.
  const centsIn = (text: string) => Number(/R\$\s([\d.,]+)/.exec(text)?.[1].replace(/\D/g, '') ?? 0);
  /** What the current screen shows for each of the categories, in cents. */
  async function spent() {
    // Reading all inner texts doesn't wait for elements, so the first category has to be on screen
    // before.
    await button(/^Saúde/).waitFor();
    const rows = await Promise.all(
      categories.map((category) => page.getByRole('button', { name: new RegExp(`^${category}`) }).allInnerTexts()),
    );
    return rows.map((texts) => centsIn(texts.at(-1) ?? ''));
  }
  /** Last month is always complete, no matter on which day this runs. */
  async function openLastMonth(widget: string) {
    await more(widget).click();
    // Day 0 is the last day of the previous month, so in January this also gives the previous
    // year.
    const date = new Date(new Date().setDate(0));
    const month = date.toLocaleString('pt-BR', { month: 'long' });
    await page
      .getByLabel(new RegExp(`${month}( de ${date.getFullYear()})?$`, 'i'))
      .filter(shown)
      .last()
      .click();
    await page.getByRole('progressbar', { name: 'Carregando' }).waitFor({ state: 'hidden' });
  }

  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Minhas finanças/).click();
  await button(/^Visão geral/).click();
  await page.getByRole('link', { name: 'Pular' }).click();
  await openLastMonth('Meus gastos');
  const [health, education, leisure] = await spent();
  expect(await accessibilityProblems(page)).toEqual([]);

  // A course is changed to leisure, and R$ 120,00 of it to health.
  await button(/^Educação/).click();
  await button(/^Cursos e escola/).click();
  const course = button(/^Curso de Aquarela/);
  const price = centsIn(await course.innerText());
  await course.click();
  await button(/^Categoria/).click();
  await option('Lazer').click();
  await option('Viagens').click();
  await button('CONFIRMAR').click();
  await option('Somente este lançamento').click();
  await button(/^Categoria.*Viagens/).waitFor();
  await button('Dividir lançamento').click();
  await page.getByRole('textbox', { name: 'Descrição' }).fill('Protetor solar');
  await page.getByRole('textbox', { name: 'Valor' }).fill('12000');
  await button(/^Categoria/).click();
  await option('Saúde').click();
  await option('Farmácia').click();
  await button('CONFIRMAR').click();
  await button('Salvar divisão').click();
  await button('EXCLUIR DIVISÕES').waitFor();
  // Can only be pressed once nothing covers the screen.
  await button('Voltar').click();
  for (const before of ['Detalhes do lançamento', 'Educação • Cursos e escola', 'Educação']) {
    await page.getByText(before, { exact: true }).filter(shown).last().waitFor();
    await page.goBack();
  }

  // With a course of R$ 450,00, education loses 45000 cents, leisure gains 33000 and health 12000,
  // so the three together stay the same.
  const after = [health + 12_000, education - price, leisure + price - 12_000];
  await expect.poll(spent, { timeout: 20_000 }).toEqual(after);
  await page.goBack();
  await openLastMonth('Planejamento');
  await expect.poll(spent, { timeout: 20_000 }).toEqual(after);
  expect(await accessibilityProblems(page)).toEqual([]);
});
