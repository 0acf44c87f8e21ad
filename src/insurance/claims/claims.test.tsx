/*
 * Takes insurance claims from the report to the payment against a sandbox bank, partly through the
 * screens and partly by calling the operations directly. The usual path is a notice, then
 * documents 1 and 2, then two minutes on the sandbox's clock, after which the payment shows in the
 * account's balance. Balances, premiums and coverage amounts are in cents, but losses and expenses
 * in a notice are in reais, so a loss of 3,000 is paid as 300,000. Steps within a test share the
 * clock, the accounts and the policies, so their order matters.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { shift } from '@/core/date/shift';
import { pressBack } from '@/core/navigation';
import { objectOf } from '@/credit/rural/insurance/sandbox';
import { findItem } from '@/credit/rural/register/items/sandbox';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without } from '@/journeys/testing';
import { isRunning, noted, openAccount, type Policy } from '@/sandbox';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import { cancelInsurance, includeEndorsement, validateEndorsement } from '../endorsements/cancellation/operations';
import { getPolicyCard } from '../policies/operations';
import { issuePolicy, policiesOf } from '../policies/sandbox';
import { getTracking, listHistory, sendClaimCancellation } from '../requests/operations';
import { requestsOf, stateOf } from '../requests/sandbox';
import { enterInsurance, goOn, passMinutes, prepareInsurance } from '../testing';
import { filesOf, sendDocuments } from './documents';
import {
  type ClaimNotice,
  getBestContactTimes,
  getInspectionAddresses,
  getPropertyModels,
  getPropertyTypes,
  listClaimDocuments,
  listClaimEvents,
  sendClaimNotice,
  updateClaimDocument,
} from './operations';
import { askModel, askMore, askVisit } from './questions';
import { DocumentActionsEnum } from './records';

prepareInsurance();

/**
 * Has the same three fields as the files that `filesOf` builds, and no data URL prefix, so that a
 * picture can be compared with `toEqual` after it has gone to the insurer and come back.
 */
const PICTURE = { base64: 'iVBORw0KGgo=', type: 'image', mimetype: 'image/png' };

test('a lost crop is reported, its documents are sent again after a failure, and the insurer pays', async () => {
  const sebastiao = await enterInsurance('sebastiao', 'InsuranceClaim', { proposalId: 409_997, product: 'rural' });
  await press('Granizo e geada');
  await goOn();
  await press(/^Dia do ocorrido/);
  // The sandbox's today is the 12th, so the 13th is the first day that can't be chosen: damage
  // can't be reported before it has happened. The tests below count their dates from that same
  // day, 12/01/2027.
  const tomorrow = await screen.findByRole('button', { name: /^13/ });
  expect(tomorrow.getAttribute('aria-disabled')).toBe('true');
  await press('11');
  await press('Confirmar');
  await type('Como aconteceu', 'Granizo à noite');
  // The insurer's refusal has to appear as a message and leave the customer on the step with the
  // day, without opening the screen that would come next.
  gateway.at(listClaimEvents, answering(422, { error: 'Fora da vigência' }));
  await goOn();
  await see(/^Fora da vigência/);
  expect(screen.queryByText('ClaimEventScreen')).toBeNull();
  await press('OK');
  // Without an answer of its own, the operation is served by the sandbox again, so the next
  // attempt gets real events.
  gateway.at(listClaimEvents);
  // The policy itself is valid on the chosen day, but this one coverage is made to start now, on
  // the 12th, a day after the reported hail. That must be refused separately from a policy that
  // isn't valid. Clearing `starts` afterwards lets the same report go on.
  const [hail] = sebastiao.policies.find(({ id }) => id === 409_997)?.coverages ?? [];
  hail.starts = sandbox.bank.clock.now();
  await goOn();
  await see('O seguro não cobria isso nesse dia.');
  await press('OK');
  hail.starts = undefined;
  await goOn();
  await press(/^Tipo de bem/);
  await press('Lavoura de milho');
  await press(/^Tipo de dano/);
  await press('Perda total');
  await type(/^Valor estimado/, '20000000');
  await goOn();
  await press('Milho verão');
  await goOn();
  await press('Sacas');
  // 12,000 is above the limit of 9,999 and has to be refused with a hint to use kilos; 9,000 then
  // passes and comes back in the summary as "9.000 Sacas".
  await type('Sacas', '12000');
  await goOn();
  await see('Até 9.999 sacas. Se foram mais, informe em quilos.');
  await type('Sacas', '9000');
  await goOn();
  await press('Vento');
  // The insurer lists them in another order each time.
  const lsEnderecos = [{ titulo: 'Sede' }, { titulo: 'Lavoura' }];
  // `reverse` changes the array itself, so two calls in a row give opposite orders. A choice
  // remembered by its position in the list could then send "Sede" although the customer pressed
  // "Lavoura".
  gateway.at(getInspectionAddresses, (pass) => answering(200, { lsEnderecos: lsEnderecos.reverse() })(pass));
  await goOn();
  await press(/^Manhã/);
  await press('Lavoura');
  await goOn();
  await see('Como a seguradora fala com você?');
  await goOn();
  await see('9.000 Sacas');
  await press('Avisar sinistro');
  await press('Acompanhar pedido');
  // `toEqual` ignores fields that are undefined, and the answer above only had titles, so the
  // title is enough here. The key is `title` and not `titulo`, because the notice carries the
  // address as the app has converted it.
  expect(gateway.lastTo(sendClaimNotice).enderecoVistoria).toEqual({ title: 'Lavoura' });
  await see('Faltam documentos');

  // The document operations need both keys of the request: its id goes out as `sinistroId`, its
  // protocol as `numProtocolo`.
  const [{ protocol, id: requestId }] = requestsOf(sebastiao);
  const request = { type: 'SINISTRO' as const, protocol, requestId, proposalId: 409_997 };
  const list = async () => filesOf(await listClaimDocuments({ numProtocolo: protocol, sinistroId: requestId }));
  const wanted = { 1: PICTURE, 2: PICTURE };
  let count = 0;
  // The second upload, which is document 2, is answered with "ERRO" under status 200. It never
  // reaches the sandbox, so document 1 is stored there and document 2 isn't.
  gateway.at(updateClaimDocument, (pass) => (++count === 2 ? answering(200, { resultado: 'ERRO' })(pass) : pass()));
  await expect(sendDocuments(request, await list(), wanted)).rejects.toThrow('Envie de novo');
  // The list is read again before the second attempt. Document 1 now has its file there, so its
  // action is "none" and it is skipped; only document 2 goes out. That makes three uploads in
  // total: 1, 2 failed, 2 again. Sending everything again would make four.
  await sendDocuments(request, await list(), wanted);
  expect([count, (await list())[2]]).toEqual([3, PICTURE]);

  const [account] = sebastiao.accounts;
  const before = account.balance;
  // The insurer decides as the sandbox's clock moves on, so `before` has to be read ahead of this,
  // and the state and balance after it.
  passMinutes(2);
  expect([stateOf(requestsOf(sebastiao)[0]), account.balance - before]).toEqual(['PAGO', 12_000_000]);
});

