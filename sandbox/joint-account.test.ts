/*
 * Checks what the two holders of a joint account share and what each of them has alone. Both are
 * users of one customer, and what that customer's cards, loans or phone are depends on who is
 * asking. The tests choose the asker with logIn, for the app's operations, or with actAs, which
 * holds for one function call on the bank. Each test starts a bank of its own, so none needs what
 * another has changed. Payments planned for later come about when the clock is advanced, and
 * several tests empty an account just before that.
 */
import { expect, test } from 'vitest';
import { executeGetUserData, findHolders, loginPF } from '@/base/login/operations';
import { findContacts } from '@/base/registration/contacts/operations';
import { changePersonalData, findPersonalData } from '@/base/registration/personal-data/operations';
import { giveBack } from '@/cards/contestation/sandbox';
import { requestCardData } from '@/cards/store/operations';
import { KovAccountType } from '@/core/accounts';
import { shift } from '@/core/date/shift';
import { OWN_BANK } from '@/core/text';
import { getBasicData } from '@/credit/contracting/back-end/operations';
import { listCreditOperations } from '@/credit/contracts/operations';
import { CreditLineCodes } from '@/credit/lines/codes';
import { addedLimitsOf, linesOf, movedLimitOf } from '@/credit/lines/sandbox';
import { consultOverdraftLimit } from '@/credit/overdraft/operations';
import { issueLoanSlip, payableOf } from '@/credit/repayment/sandbox';
import { dadosCliente } from '@/insurance/bonds/operations';
import { listGroupedProposals } from '@/insurance/central/operations';
import { getClientDetais } from '@/insurance/dental/operations';
import { getClientTaxNumber } from '@/insurance/kit/operations';
import { INSURANCE_GROUPS, insureWithLoan } from '@/insurance/policies/sandbox';
import { getAgenciaContaBrasil } from '@/international/accounts-abroad/transfers/operations';
import { receive, remittancesOf } from '@/international/exchange/register/sandbox';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { RepetitionFrequency } from '@/journeys/series/series';
import { consultPilot } from '@/onboarding/entry/operations';
import { listAddresses } from '@/onboarding/steps/address/operations';
import { listSecurityPhones } from '@/onboarding/steps/security/operations';
import { addressFor } from '@/payments/checkout/open-finance/institution/sandbox';
import { createPaymentRequest, obtainToken } from '@/payments/checkout/pay-or-receive/asking/operations';
import { issueRequestSlip } from '@/payments/checkout/pay-or-receive/paying/operations';
import { requests, SAMPLE_REQUESTS } from '@/payments/checkout/pay-or-receive/requests/sandbox';
import { listOwnPixPayments } from '@/payments/checkout/payer/operations';
import { type CovenantData, findBillCovenant, issueBill } from '@/payments/checkout/receiver/slips/operations';
import { attemptOf, beginAttempt } from '@/payments/checkout/register/attempts/sandbox';
import { SAMPLE_CHARGES } from '@/payments/checkout/register/samples/sandbox';
import { issueCharge, note } from '@/payments/checkout/register/sandbox';
import { PAYMENT_TYPE } from '@/payments/checkout/shared/codes';
import { getPaymentReceipt } from '@/payments/checkout/shared/operations';
import { requestCancelScheduling } from '@/payments/statement/detail/operations';
import { makeTransfer, validateTransfer } from '@/payments/transfers/operations';
import { getTransactionRequestDetailsV3 } from '@/pix/charges/operations';
import { issue } from '@/pix/charges/record/sandbox';
import { listClientKeys } from '@/pix/keys/operations';
import { available } from '@/pix/limits/book/sandbox';
import { execute } from '@/pix/payment/sandbox';
import { asPerson, payments, personOfAccount } from '@/pix/shared/sandbox';
import {
  type Account,
  allowanceOf,
  type Bank,
  bookVisit,
  dayText,
  type Entry,
  freeHours,
  futureEntriesOf,
  investing,
  invoiceKey,
  invoicesOf,
  isRunning,
  meaningOfEntry,
  openAccount,
  openings,
  REVOLVING_RATE,
  revolvingRateOf,
  SALARY_RATE,
  type Slip,
  setAutomaticDebit,
  startSandbox,
  type User,
} from '@/sandbox';
import { joinPlan } from '@/services/notification-plans/operations';
import { fetchBalances } from '@/wealth/finance/statement/operations';
import { findDeclaration } from '@/wealth/investments/registration/operations';
import { reregistrationDataRequest } from '@/wealth/pension/life-proof/operations';
import { enrollmentRequest } from '@/wealth/pension/shared/operations';
import { hostHeader } from './hosts';

