/*
 * Drives the Pix key screens against a sandbox bank: registering, claiming, transferring,
 * renaming, moving and deleting keys. A test arranges the sandbox directly where needed, enters a
 * route with `enterAs`, then works through visible texts and field labels. Outcomes are checked on
 * the screen and often in the sandbox's directory too, so a friendly message alone isn't enough
 * there. The sandbox is new for each test, but survives several calls of `enterAs` within one,
 * which lets two customers act on the same key in turn.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, type Navigation } from '@/core/navigation';
import { prepareStage, press, pressLabel, pushScreen, see, stack } from '@/journeys/flow/testing';
import { ENDLESS, RepetitionFrequency } from '@/journeys/series/series';
import { answering, lostAfter, rewritten, standBefore } from '@/journeys/testing';
import { type Bank, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { codeOf, issue } from '../charges/record/sandbox';
import type { PaymentBody } from '../payment/operations';
import { consultIdentifier } from '../payment/payee/consultIdentifier';
import { consult, execute } from '../payment/sandbox';
import { personOfCode } from '../scan/sandbox';
import { type Person, personOfKey } from '../shared/sandbox';
import { PAYMENT_ORIGIN } from '../shared/tables';
import { APPLICATION_FLUX_TYPE, FLUX_NAVIGATION_PARAM_NAME } from './constants';
import {
  activeKey,
  addKey,
  type Claim,
  deleteKeysOf,
  directoryOf,
  endClaim,
  type Key,
  keysOf,
  openClaim,
} from './directory/sandbox';
import { OwnKeyGate } from './OwnKeyGate';
import {
  checkParticipationInstitute,
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo as confirmPossession,
  consultKeyBySequenceAndOwner,
  excludeKeyWithAuthentication,
  getSavingAccounts,
  getUserKeys,
  includeKey,
  listarEstadosChavesContaTransacaoNegocio,
  listClientKeys,
  requestNamesOfClient,
  assinarTermoInclusaoChaveContaTransacaoNegocioComAutenticacaoEmLote as signTerms,
} from './operations';
import { keyScreens } from './screens';

/**
 * Smallest possible user of the gate. The number in its text shows both that the gate has opened
 * and that it has handed over the keys.
 */
const Charge = ({ navigation }: { navigation: Navigation }) => (
  <OwnKeyGate purpose="charge" navigation={navigation}>
    {(keys) => <Text>{`Cobrar por ${keys.length} chave`}</Text>}
  </OwnKeyGate>
);
// `Start` draws nothing and only lies at the bottom of the stack, so that tests can see where a
// customer lands after leaving a screen.
defineBundle({ name: BASE_BUNDLE, scenes: { Start: { screen: () => null }, Charge: { screen: Charge }, ...keyScreens } });

prepareStage();

type Who = 'marina' | 'bento' | 'aurora';
let sandbox: ReturnType<typeof startSandbox>;
let bank: Bank;
let stage: ReturnType<typeof render> | undefined;
// Keys, claims and the advanced clock belong to one test only, because the next one gets another
// bank.
beforeEach(() => {
  sandbox = startSandbox();
  bank = sandbox.bank;
});

/**
 * Unmounts the previous stage first, because a test may enter repeatedly and as different
 * customers, and two stages would show their texts at once. The route is pushed only when `Start`
 * is on the stack. `holder` selects the user of a joint account: 2 is Clara on Bento's.
 */
async function enterAs(who: Who, route = 'DictKeyManagement', params = {}, holder = 1) {
  stage?.unmount();
  await sandbox.logIn(who, holder);
  stage = render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  pushScreen(route, { animated: false, ...params });
}

/**
 * Waits for the field, since it may belong to a screen that is still opening. The selector skips
 * other elements with the same label. The field is returned so that `signIt` can press Enter in
 * it.
 */