test("questions of a type that we don't know are asked with their options", async () => {
  const about = { idPergunta: 1, texto: 'Qual?', tipo: 7 };
  const perguntas = [{ ...about, opcoes: [{ id: 5, texto: 'Esta' }] }, about];
  // The cast lets the test pass a draft with just the fields that matter here. Type 7 stands for a
  // type that the app has no case for: with options the question becomes a choice, without them a
  // text field, so that it can still be answered.
  const [{ questions }] = await askMore({ proposalId: 1, event: { idEvento: 1, nmEvento: '', perguntas } } as never);
  expect(questions.map(({ kind }) => kind)).toEqual(['choice', 'text']);
});

test('damage can be reported even if the insurer has no times for its call, and no models of what was damaged', async () => {
  gateway.at(getBestContactTimes, answering(422, { error: 'Fora do ar' }));
  // The list is null here, not absent. A default value in the destructuring would only replace
  // undefined, so `getPropertyModels` has to use `??` to turn this into an empty list.
  gateway.at(getPropertyModels, answering(200, { dados: { lsTipoBem: null } }));
  const draft = { proposalId: 410_000, product: 'vida', hasToken: true };
  await sandbox.logIn('marina');
  // The step is still returned, but with nothing to ask. An error or a missing step would keep the
  // customer from sending the claim.
  expect(await askModel(draft)).toMatchObject([{ questions: [] }]);
  expect(await askVisit(draft)).toMatchObject([{ questions: [] }]);
  // The address of the inspection is asked for only when goods are involved. The contact times
  // still fail here, so the address is the one question left.
  expect(await askVisit({ ...draft, involvesGoods: true })).toMatchObject([{ questions: [{ title: 'Onde será a vistoria' }] }]);
});