test('the second holder of a joint account has her own name and document everywhere, also in what she signs', async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [, clara] = bento.users;
  await logIn('bento', 2);
  const documents = [
    (await getBasicData({ codigoCliente: 0 })).cpfCgc,
    (await dadosCliente()).numeroCpfCadastroNacPessoasJuridicasCliente,
    await getClientTaxNumber({ key: clara.mci }),
    (await getClientDetais()).numeroCpfCliente,
  ];
  expect(documents.map(String)).toEqual(documents.map(() => clara.cpf));
  expect(await listAddresses({ codigoCliente: Number(clara.mci) })).not.toEqual([]);

  const loan = () => bank.lend({ owner: bento, line: { code: 1, name: 'Teste' }, amount: 1000, count: 2, monthlyRate: 1 });
  // The clock gets the loan while clara acts, but catchUp is called after actAs has returned. The
  // order has to keep who gave it until then.
  bank.actAs(clara, () => bank.clock.at(bank.clock.now(), loan));
  bank.clock.catchUp();
  expect(bank.actAs(clara, () => bento.loans.at(-1))?.holder.name).toBe(clara.name);
  expect(bank.actAs(clara, loan).holder.name).toBe(clara.name);
  // If somebody else is asking, the bank doesn't guess whose loan it is.
  expect(() => bank.actAs(bank.customers.marina.users[0], loan)).toThrow('Whose “mainHolder”');
});

test('a holder of a joint account sees its money, and nothing that belongs to the other one', async () => {
  const { bank, logIn, phone } = startSandbox();
  const { bento } = bank.customers;
  const [{ name, cpf, birthDate = '' }] = bento.users;
  // These are read as the first holder, because the same properties would give the other one's
  // things if she asked. 'inal' without its first letter finds both 'Final 1234' and 'final 1234'.
  const { email, mobile, cards, contracts, policies } = bank.actAs(bento.users[0], () => ({
    email: bento.email ?? '',
    mobile: bento.phone,
    cards: bento.cards.map(({ number, ending, id }) => [number, `inal ${ending}`, id]),
    contracts: [...bento.loans.map(({ contract }) => contract), ...bento.pensionPlans.map(({ number }) => number)],
    policies: bento.policies.map(({ id }) => String(id)),
  }));
  // The joint account itself isn't searched for, since both may see it. Cutting the number to five
  // characters, '90002-1' to '90002', finds it also where the check digit is written apart.
  const salary = bento.accounts
    .filter(({ type }) => type === KovAccountType.CONTA_SALARIO)
    .map(({ number }) => number.slice(0, 5));
  // The date is searched for with slashes, so 01.02.1970 becomes 01/02/1970. The text 'inal 4821'
  // is left out of the search; the numbers and ids of the cards stay in it.
  const own = [
    ...salary,
    name,
    cpf,
    birthDate.replaceAll('.', '/'),
    email,
    mobile,
    ...cards.flat(),
    ...contracts,
    ...policies,
  ].filter((text) => text !== 'inal 4821');
  // With an empty list, the search for the second holder would find nothing for the wrong reason.
  expect([cards, contracts, policies].map(({ length }) => length > 0)).toEqual([true, true, true]);

  async function look(holder: number) {
    await logIn('bento', holder);
    // A single refusal rejects Promise.all and fails the test. So each of these requests must also
    // be answered for a holder who has nothing to show there.
    const everything = await Promise.all([
      findContacts({ tipo: 'email' }),
      findContacts({ tipo: 'telefone' }),
      findPersonalData(),
      listClientKeys({ numeroChamado: 1 }),
      requestCardData(),
      ...INSURANCE_GROUPS.map((_, place) => listGroupedProposals({ grupoId: place + 1 })),
      listCreditOperations(),
      enrollmentRequest(),
      reregistrationDataRequest({
        nomeContratante: '',
        numeroContratante: 0,
        numeroContratoRecadastramento: 0,
        numeroIdentificadorServidor: 0,
        numeroSequencialRecadastramentoServidor: 0,
      }),
      findDeclaration(),
      fetchBalances({ listaInstituicaoFinanceira: [] }),
      phone.KovRNNotificationManager.getMessages().then((text: string) =>
        // Both holders are told about the entries of their account.
        JSON.parse(text).filter(
          (each: Record<string, string>) => each.titularidade === String(holder) && !each.codigoDoPush.startsWith('L'),
        ),
      ),
    ]);
    const seen = JSON.stringify(everything);
    return own.filter((text) => seen.includes(text));
  }
  // The first holder is the control: his things do turn up in these answers, so finding none for
  // her means something. More than half is enough, as not each text has to be shown; of 20, at
  // least 11 must be.
  expect((await look(1)).length).toBeGreaterThan(own.length / 2);
  expect(await look(2)).toEqual([]);
});

/** Without a login, as on the first screen of a new phone. */
function openAlone(bank: Bank, { cpf, name }: User): Account {
  // The applicant is told apart by cpf and name. The account is looked up after openCustomer has
  // opened it.
  const request = openings.begin(bank, openings.PRODUCTS.digital, { cpf, name });
  openings.openCustomer(request, bank);
  return bank.findAccount(request.account) as Account;
}