const type = async (label: string | RegExp, value: string) => {
  const field = await screen.findByLabelText(label, { selector: 'input' });
  fireEvent.change(field, { target: { value } });
  return field;
};
/**
 * The default fits Marina, Bento and Clara. The company signs with another password, which its
 * test passes explicitly.
 */
const signIt = async (password = '11223344') => fireEvent.keyDown(await type(/^Senha de/, password), { key: 'Enter' });
/**
 * Nothing is pressed afterwards: the tests expect a complete code to be submitted by itself.
 */
const giveCode = () => type('Código recebido', '112233');

/**
 * Continues with the account that is already selected, which for Marina is `accounts[0]`, as the
 * transfer test checks at its end.
 */
async function chooseAccount() {
  await see(/^Agência 1234/);
  await press('Continuar');
}

/**
 * The same text is first the kind of key to choose and then the label of the field.
 */
async function typeEmail(address: string) {
  await press('E-mail');
  await type('E-mail', address);
  await press('Continuar');
}

/**
 * Gives undefined if the directory finds nobody for the key, which is how tests recognise one that
 * is deleted or released but not yet received.
 */
const ownerOf = (key: string) => personOfKey(bank, key)?.name;
/** Marina's. */
const PHONE = '+5561991234567';

test("a wrong password doesn't create a second random key, and a new key can receive money immediately", async () => {
  const before = keysOf(bank, bank.customers.marina).length;
  await enterAs('marina', 'DictAccountSelection');
  await chooseAccount();
  await press('Chave aleatória');
  await press('Continuar');
  await signIt('00000000');
  await see(/Senha incorreta/);
  await signIt();
  await see('Chave Pix cadastrada');

  // Cutting off the first `before` keys leaves the new ones, provided that the directory lists
  // them last. If the attempt with the wrong password had left a key behind, it would turn up in
  // `others`.
  const [{ text }, ...others] = keysOf(bank, bank.customers.marina).slice(before);
  expect(others).toEqual([]);
  await press(text);
  await see('Pronto! Chave Pix copiada com sucesso.');
  expect(await sandbox.phone.KovRNClipboard.getString()).toBe(text);
  // Bento looks the key up as a payer would, right after the registration and without any time
  // passing.
  await sandbox.logIn('bento');
  expect(JSON.stringify(await consultIdentifier(text, PAYMENT_ORIGIN.KEY))).toMatch(/Marina Duarte/i);
});

test('a new key is signed even if the answer to its inclusion gets lost, and if it never arrives, nobody reads that nothing was sent', async () => {
  const { marina } = bank.customers;
  const before = keysOf(bank, marina).length;
  const gateway = standBefore(bank);
  // The first inclusion is answered with 504 while an unrelated random key, also waiting for its
  // signature, appears. An app that took any new unsigned key for its own would sign the one for
  // the savings account.
  gateway.at(includeKey, (pass) => {
    // On another phone, one for the savings is registered at the same time.
    addKey(directoryOf(bank), marina.accounts[1], 'c1a7e5d2-40b8-4f63-8d19-6e2b7a90f355', 'AWAITING_SIGNATURE', new Date());
    return answering(504)(pass);
  });
  await enterAs('marina', 'DictAccountSelection');
  await chooseAccount();
  await press('Chave aleatória');
  await press('Continuar');
  await signIt();
  await see(/^Ainda não sabemos se a chave foi cadastrada/);
  await press('OK');
  // This time the inclusion takes effect and only its answer is lost, so the app has to find the
  // key in the directory and sign that one.
  gateway.at(includeKey, lostAfter);
  await press('Continuar');
  await signIt();
  await see('Chave Pix cadastrada');
  // One of the two is the savings key added above, the other the customer's. A third would mean
  // that the retry had registered twice.
  expect(keysOf(bank, marina)).toHaveLength(before + 2);
});

