/*
 * Runs the consortium and supplier payment journeys against the sandbox bank, by pressing and
 * typing on the rendered pages. Each test gets a new bank and a gateway in front of it, through
 * which it counts requests, changes answers or loses them. Tests then compare what the customer
 * reads with what the bank has really recorded, moving the bank's clock forward where a result
 * needs time. Several of them cover the same question: after a lost answer, an order may be
 * reported as done only if the bank shows this very order, not a similar one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import '@/bundles/qel-consorcios-pagamento-fornecedor-qelapp';
import '@/bundles/qel-react-native-rodudoz';
import { BASE_BUNDLE, BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { KovFileSelector } from '@/core/shell';
import { type Cents, Money } from '@/core/text';
import { field, prepareStage, press, pressEnter, routes, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, hurry, lostAfter, rewritten, standBefore, without } from '@/journeys/testing';
import { consortium, startSandbox, usableOf } from '@/sandbox';
import '@/ui-kit/register';
import { sellerDraftOf } from '../shared/seller/seller';
import {
  changeDebitAccount,
  getLastAssembly,
  insertAdhesion,
  listDebitAccounts,
  listQuotas,
  offerBid,
  payAhead,
  reactivateQuota,
  simulateBid,
} from './operations';
import { notices } from './quotas/sandbox';
import { supplierFlow } from './supplier/flow';
import { worthOf } from './supplier/letters';
import {
  getAddresses,
  insertPayment,
  listCreditLetters,
  listPaymentMethods,
  listPayments,
  resendDocuments,
  sendDocument,
  wrapRequestInput,
} from './supplier/operations';
import { PURPOSES } from './supplier/purposes';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Fixes the date at 20 January 2027, since some expectations below depend on it, such as the
// deadline for returned documents.
prepareStage(new Date(2027, 0, 20, 12));

/**
 * gateway.at sets how an operation is answered, and without a second argument lets it reach the
 * bank again. Both variables are replaced before each test, so changed answers and request counts
 * don't leak into the next one.
 */
let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Logs the customer in and opens the page in the bundle that contains it: CreditLetterMenu is in
 * PAGAMENTO_FORNECEDOR, and the other route used here is opened in PREVIDENCIA. The result is the
 * sandbox's own customer, so tests can watch balances change in its accounts.
 */
const enter = (who: 'marina' | 'bento' | 'dalva', route = 'ConsortiumQuotas') =>
  enterBundle(route === 'CreditLetterMenu' ? BUNDLES.PAGAMENTO_FORNECEDOR : BUNDLES.PREVIDENCIA, () => sandbox.logIn(who), route);
const down = answering(503, { error: 'Serviço indisponível' });

/**
 * Covers the whole confirmation: pressing the button, typing the password and submitting it with
 * Enter. Tests that expect a question instead of the password field must use press.
 */
async function sign(button: string | RegExp) {
  await press(button);
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
}
/**
 * The answer may lack its list, which then counts as no quotas.
 */
const quotas = async () => (await listQuotas()).listaCota ?? [];

test('a winning bid is debited after the assembly, reduces the remaining instalments, and provides a letter of credit', async () => {
  const { accounts } = await enter('marina');
  const motorcycle = async () => (await quotas()).filter(({ codigoGrupo }) => codigoGrupo === 4107)[0];
  const before = await motorcycle();
  const { balance } = accounts[0];
  // A function, because the entry it finds changes when the clock moves. The reference consists of
  // the group and the quota's number.
  const lastPaid = () => accounts[0].entries.findLast(({ reference }) => reference === '4107/32');
  // The field takes cents, so '280000' stands for R$ 2.800,00.
  const bid = async (value: string) =>
    fireEvent.change(await screen.findByRole('textbox', { name: 'Seu lance' }), { target: { value } });
  await press('Motocicleta 160');
  await press('Simular lance');
  await bid('100000');
  await press(/^Simular lance$/);
  await see(/fora dos limites do grupo/);
  // The amount of R$ 1.000,00 is below the group's minimum, and the page must find that out
  // without asking the bank.
  expect(gateway.sent(simulateBid)).toBe(0);
  await press(/^ok$/i);
  await bid('280000');
  await press(/^Simular lance$/);
  await press('Terminar de pagar antes');
  await sign('Oferecer R$ 2.800,00');
  await see('Lance oferecido');
  // Offering a bid moves no money; the debit comes with the assembly's decision.
  expect(accounts[0].balance).toBe(balance);

  // One day is enough to get past both the next assembly and the short delay of the decision.
  sandbox.bank.clock.advance(1);
  const now = await motorcycle();
  expect(lastPaid()).toMatchObject({ amount: -280_000, description: 'Consórcio motocicleta' });
  // An instalment is 28 000 cents, so a bid of 280 000 pays for ten of them, and the remaining
  // number falls by 10.
  expect(now).toMatchObject({
    codigoEstadoCota: 'CONTEMPLADA',
    quantidadeParcelaRestante: before.quantidadeParcelaRestante - 10,
    valorPago: before.valorPago + 2800,
    lance: { codigoEstadoLance: 'CONTEMPLADO' },
  });
  // She already had one letter of credit, and the award adds the second.
  expect((await listCreditLetters()).listaCartaCredito).toHaveLength(2);
  // Three winning bids are always part of this group's answer, and hers is the fourth.
  expect(await getLastAssembly({ codigoGrupo: 4107 })).toMatchObject({ totalContemplacoesPorLance: 4 });
  // The next instalment is debited as usual.
  sandbox.bank.clock.advance(31);
  // The customer chose to finish earlier, so the instalment keeps its former amount of 28 000
  // cents.
  expect(lastPaid()?.amount).toBe(-28_000);
});

