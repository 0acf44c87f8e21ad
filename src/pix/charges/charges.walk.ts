/*
 * Walks two customers through the life of a charge in the real interface: one registers a key and
 * creates the charge, the other pays it from a picture of the QR code, and part of the money goes
 * back. Each customer has a page of their own, and the helpers act on that page. The steps build
 * on each other, so their order matters. At the end, balances and statements of both sides are
 * compared with the state before.
 */
import { expect, test } from 'vitest';
import { declineFinger, logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

/** A customer with their own phone. */
async function customer(account: string) {
  const page = await openBank();
  await logIn(page, '1234-5', account);
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  const type = (name: string | RegExp, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text);
  return {
    page,
    press,
    type,
    // Waits for the heading first, so that the accessibility check runs on the new screen and not
    // on the one being left.
    async see(heading: string | RegExp) {
      await page.getByRole('heading', { name: heading, exact: true }).waitFor();
      expect(await accessibilityProblems(page)).toEqual([]);
    },
    // Serves both for confirming an operation and for logging in again after a reload.
    async sign() {
      await type('Senha de 8 dígitos', '11223344');
      await page.keyboard.press('Enter');
    },
    /** Starts on the home. */
    async openInMenu(entry: RegExp) {
      await page.getByRole('tab', { name: 'Menu' }).click();
      await press('Pix');
      await press(entry);
    },
    /** Restarts the app, so that the home only shows data from the bank. */
    async comeBack() {
      // The call through `this` means that comeBack has to be called on the customer object; taken
      // out by destructuring, it would fail.
      await page.reload();
      await this.sign();
      await declineFinger(page, page.getByRole('tab', { name: 'Menu' }));
    },
  };
}

test('a customer registers a key and charges another, who pays by QR code and gets a partial refund; both accounts are correct', async () => {
  const [marina, lia] = await Promise.all([customer('45678-9'), customer('90817-3')]);
  // Read before anything is paid, as the final check works with differences and not with fixed
  // balances.
  const before = { marina: await balanceOf(marina.page), lia: await balanceOf(lia.page) };

  await marina.openInMenu(/^Minhas chaves/);
  await marina.press('Cadastrar chave');
  await marina.page.getByRole('radio', { name: /^Conta corrente/ }).click();
  await marina.press('Continuar');
  await marina.page.getByRole('radio', { name: /Celular/ }).click();
  await marina.see('Qual chave você quer cadastrar?');
  await marina.press('Continuar');
  await marina.sign();
  await marina.type('Código recebido', '112233');
  await marina.see('Chave Pix cadastrada');
  await marina.press('Fechar');
  await marina.see('Minhas chaves Pix');
  await marina.page.goBack();

  await marina.press(/^Cobrar/);
  await marina.press('OK, ENTENDI');
  await marina.type(/nome da cobrança/, 'Aula de desenho');
  // The field takes digits as cents: 4730 becomes R$ 47,30.
  await marina.type('Valor', '4730');
  await marina.page.getByRole('switch', { name: /pagamento único/ }).click();
  await marina.press(/^Receber na chave/);
  await marina.page
    .getByRole('dialog')
    .getByText(/^Celular/)
    .click();
  // These three steps are optional and are passed without entering anything.
  for (const step of [/^Primeiro você pode/, /^Se necessário/, /^Se quiser, informe/]) {
    await marina.see(step);
    await marina.press('AVANÇAR');
  }
  await marina.see('Confirmação');
  await marina.page.getByRole('button', { name: 'Gerar QR Code' }).dblclick(); // an impatient customer
  await marina.see('Cobrança gerada');
  // What a camera would see on her screen.
  const buffer = await marina.page.getByRole('img', { name: 'QR Code da cobrança' }).first().screenshot();

  async function scan() {
    await lia.openInMenu(/^Ler QR Code/);
    // The wait for the file chooser has to begin before the press; otherwise the event could fire
    // with nobody listening.
    const [chooser] = await Promise.all([lia.page.waitForEvent('filechooser'), lia.press('Ler de uma imagem')]);
    await chooser.setFiles({ name: 'codigo.png', mimeType: 'image/png', buffer });
  }
  await scan();
  await lia.press('Continuar');
  await lia.page.getByText(/^Celular .*99123\D+4567/).waitFor();
  await lia.sign();
  await lia.see('Pix enviado');

  await marina.press('Acompanhar pagamento');
  // Nothing is pressed to refresh: the charge screen asks the bank again by itself until the
  // payment shows up.
  await marina.page.getByText('Paga', { exact: true }).waitFor();
  await marina.see('Cobrança');
  await marina.press(/^1 pagamento.*47,30/);
  await marina.see('Pagamentos da cobrança');
  await marina.press(/^Lia .*47,30/);
  await marina.press(/^Devolver/);
  await marina.type('Valor da devolução', '1205');
  await marina.press('Continuar');
  await marina.sign();
  await marina.page.getByRole('button', { name: 'Ver Pix original' }).waitFor();

  await Promise.all([marina.comeBack(), lia.comeBack()]);
  // She receives 4730 and gives back 1205, so she gains 3525 cents; the other customer loses the
  // same amount.
  expect(await balanceOf(marina.page)).toBe(before.marina + 4730 - 1205);
  expect(await balanceOf(lia.page)).toBe(before.lia - 4730 + 1205);
  // openInMenu can be taken out of the object because it uses the enclosing page and press, not
  // `this`.
  for (const [{ page, openInMenu }, other] of [
    [marina, 'Lia'],
    [lia, 'Marina'],
  ] as const) {
    await openInMenu(/^Extrato Pix/);
    for (const amount of ['47,30', '12,05']) {
      // The two lookaheads accept name and amount in either order within the label.
      const entry = page.getByRole('button', { name: new RegExp(`(?=.*${other})(?=.*${amount})`) });
      await entry.waitFor();
      // count() doesn't wait, hence the waitFor before it. More than one match would mean that a
      // payment or refund is listed twice.
      expect(await entry.count()).toBe(1);
    }
  }

  // scan starts from the home, but the statement is still open. The same picture must now be
  // recognised as a paid charge.
  await lia.comeBack();
  await scan();
  await lia.page.getByText(/Esta cobrança já foi paga/).waitFor();
});