test('if the key directory refuses a signature the customer is told and stays on the screen', async () => {
  // These three fill Marina's current account up to the limit of five, so that one more random key
  // gets refused when it is signed.
  for (const text of ['a@b.co', 'c@d.co', 'e@f.co'])
    addKey(directoryOf(bank), bank.customers.marina.accounts[0], text, 'ACTIVE', new Date());
  await enterAs('marina', 'DictAccountSelection');
  await chooseAccount();
  await press('Chave aleatória');
  await press('Continuar');
  // The state that means a refusal may also be a text.
  standBefore(bank).at(
    signTerms,
    rewritten((name, value) => (name.startsWith('codigoTipoEstado') ? String(value) : value)),
  );
  await signIt();
  await see(/Esta conta já tem 5 chaves/);
  // Still on the screen with the suggestions, where another key or account remains within reach.
  expect(stack()?.at(-1)).toBe('DictKeysSuggestion');
});

/**
 * Matches the fields that carry a state's code by the beginning of their names, since several
 * fields share these prefixes.
 */
const isState = /^codigo(TipoEstado|EstadoAtual)/;
/**
 * Shifts each code out of the range the app knows, for instance 3 to 43, and leaves the other
 * fields alone.
 */
const withOtherStates = rewritten((name, value) => (isState.test(name) ? Number(value) + 40 : value));

test('a deleted key can be registered again and is then listed as active', async () => {
  await enterAs('marina');
  await press(/^E-mail • Chave ativa/);
  await press('Excluir chave');
  await see('Excluir esta chave?');
  await press('Excluir chave');
  await signIt();
  // The directory is asked before entering again, because the next part is about a key that is
  // really gone.
  await waitFor(() => expect(ownerOf('marina@exemplo.com.br')).toBeUndefined());

  await enterAs('marina', 'DictAccountSelection');
  await chooseAccount();
  // The deleted address is offered as a suggestion, so it needn't be typed. As an e-mail address
  // it needs a code after the password, unlike a random key.
  await press(/^marina/);
  await press('Continuar');
  await signIt();
  await giveCode();
  await see('Chave Pix cadastrada');
  await enterAs('marina');
  await see(/^E-mail • Chave ativa/);
});

test("a company's key that is waiting for its code continues there, without a password or a second registration, even if an answer gets lost", async () => {
  const gateway = standBefore(bank);
  await enterAs('aurora', 'DictAccountSelection');
  await chooseAccount();
  await press('Nome fantasia');
  await press('Continuar');
  await press('Digitar outra chave');
  await see('Tipo de chave');
  // The capitals are deliberate: the waiting key is stored in lower case, and the typed address
  // has to be recognised as the same one.
  await typeEmail('Encomendas@Exemplo.com.br');
  await type('Código recebido', '998877'); // the one sent long ago
  await see(/não vale mais/);
  await press('Não recebi o código');
  await press('Enviar um novo código');
  // The code is accepted but the answer is lost, so the success message can only come from looking
  // at what became of the key.
  gateway.at(confirmPossession, lostAfter);
  await giveCode();
  await see('Chave Pix cadastrada');
  // No inclusion was sent at all, hence the waiting registration itself was completed rather than
  // replaced.
  expect(gateway.sent(includeKey)).toBe(0);
  expect(ownerOf('encomendas@exemplo.com.br')).toMatch(/^PADARIA/);
});

test("nobody can register somebody else's document, whatever kind of key it is called", async () => {
  // Only logs Marina in, because the requests below are sent directly, without the screens that
  // would offer her own document.
  await enterAs('marina');
  const body = {
    siglaSistemaResponsavelInclusao: 'QEL',
    codigoIdentificadorUnicoContaBancoCentralBrasil: bank.customers.otavio.mainHolder.document,
    codigoTipoInclusao: 1,
    codigoTipoOrigemCadastro: 1,
    indicadorExibirNomeFantasia: 'N',
    numeroVariacaoPoupanca: 0,
  };
  // The second round calls the same document an e-mail address. The bank has to judge the text
  // itself, as the kind comes from the sender.
  for (const value of ['CPF', 'EMAIL']) {
    const inclusion = { ...body, tipoChave: { value } } as unknown as Parameters<typeof includeKey>[0];
    await expect(includeKey(inclusion)).rejects.toThrow('O documento não é do titular da conta');
  }
});

