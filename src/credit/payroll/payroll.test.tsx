/*
 * Takes payroll loans through the journey for three customers whose payers behave differently.
 * Rafael has no account and needs the INSS, Marina works for the federal government, and Bento's
 * payer answers later. `gateway.at` replaces an operation's answer, and calling it without one
 * brings back the sandbox's own. This way one test can fail first and then carry on from the same
 * screen.
 */
import { expect, test } from 'vitest';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { noted } from '@/sandbox';
import { listBanks } from '../destination/operations';
import { AMOUNT, askFor, enterCredit, nameAccount, newestLoan, preparePersonalCredit, takeInstalments } from '../testing';
import * as payroll from './operations';

preparePersonalCredit();

const ofPayroll = { creditLineCodeToFilterOffers: 2882 };
const CONSENT = 'Autorizo o Kov a consultar e reservar a minha margem.';

test('without an account: permission for the INSS, an account at another bank, and a code by SMS', async () => {
  const rafael = await enterCredit('rafael', AMOUNT, { creditLineCodeToFilterOffers: 2880 });
  // The failed lookup is no obstacle: `consultPayer` yields undefined, and the page asks for the
  // authorisation again.
  gateway.at(payroll.consultINSSAuthorizationNC, answering(404, { error: 'Autorização não encontrada' }));
  await askFor('4.000,00');
  await see('Termo de autorização');
  await see(/^Não conseguimos verificar se você já autorizou/);
  await press('Continuar');
  await see('Precisamos acessar suas informações do INSS.');
  await press(/^OK$/i);
  await press('Autorizo o Kov a consultar os dados no INSS.');

  // Only an explicit "N" from the institute is shown as its refusal.
  const refusals = [
    [answering(422), /gerar o seu termo\.$/],
    [answering(200, { indicadorSolicitacaoRegistradoInstNacSeguridadeSocial: 'N' }), /essa espécie de benefício/],
  ] as const;
  // Both refusals leave the customer on the page with the consent still given, so "Continuar" can
  // be pressed again. The 422 shows the operation's own fallback text, while the "N" makes
  // `register` throw the longer one.
  for (const [answer, told] of refusals) {
    gateway.at(payroll.registerINSSAuthorizationNC, answer);
    await press('Continuar');
    await see(told);
    await press(/^OK$/i);
  }
  gateway.at(payroll.registerINSSAuthorizationNC);
  await press('Continuar');
  await takeInstalments(48);

  await see('Onde você quer receber?');
  await press('Continuar');
  await see('É necessário escolher um banco antes de continuar.');
  await press('Poupança');
  await nameAccount();
  expect(gateway.sent(listBanks)).toBe(0);
  await press('Aceitar e continuar');
  await see('ITAU UNIBANCO S.A.');
  await press(/^Contratar R\$/);
  await type(/^Código de validação/, '112233');
  await press(/^Confirmar$/i);
  await seeScreen('INSSResultNonAccountHolder');
  await see(/tenha mais chances de novos limites/);
  // The sandbox counts in cents, so the R$ 4.000,00 asked for are 400_000.
  expect(newestLoan(rafael)).toMatchObject({ amount: 400_000, count: 48 });
  const told = noted(sandbox.bank).at(-1)?.mensagem;
  expect(told).toMatch(/^Enviamos R\$ 4\.000,00 para a sua conta .+, ITAU/);
});

// An illness rules out the insurance, and the customer goes on without it to a different screen
// than the healthy one.
test.each([
  ['Declaro que estou em boas condições de saúde', 'CentralCreditSimulateLoanMPDG'],
  [/^Tenho uma doença/, 'CentralCreditAccountHolderDebitAuthorizationCloud'],
])('a federal employee who says "%s" gets to %s', async (declaration, route) => {
  await enterCredit('marina', AMOUNT, ofPayroll);
  await askFor('8.000,00');
  // Marina has two payroll lines in the sandbox, so she has to pick one. Bento has a single line
  // and goes straight to the consent.
  await press('Consignado Servidor Federal');
  await press(CONSENT);
  await press('Continuar');
  await takeInstalments(48);
  await press('Proteção Essencial');
  await press(declaration);
  await press('Continuar com seguro');
  // The pattern is used only for the illness, so its type also tells the two cases apart.
  if (declaration instanceof RegExp) {
    await see('Não podemos incluir o seguro');
    await press('Continuar sem seguro');
  }
  await seeScreen(route);
});

test('the army is only asked once and waited for, and a long loan has no insurance', async () => {
  await enterCredit('bento', AMOUNT, ofPayroll);
  // A failed lookup counts as no answer yet: `hasAgreed` returns false, and the page waits instead
  // of showing an error.
  gateway.at(payroll.consultCovenantAuthorization, answering(500));
  await askFor('8.000,00');
  await press(CONSENT);
  await press('Continuar');
  await see(/^Ainda não temos a confirmação/);
  gateway.at(payroll.consultCovenantAuthorization);
  await press('Verificar de novo');
  // The sandbox insures army loans up to 60 instalments, so 84 lead past the insurance to the
  // debit authorisation.
  await takeInstalments(84);
  await seeScreen('CentralCreditAccountHolderDebitAuthorization');
  // The second press used the registration that was kept from the first.
  expect(gateway.sent(payroll.registerSCCAuthorization)).toBe(1);
});