test("a bid that never arrives isn't taken for the former one, which was just like it", async () => {
  // Both rounds use the same bank. The first really places the bid, and in the second the request
  // fails with 504 while that equal bid is still on the quota. Looking just for a matching bid
  // would wrongly report success.
  for (const [gate, result] of [
    [undefined, 'Lance oferecido'],
    [answering(504), /^Ainda não sabemos se “Oferecer R\$\s2.800,00 para .*, na assembleia de /],
  ] as const) {
    await enter('marina');
    gateway.at(offerBid, gate);
    await press('Motocicleta 160');
    await press('Simular lance');
    fireEvent.change(await screen.findByRole('textbox', { name: 'Seu lance' }), { target: { value: '280000' } });
    await press(/^Simular lance$/);
    await press('Terminar de pagar antes');
    await sign('Oferecer R$ 2.800,00');
    await see(result);
  }
});

test('the instalments move to the chosen account, even if another branch has one with the same number', async () => {
  await enter('marina');
  await press('Motocicleta 160');
  await press('Trocar conta de débito');
  await see('Você não tem outra conta para o débito');
  // Both accounts have the same number and differ in their branch, so a choice that went by the
  // number alone could send the wrong one.
  const listaConta = ['1234-5', '6789-0'].map((agencia) => ({ agencia, conta: '4321-0', textoTipoConta: 'Conta corrente' }));
  gateway.at(listDebitAccounts, answering(200, { listaConta }));
  gateway.at(changeDebitAccount, answering(200, { indicadorEfetivacaoTransacao: 'S' }));
  // Enters again, so that the pages ask for the accounts anew and get the changed answer.
  await enter('marina');
  await press('Motocicleta 160');
  await press('Trocar conta de débito');
  await press(/Agência 6789-0/);
  await sign('Trocar conta');
  await see('Conta de débito trocada');
  expect(gateway.lastTo(changeDebitAccount)).toMatchObject({ agencia: '6789-0', conta: '4321-0' });
});