test('a key gets another name, which payers see', async () => {
  await enterAs('aurora');
  await press(/^CNPJ • /);
  await press('Nome para quem paga');
  await press('Nome fantasia');
  await press('Alterar nome');
  await signIt('112233');
  await see('Nome alterado');
  // `ownerOf` reads what payers are shown, so the trade name has replaced the company name there
  // and not just in the list.
  expect(ownerOf('11222333000181')).toBe('PADARIA AURORA');
});

test('moving a key to the savings account shows it there, and what others have been asked for or have scheduled before arrives there too', async () => {
  const { marina, bento } = bank.customers;
  const savings = marina.accounts[1];
  // The payment is due in two days, so the key can be moved after scheduling and before the money
  // flows.
  const [key, soon] = ['12345678909', DateUtil.addDays(bank.clock.now(), 2)];
  const payee = personOfKey(bank, key);
  // A charge issued while the key still belongs to the current account. Its code must follow the
  // key later on.
  const code = codeOf(issue(bank, { payee: payee as Person, key, amount: 4321 }));
  const asked = { valor: '12,34', dataPagamento: DateUtil.format(soon, 'DDMMYYYY'), endToEndPix: 'E1', identificadorBacen: key };
  // Bento schedules 12,34 monthly without an end. `consult` comes first because `execute` needs
  // its token, and both run as Bento's user.
  bank.actAs(bento.users[0], () => {
    const { tokenPgr } = consult(bank, bento, bento.accounts[0], asked as PaymentBody, payee);
    const series = { dadosRecorrentePeriodicidade: RepetitionFrequency.MONTHLY, dadosRecorrentePrazo: ENDLESS };
    execute(bank, { endToEndPix: 'E1', tokenPgr, ...series });
  });

  await enterAs('marina');
  await press(/^CPF • /);
  await press('Conta corrente');
  await press('Poupança');
  await press('Confirmar');
  await signIt();
  await see('Conta alterada');
  // The first person comes from the key, the second from the charge's code, and both must now lead
  // to the savings account.
  expect([personOfKey(bank, key), personOfCode(bank, code)].map((person) => person?.account)).toEqual([savings, savings]);
  // Day 3 lies after the due date on day 2, so the first payment has arrived: 12,34 is 1234 in
  // cents.
  bank.clock.advance(3);
  expect(savings.entries.at(-1)).toMatchObject({ description: 'Pix recebido', amount: 1234 });

  // Without the key, the next monthly payment has no payee. Day 3 plus 40 is day 43, which
  // includes the second due date about a month after day 2 but not the third, hence exactly one
  // refusal.
  deleteKeysOf(bank, marina);
  bank.clock.advance(40);
  expect(bento.accounts[0].refused.filter(({ description }) => description === 'Pix enviado')).toHaveLength(1);
});

test('if the response to a deletion is lost, the directory tells that the key is deleted', async () => {
  // The bank deletes the key and then fails to say so. Reporting a failure would be wrong here,
  // and so would be asking for a second deletion.
  bank.misbehave(excludeKeyWithAuthentication, 'lost after acting');
  await enterAs('marina');
  await press(/^E-mail • /);
  await press('Excluir chave');
  await see('Excluir esta chave?');
  await press('Excluir chave');
  await signIt();
  await see('Chave excluída');
  await waitFor(() => expect(screen.queryByText(/^E-mail • /)).toBeNull());
  // The key's own screen has been left, since there is nothing more to do on it.
  expect(stack()).toEqual(['Start', 'DictKeyManagement']);
  // Payers can't find the key either, so the message on the screen matches the directory.
  await expect(consultIdentifier('marina@exemplo.com.br', PAYMENT_ORIGIN.KEY)).rejects.toThrow();
  // On a slow connection, customers may look for it among the deleted ones before the new list is there.
  pushScreen('DictExcludedKeys', { data: [] });
  await see(/^E-mail • Chave excluída/);
});

