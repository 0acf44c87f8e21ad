/*
 * Runs the transfer journey through its screens against the sandbox bank, replacing single gateway
 * replies to produce failures, empty lists and late answers. The tests share `describeLoan`, which
 * assumes that the bank and line are already chosen and the contract number is being asked for.
 * They cover contract types, changed answers, a lost reply to the final request, the introduction
 * and the consent page in the browser.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BASE_BUNDLE, frontBundle } from '@/core/bundles';
import { KovLinking } from '@/core/files';
import { KovRenderer } from '@/core/navigation';
import { QelParametersPersistenceAS } from '@/core/storage';
import { field, goBackTo, press, pressEnter, routes, see, type } from '@/journeys/flow/testing';
import { answering, type Gateway, gateway, sandbox, withoutEntries } from '@/journeys/testing';
import { enterCredit, preparePersonalCredit } from '../testing';
import { WEB_JOURNEYS } from './home/webJourney';
import {
  dismissSplash,
  forcenerInformacoesComplementaresInclusaoIntencaoPortabili,
  includeIntention,
  listarTiposContrato,
  simulatePortability,
} from './operations';

preparePersonalCredit();

async function answer(label: RegExp, text: string) {
  await type(label, text);
  await press('Continuar');
}

/**
 * Ten instalments of R$ 400,00 make R$ 4.000,00 against a debt of R$ 3.000,00, which leaves room
 * for the saving that the proposal shows. Where contract types are on offer, the last press
 * doesn't leave the page, because a type must be chosen first.
 */
async function describeLoan() {
  await answer(/^Número do contrato/, 'AB-99');
  await type(/^Parcelas que faltam/, '10');
  await type(/^Valor da parcela/, '400,00');
  await type(/^Saldo devedor/, '3.000,00');
  await press('Ver proposta');
}

test('a loan can be brought even if the bank names no types of contract for it', async () => {
  gateway.at(listarTiposContrato, withoutEntries);
  await enterCredit('marina', 'PortabilityHome');
  await press('Trazer um empréstimo');
  await press('BANCO AURORA');
  await press('Crédito pessoal');
  await describeLoan();
  await see('Você economiza');
});

// An empty list lets the customer go on, but a failed request must not be mistaken for one. Both a
// server failure and a refusal have to offer another attempt.
test.each([503, 422])('nobody goes on without a type of contract because the types could not be loaded: %i', async (status) => {
  gateway.at(listarTiposContrato, answering(status));
  await enterCredit('marina', 'PortabilityHome');
  await press('Trazer um empréstimo');
  await press('BANCO AURORA');
  await press('Crédito pessoal');
  await describeLoan();
  // Without a handler the sandbox's normal answer returns, so the retry succeeds.
  gateway.at(listarTiposContrato);
  await press('Tentar de novo');
  await press('Selecione');
  await see('Compra de bens');
});

test('a type of contract is not sent if the instalments that were entered later have none', async () => {
  await enterCredit('marina', 'PortabilityHome');
  await press('Trazer um empréstimo');
  await press('BANCO AURORA');
  await press('Crédito pessoal');
  await describeLoan();
  await press('Selecione');
  await press('Compra de bens');
  // From here on the bank names no types, so the choice made for 10 instalments has no match for
  // 12.
  gateway.at(listarTiposContrato, withoutEntries);
  await type(/^Parcelas que faltam/, '12');
  // Leaving the field makes the new count take effect before the proposal is requested.
  fireEvent.blur(await field(/^Parcelas que faltam/));
  await see('Selecione');
  await press('Ver proposta');
  await see('Você economiza');
  const letters = vi.mocked(sandbox.bank.handle).mock.calls.map(([letter]) => letter);
  // `find` takes the first simulation sent. Its count of 12 also proves that the press inside
  // `describeLoan` sent none.
  const loan = letters.find(({ url }) => url.endsWith(simulatePortability.path))?.text;
  expect(loan).toContain('"quantidadeParcela":12');
  // An undefined type is dropped from the JSON, so even the field name must be absent.
  expect(loan).not.toContain('codigoTipoContrato');
});

test('a loan at another bank has another contract', async () => {
  await enterCredit('marina', 'PortabilityHome');
  await press('Trazer um empréstimo');
  await press('BANCO AURORA');
  await press('Crédito pessoal');
  await answer(/^Número do contrato/, 'AB-99');
  // Going back keeps the draft, so only the change of bank can empty the number.
  await goBackTo('PortabilityChooseBank');
  await press('BANCO SERRA AZUL');
  await press('Crédito pessoal');
  expect(await field(/^Número do contrato/)).toHaveProperty('value', '');
});