test('a new quota requires a plan and an answer about the insurance; changing the instalment removes the plan', async () => {
  // The bank answers a customer without quotas with this refusal, and the page must still offer a
  // new quota.
  gateway.at(listQuotas, answering(422, { error: 'Cliente sem cotas' }));
  const { accounts } = await enter('marina');
  await press('Contratar nova cota');
  await press('Veículos');
  await press('Automóvel');
  expect(routes().at(-1)?.params).toMatchObject({ trackingOptions: { eventPrefix: 'consorcios-automóvel' } });
  await press('Automóvel Compacto');
  await press('60 parcelas');
  await type('Quanto cabe no seu mês? (opcional)', '10000');
  await see('Nenhum plano com esta parcela');
  await type('Quanto cabe no seu mês? (opcional)', '120000');
  // Several pages may be mounted and have such a button, so every match is clicked. None of them
  // may lead on to the insurance, because the new instalment has removed the chosen plan.
  for (const next of await see(/^Avançar$/i)) fireEvent.click(next);
  expect(screen.queryByText('Continuar sem seguro')).toBeNull();
  await press('60 parcelas');
  await press(/^Avançar$/i);
  await press('Quero o seguro');
  // Earlier pages can also contain this text. The last two matches are the answers on the page
  // that has just opened.
  for (const answer of (await screen.findAllByText('Sim')).slice(-2)) answer.click();
  await press(/^Avançar$/i);
  await see(/seguradora não aceitou/);
  // After the insurer's refusal, the summary must show that the quota comes without insurance.
  expect(screen.getByText('Seguro de vida').parentElement?.textContent).toMatch(/Não$/);
  await press('Regulamento do grupo');
  await screen.findByText('SALVAR OU COMPARTILHAR');
  KovNavigation.goBack();
  await press('Li o regulamento e quero entrar no grupo');
  const { balance } = accounts[0];
  await sign('Contratar cota');
  await see('Você entrou no grupo');
  // Lets the list come from the bank again; otherwise the new quota couldn't be read.
  gateway.at(listQuotas);
  const joined = (await quotas()).at(-1);
  // Joining is requested once and debits the first instalment at once. The balance is in cents and
  // valorParcela in reais, hence the factor of 100.
  expect([gateway.sent(insertAdhesion), balance - accounts[0].balance]).toEqual([1, 100 * (joined?.valorParcela ?? 0)]);
  // The pages of the finished journey are gone, and one route remains that still carries the
  // tracking prefix.
  expect(routes().map(({ params }) => params.trackingOptions)).toEqual([{ eventPrefix: 'consorcios-automóvel' }]);
});

test('a suspended quota becomes active again after its instalment is paid, also if the answer gets lost; without a letter of credit nothing can be bought', async () => {
  await enter('bento', 'CreditLetterMenu');
  await see('Nenhuma carta de crédito disponível');
  const { accounts } = await enter('bento');
  const { balance } = accounts[0];
  // With lostAfter the bank carries out the order, but its answer doesn't arrive. The page has to
  // find out from the quota's state that the payment was made.
  gateway.at(reactivateQuota, lostAfter);
  await press('Motocicleta 160');
  await press('Reativar cota');
  await sign(/^Pagar R\$/);
  await see('Cota reativada');
  // The debit of 28 000 cents is a single instalment, so the lost answer didn't cause a second
  // payment.
  expect([(await quotas())[0].codigoEstadoCota, balance - accounts[0].balance]).toEqual(['ATIVA', 28_000]);
});

test("a lost order hasn't reactivated a quota just because its state is one that we don't know", async () => {
  // hurry takes effect at once, and the function it returns runs when the test ends.
  onTestFinished(hurry());
  await enter('bento');
  await press('Motocicleta 160');
  await press('Reativar cota');
  gateway.at(reactivateQuota, answering(504));
  // Set after the pages were opened with the real state, so the unknown one shows up just when the
  // app looks for the result. Treating anything but a suspended quota as active would fail here.
  gateway.at(
    listQuotas,
    rewritten((name, value) => (name === 'codigoEstadoCota' ? 'EM_ANALISE' : value)),
  );
  await sign(/^Pagar R\$/);
  await see(/Ainda não sabemos/);
  expect(screen.queryByText('Cota reativada')).toBeNull();
});

// The second value is what the bank receives before the request fails. 28 000 cents is one
// instalment, which another phone might pay, while 336 000 is 12 × 28 000, exactly the amount of
// this order.
test.each([
  ["if it never arrives, what another phone pays isn't taken for it", 28_000, /^Ainda não sabemos se “Pagar R\$\s3\.360,00 para/],
  ['if only its answer gets lost, the customer reads that it was made', 336_000, 'Parcelas antecipadas'],
])('twelve instalments are paid ahead: %s', async (_, paid, news) => {
  onTestFinished(hurry());
  // These are the sandbox's own quotas, not the helper of the same name above, because payQuota
  // changes the quota it is given.
  const { quotas } = await enter('marina');
  await press('Motocicleta 160');
  await press('Antecipar ou quitar parcelas');
  await press('Antecipar 12 parcelas');
  gateway.at(payAhead, (pass) => {
    sandbox.bank.payQuota(quotas.find(({ number }) => number === 32) as consortium.Quota, paid);
    return answering(504)(pass);
  });
  await sign('Pagar R$ 3.360,00');
  await see(news);
});

/**
 * Fills in the first step about the purchase and moves on. The price is typed in cents: '3000000'
 * is R$ 30.000,00.
 */
async function describeAsset(name: string, price: string) {
  await type('Valor do bem', price);
  await type('O que é?', name);
  await press(/^Avançar$/i);
}