test("a registration that was left before the code goes on, even if the directory's code for that state is unknown", async () => {
  // Only the list is altered. The app can see that the key is there, but can't tell from the code
  // what it is waiting for.
  standBefore(bank).at(listClientKeys, withOtherStates);
  const register = async () => {
    await enterAs('marina', 'DictAccountSelection');
    await chooseAccount();
    await press('Celular');
    await press('Continuar');
    await signIt();
  };
  // Stops at the code and leaves. The second call then meets a key that is already registered and
  // unconfirmed, and it has to go on from there.
  await register();
  await see('Código recebido');
  await register();
  await see(/^Confira em Minhas chaves/);
  await press('Enviar código');
  await giveCode();
  await see('Chave Pix cadastrada');
  expect(ownerOf(PHONE)).toMatch(/^MARINA/);
});

/** Bento has a phone number as key, and Marina claims it. */
function claimPhone() {
  const { marina, bento } = bank.customers;
  // Both customers get a record with the same text. `openClaim` ties the two together and changes
  // their states.
  const add = ({ accounts }: typeof marina) => addKey(directoryOf(bank), accounts[0], PHONE, 'ACTIVE', new Date());
  const [donor, claimant] = [add(bento), add(marina)];
  openClaim(bank, { kind: 'POSSESSION', text: PHONE, donor, claimant });
  // Tests watch this record, because its `state` tells how the claim has ended.
  return claimant;
}

test("a customer claims another customer's key, who agrees", async () => {
  addKey(directoryOf(bank), bank.customers.bento.accounts[0], PHONE, 'ACTIVE', new Date());
  await enterAs('marina', 'DictAccountSelection');
  await chooseAccount();
  await press('Celular');
  await press('Continuar');
  await signIt();
  await giveCode();
  await press('Solicitar posse');
  await see('Posse reivindicada');
  // Claiming alone moves nothing: payers still reach Bento until he agrees.
  expect(ownerOf(PHONE)).toMatch(/^BENTO/);

  await enterAs('bento');
  await press(/Alguém reivindicou/);
  // Either number is accepted, because the claim has been running for a moment when the screen
  // counts the days.
  await see(/^O prazo termina em [67] dias/);
  await press('Liberar chave');
  await see('Passar a chave para outra pessoa?');
  await press('Liberar chave');
  await signIt();
  await see('Entendi');
  // Between the release and Marina's confirmation the number belongs to nobody.
  expect(ownerOf(PHONE)).toBeUndefined();

  await enterAs('marina');
  await press(/Falta confirmar a posse/);
  await press('Receber código');
  await giveCode();
  await see('Chave Pix cadastrada');
  expect(ownerOf(PHONE)).toMatch(/^MARINA/);
});

/** The directory has codes for the kinds of claims that we don't know. */
function hideKindsOfClaims() {
  // Unlike `withOtherStates`, this leaves the fields starting with `codigoEstadoAtual` readable,
  // so only part of the information is missing.
  const others = rewritten((name, value) => (/^codigoTipoEstado/.test(name) ? Number(value) + 40 : value));
  const gateway = standBefore(bank);
  // The list and the single key are both altered, otherwise one would give away what the other
  // hides.
  for (const operation of [listClientKeys, consultKeyBySequenceAndOwner]) gateway.at(operation, others);
}