test('customers without an account prove theirs at another bank, and are told what the insurer has paid there', async () => {
  const rafael = await enterInsurance('rafael', 'InsuranceCentral', {});
  const coverages = [{ name: 'Invalidez por acidente', amount: 50_000 }];
  // The premium is paid by card because this customer has no account at this bank. That is also
  // why the claim later asks for an account to receive the money.
  const terms = { group: 'vida', plan: 'Completo', assistances: [], premiums: [1_000], payer: { card: rafael.cards[0] } };
  const { id: proposalId } = issuePolicy(sandbox.bank, rafael, { ...terms, coverages });
  await enterInsurance('rafael', 'InsuranceClaim', { proposalId, product: 'vida' });
  // If the lookup of goods fails, the customer gets the insurer's message and can continue from
  // the same step. The second answer has no list at all, which means no goods, so the form goes
  // straight on to the hospital and asks neither for a type of damage nor for an inspection
  // address.
  gateway.at(getPropertyTypes, answering(422, { error: 'Consulta de bens indisponível' }));
  await press('Invalidez por acidente');
  await goOn();
  await press(/^Dia do ocorrido/);
  await press('12');
  await press('Confirmar');
  await type('Como aconteceu', 'Caí da escada');
  await goOn();
  await see('Consulta de bens indisponível');
  await press(/^ok$/i);
  // Nothing was damaged.
  gateway.at(getPropertyTypes, answering(200, { dados: {} }));
  await goOn();
  await type('Hospital ou clínica', 'Santa Rita');
  await goOn();
  await press(/^Manhã/);
  await goOn();
  await see('Como a seguradora fala com você?');
  await goOn();
  await see('Conta para receber');
  await press('Avisar sinistro');
  await press('Acompanhar pedido');
  const [{ protocol, id }] = requestsOf(rafael);
  const documents = await listClaimDocuments({ numProtocolo: protocol, sinistroId: id });
  // This document is requested because the money goes to an account at another bank, whose
  // ownership the customer has to prove.
  expect(documents.map((each) => each.nmDocumento)).toContain('Comprovante da conta para receber');
  // Gives a picture for every document the insurer has listed, whatever their number, so that the
  // claim is complete and can be decided.
  const pictures = Object.fromEntries(documents.map(({ idDocumento }) => [idDocumento, PICTURE]));
  await sendDocuments({ type: 'SINISTRO', protocol, requestId: id, proposalId }, filesOf(documents), pictures);
  passMinutes(2);
  // With no balance here to compare, the payment is checked through the latest notification. The
  // coverage of 50,000 cents must read as R$ 500,00.
  const told = noted(sandbox.bank).at(-1);
  expect(told?.mensagem).toMatch('enviou R$ 500,00 para a conta');
  // Opens the history with the parameters that the notification itself carries, which proves that
  // pressing it would lead to this payment.
  await enterInsurance('rafael', 'InsuranceHistoryScreen', told?.opens);
  await see(/Pagamento de R\$ 500,00/);
});

test('only the insurance of a crop asks about that crop, not that of machines or of the farmer', async () => {
  const sebastiao = await enterInsurance('sebastiao', 'InsuranceCentral', {});
  const terms = { assistances: [], premiums: [1_000], payer: { account: sebastiao.accounts[0] } };
  const [cropInsurance, machineInsurance, lifeInsurance] = [51, 41, 61];
  // The three policies insure the same item and differ only in their code. The calls run at the
  // same time, but `Promise.all` keeps the order of the codes, so the rows below can be compared
  // by position.
  const asked = [cropInsurance, machineInsurance, lifeInsurance].map(async (code) => {
    const coverages = [{ name: 'Cobertura', amount: 100_000 }];
    const object = objectOf({ item: findItem(103) }, { code, name: 'Produtor' });
    const policy = issuePolicy(sandbox.bank, sebastiao, { ...terms, ...object, coverages });
    const [event] = await listClaimEvents({ propostaId: policy.id });
    const types = await getPropertyTypes({ nrProposta: policy.id, idEvento: event.idEvento });
    return [policy.plan, event.envolveSafra, types.map(({ typePropertyLabel }) => typePropertyLabel)];
  });
  // The crop's insurance alone has the crop in its plan's name, sets `envolveSafra` and offers the
  // crop as a type of goods. The machine's offers goods but no crop, and the farmer's offers no
  // goods at all.
  expect(await Promise.all(asked)).toEqual([
    ['Produtor, café arábica', true, ['Lavoura de café arábica']],
    ['Produtor', false, ['Máquina', 'Benfeitoria']],
    ['Produtor', false, []],
  ]);
});

/**
 * Goods for claims in which their exact kind doesn't matter. Tests add `valorPrejuizo`, the loss
 * in reais, which decides the payment.
 */
const BROKEN = { idTipoBem: 1, idModeloBem: 1, idTipoDano: 4 };

/**
 * Sends a notice without going through the screens. The insurer numbers events by the position of
 * the coverage in the policy, starting at 1, hence the `+ 1`; a name that the policy lacks would
 * give 0. `more` comes last so that it can replace the defaults, such as the empty answers.
 */
