/*
 * The walk visits several screens of a narrow phone and has brokenTexts judge each one. That first
 * enlarges the texts and lengthens the amounts in the page itself, then measures how the browser
 * has laid them out. The changes stay in the page, so repeated calls must not enlarge a text
 * again.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';

const viewport = { width: 320, height: 568 };

/** Imitates a phone with the text size set to 130%. Phones don't enlarge very large text, such as amounts, either. */
const enlargeTexts = (page: Page) =>
  page.evaluate(() => {
    // The mark keeps a text from growing with each call, from 16 to 20.8 and then to 27.04 pixels.
    // Texts that appeared since the last call don't have it yet.
    const texts = [...document.querySelectorAll<HTMLElement>('[dir=auto]:not([data-large])')];
    // All sizes are read before the first one changes. A text inside another may inherit its size
    // and would otherwise be enlarged twice.
    const sizes = texts.map((text) => Number.parseFloat(getComputedStyle(text).fontSize));
    for (const [place, text] of texts.entries()) {
      text.dataset.large = '';
      // A text of 20 pixels grows to 26, while one of 30 or more stays as it is.
      if (sizes[place] < 30) Object.assign(text.style, { fontSize: `${sizes[place] * 1.3}px`, lineHeight: '1.4' });
    }
  });

/** Words that are broken across two lines, and texts that are cut off, if all amounts are as long as those of a large company. */
async function brokenTexts(page: Page) {
  await enlargeTexts(page);
  return page.evaluate(() => {
    // The walker goes through the page twice, first to change the amounts and then to measure.
    // Measuring in the first pass would miss shifts caused by amounts further down.
    const [texts, range] = [document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT), document.createRange()];
    while (texts.nextNode()) {
      const { currentNode: text } = texts;
      // Only the number after "R$" is replaced, so "R$ 42,90" becomes "R$ 12.345.678,90".
      const longer = text.textContent?.replace(/(?<=R\$\s)[\d.]+,\d\d/g, '12.345.678,90');
      if (longer !== text.textContent) text.textContent = longer ?? '';
    }
    // After the first pass the walker stands on the last text, so it has to be sent back to the
    // start.
    texts.currentNode = document.body;
    const split: string[] = [];
    while (texts.nextNode()) {
      const { parentElement: element, textContent } = texts.currentNode;
      if (!element?.checkVisibility({ visibilityProperty: true })) continue; // on a screen below this one
      // The content is wider than its box, so the browser shows an ellipsis in place of the rest.
      const isCut = getComputedStyle(element).textOverflow === 'ellipsis' && element.scrollWidth > element.clientWidth;
      if (isCut) split.push(`${textContent} is cut off`);
      // Only letters, also accented ones, make up a word. A line may therefore break at a hyphen
      // or between the digits of a number without being reported.
      for (const { 0: word, index } of textContent?.matchAll(/\p{L}+/gu) ?? []) {
        range.setStart(texts.currentNode, index);
        range.setEnd(texts.currentNode, index + word.length);
        // A range has a rectangle for each line it touches, so more than one distinct top means
        // the word is split.
        if (new Set([...range.getClientRects()].map(({ top }) => top)).size > 1) split.push(word);
      }
    }
    return split;
  });
}

test('on a small phone with large text no word is broken, and the buttons of a long sheet stay visible', async () => {
  const page = await openBank({ viewport });
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button('Conta e extrato').click();
  await page.getByRole('button', { name: /^Extrato Entradas/ }).click();
  await page.getByText('Saldo atual').waitFor();
  expect(await brokenTexts(page)).toEqual([]);
  await page.goBack();

  await page.getByRole('tab', { name: 'Início' }).click();
  await button('Pix').click();
  await page.getByText('Pagamento por Pix').waitFor();
  expect(await brokenTexts(page)).toEqual([]);
  await button('Cobrar').click();
  await button('OK, ENTENDI').waitFor();
  expect(await brokenTexts(page)).toEqual([]);
  const bottomOfButton = () => button('OK, ENTENDI').evaluate((element) => element.getBoundingClientRect().bottom);
  // Polled because the sheet may still be moving when its button appears. Its lower edge has to
  // end up above 568, the bottom of the screen.
  await expect.poll(bottomOfButton).toBeLessThan(viewport.height);
  await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});