test('a claim can be withdrawn even if its kind is unknown', async () => {
  const claimant = claimPhone();
  hideKindsOfClaims();
  await enterAs('marina');
  // The row has only a general wording for the claim, yet it must still lead to the button that
  // withdraws it.
  await press(/^Celular • Pedido em andamento/);
  await press('Cancelar pedido');
  await press('Sim, cancelar pedido');
  await see('Reivindicação cancelada');
  expect(claimant.state).toBe('REQUEST_WITHDRAWN');
});

test('a customer keeps a key that was to move to another institution', async () => {
  // Taken before the screens open, because the test watches this very record return to `ACTIVE`.
  // The sandbox starts with the request for this number already open.
  const moving = activeKey(bank, '+5561977665544') as Key;
  await enterAs('bento');
  await press(/97766-5544/);
  await press('Manter no Kov');
  await signIt();
  await see('Portabilidade cancelada');
  expect(moving.state).toBe('ACTIVE');
});

test('a released phone number is received with a code even if the kind of claim is unknown', async () => {
  // Grants the claim in the directory itself, so that the test starts where only Marina's code is
  // missing.
  endClaim(bank, claimPhone().claim as Claim, 'GRANTED');
  hideKindsOfClaims();
  await enterAs('marina');
  await press(/^Celular • Pedido em andamento/);
  await press('Concluir com código');
  await giveCode();
  await see('Chave Pix cadastrada');
  expect(ownerOf(PHONE)).toMatch(/^MARINA/);
});

test('without savings accounts, names and history, keys can still be registered and deleted', async () => {
  // These three only add to the screens: further accounts, suggested names and a key's past. Their
  // failure may be mentioned, but must not block the way.
  for (const operation of [getSavingAccounts, requestNamesOfClient, listarEstadosChavesContaTransacaoNegocio])
    bank.misbehave(operation, 'fail');
  await enterAs('marina', 'DictAccountSelection');
  await see(/^Não foi possível consultar as contas poupança/);
  await chooseAccount();
  await press('Chave aleatória');
  await press('Continuar');
  await signIt();
  await see('Chave Pix cadastrada');

  await enterAs('marina');
  await press(/^E-mail • /);
  await see('Falha ao carregar histórico.');
  await press('Excluir chave');
  // Reaching the question is enough to show that the missing history doesn't stand in the way of a
  // deletion.
  await see('Excluir esta chave?');
});

test('a holder keeps a claimed key with code and password', async () => {
  const claimant = claimPhone();
  await enterAs('bento');
  await press(/Alguém reivindicou/);
  await press('Manter chave');
  // Keeping the key takes both proofs, the code first and the password after it.
  await giveCode();
  await signIt();
  await see('Reivindicação cancelada');
  // Eight days are past the deadline, when an unanswered claim would be granted. The refusal has
  // to outlast it.
  bank.clock.advance(8);
  expect([claimant.state, ownerOf(PHONE)]).toEqual(['REQUEST_REFUSED', 'BENTO SIQUEIRA LIMA']);
});

test("going back from the question doesn't cancel a claim, only answering it does", async () => {
  const claimant = claimPhone();
  await enterAs('marina');
  await press(/Posse reivindicada/);
  await press('Cancelar pedido');
  await see('Cancelar a reivindicação?');
  // Escape closes the question like going back does. The claim must then be untouched, which the
  // state below confirms.
  fireEvent.keyDown(document.body, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByText('Cancelar a reivindicação?')).toBeNull());
  expect(claimant.state).toBe('POSSESSION_REQUESTED');

  await press('Cancelar pedido');
  await press('Sim, cancelar pedido');
  await press('Cadastrar outra chave');
  // The claim's own screens are gone from the stack, so going back from the new registration leads
  // to the list.
  await waitFor(() => expect(stack()).toEqual(['Start', 'DictKeyManagement', 'DictAccountSelection']));
  // After the withdrawal the number is an ordinary active key again, namely Bento's.
  expect([claimant.state, activeKey(bank, PHONE)?.state]).toEqual(['REQUEST_WITHDRAWN', 'ACTIVE']);
});