test.each([1, 2])('an account that holder %i of a joint account opens alone is theirs', async (place) => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const joint = bento.accounts[0];
  const user = bento.users[place - 1];
  await logIn('bento', place);
  const account = openAlone(bank, user);
  const seenBy = bento.users.map((each) => bank.actAs(each, () => bento.accounts.includes(account)));
  // For place 1 this is [true, false], for place 2 [false, true]: the new account is missing from
  // the other holder's list, not just marked as foreign.
  expect(seenBy).toEqual([place === 1, place === 2]);
  const hasCard = bento.users.map((each) => bank.actAs(each, () => bento.cards.some(({ name }) => name === 'Kovara Débito')));
  expect(hasCard).toEqual(seenBy);
  // The new account starts at zero, so 5000 cents make its whole balance. The joint account's
  // entry names the person who opened the new one, although both holders belong to one customer.
  bank.move({ from: joint, to: account, amount: 5000, description: 'Pix' });
  expect([account.balance, joint.entries.at(-1)?.counterpart]).toEqual([5000, user.name]);

  // On this account its owner is holder 1, even if that person is holder 2 of the joint account.
  // Entering as holder 2 is refused, although the password is the one that works for holder 1.
  const numbers = { agencia: account.branch, conta: account.number };
  expect(await findHolders(numbers)).toEqual([{ titularidade: '1', nomeCliente: user.name.split(' ')[0] }]);
  const enter = (titularidade: number) => loginPF({ ...numbers, titularidade, senha: '11223344' });
  await expect(enter(2)).rejects.toThrow('Titular não encontrado');
  expect((await enter(1)).login).toMatchObject({ nomeCliente: user.name, conta: account.number, titularidade: 1 });
});

test('a holder who applies for another account on a new phone is sent the code for that on her own phone', async () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [, { cpf, name, mci }] = bento.users;
  const { protocol } = openings.begin(bank, openings.PRODUCTS.digital, { cpf, name });
  // Nobody is logged in, so the request names her by the customer number and the application's
  // protocol. The answer shows the last four digits after five asterisks.
  const phones = await listSecurityPhones({ codigoCliente: Number(mci), numeroProtocoloSolicitacaoConta: protocol });
  const own = bank.actAs(bento.users[1], () => bento.phone);
  expect(phones.map(({ numeroTelefone }) => numeroTelefone)).toEqual([`*****${own.slice(-4)}`]);
});

test("without a login, the second holder is offered her own card and address, whatever the first one's are", async () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [first, { name, cpf, mci }] = bento.users;
  openings.fileOf(openings.begin(bank, openings.PRODUCTS.digital, { cpf, name })).isPhoneReleased = true;
  // The first holder gets a device and an address that differ from what is expected below. If a
  // lookup fell back to him, 'Rua Nova' would appear in place of 'Rua 12 Norte'. The spread keeps
  // the rest of his registration.
  bank.actAs(first, () => {
    bento.device = 'NAO_AUTORIZADO';
    bento.registration = { ...bento.registration, home: { numeroCep: 70_297_400, textoLogradouro: 'Rua Nova' } };
  });
  const applying = { numeroCpfPessoa: cpf, idDispositivo: '1', apelido: 'Celular', codigoTipoSolicitacaoContaKovara: 1 };
  expect([
    (await consultPilot(applying)).indicadorPiloto,
    (await listAddresses({ codigoCliente: Number(mci) }))[0].textoLogradouro,
    bank.readAs(cpf, ({ cards }) => cards[0].name),
    (await executeGetUserData({ codigoCpf: cpf })).codigoCliente,
  ]).toEqual(['S', 'Rua 12 Norte', 'Kovara Fácil', mci]);
});

test("authorising a payment at another bank never debits the other holder's account there, also after the login has ended", async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [first, clara] = bento.users;
  await logIn('bento', 2);
  const [his] = bank.actAs(first, () => bento.otherAccounts);
  const before = his.balance;
  const address = bank.actAs(clara, () => {
    const terms = { receiver: { name: 'Loja', document: '11222333000181' }, name: 'Compra', amount: 1_000 };
    const { number } = issueCharge(bank, { ...terms, kinds: [PAYMENT_TYPE.PISP] });
    return addressFor(bank, beginAttempt(bank, bento, number, PAYMENT_TYPE.PISP), his.bank?.name ?? '');
  });
  const { host } = new URL(address);
  // The consent is posted directly to the bank with just a host header and nothing from her
  // session. Who is paying has to follow from the address. hostHeader changes the host of
  // DRAXEL_SERVER and leaves others as they are.
  await bank.handle({ method: 'POST', url: address, headers: { host: hostHeader(host) }, text: '{"agrees":true}' });
  expect(his.balance).toBe(before);
});

test("a holder can't go on with a payment that the other one has begun", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [first, clara] = bento.users;
  const { number } = bank.actAs(first, () => beginAttempt(bank, bento, SAMPLE_CHARGES.dueLater, PAYMENT_TYPE.DEBITO));
  // He finds his own attempt by this number, so the refusal that follows is due to who is asking
  // and not to the number.
  expect(bank.actAs(first, () => attemptOf(bank, bento, number)).number).toBe(number);
  expect(() => bank.actAs(clara, () => attemptOf(bank, bento, number))).toThrow('Não encontramos este pagamento');
});