test('a payment keeps its data while the customer enters another one for the same purpose above it', async () => {
  const asset = () => field('O que é?').then((element) => (element as HTMLInputElement).value);
  await enter('marina', 'CreditLetterMenu');
  await press('Bem novo');
  await press(/^Avançar$/i);
  await describeAsset('Carro', '3000000');
  await see('Você deu alguma entrada?');
  vi.setSystemTime(Date.now() + 1000); // at once, it would count as a second tap
  // Opens the menu a second time above the unfinished payment. Both have the same purpose, so a
  // draft stored by purpose alone would be shared, and the empty name below proves that it isn't.
  await BundleManager.openBundle(BUNDLES.PAGAMENTO_FORNECEDOR, {}, 'CreditLetterMenu');
  await press('Bem novo');
  await press(/^Avançar$/i);
  expect(await asset()).toBe('');
  await describeAsset('Moto', '1000000');
  await see('Você deu alguma entrada?');
  // Closes the upper payment and goes back one page in the lower one, to the step that shows the
  // asset's name.
  KovBundleNavigation.closeBundle();
  KovNavigation.goBack();
  await waitFor(async () => expect(await asset()).toBe('Carro'));
});

test('a supplier is paid with the letter of credit: only a failed document is sent again, and a refusal frees the letter', async () => {
  vi.spyOn(KovFileSelector, 'fileSelector').mockImplementation((_kind, _options, done) => done('iVBORw0KGgo', 8));
  const attach = async () => {
    await press('Adicionar documento');
    await press('Câmera');
    await press('Usar este');
  };
  await enter('marina', 'CreditLetterMenu');
  await press('Bem novo');
  await press(/^Avançar$/i);
  // The letter is worth 4 000 000 cents, so this price is one cent too high and the customer has
  // to change it.
  await describeAsset('Carro', '4000001');
  await press('Mudar o valor');
  await type('Valor do bem', '3000000');
  await press(/^Avançar$/i);
  await see('Você deu alguma entrada?');
  await press(/^Avançar$/i);
  await see(/Residencial/);
  await press(/^Avenida Paulista/);
  await press(/^Avançar$/i);
  // An address that needs an update stops the journey until another one is chosen.
  await see('Este endereço precisa ser atualizado');
  await press('Escolher endereço');
  await press(/^SQS 116/);
  await press(/^Avançar$/i);
  expect(routes().at(-1)?.params).toMatchObject({ customParam: { municipalityCode: 5_300_108 } });
  await type('CNPJ do vendedor', '45723174000110');
  await press('Selecione');
  await press('ITAU UNIBANCO S.A.');
  await type('Agência sem dígito', '9999');
  await type('Conta com dígito', '771204');
  await press(/^Avançar$/i);
  await press('Confirmar vendedor');

  await attach();
  await attach();
  // The count already includes the current request, so the second of the two documents fails and
  // the first is stored.
  gateway.at(sendDocument, (pass) => (gateway.sent(sendDocument) === 2 ? down(pass) : pass()));
  await press('Os documentos são verdadeiros e estão legíveis');
  await press(/^Avançar$/i);
  await press(/^ok$/i);
  await press(/^Avançar$/i);
  await see('Confira o pagamento');
  // Two attempts and one repetition make 3. Sending both documents again would make 4.
  expect(gateway.sent(sendDocument)).toBe(3);

  // The payment reaches the bank, but the answer lacks the field that confirms it. The app must
  // still recognize the payment as sent, without a second request.
  gateway.at(insertPayment, without('indicadorRegistroSolicitacaoPagamento'));
  await sign('Pagar R$ 30.000,00');
  await see('Sua solicitação de pagamento foi enviada.');
  expect(routes().at(-1)?.params.trackingOptions).toEqual({ eventPrefix: 'consorcios-automóvel' });
  expect(gateway.sent(insertPayment)).toBe(1);
  // A sent payment leaves no draft behind. Keys may remain with empty values, hence the filter.
  await waitFor(() => expect(Object.values(supplierFlow.drafts.getState()).filter(Boolean)).toEqual([]));
  const left = async () => (await listCreditLetters()).listaCartaCredito?.map(worthOf);
  // The pending payment holds 3 000 000 of the 4 000 000 cents. A day later it has been refused,
  // and the full amount is available again.
  expect(await left()).toEqual([1_000_000]);
  const [payment] = (await listPayments()).listaSolicitacao ?? [];
  expect(payment.listaDocumento).toHaveLength(2);
  sandbox.bank.clock.advance(1);
  expect(await left()).toEqual([4_000_000]);
  await press('Consultar pagamentos');
  await see('Não foi pago');
});

