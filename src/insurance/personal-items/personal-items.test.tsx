/*
 * Tests the personal items insurance against the sandbox, from single helpers to whole purchases.
 * Most tests enter as a customer, press the labels in the order in which the screens show them,
 * and then check the screen or what the sandbox bank has recorded. Answers replaced at the gateway
 * stand for failing requests. Bento and Rafael accept a plan, while Marina goes through the pilot,
 * where she picks "Completo" first.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { service } from '@/core/request';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { contactTextsOf, openAccount } from '@/sandbox';
import { policiesOf } from '../policies/sandbox';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import {
  alterarTelefoneCliente,
  consultarDetalhamento,
  listFormCreditPayment,
  planoAssistencia,
  telefoneCliente,
} from './operations';
import { explainedAssistance, explainedCover } from './plan';
import { cardIdOf } from './quote/product';

prepareInsurance();

/**
 * Splits after the two digits of the area code: '11900000666' becomes 11 and 900000666.
 */
const phoneOf = (text: string) => ({
  numeroDiscagemDiretaDistancia: Number(text.slice(0, 2)),
  numeroTelefone: Number(text.slice(2)),
});

const enter = (customer: 'marina' | 'bento') => enterInsurance(customer, 'PersonalItemsInsurance');

test('a coverage is shown with its amount; assistance services, which have none, come after it', () => {
  const cover = { codigoCobertura: '12', textoCobertura: 'Roubo', numeroApresentacaoTelaCobertura: '3' };
  // The position arrives as text and must come out as a number, and 1500.5 must be written with
  // two decimals.
  expect(explainedCover({ ...cover, valorMinimoImportanciaSegurado: 1500.5 })).toEqual({
    position: 3,
    title: 'Roubo',
    helpId: 'BLC012',
    amount: '1.500,50',
  });
  // The amount can also arrive as the word 'undefined', which must count as no amount.
  expect(explainedCover({ ...cover, valorMinimoImportanciaSegurado: 'undefined' }).amount).toBeUndefined();
  expect(explainedAssistance({ mtCdPlnAst: '7', mtTxDcrPlnAst: 'Viagem' }, 4)).toEqual({
    position: 5,
    title: 'Viagem',
    helpId: 'PLC007',
  });
});

test('the insurance is also sold if its assistance services or the cards can not be loaded, and nobody reads that they have no card', async () => {
  // Both answers are replaced before entering, because the plan is loaded as soon as its screen
  // opens. Each failure raises its own alert, hence the two presses on OK: one before accepting
  // the plan and one at the payment step.
  gateway.at(planoAssistencia, answering(500));
  gateway.at(listFormCreditPayment, answering(500));
  await enter('bento');
  await press(/^OK$/i);
  await press(/^Aceitar plano$/i);
  await see('Falta uma forma de pagamento');
  await press(/^OK$/i);
  await see('Como você quer pagar?');
});

test('whoever can only pay by card, but not with theirs at the moment, reads where to find out why', async () => {
  const rafael = await enterInsurance('rafael', 'PersonalItemsInsurance');
  // The cards are blocked while the plan is on the screen, before the payment step asks for them.
  for (const card of rafael.cards) card.isBlocked = true;
  await press(/^Aceitar plano$/i);
  await see(/^Se você tem um cartão, veja em “Cartões”/);
});

