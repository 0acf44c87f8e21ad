/*
 * With a wide window, a mouse and no touch, the walk measures where the tab bar lies and then
 * drags a row of cards. Both checks rely on a column 480 pixels wide.
 */
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';

test('on a laptop the app is a single column, and the mouse can drag its carousels', async () => {
  const page = await openBank({ viewport: { width: 1440, height: 900 }, isMobile: false, hasTouch: false });
  await logIn(page);
  await page.getByText('Personalizar início').waitFor();
  const tabs = await page.getByRole('tablist').boundingBox();
  // The window is three columns wide (1440 = 3 × 480), so a centred column starts at 480.
  expect(tabs).toMatchObject({ x: 480, width: 480 });
  expect(tabs?.y).toBeLessThan(900);

  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: /^Privacidade/ }).click();
  const card = page.getByText('Seus dados são seus');
  await card.hover();
  // Measured after the hover, because hovering may scroll the card into view and so move it.
  const { x = 0, y = 0 } = (await card.boundingBox()) ?? {};
  await page.mouse.move(x + 200, y + 10);
  await page.mouse.down();
  // The mouse moves only 100 pixels, in five steps, yet the card has to end up 480 further left.
  await page.mouse.move(x + 100, y + 10, { steps: 5 });
  await page.mouse.up();
  // The row scrolls on by a whole card.
  await expect.poll(async () => (await card.boundingBox())?.x, { timeout: 10_000 }).toBeCloseTo(x - 480, 0);
});