test("money for the other holder's own account is a payment, and money for one's own isn't", async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [joint] = bento.accounts;
  const [first, clara] = bento.users;
  const [his, hers] = [first, clara].map((user) => openAlone(bank, user));
  await logIn('bento', 1);
  // Logs in on the paying account and sends the amount from it. He can enter both accounts used
  // here as holder 1, since he is the first on the joint account and the only one on his own.
  const send = async (from: Account, to: Account, valor: string) => {
    await loginPF({ agencia: from.branch, conta: from.number, titularidade: 1, senha: '11223344' } as Parameters<
      typeof loginPF
    >[0]);
    const [agenciaDestino, contaDestino] = [to.branch, to.number];
    // Validating gives the token that the transfer needs, so the order of the two calls is fixed.
    // propriaContaDestino is false each time, also for the transfer to his own account, so the
    // bank has to find out for itself whose account it is.
    const { tokenTransacional = '' } = await validateTransfer({
      ...{ bancoDestino: OWN_BANK.code, agenciaDestino, contaDestino, tipoConta: ACCOUNT_KINDS.contaCorrente },
      ...{ propriaContaDestino: false, tipoContaOrigem: ACCOUNT_KINDS.contaCorrente, data: dayText(bank.clock.now()), valor },
    });
    await makeTransfer({ tokenTransacional }, '11223344');
  };
  // His phone is new, so it can only send R$ 1.000,00 a day.
  await send(joint, his, '1.800,00');
  // The 1.800,00 went through although they are above his limit, because the money stayed his. The
  // next 1.001,00 are for clara and one real too many.
  await expect(send(his, hers, '1.001,00')).rejects.toThrow('Em carência');
  // Exactly the limit is allowed. It is still free because neither the transfer to himself nor the
  // refused one has used any of it.
  await send(his, hers, '1.000,00');

  // Looks at the last entry of an account, as each holder. On his own account, that is the money
  // sent to clara, and no longer the 1.800,00 that came in. On the joint account, it is the
  // 1.800,00, which are 'own' for him and undefined for her.
  const meaningFor = (account: Account) =>
    [first, clara].map((user) => bank.actAs(user, () => meaningOfEntry(account, account.entries.at(-1) as Entry)));
  expect([his, hers, joint].map(meaningFor)).toEqual([
    [undefined, undefined],
    [undefined, undefined],
    ['own', undefined],
  ]);

  const payee = personOfAccount(bank, { ispb: OWN_BANK.ispb, number: hers.number });
  expect(payee).toMatchObject({ name: clara.name.toUpperCase(), document: clara.cpf, account: hers });
});

test("whoever sends money from abroad to the second holder's own account reads her name, and only she finds it among her remittances", async () => {
  const { bank, logIn } = startSandbox();
  const { bento, helena } = bank.customers;
  const hers = openAlone(bank, bento.users[1]);
  await logIn('helena');
  const known = await getAgenciaContaBrasil({ agencia: hers.branch, conta: hers.number });
  expect(known).toEqual({ nomeTitular: 'Clara Siqueira Lima' });
  const money = { currency: 220, country: 249, foreign: 10_000, total: 50_000, nature: { code: 1, name: 'Manutenção' } };
  // Acting as the sender makes sure that the remittance isn't filed under whoever happens to act
  // when it arrives. It belongs to the person whose account gets it: none for the first holder,
  // one for clara.
  bank.actAs(helena.users[0], () => receive(bank, hers, { number: 1, party: 'Helena Prado Costa', ...money }));
  const received = bento.users.map((user) => bank.actAs(user, () => remittancesOf(bank, bento).length));
  expect(received).toEqual([0, 1]);
});

test("notices by SMS are paid every month with the account on which a holder has ordered them, and aren't the other one's", async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [joint] = bento.accounts;
  const [, clara] = bento.users;
  const hers = openAlone(bank, clara);
  bank.move({ to: hers, amount: 10_000, description: 'Depósito' });
  await logIn('bento', 2);
  // She changes to her own account, where she is holder 1, before she orders the plan. The fees
  // follow the account of that login, which is why they are expected there and not on the joint
  // account.
  await loginPF({ agencia: hers.branch, conta: hers.number, titularidade: 1, senha: '11223344' } as Parameters<
    typeof loginPF
  >[0]);
  await joinPlan({ DDD: '61', number: '988887777', idPlano: 'TOTAL' }, '11223344');
  bank.clock.advance(40);
  const fees = [hers, joint].map(({ entries }) => entries.filter(({ description }) => description === 'Avisos por SMS').length);
  expect([fees, bank.actAs(bento.users[0], () => bento.noticePlans)]).toEqual([[2, 0], []]);
});

test('whoever pays what the second holder has asked for without a login reads her name and document', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('bento', 2);
  // The token is fetched while she is logged in, and the request is made after her session has
  // ended. It then has the token alone to tell which holder receives the money.
  const { token = '' } = (await obtainToken(undefined)) ?? {};
  bank.endSessions();
  await createPaymentRequest({ token, valor: 20, descricao: 'Pizza', indicadorBoleto: true });
  const [, { name, cpf: document }] = bank.customers.bento.users;
  expect(requests(bank).at(-1)?.charge.receiver).toMatchObject({ name, document });
});

test("each holder's slip for what somebody has asked for names that holder", async () => {
  const { bank, logIn } = startSandbox();
  for (const holder of [1, 2]) {
    await logIn('bento', holder);
    await issueRequestSlip({ paymentID: SAMPLE_REQUESTS.rent, valor: 350 });
  }
  // New slips are at the end of the list. The last two are in the order of the loop, which is that
  // of the users.
  const names = bank.slips.all.slice(-2).map(({ debtor }) => debtor?.name);
  expect(names).toEqual(bank.customers.bento.users.map(({ name }) => name));
});