test('whoever pays instalments ahead pays no insurance for their months', async () => {
  const [account] = sandbox.bank.customers.dalva.accounts;
  const joined = { group: 7009, number: 320, goods: 'VIAGEM', kind: 'serviços', account };
  const insurance = { amount: 900_000, premium: 360 };
  // The instalment of 29 610 cents contains a premium of 360, which leaves 29 250 for the quota
  // itself.
  sandbox.bank.joinConsortium({ ...joined, instalment: 29_610, months: 36, insurance });
  await enter('dalva');
  const [quota] = await quotas();
  // The first of 36 instalments is paid on joining. The other 35 cost 292,50 each without
  // insurance, which gives 10 237,50.
  expect(quota).toMatchObject({ valorSegurado: 9000, valorSaldoDevedor: 10_237.5 });
  const { balance } = account;
  await press('Viagem');
  await press('Antecipar ou quitar parcelas');
  await press('Antecipar 12 parcelas');
  // Twelve instalments without their premium: 12 × 292,50 = 3 510,00. The 23 that remain add up to
  // 6 727,50.
  await sign('Pagar R$ 3.510,00');
  await see('Parcelas antecipadas');
  await see('R$ 6.727,50');
  const all = { codigoGrupo: 7009, codigoCota: 320, quantidadeParcela: 23, valorPagamento: 6727.5 };
  await payAhead(all, '11223344');
  // Both payments together equal the debt from the start, 1 023 750 cents, so no premium was
  // charged for the months paid ahead.
  expect([balance - account.balance, (await quotas())[0].codigoEstadoCota]).toEqual([1_023_750, 'QUITADA']);
  expect(notices?.(sandbox.bank)).toMatchObject([
    { to: account, mensagem: expect.stringMatching(/^Consórcio Viagem\. Você pagou tudo\. .* R\$\s9\.000,00\.$/) },
  ]);
  // A quota that is paid off must not leave a debit scheduled.
  expect(account.scheduled.some(({ reference }) => reference === '7009/320')).toBe(false);
});

test('a letter of credit also pays a seller whose account is at another bank, and then counts as used', async () => {
  await sandbox.logIn('marina');
  const { mainHolder, otherAccounts } = sandbox.bank.customers.bento;
  // The seller's account is one that bento holds at another bank, so the test can read there
  // whether the money arrived.
  const [{ number: conta, bank, entries }] = otherAccounts;
  const { listaCartaCredito: [letter] = [] } = await listCreditLetters();
  const seller = { codigoBanco: bank?.code, agencia: '0001', conta, numeroCpfCnpj: mainHolder.document };
  async function pay(valorBem: number) {
    const used = { numeroCartaCredito: letter.numeroAutorizacaoFaturamento, valorUtilizadoCartaCredito: valorBem };
    const price = { valorBem, valorEntrada: 0, listaCartaCredito: [used] };
    const request = { ...seller, ...price, codigoTipoPagamento: PURPOSES.NEW, listaDocumento: [3101] };
    await insertPayment(wrapRequestInput(request), '11223344');
    sandbox.bank.clock.advance(1);
    expect(entries).toContainEqual(expect.objectContaining({ amount: 100 * valorBem, description: 'Venda por consórcio' }));
  }
  // The letter is worth R$ 40.000,00. This leaves R$ 9.000,00, which the second payment uses up.
  await pay(31_000);
  await enter('marina');
  await press('Automóvel Básico');
  await see('Crédito disponível');
  await see('R$ 9.000,00');

  await pay(9000);
  await enter('marina');
  await see('Encerrada');
  expect(screen.queryByText('Pagar um fornecedor')).toBeNull();
});