test('a late refusal of the first question hides no contract types', async () => {
  const replies: ((how: Gateway) => void)[] = [];
  // Holds every request open until the test calls its entry in `replies`, which decides whether
  // the normal answer or a refusal is given.
  gateway.at(listarTiposContrato, (pass) => new Promise((reply) => replies.push((how) => reply(how(pass)))));
  await enterCredit('marina', 'PortabilityHome');
  await press('Trazer um empréstimo');
  await press('BANCO AURORA');
  await press('Crédito pessoal');
  await describeLoan();
  // Leaving the field again asks a second time while the first request is still open.
  fireEvent.blur(await field(/^Valor da parcela/));
  await waitFor(() => expect(replies).toHaveLength(2));
  replies[0](answering(422));
  // Gives the refusal time to reach the screen before the newer answer arrives. If the screen
  // mixed up the two requests, the error would show here.
  await new Promise((next) => setTimeout(next, 20));
  replies[1]((pass) => pass());
  await press('Selecione');
  await see('Com desconto em folha');
});

test.each(['Crédito pessoal', 'Crédito consignado'])('%s is requested once and becomes a loan at this bank', async (line) => {
  // The bank records the request, and only then is its reply replaced by a 504. The app has to
  // find out that the request exists instead of sending it again, which would be refused as a
  // duplicate.
  gateway.at(includeIntention, (pass) => pass().then(() => answering(504)(pass)));
  const isPayroll = line === 'Crédito consignado';
  // The texts about the request aren't needed for it.
  if (isPayroll)
    gateway.at(forcenerInformacoesComplementaresInclusaoIntencaoPortabili, answering(422, { error: 'Textos indisponíveis' }));
  const marina = await enterCredit('marina', 'PortabilityHome');
  await press('Trazer um empréstimo');
  await press('BANCO AURORA');
  await press(line);
  // Only payroll lines have these two steps, and only the others have the debit authorisation
  // below.
  if (isPayroll) {
    await press('INSS');
    await answer(/^Matrícula ou benefício/, '1234567');
  }
  await describeLoan();
  await see('Escolha o tipo de contrato.');
  await press('Selecione');
  await press('Compra de bens');
  await press('Ver proposta');
  await see('Você economiza');
  await press('Continuar');
  await answer(/^Telefone/, '61999990000');
  if (!isPayroll) {
    await press('Autorizo o débito das parcelas na minha conta');
    await press('Debitar parcelas vencidas quando houver saldo');
    await press('Autorizar e continuar');
    await see(/Parcelas vencidas são debitadas/);
  }
  await press('Pedir portabilidade');
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
  await see('Pedido enviado');
  // The steps have left the history, so going back from the result leads home and not into a
  // finished draft. The 1 shows that nothing was sent twice.
  expect([routes().map(({ name }) => name), gateway.sent(includeIntention)]).toEqual([
    ['PortabilityHome', 'PortabilityResult'],
    1,
  ]);
  await press('Acompanhar proposta');
  await see(/BANCO AURORA, contrato AB-99/);

  // The loan doesn't exist yet when the request is made. The bank answers after five days, so
  // moving the clock by six brings it about.
  const before = marina.loans.length;
  sandbox.bank.clock.advance(6);
  expect(marina.loans[before]).toMatchObject({
    amount: 300_000,
    count: 10,
    debits: { usesOverdraft: false, paysOverdue: !isPayroll },
  });
});

// Rendering is mocked, so the server's screen is only recorded as a call.
test("the credit centre shows the introduction once, and opens the server's simulator in the pilot", async () => {
  const rendered = vi.spyOn(KovRenderer, 'render').mockReturnValue();
  async function opened() {
    await enterCredit('marina');
    await press('Portabilidade');
    // Returns a function because the route changes later, and polling must read it afresh each
    // time.
    return () => routes().at(-1)?.name;
  }
  await expect.poll(await opened()).toBe('PortabilitySplashScreen');
  await dismissSplash();
  await expect.poll(await opened()).toBe('PortabilityHome');
  await press('Dúvidas frequentes');
  await see('Quanto tempo leva?');
  expect(routes().at(-1)?.params?.trackingOptions).toEqual({ eventPrefix: 'cdc0000' });

  sandbox.bank.customers.marina.pilots.push('CDC_NOVA_PORTABILIDADE');
  const last = await opened();
  // One render call in total shows that the earlier visits, without the pilot, didn't open the
  // simulator.
  await waitFor(() => expect(rendered.mock.calls).toEqual([['tela/TelaSimuladorPortabilidade/entrada']]));
  expect(last()).toBe('CentralCreditAccountHolderLoanOptions');
});

test('permission to share data is given in the browser, and the credit bundle closes', async () => {
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await enterCredit('marina', 'PortabilityHome');
  // Set before the press, because the address is built only when the customer agrees.
  QelParametersPersistenceAS.qelParameters = { [WEB_JOURNEYS]: 'paginas.kovara.test' };
  await press('Simular com Open Banking');
  await press(/^Compartilhar$/i);
  await waitFor(() => expect(frontBundle()?.name).toBe(BASE_BUNDLE));
  // The part after `#/` is Base64, so it is decoded to compare the readable parameters.
  const [page, journey] = opened.mock.calls[0][0].split('#/');
  expect([page, atob(journey)]).toEqual([
    'https://paginas.kovara.test/m/Ostrel2/',
    'rn={"opr":"ostrel","partnerName":"openbank","serviceName":"jrd-csnt-rcpt","entryPoint":"menu"}',
  ]);
});