test('a company can issue a slip to each holder of a joint account', async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  await logIn('aurora');
  const { convenio } = (await findBillCovenant()) ?? {};
  for (const { cpf, name } of bento.users) {
    const bill = { valorOriginalTituloCobranca: 70, dataVencimentoTituloCobranca: '30.05.2026', descricaoDocumento: 'Salgados' };
    await issueBill({ ...(convenio as CovenantData), ...bill, documentoPagador: cpf, nomePagador: name });
  }
  const issued = bank.slips.all.slice(-2);
  // Both slips have the same customer as payer, because the two holders belong to one. It takes
  // the debtor's name to tell which of them owes the money.
  expect(issued.map(({ payer, debtor }) => [payer, debtor?.name])).toEqual(bento.users.map(({ name }) => [bento, name]));
});

test('the holders of a joint account have their own names and professions', async () => {
  const { logIn } = startSandbox();
  await logIn('bento', 1);
  const { codigoEstadoCivil, textoProfissao, valorRendaMensal } = await findPersonalData();
  await changePersonalData({ codigoEstadoCivil, textoProfissao, valorRendaMensal, nomeSocial: 'Beto' }, '11223344');
  await logIn('bento', 2);
  // textoProfissao still has the first holder's value from before, while findPersonalData is asked
  // anew as the second one. Her record has neither his profession nor his new name.
  expect([textoProfissao, await findPersonalData()]).toMatchObject(['Professor', { nomeSocial: '', textoProfissao: '' }]);
});

test('both holders can open what one of them charges', async () => {
  const { bank, logIn } = startSandbox();
  const [account] = bank.customers.bento.accounts;
  const pix = issue(bank, { payee: asPerson(bank, account), amount: 1000, name: 'Aula' });
  const [, clara] = account.owner.users;
  const receiver = { name: clara.name, document: clara.cpf, account };
  const charge = issueCharge(bank, { receiver, name: 'Aula', amount: 1000, kinds: ['PIX'] });
  const outside = { name: 'Paulo Menezes', document: '30448291789' };
  const payment = note(bank, charge, { kind: 'PIX', from: { outside }, amount: 1000, date: bank.clock.now() });
  for (const holder of [1, 2]) {
    await logIn('bento', holder);
    const found = await getTransactionRequestDetailsV3({ codigoIdentificadorSolicitacao: pix.id, pj: false });
    expect(found.consultarSolicitacaoPixOutputV3?.textoDescricaoSolicitacao).toBe('Aula');
    // No result is compared here; it is enough that the receipt isn't refused.
    await getPaymentReceipt({ numeroPagamento: payment.number });
  }
});

test("whoever waits until a code has been paid isn't told that they have, if it was the account's other holder", async () => {
  const { bank, logIn } = startSandbox();
  const { bento, aurora } = bank.customers;
  const [joint] = bento.accounts;
  const charge = issueCharge(bank, { receiver: aurora.mainHolder, name: 'Cesta', amount: 18_000, kinds: ['PIX'] });
  const paid = { kind: 'PIX', from: { account: joint }, amount: 18_000, date: bank.clock.now() } as const;
  // The payment is noted as the first holder's. Its source is the joint account, which alone
  // wouldn't tell the two apart.
  bank.actAs(bento.users[0], () => note(bank, charge, paid));
  const found: number[] = [];
  for (const holder of [1, 2]) {
    await logIn('bento', holder);
    found.push((await listOwnPixPayments({ idQrcode: `PIX-${charge.number}` })).length);
  }
  expect(found).toEqual([1, 0]);
});

test('the points for an invoice belong to the holder of the card, also if the bank debits it by itself', () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [card] = bank.actAs(bento.users[1], () => bento.cards);
  const points = () => bento.users.map((user) => bank.actAs(user, () => bento.points));
  const before = points();
  bank.charge({ card, amount: 50_000, description: 'Livraria' });
  const [invoice] = invoicesOf(card, bank.clock.now()).filter(({ total }) => total === 50_000);
  // Nobody acts here, as when the bank debits an invoice by itself, and the money comes from the
  // shared account. So the 100 points for R$ 500,00 have to go by the card's holder.
  bank.payInvoice({ card, due: invoice.due, from: bento.accounts[0] });
  expect(points()).toEqual([before[0], before[1] + 100]);
});

test("what one holder sends doesn't use the other one's limits, but the overdraft that both share is only granted once", async () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [first, clara] = bento.users;
  const left = () =>
    bank.actAs(first, () => [
      allowanceOf(bento, bank.clock.now()),
      available(bank, bento, 'day'),
      movedLimitOf(bento.accounts[0]),
    ]);
  const before = left();
  bank.actAs(clara, () => {
    bank.move({ from: bento.accounts[0], amount: 150_000, description: 'Pix enviado', isSent: true });
    addedLimitsOf(bento)[1] = 70_000;
  });
  // His sending limits stay as they were despite her R$ 1.500,00. The moved amount grows by her
  // 70_000 though, since the overdraft belongs to the account and could otherwise be granted to
  // each of them.
  expect(left()).toEqual([before[0], before[1], before[2] + 70_000]);
});