test('without an answer, a claimed key is lost, but one requested by another bank is kept, and both sides are told in time', async () => {
  const claimant = claimPhone();
  const moving = activeKey(bank, '+5561977665544') as Key;
  // Collects the titles about Pix keys for the two accounts concerned. They are sorted because the
  // order in which messages arrive doesn't matter here.
  const told = async () => {
    const all: Record<string, string>[] = JSON.parse(await sandbox.phone.KovRNNotificationManager.getMessages());
    return all
      .flatMap(({ conta, titulo }) => (/^(456789|331082)$/.test(conta) && / chave Pix/.test(titulo) ? titulo : []))
      .sort();
  };
  // On day 6 both requests are still open and both holders have been asked.
  bank.clock.advance(6);
  expect([claimant.state, moving.state]).toEqual(['POSSESSION_REQUESTED', 'PORTABILITY_CLAIM']);
  expect(await told()).toEqual(['Alguém quer ficar com sua chave Pix', 'Levar sua chave Pix para outro banco?']);
  // Day 8 is past the deadline, and silence has opposite effects: the claimed number goes to the
  // claimant, while the key wanted by another bank stays.
  bank.clock.advance(2);
  expect([claimant.state, moving.state]).toEqual(['POSSESSION_GRANTED', 'ACTIVE']);
  // Only the two later titles are expected, so the earlier questions must not be reported again.
  expect(await told()).toEqual(['Falta um passo para receber por sua chave Pix', 'Sua chave Pix passou a outra pessoa']);
});

test('a key is transferred from another bank, and another one to it', async () => {
  const address = 'marina.alves@exemplo.com.br';
  await enterAs('bento');
  await press(/Pediram a portabilidade/);
  await press('Liberar portabilidade');
  await press('Liberar chave');
  await signIt();
  await see('Entendi');
  // Once Bento has released it, the key leads to the other bank.
  expect(personOfKey(bank, '+5561977665544')?.bank).toBe('BANCO AURORA');

  // The parameter starts the registration as a transfer, so the account is followed directly by
  // the kinds of keys, without suggestions.
  await enterAs('marina', 'DictAccountSelection', { [FLUX_NAVIGATION_PARAM_NAME]: APPLICATION_FLUX_TYPE.PORTABILITY });
  await chooseAccount();
  await typeEmail(address);
  await signIt();
  await giveCode();
  await see('Banco Aurora');
  await press('Confirmar portabilidade');
  await see('Portabilidade solicitada');

  // Gives the other bank the time to agree. Only then does the list offer to conclude the
  // transfer.
  bank.clock.advance(2);
  await enterAs('marina');
  await press(/Falta concluir a portabilidade/);
  await press('Concluir portabilidade');
  await see('Chave Pix cadastrada');
  expect(personOfKey(bank, address)?.account).toBe(bank.customers.marina.accounts[0]);
});

test("a document registered as a key at another bank can be transferred, and the bank's name is shown", async () => {
  const { marina } = bank.customers;
  deleteKeysOf(bank, marina);
  // The entry keeps Marina's own name and document and changes just the bank. As the owner is the
  // same person, the screens offer a transfer instead of a claim.
  directoryOf(bank).elsewhere.set(marina.mainHolder.document, {
    ...marina.mainHolder,
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
  });
  await enterAs('marina', 'DictAccountSelection');
  await chooseAccount();
  await press('CPF');
  await press('Continuar');
  await signIt();
  await see('Banco Serra Azul');
  await press('Confirmar portabilidade');
  await see(/^O prazo termina em/);
});