const report = (policy: Policy, event: string, data: string, more: Partial<ClaimNotice> = {}) =>
  sendClaimNotice({
    propostaId: policy.id,
    idEvento: policy.coverages.findIndex(({ name }) => name === event) + 1,
    ocorrencia: { data, relato: 'Foi assim' },
    respostas: [],
    melhorHorario: 'Manhã',
    contato: { telefone: '61999990000' },
    conta: {},
    possuiToken: false,
    ...more,
  });

/** Reports the event, and sends the documents for it. */
async function claim(...reported: Parameters<typeof report>) {
  // If the insurer refuses the notice, the error leaves `claim` here: no documents are sent and
  // the clock stays where it is.
  const { sinistroId, protocolo: numProtocolo } = await report(...reported);
  const acao = DocumentActionsEnum.ACTION_UPLOAD;
  for (const idDocumento of [1, 2])
    await updateClaimDocument({ sinistroId, numProtocolo, idDocumento, acao, conteudo: 'a', mimetype: 'image/png' });
  // Two minutes are enough for the insurer to decide once both documents are there, so callers can
  // read the balance right after `claim`.
  passMinutes(2);
}

test('all documents count as received once they are sent, even if the insurer lists them without their files', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [policy] = policiesOf(sandbox.bank, marina);
  const { sinistroId: requestId, protocolo: protocol } = await report(policy, 'Roubo e furto', '11/01/2027', {
    bem: { ...BROKEN, valorPrejuizo: 10 },
  });
  // From here on the insurer's list never contains files, so it can't tell what has been sent.
  // What is received has to come from `useReceived`, which `sendDocuments` fills after each
  // successful upload.
  gateway.at(listClaimDocuments, without('conteudo'));
  // There is no real picker in the test, so it hands over the picture at once, as if the customer
  // had chosen it.
  vi.spyOn(KovDocumentSelector.prototype, 'beginPicker').mockImplementation((_, keep) =>
    keep(PICTURE.base64, PICTURE.type, PICTURE.mimetype),
  );
  const request = { type: 'SINISTRO', protocol, requestId, proposalId: policy.id };
  await enterInsurance('marina', 'RequestTrackingScreen', request);
  await press('Enviar documentos');
  await press(/^Documento com foto/);
  await press('Enviar documentos');
  await waitFor(() => expect(gateway.sent(updateClaimDocument)).toBe(1));
  await see('Já recebidos: Documento com foto Falta enviar: Boletim de ocorrência');
  await press(/^Entendi$/i);
  // Leaving the screen drops its own state. The store belongs to the session and keeps document 1,
  // so the customer only has to add the police report.
  pressBack();
  await seeScreen('RequestTrackingScreen');
  await press('Enviar documentos');
  await press(/^Boletim de ocorrência/);
  await press('Enviar documentos');
  await see(/^A seguradora recebeu os documentos/);
  // One upload for each document. A third would mean that the photo was sent again after coming
  // back.
  expect(gateway.sent(updateClaimDocument)).toBe(2);
});

test('customers get what their coverage promises: what they have spent, or the whole amount, but nothing for their own death', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const coverages = ['Morte por acidente', 'Invalidez por acidente', 'Despesas médicas'].map((name) => ({
    name,
    amount: 50_000,
  }));
  const terms = { group: 'vida', plan: 'Completo', assistances: [], premiums: [1_000], payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, coverages });
  const before = account.balance;
  // Measures a single claim by the difference in balance, so calls have to be awaited one after
  // the other; claims running side by side would count each other's payments.
  const paidFor = async (event: string, more?: Partial<ClaimNotice>) => {
    const paidBefore = account.balance;
    await claim(policy, event, '12/01/2027', more);
    return account.balance - paidBefore;
  };
  // The claim is accepted but pays nothing to this account, since the account's owner is the one
  // who is reported dead.
  expect(await paidFor('Morte por acidente')).toBe(0);
  expect(await paidFor('Invalidez por acidente')).toBe(50_000);
  // Medical costs are repaid as spent, so the notice is refused without the answer to question 6.
  // With the answer "120.5" in reais, the insurer pays 12,050 cents and not the insured 50,000.
  await expect(paidFor('Despesas médicas')).rejects.toThrow('Informe quanto você já gastou');
  expect(await paidFor('Despesas médicas', { respostas: [{ idPergunta: 6, resposta: ['120.5'] }] })).toBe(12_050);
  // 0 + 50,000 + 12,050. The refused report must not have moved any money either.
  expect(account.balance - before).toBe(62_050);
});

