import { pause, until } from './wait.mjs';

// A sample customer of the sandbox.
const MARINA = { branch: '12345', account: '456789', password: '11223344' };
const HOME = /^Olá, Marina/;

/** The home stays below the screens that open from it, so look at the first text. */
const isHome = async (phone) => HOME.test(await phone.read());

export async function logIn(phone) {
  await phone.press('Acessar sua conta');
  await phone.type('Agência', MARINA.branch);
  await phone.type('Conta', MARINA.account);
  await phone.type(/^Senha/, MARINA.password);
  await phone.press('Entrar');
  await phone.wait(HOME);
}

async function sendPix(phone) {
  const { open } = phone.load('core/open/index.ts');
  const { KovNavigation } = phone.load('core/navigation/index.ts');
  const begin = () => open({ type: 'SCREEN', target: 'PixPaymentCentral', params: {} }, KovNavigation.navigation);
  await begin();
  await phone.wait('Paulo Menezes');
  // On iPhones, a bundle's first screen has a gesture of its own for this.
  await phone.goBack();
  await phone.wait(HOME);
  await begin();
  await phone.press('Paulo Menezes');
  await phone.type('Valor', '1250');
  await phone.press('Continuar');
  await phone.type(/^Senha/, '99887766');
  await phone.press('Enviar R$ 12,50');
  await phone.wait(/^Senha incorreta/);
  // Buttons ignore a second press that follows soon, as it's often an accident.
  await pause(2500);
  await phone.type(/^Senha/, MARINA.password);
  await phone.press('Enviar R$ 12,50');
  await phone.hear('Pix enviado');
}

/** Leaves the card as it was, for the next phone. */
async function blockCard(phone) {
  await phone.press('Cartões');
  await phone.press('Bloquear');
  await phone.press(/^Bloquear cartão/);
  await phone.hear('Cartão bloqueado temporariamente');
  await phone.press('Fechar');
  await phone.press('Desbloquear');
  await phone.press('OK');
}

/** Each phone pays another one. */
async function payBill(phone) {
  await phone.press('Pagar');
  await phone.press('Boletos a pagar');
  await phone.press(/R\$.*(Vence|A vencer)/s);
  await phone.press('Pagar boleto');
  await phone.press(/^Pagar R\$/);
  await phone.type(/^Senha/, MARINA.password);
  await phone.press(/^Pagar R\$/);
  await phone.hear('1 boleto pago');
}

/** Each phone begins another conversation. */
async function ask(phone) {
  await phone.press(/^Conversar com o Kov/);
  await phone.press('Novo atendimento');
  await phone.press(/^(Meu gerente|Cartões|Investimentos)$/);
  await phone.type('Mensagem', 'Qual é o meu limite?');
  await phone.press('Enviar mensagem');
  await phone.hear('Recebi. Vou verificar e já respondo.');
}

async function goHome(phone, menu) {
  await menu.goHome();
  const isBack = await until(async () => {
    // A question may also appear late.
    await menu.closeSheets();
    return isHome(phone);
  });
  if (!isBack) throw new Error(`The home doesn't come back. The screen shows:\n${await phone.read()}`);
}

/** Opens entries of the menu: those with this label or screen, or all. Tells the name of each, and whether a screen has opened. */
export async function* openEntries(phone, wanted) {
  const menu = await phone.readMenu();
  for (const [at, names] of menu.entries.entries()) {
    if (wanted && !names.includes(wanted)) continue;
    await goHome(phone, menu);
    await menu.open(at);
    const hasOpened = await until(async () => (await phone.read()) !== '' && !(await isHome(phone)));
    await phone.settle();
    yield { name: `${names[0]} (${names[1]})`, hasOpened };
  }
}

/** Opens one screen, or without labels those of all entries of the menu. Tells the name of each. */
export async function* openScreens(phone, [first, ...labels]) {
  let isEntry = false;
  for await (const { name } of openEntries(phone, first)) {
    isEntry = true;
    for (const label of labels) await phone.press(label);
    await phone.settle();
    yield [name, ...labels].join(', ');
  }
  if (isEntry) return;
  for (const label of [first, ...labels]) await phone.press(label);
  await phone.settle();
  yield [first, ...labels].join(', ');
}

/** Returns what is wrong with the screen. */
async function lookAtScreen(phone) {
  if (phone.shows('Esta tela não abriu')) return ['Its screen failed'];
  // While something still moves to its place, it may be cut off.
  await until(() => phone.findFaults().length === 0, 3000);
  const faults = phone.findFaults();
  await phone.scroll();
  return faults;
}

/** Logs in, and hears how a Pix, a bill and a blocked card end, and what the bank answers in the chat. Returns the problems. */
export async function listen(phone) {
  await logIn(phone);
  const faults = await lookAtScreen(phone);
  await sendPix(phone);
  faults.push(...(await lookAtScreen(phone)));
  const menu = await phone.readMenu();
  for (const journey of [payBill, blockCard, ask]) {
    await goHome(phone, menu);
    await journey(phone);
  }
  return [...faults, ...phone.takeProblems()].map((problem) => `Login, Pix, bill, card or chat: ${problem}`);
}

/** Looks at the screens behind all entries of the menu. Returns the problems. */
export async function walkMenu(phone) {
  const findings = [];
  for await (const { name, hasOpened } of openEntries(phone)) {
    const problems = hasOpened ? await lookAtScreen(phone) : ['It opened no screen'];
    findings.push(...[...problems, ...phone.takeProblems()].map((problem) => `${name}: ${problem}`));
  }
  return findings;
}