test("a holder's own account gets no overdraft for the other one's income, nor less because that one has moved some of it", async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [first, clara] = bento.users;
  await logIn('bento', 2);
  const { branch: agencia, number: conta } = openAlone(bank, clara);
  // Sets clara's income and asks for the highest overdraft. The answer is for the account of the
  // latest login, so the same call means the joint account at first and her own later.
  const mostOf = async (income: number) => {
    bank.actAs(clara, () => Object.assign(bento.registration, { income }));
    return (await consultOverdraftLimit()).valorLimiteMaximo;
  };
  bank.actAs(first, () => Object.assign(addedLimitsOf(bento), { 1: 70_000 }));
  expect(await mostOf(0)).toBe(4300); // of the joint account
  await loginPF({ agencia, conta, titularidade: 1, senha: '11223344' } as Parameters<typeof loginPF>[0]);
  // The elements are awaited one after the other, so the first answer is for no income and the
  // second for 3000. Without income of hers the limit is 0, which shows that his isn't counted.
  expect([await mostOf(0), await mostOf(3000)]).toEqual([0, 5000]);
});

test('a loan and its insurance end together, whoever pays the slip', () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [first, clara] = bento.users;
  const [account] = bento.accounts;
  const { loan, policy } = bank.actAs(clara, () => {
    const loan = bank.lend({ owner: bento, account, line: { code: 1, name: 'Teste' }, amount: 50_000, count: 2, monthlyRate: 1 });
    // The slip is for all instalments, so paying it ends the loan.
    issueLoanSlip(bank, loan, payableOf(bank, loan, loan.instalments));
    return { loan, policy: insureWithLoan(bank, loan, { premiums: [1000] }) };
  });
  const slip = bank.slips.all.find(({ contract }) => contract === loan.contract) as Slip;
  // The paying holder isn't the borrower, so the policy has to be reached through the loan and not
  // through what he sees as his own.
  bank.actAs(first, () => bank.slips.pay({ slip, from: { account } }));
  expect([isRunning(loan), policy.endsWithLoan]).toEqual([false, true]);
});

test("the login tells whether the user's own phone can pay, and not that of the other holder", async () => {
  const sandbox = startSandbox();
  const { branch: agencia, number: conta } = sandbox.bank.customers.bento.accounts[0];
  const logIn = (titularidade: number) =>
    loginPF({ agencia, conta, titularidade, senha: '11223344' } as Parameters<typeof loginPF>[0]);
  const states = [await logIn(1), await logIn(2)].map(({ login }) => login.statusAutorizacaoTransacoesFinanceiras);
  expect(states).toEqual(['QUARENTENA', 'AUTORIZADO']);
});

test('whoever has scheduled a payment learns once that the other holder has cancelled its series', async () => {
  const { bank, phone } = startSandbox();
  const { bento } = bank.customers;
  const [first, clara] = bento.users;
  const inDays = (days: number) => shift(bank.clock.now(), days, 'd');
  const series = bank.actAs(clara, () =>
    [3, 10].map((days) =>
      bank.schedule({
        from: bento.accounts[0],
        amount: 5000,
        description: 'Transferência',
        counterpart: 'Ana Reis',
        date: inDays(days),
        isCancellable: true,
      }),
    ),
  );
  // He cancels both payments within one actAs, and she gets one notice for the two of them.
  bank.actAs(first, () => {
    for (const each of series) each.cancel();
  });
  const cleaning = bento.accounts[0].scheduled.find(({ counterpart }) => counterpart === 'Joana Brandão');
  bank.actAs(clara, () => cleaning?.endSeries?.());
  const told: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const about = told.filter(({ titulo }) => titulo === 'Pagamento agendado foi cancelado');
  // Each notice goes to the holder who gave the order and names the one who cancelled it. Sorting
  // makes the result independent of the order in which the messages come.
  expect(about.map(({ titularidade, mensagem }) => `${titularidade} ${mensagem}`).sort()).toEqual([
    '1 Pix agendado, R$ 160,00 para Joana Brandão. Clara Siqueira Lima cancelou.',
    '2 Transferência, R$ 50,00 para Ana Reis. Bento Siqueira Lima cancelou.',
  ]);
});

test("if one holder cancels a single Pix of the other one's series, the later ones still are the other one's", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [account] = bento.accounts;
  const [first, clara] = bento.users;
  bank.move({ to: account, amount: 1_000_000, description: 'Depósito' });
  const asEach = <T>(act: () => T) => bento.users.map((user) => bank.actAs(user, act));
  // Both invest the same amount in the same product and let it be redeemed for payments. So the
  // redemptions at the end show whose order the bank was carrying out.
  asEach(() => {
    bank.invest({ product: investing.findProduct('3001'), account, amount: 100_000 });
    bento.redemptionOrder.push('301');
  });
  const payee = asPerson(bank, bank.customers.otavio.accounts[0]);
  const order = { endToEndId: 'E1', token: 'T1', from: account, payee, amount: 5_000, day: bank.clock.now(), description: '' };
  // The order is put where execute looks it up by its end-to-end id, without going through the
  // earlier steps of a Pix.
  payments(bank).set('E1', order);
  const weekly = { dadosRecorrentePeriodicidade: RepetitionFrequency.WEEKLY, dadosRecorrentePrazo: 20 };
  bank.actAs(clara, () => execute(bank, { endToEndPix: 'E1', tokenPgr: 'T1', ...weekly }));
  // The known orders are noted after the series has been planned and before one is cancelled. What
  // is new afterwards is what the cancelling has added, namely the next Pix of the series.
  const known = new Set(account.scheduled);
  bank.actAs(first, () => account.scheduled.find(({ by, isCancellable }) => by === clara && isCancellable)?.cancel());
  const [added] = account.scheduled.filter((each) => !known.has(each));
  // A day has 86_400_000 ms. With 13.4 days left, the clock moves 13, so the account can be
  // emptied before the Pix is due, and the next day goes past it.
  bank.clock.advance(Math.floor((+added.date - +bank.clock.now()) / 86_400_000));
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  bank.clock.advance(1);
  // With an empty account, the Pix has to be paid by redeeming an investment, and that is clara's
  // although he did the cancelling.
  const redeemed = asEach(() => bento.investments[0].movements.filter(({ kind }) => kind === 'redemption').length);
  expect(redeemed).toEqual([0, 1]);
});