test('whoever was robbed proves it with the police report instead of a photo, and names only what that coverage insures', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const coverages = ['Roubo de eletrônicos', 'Saque sob ameaça'].map((name) => ({ name, amount: 100_000 }));
  const terms = { group: 'itensPessoais', plan: 'Completo', assistances: [], premiums: [1_000], payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, coverages });
  // The ids 1 and 2 are the positions of the two coverages. Theft of electronics offers just that
  // kind of goods, while money taken under threat is no object, so its list is empty.
  const types = await Promise.all([1, 2].map((idEvento) => getPropertyTypes({ nrProposta: policy.id, idEvento })));
  expect(types.map((each) => each.map(({ typePropertyLabel }) => typePropertyLabel))).toEqual([['Eletrônico portátil'], []]);
  const { balance } = account;
  const stolen = { bem: { idTipoBem: types[0][0].typePropertyId, idModeloBem: 1, idTipoDano: 4, valorPrejuizo: 800 } };
  await claim(policy, 'Roubo de eletrônicos', '12/01/2027', stolen);
  await claim(policy, 'Saque sob ameaça', '12/01/2027', { respostas: [{ idPergunta: 6, resposta: ['300'] }] });
  // The first claim pays the loss of 800 reais, the second the 300 reais given as an answer:
  // 80,000 + 30,000 cents. Both stay below the 100,000 of their coverage.
  expect(account.balance - balance).toBe(110_000);
  for (const { id, protocol } of requestsOf(marina)) {
    // The second document is the one that proves the event; for robbery it has to be the police
    // report in both claims.
    const [, proof] = await listClaimDocuments({ sinistroId: id, numProtocolo: protocol });
    expect(proof.nmDocumento).toBe('Boletim de ocorrência');
  }
});

test('customers pay the deductible of their policy themselves, unless everything is lost', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const coverages = [{ name: 'Colisão', amount: 1_000_000, deductible: 50_000 }];
  const terms = { group: 'auto', plan: 'Leve', assistances: [], premiums: [1_000], payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, coverages });
  const paidFor = async (valorPrejuizo: number) => {
    const { balance } = account;
    await claim(policy, 'Colisão', '12/01/2027', { bem: { ...BROKEN, valorPrejuizo } });
    return account.balance - balance;
  };
  // The deductible is 50,000. A loss of 40,000 stays below it and pays nothing; a loss of 300,000
  // pays 250,000. The array's elements are evaluated in order, so the second claim starts after
  // the first is settled.
  expect([await paidFor(400), await paidFor(3_000)]).toEqual([0, 250_000]);
  await enterInsurance('marina', 'InsuranceHistoryScreen', { proposalId: policy.id, product: 'auto' });
  // Customers must be able to see why they got less or nothing, so both the claim without payment
  // and the reduced one mention the deductible.
  await see(/O prejuízo não passou da franquia de R\$\s500,00$/);
  await see(/Pagamento de R\$\s2\.500,00, já sem a franquia de R\$\s500,00$/);
  // This is more than what is left of the insured amount, but not everything.
  expect([await paidFor(7_600), await paidFor(20_000)]).toEqual([710_000, 40_000]);
  // Somebody else's policy with the same coverages is still worth the whole amount.
  const { dalva } = sandbox.bank.customers;
  const next = issuePolicy(sandbox.bank, dalva, { ...terms, coverages, payer: { account: dalva.accounts[0] } });
  // Both policies were issued from the same `coverages` array. If the payments were recorded on
  // those shared objects, this new policy would start with a part already used up.
  expect(next.coverages[0].paidOut).toBeUndefined();
});

test('after a renewal, customers can still report what happened before it', async () => {
  const { marina } = sandbox.bank.customers;
  const [account] = marina.accounts;
  const [former] = policiesOf(sandbox.bank, marina);
  // The new policy starts at the moment the former one ends, so there is no gap and any day
  // belongs to one of the two.
  const { group, plan, coverages, ends: starts } = former;
  const terms = { group, plan, coverages: coverages.map((each) => ({ ...each })), assistances: [], premiums: [1_000], starts };
  const next = issuePolicy(sandbox.bank, marina, { ...terms, payer: { account }, renews: former });
  await sandbox.logIn('marina');
  await claim(former, 'Incêndio e explosão', '11/01/2027', { bem: { ...BROKEN, valorPrejuizo: 10 } });
  // Twelve days in minutes, which brings the clock to the 24th, so that the 20th is in the past
  // when it is reported.
  passMinutes(12 * 24 * 60);
  await sandbox.logIn('marina');
  const before = account.balance;
  // The claim is reported on the new policy, but its day lies within the former one's term. The
  // insurer has to find the policy that was valid then: the 300,000 count against `former`, and
  // `next` keeps its full coverage.
  await claim(next, 'Roubo e furto', '20/01/2027', { bem: { ...BROKEN, valorPrejuizo: 3_000 } });
  expect(account.balance - before).toBe(300_000);
  expect([former, next].map((each) => each.coverages[1].paidOut)).toEqual([300_000, undefined]);
  // The history of the new policy includes the claims of the one it renews, the latest first, so
  // nothing disappears for the customer at the renewal.
  const { historico } = await listHistory({ propostaId: next.id });
  expect(historico?.map(({ titulo }) => titulo)).toEqual(['Roubo e furto', 'Incêndio e explosão']);
});