test('the second holder of a joint account registers their own CPF, and payers see their name', async () => {
  const { bento } = bank.customers;
  // Acts as the second user, because the keys to clear are those that Clara would find when she
  // registers.
  bank.actAs(bento.users[1], () => deleteKeysOf(bank, bento));
  await enterAs('bento', 'DictAccountSelection', {}, 2);
  await chooseAccount();
  await press('CPF');
  await press('Continuar');
  await signIt();
  await see('Chave Pix cadastrada');
  // The name comes from the holder who registered the key, not from the first holder of the
  // account.
  expect(personOfKey(bank, '77711122268')).toMatchObject({ name: 'CLARA SIQUEIRA LIMA', document: '77711122268' });
});

test("if the bank doesn't say whose keys it lists, customers type their CPF", async () => {
  const { bento } = bank.customers;
  bank.actAs(bento.users[1], () => deleteKeysOf(bank, bento));
  // A success without any content: there is no error to show, but also no document that could be
  // suggested.
  standBefore(bank).at(listClientKeys, answering(200));
  await enterAs('bento', 'DictAccountSelection', {}, 2);
  await chooseAccount();
  await press('Digitar outra chave');
  await see('Tipo de chave');
  await press('CPF');
  await type('CPF', '77711122268');
  await press('Continuar');
  await signIt();
  await see('Chave Pix cadastrada');
  expect(ownerOf('77711122268')).toMatch(/^CLARA/);
});

test("a key can be transferred even if the other bank's name can't be loaded", async () => {
  // The lookup of the institution fails, so the transfer has to be confirmed without the name that
  // the other tests see.
  bank.misbehave(checkParticipationInstitute, 'fail');
  await enterAs('marina', 'DictAccountSelection', { [FLUX_NAVIGATION_PARAM_NAME]: APPLICATION_FLUX_TYPE.PORTABILITY });
  await chooseAccount();
  await typeEmail('marina.alves@exemplo.com.br');
  await signIt();
  await giveCode();
  await press('Confirmar portabilidade');
  await see('Portabilidade solicitada');
});

test('a failure isn\'t mistaken for "no keys", and after registering a first key the customer continues', async () => {
  deleteKeysOf(bank, bank.customers.marina);
  // The returned function ends the failure, so that the same screen can be tried again.
  const repair = bank.misbehave(getUserKeys, 'fail');
  await enterAs('marina', 'Charge');
  await see('Não foi possível carregar');
  // An unanswered question must not look like an empty list, or customers who have keys would be
  // urged to register one.
  expect(screen.queryByText(/é necessário ter uma chave Pix/)).toBeNull();

  repair();
  await press('Tentar de novo');
  await press('CADASTRAR');
  await chooseAccount();
  await press('CPF');
  await press('Continuar');
  await signIt();
  await pressLabel('Fechar');
  await see('Cobrar por 1 chave');
  // Closing the last screen of the registration uncovers the charge again, with nothing of the
  // registration left in between.
  expect(stack()).toEqual(['Start', 'Charge']);
});

test('customers whose keys the bank refuses to list can register one', async () => {
  deleteKeysOf(bank, bank.customers.marina);
  // A refusal is an answer, unlike a lost connection. That is why the list still offers the
  // registration and shows the bank's own words.
  standBefore(bank).at(listClientKeys, answering(422, { error: 'Cliente sem chaves' }));
  await enterAs('marina');
  await see('Cliente sem chaves');
  await press('Cadastrar chave');
  await chooseAccount();
  await see('Cliente sem chaves');
  // Without a list there is nothing to suggest, so typing the document is the way on.
  await press('Digitar outra chave');
  await press('CPF');
  await type('CPF', bank.customers.marina.mainHolder.document);
  await press('Continuar');
  await signIt();
  await see('Chave Pix cadastrada');
});

test("customers who don't want a key leave the screen that requires one", async () => {
  deleteKeysOf(bank, bank.customers.marina);
  await enterAs('marina', 'Charge');
  await press('AGORA NÃO');
  // The gate takes the whole screen off the stack instead of leaving an empty one behind.
  await waitFor(() => expect(stack()).toEqual(['Start']));
});