test('an account that only the second holder has earns and pays interest like all others', () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const own = { owner: bento, holder: bento.users[1], branch: '1234-5', number: '90002-1', overdraft: 100_000 };
  const [account, savings] = [openAccount(own), openAccount({ ...own, type: KovAccountType.POUPANCA, variation: '51' })];
  bank.move({ from: account, amount: 50_000, description: 'Saque' });
  bank.move({ to: savings, amount: 100_000, description: 'Depósito' });
  // 62 days are as long as two months of 31 days, enough for the monthly interest and tax to be
  // booked on both accounts.
  bank.clock.advance(62);
  const descriptions = [account, savings].map(({ entries }) => entries.at(-1)?.description);
  expect(descriptions).toEqual(['IOF do cheque especial', 'Rendimento da poupança']);
});

test("what comes back for the second holder's loan or card goes to the account that pays for it, which she has alone", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [, clara] = bento.users;
  const own = openAccount({ owner: bento, holder: clara, branch: '1234-5', number: '90002-1' });
  bank.move({ to: own, amount: 200_000, description: 'Depósito' });
  bank.actAs(clara, () => {
    const line = { code: 1, name: 'Teste' };
    const loan = bank.lend({ owner: bento, account: own, line, amount: 50_000, count: 2, monthlyRate: 1 });
    insureWithLoan(bank, loan, { premiums: [1000] });
    // The loan is paid back from the joint account, and still the refund of the premium has to
    // reach the account she got the loan on.
    bank.repay({ loan, from: bento.accounts[0], numbers: [1, 2] });
    const [card] = bento.cards;
    setAutomaticDebit(card, { isDebitedAutomatically: true, debited: own }, bank.clock.now());
    const purchase = bank.charge({ card, amount: 50_000, description: 'Livraria' });
    const [{ due }] = invoicesOf(card, bank.clock.now()).filter(({ total }) => total === 50_000);
    // The invoice is paid before the purchase is taken back, so there is money to return to the
    // account that is debited for the card.
    bank.payInvoice({ card, due, from: own });
    giveBack(card, purchase, bank);
  });
  const back = own.entries.filter(({ meaning }) => meaning === 'refund').map(({ amount }) => amount);
  expect(back).toEqual([1000, 50_000]);
});

test('both holders read what the joint account will pay for an invoice, also if one of them pays a part from an own account', () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [joint] = bento.accounts;
  const [, clara] = bento.users;
  const from = openAccount({ owner: bento, holder: clara, branch: '1234-5', number: '90002-1' });
  const card = bank.actAs(clara, () => bento.cards[0]);
  bank.charge({ card, amount: 140_000, description: 'Bicicleta' });
  card.isDebitedAutomatically = true;
  card.debited = joint;
  const [{ due: date }] = invoicesOf(card, bank.clock.now());
  // Rounding up and taking one off stops before the due date, also if it is a whole number of days
  // away: 12.4 days give 12, and 12 give 11.
  bank.clock.advance(Math.ceil((+date - +bank.clock.now()) / 86_400_000) - 1);
  const [invoice] = invoicesOf(card, bank.clock.now());
  const part = { from, amount: 40_000, date, description: 'Fatura do cartão', invoice: invoiceKey(invoice) };
  bank.actAs(clara, () => bank.schedule(part));
  // Clara ordered the part, but the joint account will be debited 140_000 - 40_000 = 100_000
  // whoever reads it. The entry is negative because the money leaves the account.
  const planned = bento.users.map((user) =>
    bank.actAs(user, () => futureEntriesOf(joint, bank.clock.now()).find(({ reference }) => reference === card.id)?.amount),
  );
  expect(planned).toEqual([-100_000, -100_000]);
});

test('nobody can cancel what the other holder sends to the joint account from an account of their own', async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [to] = bento.accounts;
  const from = openAccount({ owner: bento, holder: bento.users[0], branch: '1234-5', number: '90003-2' });
  const terms = { from, to, amount: 70_000, description: 'Transferência agendada', isCancellable: true };
  const { id, date } = bank.actAs(bento.users[0], () => bank.schedule({ ...terms, date: shift(bank.clock.now(), 3, 'd') }));
  // The same request is sent by both holders. It works for him, so her refusal can't come from a
  // wrong number or date.
  const cancel = () => requestCancelScheduling({ numeroDocumento: String(id), dataLancamento: dayText(date) });
  await logIn('bento', 2);
  await expect(cancel()).rejects.toThrow();
  await logIn('bento', 1);
  await cancel();
  expect(from.scheduled).toEqual([]);
});