test('after a policy has ended, customers can still report what happened before, and follow it', async () => {
  const { marina } = sandbox.bank.customers;
  const [policy] = policiesOf(sandbox.bank, marina);
  // Forty days lead to 21/02/2027, after the end of this policy. The day of the damage decides
  // whether it was insured, not the day of the report: 15/02 is refused and 12/01 is paid.
  passMinutes(40 * 24 * 60);
  await enterInsurance('marina', 'InsuranceCentral', {});
  await press(/Terminou em/);
  await see('Avisar sinistro');
  expect(screen.queryByText('Renovar seguro')).toBeNull();
  const [account] = marina.accounts;
  const before = account.balance;
  const stolen = { bem: { ...BROKEN, valorPrejuizo: 3_000 } };
  await expect(report(policy, 'Roubo e furto', '15/02/2027', stolen)).rejects.toThrow('só valeu até');
  await claim(policy, 'Roubo e furto', '12/01/2027', stolen);
  expect(account.balance - before).toBe(300_000);
  // One entry, for the accepted claim. The refused report leaves nothing in the history.
  expect((await listHistory({ propostaId: policy.id })).historico).toHaveLength(1);
});

test('after a policy has ended for a missing premium, customers can still report what happened before', async () => {
  const { teresa } = sandbox.bank.customers;
  await sandbox.logIn('teresa');
  const account = openAccount({ owner: teresa, branch: '1234-5', number: '90001-1' });
  // The deposit equals one of the twelve premiums, so there is nothing left for the next ones.
  // Within the 70 days that follow, the policy lapses.
  sandbox.bank.move({ to: account, amount: 1_000, description: 'Depósito' });
  const coverages = [{ name: 'Invalidez por acidente', amount: 50_000 }];
  const terms = { group: 'vida', plan: 'Leve', coverages, assistances: [], premiums: Array(12).fill(1_000), payer: { account } };
  const policy = issuePolicy(sandbox.bank, teresa, terms);
  passMinutes(70 * 24 * 60);
  expect(policy.lapsedOn).toBeDefined();
  // 15/01 is three days after the policy was issued and before it lapsed, so the damage was still
  // insured.
  await claim(policy, 'Invalidez por acidente', '15/01/2027');
  expect(policy.coverages[0].paidOut).toBe(50_000);
});

test('whoever has cancelled a policy can still report what happened before, unless all of the premium has come back', async () => {
  const { marina } = sandbox.bank.customers;
  const [account] = marina.accounts;
  await sandbox.logIn('marina');
  const coverages = [{ name: 'Invalidez por acidente', amount: 50_000 }];
  const terms = { group: 'vida', plan: 'Leve', coverages, assistances: [], premiums: [12_000], payer: { account } };
  // Issues a policy, lets the days pass and cancels it. Each call moves the shared clock on, so
  // the second policy starts where the first call ended.
  const cancelAfter = (days: number) => {
    const policy = issuePolicy(sandbox.bank, marina, terms);
    passMinutes(days * 24 * 60);
    sandbox.bank.cancelPolicy(policy);
    return policy;
  };
  // Issued on the 12th and cancelled on the 17th, this policy had its whole premium returned. It
  // then counts as never having insured anything, so even a day within those five is refused.
  await expect(report(cancelAfter(5), 'Invalidez por acidente', '12/01/2027')).rejects.toThrow('já terminou');
  // This policy runs from 17/01 to 16/02/2027. 20/02 lies after the cancellation and is refused,
  // 20/01 lies within it and is paid, because the insurer has kept a part of the premium.
  const policy = cancelAfter(30);
  await expect(report(policy, 'Invalidez por acidente', '20/02/2027')).rejects.toThrow('só valeu até');
  await claim(policy, 'Invalidez por acidente', '20/01/2027');
  expect(policy.coverages[0].paidOut).toBe(50_000);
});

test('whoever has died is no longer insured, so nobody pays for that', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const coverages = ['Morte', 'Invalidez por acidente'].map((name) => ({ name, amount: 50_000 }));
  const terms = { group: 'vida', plan: 'Leve', coverages, assistances: [], premiums: Array(12).fill(1_000), payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, terms);
  await claim(policy, 'Morte', '12/01/2027');
  passMinutes(70 * 24 * 60);
  // Twelve premiums were agreed, and a living customer would owe further ones within 70 days. A
  // single entry shows that charging stopped with the reported death.
  expect(account.entries.filter(({ description }) => description === 'Seguro de vida')).toHaveLength(1);
});

