import { source } from '../phone/bundles.mjs';

// A sample customer of the sandbox.
const MARINA = { branch: '12345', account: '456789', password: '11223344' };
const HOME = /^Olá, Marina/;

/** The home stays below the screens that open from it, so look at the first text. */
const isHome = (phone) => HOME.test(phone.read());

async function logIn(phone) {
  await phone.press('Acessar sua conta');
  await phone.type('Agência', MARINA.branch);
  await phone.type('Conta', MARINA.account);
  await phone.type(/^Senha/, MARINA.password);
  await phone.press('Entrar');
  await phone.wait(HOME);
}

async function sendPix(phone, { open, navigation }) {
  const begin = () => open({ type: 'SCREEN', target: 'PixPaymentCentral', params: {} }, navigation());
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
  await phone.pause(2500);
  await phone.type(/^Senha/, MARINA.password);
  await phone.press('Enviar R$ 12,50');
  await phone.wait('Pix enviado');
}

/** Returns what is wrong with the screen that an entry opened. */
async function lookAtScreen(phone) {
  const opened = await phone.until(() => phone.read() !== '' && !isHome(phone));
  if (!opened) return ['It opened no screen'];
  await phone.settle();
  await phone.scroll();
  return phone.shows('Esta tela não abriu') ? ['Its screen failed'] : [];
}

/** Logs in, pays and opens every entry of the menu. Returns the problems, and how many entries there were. */
export async function walk(phone, idOf) {
  await logIn(phone);
  const load = (file) => phone.load(idOf(source(file)));
  const { open } = load('core/open/index.ts');
  const { KovNavigation, routeTo } = load('core/navigation/index.ts');
  const { KovBundleNavigation } = load('core/bundles/index.ts');
  const { openLayers, closeOverlay } = load('design-system/overlay/stack.ts');
  const { fetchMenuData } = load('base/menu/useMenu.ts');
  const { executeTouchAction } = load('base/menu/tree/executeTouchAction.ts');
  const { leavesOf } = load('base/menu/tree/MenuItem.ts');
  const navigation = () => KovNavigation.navigation;

  // Going back could ask for a confirmation, and iPhones have no key for it.
  async function goHome() {
    KovBundleNavigation.goBackToLoginBundle();
    KovNavigation.reset(0, [routeTo('HomeTabContainer', {})]);
    const isBack = await phone.until(() => {
      // A question may also appear late.
      for (const { entry } of [...openLayers()]) closeOverlay(entry.id);
      return isHome(phone);
    });
    if (!isBack) throw new Error(`The home doesn't come back. The screen shows:\n${phone.read()}`);
  }

  await sendPix(phone, { open, navigation });
  await goHome();
  const findings = phone.takeProblems().map((problem) => `Login or Pix: ${problem}`);
  const entries = leavesOf(await fetchMenuData());
  for (const entry of entries) {
    void executeTouchAction(entry, navigation());
    const problems = [...(await lookAtScreen(phone)), ...phone.takeProblems()];
    findings.push(...problems.map((problem) => `${entry.texto} (${entry.acao}): ${problem}`));
    await goHome();
  }
  return { findings, entries: entries.length };
}