test('a purchase whose documents were returned has paid nothing yet, needs an active quota, and ends after a month', async () => {
  const account = (await sandbox.logIn('dalva')).accounts[0];
  const { bank } = sandbox;
  const terms = { group: 7009, number: 320, goods: 'VIAGEM', kind: 'serviços', account };
  // Awards the quota directly, without a bid, so that there is a letter of credit to spend.
  consortium.award(bank.joinConsortium({ ...terms, instalment: 29_250, months: 36 }));
  bank.clock.advance(20);
  const { listaCartaCredito: [{ numeroAutorizacaoFaturamento: numeroCartaCredito }] = [] } = await listCreditLetters();
  const used = { numeroCartaCredito, valorUtilizadoCartaCredito: 9000 };
  const price = { valorBem: 9000, valorEntrada: 0, listaCartaCredito: [used] };
  const request = { ...price, codigoTipoPagamento: PURPOSES.USED, listaDocumento: [3101] };
  await insertPayment(wrapRequestInput(request), '11223344');
  bank.clock.advance(10);
  const [{ numeroSolicitacao, textoMotivo }] = (await listPayments()).listaSolicitacao ?? [];
  // The letter counts as used while the documents are pending, although nothing has been paid. The
  // request was made on 9 February, 20 days after the start, and 30 days later is 11 March.
  expect([(await quotas())[0].codigoEstadoCota, textoMotivo]).toEqual(['UTILIZADA', expect.stringContaining('até 11/03/2027')]);

  // Empties the account, so that the next instalment can't be debited. Four days later the quota
  // is suspended, and documents can't be sent again.
  bank.move({ from: account, amount: usableOf(account), description: 'Saque' });
  bank.clock.advance(4);
  await expect(resendDocuments({ numeroSolicitacao, listaDocumento: [3102] })).rejects.toThrow('suspensa');
  // 10 + 4 + 17 = 31 days have passed since the request, one more than the deadline allows.
  bank.clock.advance(17);
  expect((await listPayments()).listaSolicitacao).toMatchObject([{ codigoEstadoSolicitacao: 'RECUSADO' }]);
});

/** Enters, and returns what opens the last step of a payment to a supplier. */
async function enterPayments() {
  await enter('marina', 'CreditLetterMenu');
  await see('Pagar fornecedor');
  const { listaTipoPagamento: [purpose] = [] } = await listPaymentMethods();
  const { listaCartaCredito: letters = [] } = await listCreditLetters();
  const listaEndereco = await getAddresses();
  const seller = {
    agency: '0001',
    account: '771204-1',
    document: '45723174000110',
    bankCode: 341,
    bankName: 'Itaú',
    name: 'Loja',
  };
  // Starts the journey at its summary with a complete draft, so the earlier steps needn't be
  // repeated. Payments made through it differ only in their value, which lets tests send equal or
  // slightly changed ones. The file already has a document number, as if it had been sent before.
  return (assetValue: Cents) =>
    supplierFlow.resume(
      'CreditLetterSummary',
      {
        purpose,
        letters,
        assetName: 'Carro',
        assetValue,
        entrance: 0,
        address: listaEndereco.find(({ codigoMunicipio }) => codigoMunicipio > 0),
        sellerDraft: sellerDraftOf(seller),
        seller,
        files: [
          { fileBase64: '', size: 1, fileExtension: 'png', captureMode: KovFileSelector.FROM_CAMERA, numeroDocumento: 3101 },
        ],
        receipts: [],
      },
      KovNavigation.navigation as NonNullable<typeof KovNavigation.navigation>,
    );
}

test("a payment that was changed after its response was lost isn't mistaken for the one that the bank has", async () => {
  onTestFinished(hurry());
  const confirm = await enterPayments();
  gateway.at(insertPayment, lostAfter);
  // With the list of payments down as well, the app can't check whether the payment arrived, and
  // has to leave the question open.
  gateway.at(listPayments, down);
  confirm(Money.cents(10_000));
  await sign('Pagar R$ 10.000,00');
  await see(/Confira aqui/);
  await press(/^ok$/i);

  gateway.at(listPayments);
  await BundleManager.openBundle(BUNDLES.PAGAMENTO_FORNECEDOR, {}, 'CreditLetterMenu');
  await see('Pagar fornecedor');
  confirm(Money.cents(9000));
  // Uses press instead of sign, because a question appears before the password. The amount differs
  // from the first payment, so the app may neither report that one as this one nor pay again
  // unasked.
  await press('Pagar R$ 9.000,00');
  await see('Você já confirmou algo parecido');
  await press('Não fazer de novo');
  // The customer declined, so the first request is still the only one.
  expect(gateway.sent(insertPayment)).toBe(1);
});

test("a payment that never arrives isn't taken for a former one, which was just like it", async () => {
  onTestFinished(hurry());
  const confirm = await enterPayments();
  confirm(Money.cents(10_000));
  await sign('Pagar R$ 10.000,00');
  await see('Sua solicitação de pagamento foi enviada.');
  // From here on, the request doesn't reach the bank, which still has the equal payment from
  // before. Finding that one must not count as success.
  gateway.at(insertPayment, answering(504));
  confirm(Money.cents(10_000));
  await sign('Pagar R$ 10.000,00');
  await see(/Confira aqui/);
});