test('an insurance with an open claim can only be cancelled after the claim, so that nobody gets both sums', async () => {
  const { marina } = sandbox.bank.customers;
  const [account] = marina.accounts;
  const coverages = [{ name: 'Invalidez por acidente', amount: 50_000 }];
  const terms = { group: 'vida', plan: 'Completo', assistances: [], premiums: [1_000], payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, coverages });
  await sandbox.logIn('marina');
  // Uses `report` and not `claim`: without documents and without time passing, the claim stays
  // open.
  const { sinistroId, protocolo: numProtocolo } = await report(policy, 'Invalidez por acidente', '12/01/2027');
  const cancelled = { proposalId: policy.id, product: 'vida', version: 'v1', motivo: 1 };
  const change = { proposalId: policy.id, code: 'CANCELAMENTO' };
  const before = account.balance;
  // The check made beforehand and both ways of cancelling have to agree. If one of them let the
  // customer through, the premium would be returned while the insurance could still pay.
  expect(await validateEndorsement({ proposalId: policy.id })).toMatchObject({ endorsementValid: false });
  await expect(cancelInsurance(cancelled, '11223344')).rejects.toThrow('ainda analisa um sinistro');
  await expect(includeEndorsement(change)).rejects.toThrow('ainda analisa um sinistro');
  expect(account.balance).toBe(before);

  // Once the claim is withdrawn, the same change that was refused goes through and returns the
  // only premium, 1,000.
  await sendClaimCancellation({ numProtocolo, sinistroId, propostaId: policy.id });
  await includeEndorsement(change);
  expect(account.balance).toBe(before + 1_000);
});

test('after the insurer has paid for the whole car, its insurance ends, also that for the next year; the payment lacks the premiums to come', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const coverages = [
    { name: 'Colisão', amount: 1_000_000, isForAll: true },
    { name: 'Danos a terceiros', amount: 500_000 },
  ];
  const terms = { group: 'auto', plan: 'Leve', assistances: [], premiums: [1_000, 1_000, 1_000], payer: { account } };
  // `insures` names the car. Both policies carry the same value, which ties the second one to the
  // first when the car is gone.
  const car = { ...terms, coverages, insures: ['9KVBR10A0PK004821'] };
  const policy = issuePolicy(sandbox.bank, marina, { ...car, ends: shift(sandbox.bank.clock.now(), 20, 'd') });
  // Read before the second policy is issued, so whatever that one costs is part of the difference
  // and has to be zero in the end.
  const before = account.balance;
  issuePolicy(sandbox.bank, marina, car);
  await claim(policy, 'Colisão', '12/01/2027', { bem: { ...BROKEN, valorPrejuizo: 10_000 } });
  // The loss of 10,000 reais is the whole insured amount. Two of the three premiums are still to
  // come, so 2,000 are taken off, which the policy's card shows as R$ 20,00.
  expect(account.balance - before).toBe(1_000_000 - 2_000);
  const { infos } = await getPolicyCard({ id: policy.id });
  expect(infos).toContainEqual({ title: 'Parcelas descontadas da indenização', description: 'R$ 20,00' });
  // The used-up coverage can't be reported any more. Damage to others from before the end still
  // can, as its own amount is untouched.
  expect((await listClaimEvents({ propostaId: policy.id })).map(({ nmEvento }) => nmEvento)).toEqual(['Danos a terceiros']);
  passMinutes(70 * 24 * 60);
  // Six premiums were agreed, three for each policy, but after 70 days only two have been charged:
  // both policies have stopped.
  expect(account.entries.filter(({ description }) => description === 'Seguro auto')).toHaveLength(2);
});