test("if the account runs short, a card's invoice is paid from its holder's investments, and not the other one's", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [account] = bento.accounts;
  const asEach = <T>(act: () => T) => bento.users.map((user) => bank.actAs(user, act));
  bank.move({ to: account, amount: 1_000_000, description: 'Depósito' });
  asEach(() => {
    bank.invest({ product: investing.findProduct('3001'), account, amount: 500_000 });
    bento.redemptionOrder.push('301');
  });
  const [, card] = asEach(() => bento.cards[0]);
  bank.charge({ card, amount: 140_000, description: 'Bicicleta' });
  card.isDebitedAutomatically = true;
  const { due } = invoicesOf(card, bank.clock.now())[0];
  bank.clock.advance(Math.ceil((+due - +bank.clock.now()) / 86_400_000) - 1);
  // The account is emptied after the last stop before the due date, so the debit meets a balance
  // of zero the next day.
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  bank.clock.advance(1);
  const redeemed = asEach(() => bento.investments[0].movements.filter(({ kind }) => kind === 'redemption'));
  expect(invoicesOf(card, bank.clock.now())[0].paid).toBe(140_000);
  // Her redemption is as large as the whole invoice, so nothing was left to take from his
  // investments, although he holds the same product and amount.
  expect(redeemed[1]).toMatchObject([{ amount: -140_000 }]);
});

test("what the first holder has ordered before the bank was started is never paid from the second one's investments", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const [account] = bento.accounts;
  bank.move({ to: account, amount: 1_000_000, description: 'Depósito' });
  const investment = bank.actAs(bento.users[1], () => {
    bento.redemptionOrder.push('301');
    return bank.invest({ product: investing.findProduct('3001'), account, amount: 1_000_000 });
  });
  const isOrdered = ({ description }: Entry) => /^(Pix enviado|Previdência|Plano de saúde)/.test(description);
  const before = account.entries.filter(isOrdered).length;
  // 35 days are longer than a month, so monthly orders come due at least once. The account is
  // emptied before each step; the check of the balance skips days on which there is nothing to
  // withdraw.
  for (let day = 0; day < 35; day += 1) {
    if (account.balance > 0) bank.move({ from: account, amount: account.balance, description: 'Saque' });
    bank.clock.advance(1);
  }
  // An equal number means that no order of these kinds was carried out, and the missing redemption
  // that her money wasn't touched.
  expect(account.entries.filter(isOrdered).length).toBe(before);
  expect(investment.movements.some(({ kind }) => kind === 'redemption')).toBe(false);
});

test("nobody can borrow against the other holder's salary, or gets the lower interest of whoever is paid here", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const asEach = <T>(act: () => T) => bento.users.map((user) => bank.actAs(user, act));
  const isOffered = asEach(() => linesOf(bento).some(({ code }) => code === CreditLineCodes.ANTECIPE_DECIMO));
  expect(isOffered).toEqual([true, false]);
  const [[his], [hers]] = asEach(() => bento.cards);
  // The rates are asked for outside actAs, so they have to go by the card's own holder.
  expect([revolvingRateOf(his), revolvingRateOf(hers)]).toEqual([SALARY_RATE, REVOLVING_RATE]);
});

test("if a holder's slip couldn't be paid, only that holder is sent to their slips", async () => {
  const { bank, phone } = startSandbox();
  const { bento } = bank.customers;
  const [from] = bento.accounts;
  const slip = bank.slips.all.find(({ debtor, kind }) => debtor?.document === bento.users[0].cpf && kind === 'TITULO') as Slip;
  const terms = { from, amount: slip.amount, description: 'Boleto', reference: slip.barCode };
  bank.actAs(bento.users[0], () => bank.schedule({ ...terms, date: shift(bank.clock.now(), 1, 'd') }));
  bank.move({ from, amount: from.balance, description: 'Saque' });
  bank.clock.advance(3);
  const told: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  const about = told.filter(({ mensagem }) => mensagem.startsWith('Boleto, '));
  // operacaoReact is itself JSON inside the message and has to be parsed on its own. Both are
  // told, since the account is shared, but just the debtor is led to 'boletos'; for clara, the
  // message opens 'saldos'.
  const opened = about.map(({ titularidade, operacaoReact }) => [titularidade, JSON.parse(operacaoReact).opr]);
  expect(opened).toEqual([
    ['1', 'boletos'],
    ['2', 'saldos'],
  ]);
});

test("an hour at a branch that one holder has booked isn't free for anybody else", () => {
  const { bank } = startSandbox();
  const { bento } = bank.customers;
  const asEach = <T>(act: () => T) => bento.users.map((user) => bank.actAs(user, act));
  const day = '18.05.2026';
  // asEach goes through the holders in turn, so the first one has booked before clara asks for the
  // first free hour.
  const hours = asEach(() => {
    const [hour] = freeHours(bank, day);
    bookVisit(bank, bento, { codigoUor: 1, day, hour, withManager: false });
    return hour;
  });
  expect(new Set(hours).size).toBe(2);
  expect(freeHours(bank, day).filter((hour) => hours.includes(hour))).toEqual([]);
});
