/*
 * Checks the loan list, the details, cancelling, the documents and pending payments, mostly by
 * driving the screens against a simulated bank. gateway.at replaces the answer to one request, and
 * without a second argument it restores the bank's own. Several tests enter the list again after
 * such a change, so that the screens load under the new answers. Assertions look at the texts on
 * screen, the navigation stack and the state of the bank.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { press, see, stack } from '@/journeys/flow/testing';
import { enterScreen } from '@/journeys/flow/testing-bundles';
import { requestPendencies } from '@/journeys/pendencies/operations';
import { answering, gateway, hurry, rewritten, sandbox, without } from '@/journeys/testing';
import { actLater, dayText, endLoan, openInstalments } from '@/sandbox';
import { type CreditOperation, getSummary, postListCreditOperations } from '../contracts/operations';
import { receiptOf, waitingProposalsOf } from '../contracts/sandbox';
import { consultTicket, loadList } from '../repayment/operations';
import { issueLoanSlip, payableOf } from '../repayment/sandbox';
import { convertNumberOperation } from '../shared/format';
import { enterCredit, preparePersonalCredit } from '../testing';
import { loansOf } from './list/list';
import { cancelOperation, findCancellation, loadLimit, loadMoreDetail, loadToken } from './operations';
import { operations } from './sandbox';
import { enterLoans, now, numbersOf, paySlipOf, signWith, termsFor } from './testing';

preparePersonalCredit();

const DOCUMENTS = 'Resumo e condições da antecipação';

test('customers with an account only see active loans, and if there are none the list is hidden', () => {
  // Of these three states only 5 counts as ended, so a holder keeps the first and the last entry.
  // The cast adds no other fields, so the filter rests on the state alone.
  const listaOperacao = [2, 5, 21].map((codigoEstadoAtualContrato) => ({ codigoEstadoAtualContrato }) as CreditOperation);
  expect(loansOf({ listaOperacao }, true)).toEqual([listaOperacao[0], listaOperacao[2]]);
  expect(loansOf({ listaOperacao, quantidadeOperacao: 3 }, false)).toEqual(listaOperacao);
  // The stated count decides: 0 gives an empty result although three loans came with it.
  expect(loansOf({ listaOperacao, quantidadeOperacao: 0 }, false)).toEqual([]);
  expect(loansOf({}, true)).toEqual([]);
});

test("a list that can't be loaded can be requested again, and without loans or a limit it refers to the manager", async () => {
  gateway.at(postListCreditOperations, answering(503, { error: 'Fora do ar' }));
  // The limit has to be exactly 0 here. An unknown limit wouldn't stop the offer to borrow, and
  // the message about the manager wouldn't appear.
  gateway.at(loadLimit, answering(200, { valorLimiteDisponivel: 0 }));
  await enterLoans('otavio');
  await see('Erro ao obter lista de empréstimos');
  // The screen's own wording must replace the general one, not stand beside it.
  expect(screen.queryByText('Não foi possível carregar')).toBeNull();
  gateway.at(postListCreditOperations);
  await press('Tentar de novo');
  await see('Hmm, você ainda não tem operações ativas.');
});

test("companies aren't offered loans for persons, not even if nobody knows their limit", async () => {
  // This leaves the limit unknown rather than 0, so the offer has to be held back by missingNeed
  // and not by the amount.
  gateway.at(loadLimit, answering(500));
  await enterLoans('aurora');
  await see('Hmm, você ainda não tem operações ativas.');
  expect(screen.queryByText('Novo empréstimo')).toBeNull();
});

test('loans say what is due, late ones first, and only what was borrowed if the bank tells no more', async () => {
  // Reads the card titles from top to bottom; both of this customer's loans begin with the same
  // word.
  const order = () => screen.getAllByText(/^Crédito /).map(({ textContent }) => textContent);
  await enterLoans('marina');
  await see('Próxima 15/01');
  expect(order()).toEqual(['Crédito para reforma', 'Crédito Veículo Usado']);

  // Moving one due date from 10 February 2027 back to 10 December 2026 makes that loan late, and
  // findStandings must then put it before the loan that led until now.
  gateway.at(
    loadList,
    rewritten((_, value) => (value === '10.02.2027' ? '10.12.2026' : value)),
  );
  await enterLoans('marina');
  await see('Em atraso');
  await see('Venceu em 10/12');
  expect(order()).toEqual(['Crédito Veículo Usado', 'Crédito para reforma']);

  // Without instalments a card has no next one, so it falls back to the amount borrowed instead of
  // disappearing.
  gateway.at(loadList, answering(503));
  await enterLoans('marina');
  await see('financiados em 36x');
  expect(screen.queryByText('falta pagar')).toBeNull();
});

test('without a token the details return to the list', async () => {
  gateway.at(loadToken, answering(200, { token: '' }));
  await enterLoans('marina');
  await press('Crédito para reforma');
  await see('Erro ao obter token de autenticação.');
  await press(/^ok$/i);
  // Confirming the alert runs goBack, so the details are gone and only the list remains.
  await waitFor(() => expect(stack()).toEqual(['MyLoans']));
});

test('without a connection, the details say what is missing, and no alert leads back to the list', async () => {
  // Rejects without any response, unlike answering with a status, which still is an answer from
  // the bank.
  const drop = () => Promise.reject(new Error('The connection dropped'));
  gateway.at(loadToken, drop);
  // The instalments fail 100 ms after the token does. During that time the page must hold its
  // alert back, because the standing is still being fetched; once that has failed too, the note on
  // the page takes the alert's place.
  gateway.at(loadList, () => new Promise((pass) => setTimeout(pass, 100)).then(drop));
  await enterLoans('marina');
  await press('Crédito para reforma');
  await see(/^Não foi possível consultar as parcelas/);
  expect(screen.queryByText(/problema de conexão/)).toBeNull();
});

test('a loan that was paid out can be cancelled for a week, with a slip; a proposal immediately', async () => {
  const { marina } = sandbox.bank.customers;
  const loan = sandbox.bank.lend({ ...termsFor(marina), firstDue: shift(now(), 5, 'd') });
  // Six days pass the first due date, which was five days ahead, but stay within the week for
  // cancelling. The next line confirms that the first instalment is no longer open.
  sandbox.bank.clock.advance(6);
  expect(numbersOf(loan)[0]).toBe(2);
  const line = { code: 2306, name: 'Proposta nova' };
  // The proposal is put straight into the bank's waiting list, so no contracting flow has to run
  // first. Its release has nothing to do, as the test cancels it.
  waitingProposalsOf(marina).push({
    ...termsFor(marina),
    line,
    contract: '77',
    holder: marina.mainHolder,
    signedOn: now(),
    release() {},
  });
  // Both cancellations take the same way up to the signature; what differs is the warning before
  // it and what follows.
  async function cancel(name: string, warning: RegExp) {
    await enterLoans('marina');
    await press(name);
    await press('Cancelar empréstimo');
    await see(warning);
    await press(/^CANCELAR EMPRÉSTIMO$/);
    await signWith(/^Cancelar empréstimo$/);
  }
  await cancel('Empréstimo novo', /^Vamos emitir um boleto/);
  await see(/só é cancelado quando/);
  // Asking for the slip doesn't end the loan yet: endedAs stays undefined until the slip is paid
  // below.
  expect([loan.endedAs, stack()]).toEqual([undefined, ['GeneratedSlip']]);
  paySlipOf(loan);
  expect(loan.endedAs).toBe('cancelled');

  await enterLoans('marina');
  await see('proposta em 6x');
  await cancel('Proposta nova', /^Esta ação não poderá ser desfeita/);
  await see('Empréstimo cancelado');
  // The proposal leaves the bank's list at once, with no slip to pay first.
  expect(waitingProposalsOf(marina)).toEqual([]);
});

test('a loan that has ended is no longer listed, but its message opens it, with the proof', async () => {
  const { bank, phone } = sandbox;
  const { marina } = bank.customers;
  // Each line is named after the state that its loan will end in, so the name can be reused below
  // to build the expected text.
  const [repaid, renewed, cancelled] = ['Quitado', 'Quitado por renovação', 'Cancelado'].map((name) =>
    bank.lend({ ...termsFor(marina), line: { code: 2997, name } }),
  );
  // The first loan ends by paying all its open instalments; the other two are ended directly.
  bank.repay({ loan: repaid, from: marina.accounts[0], numbers: numbersOf(repaid) });
  endLoan(bank.clock, renewed, 'renewed');
  endLoan(bank.clock, cancelled, 'cancelled');
  const messages: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  for (const loan of [repaid, renewed, cancelled]) {
    // The contract number picks out the message about this loan, and exactly one has to match.
    const about = messages.filter(({ mensagem }) =>
      mensagem.includes(`Não falta mais nada do contrato ${convertNumberOperation(loan.contract)}`),
    );
    expect(about).toHaveLength(1);
    // The message carries its destination as JSON: opr is looked up among the operations to find
    // the screen, and the remaining fields become its parameters.
    const { opr, ...params } = JSON.parse(about[0].operacaoReact);
    const target = operations?.find((operation) => operation.opr === opr)?.target ?? '';
    await enterCredit('marina', target, params);
    const ending = `${loan.line.name} em ${dayText(now())}`;
    await see(ending);
    // The receipt has to state the same ending as the page, as both describe one contract.
    expect(receiptOf(loan).blocks[0]).toMatchObject({ facts: expect.arrayContaining([{ label: 'Situação', value: ending }]) });
  }
});

test.each(['N', 'P'])('a loan can be cancelled without its slip, but not by the answer “%s”', async (effect) => {
  sandbox.bank.lend(termsFor(sandbox.bank.customers.marina));
  // The slip can't be loaded, yet the details must still open and offer cancelling.
  gateway.at(consultTicket, answering(500));
  // The request itself succeeds with 200, so only the indicator tells that nothing was cancelled.
  gateway.at(cancelOperation, answering(200, { indicadorEfetivacaoTransacao: effect }));
  await enterLoans('marina');
  await press('Empréstimo novo');
  await press('Cancelar empréstimo');
  await press(/^CANCELAR EMPRÉSTIMO$/);
  await signWith(/^Cancelar empréstimo$/);
  await see(/O empréstimo não foi cancelado/);
  expect(stack().at(-1)).toBe('CancelLoan');
});

test("after a lost answer, a loan isn't called cancelled because the bank knows something about it", async () => {
  sandbox.bank.lend(termsFor(sandbox.bank.customers.marina));
  gateway.at(cancelOperation, answering(504));
  // This answer merely names a contract. That doesn't prove a cancellation, so the outcome has to
  // stay open.
  gateway.at(findCancellation, answering(200, { numeroContratoOperacao: '1' }));
  await enterLoans('marina');
  await press('Empréstimo novo');
  await press('Cancelar empréstimo');
  await press(/^CANCELAR EMPRÉSTIMO$/);
  // hurry() is called right here, and what it returns runs when the test ends. It has to come
  // before the signature, which sends the cancellation.
  onTestFinished(hurry());
  await signWith(/^Cancelar empréstimo$/);
  await see(/^Ainda não sabemos/);
});

test("a loan can be paid even if the bank doesn't tell whether it can be cancelled", async () => {
  // loadDetails treats this request as optional, so the page opens with a note where the cancel
  // action might have been.
  gateway.at(loadMoreDetail, answering(422, { error: 'Consulta indisponível para este contrato' }));
  await enterLoans('marina');
  await press('Crédito para reforma');
  await see(/^Não foi possível consultar se este contrato pode ser cancelado/);
  await see('Pagar ou antecipar parcelas');
});

test("a loan whose money has to be returned isn't called cancelled, even if the slip doesn't come with the answer", async () => {
  sandbox.bank.lend(termsFor(sandbox.bank.customers.marina));
  // Only the slip is taken out of the answer. The screen must then speak of a requested
  // cancellation, not of a finished one.
  gateway.at(cancelOperation, without('bloqueto'));
  await enterLoans('marina');
  await press('Empréstimo novo');
  await press('Cancelar empréstimo');
  await press(/^CANCELAR EMPRÉSTIMO$/);
  await signWith(/^Cancelar empréstimo$/);
  await see('Cancelamento pedido');
});

test('the details of an advance on a tax refund lead to its documents, or explain why not', async () => {
  // The line code has to equal ANTECIPE_IRPF, or the details wouldn't offer the documents at all.
  sandbox.bank.lend({ ...termsFor(sandbox.bank.customers.marina), count: 1, line: { code: 2098, name: 'Restituição' } });
  // The summary alone is enough to fail the documents page, because it loads together with the
  // details and the texts.
  gateway.at(getSummary, answering(503, { error: 'Fora do ar' }));
  await enterLoans('marina');
  await press('Restituição');
  await press(DOCUMENTS);
  await see(/Fora do ar/);
  await press('OK');
  expect(stack()).toEqual(['MyLoans', 'LoanDetails']);
  // The bank's own answer includes a file, so the summary opens in the document preview.
  gateway.at(getSummary);
  await press(DOCUMENTS);
  await press('Resumo da operação');
  await waitFor(() => expect(stack().slice(2)).toEqual(['IrpfOperationDocuments', 'DocumentPreviewScreen']));

  // This answer has text but no file, which leads to the receipt instead of the preview.
  gateway.at(getSummary, answering(200, { listaTextoComprovante: [{ textoComprovante: 'Restituição antecipada' }] }));
  await enterLoans('marina');
  await press('Restituição');
  await press(DOCUMENTS);
  await press('Resumo da operação');
  await see('Restituição antecipada');
});

test('an expired login leads to a new one, whatever the screen says about its own failures', async () => {
  // A 401 must win over the screen's own wording for a failed list, while the 503 further down
  // must still get that wording.
  gateway.at(postListCreditOperations, answering(401, { error: '' }));
  await enterLoans('marina');
  await see('Entrar de novo');
  gateway.at(postListCreditOperations, answering(503, { error: 'Fora do ar' }));
  await enterLoans('marina');
  await see(/^Erro ao obter lista de empréstimos/);
});

test("a company's loan says that a payment of it still needs a signature, to each user in their own way", async () => {
  const { aurora } = sandbox.bank.customers;
  const [tiago, camila] = aurora.users;
  const [from] = aurora.accounts;
  const loan = sandbox.bank.actAs(undefined, () => sandbox.bank.lend({ ...termsFor(aurora), amount: 2_000_000 }));
  const pay = () => void sandbox.bank.repay({ loan, from, numbers: [5, 6] });
  // Carried out as the first user, the payment becomes an order that waits for a second signature,
  // so both instalments stay open for now.
  sandbox.bank.actAs(tiago, () => actLater(sandbox.bank, pay));
  // If pending requests can't be read, the list has to say so, rather than look as if there were
  // none.
  gateway.at(requestPendencies, answering(422, { error: 'Consulta suspensa' }));
  await enterLoans('aurora');
  await see(/^Não foi possível consultar se já há um pedido/);
  gateway.at(requestPendencies);
  await enterLoans('aurora');
  await see(/Falta outra assinatura/);
  await press('Empréstimo novo');
  await see('Falta outra assinatura');
  // The second user meets the same order from the other side: now their own signature is the one
  // that is lacking.
  await enterScreen(() => sandbox.logIn('aurora', 2), 'MyLoans');
  await press('Empréstimo novo');
  await see('Falta sua assinatura');
  // This signature completes the order, so instalments 5 and 6 are paid, the details read “2 de 6”
  // and the note disappears.
  sandbox.bank.signOrder(aurora, aurora.unsigned[0], camila);
  await enterLoans('aurora');
  await press('Empréstimo novo');
  await see('2 de 6');
  expect(screen.queryByText(/assinatura/)).toBeNull();

  // A slip payment that waits is found by the code of the slip, not by the contract, which is why
  // PaymentActions looks up the open slip for companies.
  issueLoanSlip(sandbox.bank, loan, payableOf(sandbox.bank, loan, openInstalments(loan)));
  sandbox.bank.actAs(tiago, () => actLater(sandbox.bank, () => paySlipOf(loan)));
  await enterLoans('aurora');
  await press('Empréstimo novo');
  await see('Falta outra assinatura');
});