test('for a stolen car the insurer pays the insured amount, not what the customer thinks it was worth; other damage is paid as usual', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const coverages = [
    { name: 'Colisão, incêndio e roubo', amount: 6_000_000, deductible: 300_000, isForAll: true },
    { name: 'Danos corporais a terceiros', amount: 5_000_000 },
    { name: 'Vidros e faróis', amount: 300_000, deductible: 25_000 },
  ];
  const terms = { group: 'auto', plan: 'Pleno', assistances: [], premiums: [1_000], payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, coverages });
  const events = await listClaimEvents({ propostaId: policy.id });
  // One list of goods for each event, in the order of the coverages; the third, for the glass,
  // isn't looked at. Damage to people involves no goods, so its list is empty.
  const [[car], people] = await Promise.all(events.map(({ idEvento }) => getPropertyTypes({ nrProposta: policy.id, idEvento })));
  expect([car.typePropertyLabel, people]).toEqual(['Veículo', []]);

  const paidFor = async (event: string, more: Partial<ClaimNotice>) => {
    const { balance } = account;
    await claim(policy, event, '12/01/2027', more);
    return account.balance - balance;
  };
  const [glass, whole] = [2, 3].map((idModeloBem) => ({ idTipoBem: car.typePropertyId, idModeloBem }));
  // The loss of 90,000 less this coverage's own deductible of 25,000. The coverage for people
  // below has none, so its 80,000 are paid in full.
  expect(await paidFor('Vidros e faróis', { bem: { ...glass, idTipoDano: 1, valorPrejuizo: 900 } })).toBe(65_000);
  const spent = { respostas: [{ idPergunta: 6, resposta: ['800'] }] };
  expect(await paidFor('Danos corporais a terceiros', spent)).toBe(80_000);
  const stolen = { bem: { ...whole, idTipoDano: 4, valorPrejuizo: 50_000 } };
  // The customer names a loss of 5,000,000, but the car is gone, so the insured 6,000,000 are
  // paid, without taking off the deductible of 300,000.
  expect(await paidFor('Colisão, incêndio e roubo', stolen)).toBe(6_000_000);
  const isInspected = ({ steps }: { steps: { tipo: string }[] }) => steps.some(({ tipo }) => tipo === 'inspected');
  // In the order of the reports: the broken glass can be looked at, while injured people and a
  // stolen car leave nothing to inspect.
  expect(requestsOf(marina).map(isInspected)).toEqual([true, false, false]);
  expect(policiesOf(sandbox.bank, marina)).not.toContain(policy);

  // The app can't follow claims about cars, so there is nothing behind those that are paid.
  await enterInsurance('marina', 'InsuranceHistoryScreen', { proposalId: policy.id, product: 'auto' });
  await see(/Pagamento de R\$ 650,00/);
  expect(screen.queryByRole('button', { name: /^Vidros e faróis/ })).toBeNull();
});

test('the insurer repays the whole loan, and its premiums to come are neither charged nor taken off', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const [account] = marina.accounts;
  const [loan] = marina.loans;
  // The insured amount is what the loan comes to, and `protects` links the policy to the loan, so
  // that the payment goes there.
  const coverages = [{ name: 'Morte ou invalidez', amount: loan.total }];
  const terms = { group: 'credito', plan: 'Teste', assistances: [], premiums: [1_000, 1_000, 1_000], payer: { account } };
  const policy = issuePolicy(sandbox.bank, marina, { ...terms, coverages, protects: loan });
  const before = account.balance;
  await claim(policy, 'Morte ou invalidez', '12/01/2027');
  // The loan is closed, yet the balance is the same as before the claim: the money never passes
  // through the account, and the two premiums still open aren't taken from it.
  expect([isRunning(loan), account.balance]).toEqual([false, before]);
  const [{ protocol, id: requestId }] = requestsOf(marina);
  const { steps } = await getTracking({ type: 'SINISTRO', protocol, requestId, proposalId: policy.id });
  expect(steps.at(-1)?.titulo).toBe('Pagamento da indenização');
});

test('a company that has lost money and not things is asked for the sum and for what proves it', async () => {
  const aurora = await sandbox.logIn('aurora');
  const [account] = aurora.accounts;
  const claims = [
    { group: 'empresarial', coverage: 'Lucros cessantes', proof: 'Demonstrativo de faturamento' },
    { group: 'cartaoProtegido', coverage: 'Compras e saques depois de roubo ou perda', proof: 'Boletim de ocorrência' },
  ];
  for (const { group, coverage, proof } of claims) {
    const terms = { group, plan: 'Teste', assistances: [], premiums: [1_000], payer: { account } };
    const policy = issuePolicy(sandbox.bank, aurora, { ...terms, coverages: [{ name: coverage, amount: 100_000 }] });
    // An empty list of goods makes the claim one about a sum of money. That sum comes from
    // question 6: 300 reais are paid as 30,000 cents.
    expect(await getPropertyTypes({ nrProposta: policy.id, idEvento: 1 })).toEqual([]);
    const { balance } = account;
    await claim(policy, coverage, '12/01/2027', { respostas: [{ idPergunta: 6, resposta: ['300'] }] });
    expect(account.balance - balance).toBe(30_000);
    // New requests are added at the end, so the last one belongs to the claim just made. The
    // fallbacks here and below satisfy the types; after a claim there is a request.
    const { id, protocol } = requestsOf(aurora).at(-1) ?? {};
    const papers = await listClaimDocuments({ sinistroId: id ?? 0, numProtocolo: protocol ?? '' });
    expect(papers.map(({ nmDocumento }) => nmDocumento)).toContain(proof);
  }
});