test('the account in use is only debited on a chosen day, and the insurer refuses an address that is already insured', async () => {
  const bento = await enter('bento');
  const salaryAccount = bento.accounts[2];
  const { branch: agencia, number: conta } = salaryAccount;
  // Logs in with the third account, so that the final check can tell the account in use from
  // merely the first one.
  await service('ServicoLogin').post<object, object>('pessoaFisica')({ agencia, conta, titularidade: 1, senha: '11223344' });
  await press(/^Aceitar plano$/i);
  await see('Dia do débito');
  // Moving on without a day only brings up a notice. It has to be closed before day 10 can be
  // chosen.
  await press(/^Avançar$/i);
  await press(/^Entendi$/i);
  await press('10');
  await press(/^Avançar$/i);
  await press('E-mail');
  await press('Adicionar e-mail');
  // This address is refused, and the form stays open, so the next address is typed into the same
  // field.
  await type(/^E-mail/, 'bento@exemplo.com.br');
  await press('Salvar');
  await see(/^Este contato já está cadastrado/);
  await press(/^OK$/i);
  await type(/^E-mail/, 'novo@exemplo.com.br');
  await press('Salvar');
  await press('novo@exemplo.com.br');
  await press('Alterar e-mail');
  await type(/^E-mail/, 'outro@exemplo.com.br');
  await press('Salvar');
  await press('outro@exemplo.com.br');
  await see('Adicionar e-mail');
  // The edit must replace the address, not add a second one beside it.
  expect(screen.queryByText('novo@exemplo.com.br')).toBeNull();
  await press('outro@exemplo.com.br');
  await press(/^Avançar$/i);
  await press(/^Li e aceito/);
  await press(/^Contratar por/);
  await signInsurance();
  await see('Seguro de itens pessoais contratado');
  await see('Vigência');
  // The newest policy is the last one. It must hold the account of the second login, the chosen
  // day and the address as last edited.
  expect(policiesOf(sandbox.bank, bento).at(-1)).toMatchObject({
    group: 'itensPessoais',
    payments: { payer: { account: { number: salaryAccount.number }, day: 10 } },
    contact: { email: 'outro@exemplo.com.br' },
  });

  const { id: proposalId } = policiesOf(sandbox.bank, bento).at(-1) ?? {};
  await enterInsurance('bento', 'PersonalItemsDetailScreen', { proposalId });
  await see('Roubo de eletrônicos');
  // The first visit has shown the details, so what changes on the second visit is due to this
  // answer. The button to cancel must still be there.
  gateway.at(consultarDetalhamento, answering(422, { error: 'Contrato em processamento' }));
  await enterInsurance('bento', 'PersonalItemsDetailScreen', { proposalId });
  await see(/^Não foi possível consultar os detalhes/);
  await see('Cancelar seguro');
});

test('a phone that the customer gives the insurer, without a code, is on no other file, or it would prove who they are', async () => {
  const marina = await sandbox.logIn('marina');
  const own = phoneOf(marina.phone);
  const [mistyped, other] = ['11900000666', '11900000777'].map(phoneOf);
  // The first edit names the customer's own number as the previous one, and the second names the
  // mistyped one.
  await alterarTelefoneCliente({ ...mistyped, telefoneAnterior: own });
  await alterarTelefoneCliente({ ...other, telefoneAnterior: mistyped });
  const asked = { numeroDiscagemDiretaDistanciaContinuidade: 0, numeroTelefoneContinuidade: 0 };
  // Her own number stays on the list although an edit named it, while the mistyped one has given
  // way to the other.
  expect((await telefoneCliente(asked)).listaTelefone).toMatchObject([own, other]);
  // The sandbox's contact texts for her must still hold just her own number.
  expect(contactTextsOf(marina, 'telefone')).toEqual([marina.phone]);
});

test('in the pilot the insurer describes the quote, and it can be paid by card', async () => {
  const marina = await enter('marina');
  await press(/^Completo/);
  await press('Continuar');
  await press('Cartão de crédito');
  await press(/^Avançar$/i);
  await press(/^Contratar por/);
  await signInsurance();
  await see('Seguro de itens pessoais contratado');
  // The twelve monthly payments appear on the card as one purchase in 12 instalments.
  expect(marina.cards[0].purchases.at(-1)).toMatchObject({ description: 'Seguro de itens pessoais', instalments: 12 });
});

test('the order can only name a card, so among the accounts only the one in use is offered, and debited', async () => {
  const marina = await enter('marina');
  // This keeps hold of the account in use, so the later reversal of the list does not change which
  // balance is compared.
  const [account] = marina.accounts;
  openAccount({ owner: marina, branch: '1234-5', number: '90001-1' });
  marina.accounts.reverse(); // the new account is now the first one
  const before = account.balance;
  await press(/^Completo/);
  await press('Continuar');
  await see(/45678-9/);
  expect(screen.queryByText(/90001-1/)).toBeNull();
  await press(/^Avançar$/i);
  await see(/45678-9/);
  await press(/^Contratar por/);
  await signInsurance();
  await see('Seguro de itens pessoais contratado');
  const { premiums = [] } = policiesOf(sandbox.bank, marina).at(-1) ?? {};
  // The balance must have dropped by exactly the first premium, so later payments are not taken at
  // once.
  expect(before - account.balance).toBe(premiums[0]);
});

test('a contract only contains a card if that is used to pay', () => {
  // The source has the id 'C9' in both cases, so an empty result for 'account' shows that the kind
  // of the method decides.
  const pay = (kind: string) =>
    cardIdOf({ method: { kind }, source: { label: '', item: { id: 'C9' } } } as Parameters<typeof cardIdOf>[0]);
  expect([pay('account'), pay('card'), cardIdOf()]).toEqual(['', 'C9', '']);
});
