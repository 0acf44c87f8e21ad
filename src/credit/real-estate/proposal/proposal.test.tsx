import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { prepareStage, press, routes, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, type Gateway, standBefore, without } from '@/journeys/testing';
import { noted, quote, startSandbox, writeMoney } from '@/sandbox';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import '@/ui-kit/register';
import { includeCreditAnalysis } from '../analysis/operations';
import { faseList, stateList } from '../constants';
import { uploadDocument } from '../documents/operations';
import { getSimulationValues } from '../hiring/operations';
import { listProposals } from '../operations';
import { getProperty, registerProperty } from '../property/operations';
import { updateOf } from '../proponents/attorney';
import { getProponentsList, includeProponent, updateProponent } from '../proponents/operations';
import { createProposal, findProposal, keepSimulation, setPhase, termsFor, termsOf } from '../register/sandbox';
import { findConditions, sendProposal } from '../sending/operations';
import { screenOfAnalysis } from './openPhase';
import { cancelProposal, findCreditLimitState } from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

const enter = (screenName: string, params: object = { proposalNumber: '6912', simulation: '49871' }) =>
  enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('marina'), screenName, params);
/** The bank carries out the request, but its answer gets lost. */
const losesAnswer: Gateway = async (pass) => {
  await pass();
  return answering(504)(pass);
};
async function saveProperty() {
  await type('Nome do contato', 'Rui Prado');
  await type('Celular do contato', '61988887777');
  await press('Confirmar contato');
  await press('Salvar dados do imóvel');
}
const sample = () => findProposal(sandbox.bank.customers.marina, 6912);
const { HIRING: _, ...OTHER_PHASES } = faseList;
const completeAll = () => {
  for (const phase of Object.values(OTHER_PHASES)) setPhase(sample(), phase, stateList.COMPLETED);
};

test.each([
  [stateList.NOT_STARTED, { screen: 'HiringCreditAnalysis' }],
  [stateList.PENDING, { screen: 'HiringCreditAnalysis' }],
  [stateList.COMPLETED, { screen: 'AnalysisResult', status: 'aprovado' }],
  [stateList.REJECTED, { screen: 'AnalysisResult', status: 'reprovado' }],
  [stateList.IN_ANALYSIS, { screen: 'AnalysisResult', status: 'aguardando' }],
])('a credit analysis with the status %i opens %j', (state, screenAndStatus) => {
  expect(screenOfAnalysis(state)).toEqual(screenAndStatus);
});

test('an analysis without a status is an error, never an approval', () => {
  expect(() => screenOfAnalysis(0)).toThrow();
});

const stored = { cpf: '52998224725', email: 'a@b.com', phone: '(61) 99999-8888' };
test.each([
  ['the stored one', { hasAttorney: true, attorneyCPF: '11144477735', attorneyConfirmed: true }, '11144477735'],
  ['one just typed', { hasAttorney: true, attorneyCPF: '111.444.777-35', attorneyConfirmed: false }, '11144477735'],
  ['none when it is switched off', { hasAttorney: false, attorneyCPF: '11144477735', attorneyConfirmed: true }, ''],
])('the saved attorney: %s', (_, attorney, cpfProcurador) => {
  expect(updateOf('1', stored, attorney)).toMatchObject({
    cpfProcurador,
    possuiProcurador: attorney.hasAttorney,
    telefone: '61999998888',
  });
  // An address that the bank hasn't told must not be replaced by an empty one.
  expect(updateOf('1', { ...stored, email: '' }, attorney).email).toBeUndefined();
});

test.each([
  ['loses its answer', losesAnswer],
  ["doesn't tell its number", without('numeroProposta')],
])('the contact for a new proposal is kept on the way, and only one is created if the bank %s', async (_, bankAnswers) => {
  await enter('OmniProposalPhases', { simulation: '49871' });
  await press('Documentos');
  await see(/Comece pelos dados do imóvel/);
  await press(/^ok$/i);
  await press('Imóvel');
  await press('Confirmar contato');
  await see('Nome não pode ser nulo');
  await see('O número não é válido');
  await type('Nome do contato', 'Rui Prado');
  KovNavigation.navigation?.goBack();
  await waitFor(() => expect(routes()).toHaveLength(1));
  await press('Imóvel');
  await type('Celular do contato', '61988887777');
  await press('Confirmar contato');
  await see('(61) 98888-7777');
  expect(gateway.sent(registerProperty)).toBe(0);
  gateway.at(registerProperty, bankAnswers);
  await press('Salvar dados do imóvel');
  await see('Proposta 7001');
  await see('Concluída');
  expect(gateway.sent(registerProperty)).toBe(1);
  // Otherwise, going back would lead to the phases without a number, where a second proposal could be started.
  expect(routes()).toHaveLength(1);
});

test('customers whose first proposal gets no answer are led to it, even if the bank refused to list proposals before there was one', async () => {
  const simulation = keepSimulation(sandbox.bank, sandbox.bank.customers.bento, sample().simulation).number;
  const refuses = answering(422, { error: 'Nenhuma proposta encontrada' });
  gateway.at(listProposals, (pass) => (gateway.sent(registerProperty) > 0 ? pass() : refuses(pass)));
  gateway.at(registerProperty, losesAnswer);
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('bento'), 'ProposalPhases', { simulation: String(simulation) });
  await press('Imóvel');
  await saveProperty();
  await see(/^Ainda não sabemos/);
  await press(/^ok$/i);
  await see('Proposta 7001');
});

test.each([
  [
    'refused',
    (number: number) => setPhase(findProposal(sandbox.bank.customers.marina, number), faseList.DPS, stateList.REJECTED),
  ],
  [
    'contracted',
    (number: number) => Object.assign(findProposal(sandbox.bank.customers.marina, number), { ending: 'contracted' }),
  ],
])('the simulation for a proposal that is %s starts a new one', async (_, end) => {
  end(6912);
  await enter('HiringHome', { simulation: '49871' });
  await press('Preencher proposta');
  await press('Imóvel');
  await saveProperty();
  await see('Proposta 7001');
  end(7001);
  await renewAnswers();
  KovNavigation.navigation?.goBack();
  await press('Preencher proposta');
  await see('Preencha sua proposta');
});

test('a proposal can be started and continued even if the bank refuses to tell what only helps', async () => {
  for (const { path } of [listProposals, getProperty, findCreditLimitState])
    gateway.at({ path }, answering(422, { error: 'Nada encontrado' }));
  await enter('HiringHome', { simulation: '49871' });
  await see('Nada encontrado');
  await press('Preencher proposta');
  for (const loads of [false, true]) {
    await press('Imóvel');
    if (loads) await see(/Não foi possível consultar/);
    await saveProperty();
    await see('Proposta 7001');
  }
  await press('Análise de crédito');
  await see('Avançar');
});

test('the states of the phases count if the bank has codes and words of its own for the credit and the proposal', async () => {
  completeAll();
  gateway.at(findCreditLimitState, answering(200, { codigoEstadoLimiteCredito: 2 }));
  await enter('ProposalPhases');
  await press('Análise de crédito');
  await see('Crédito aprovado');
  await press('Voltar à proposta');
  sample().phases[faseList.HIRING] = stateList.COMPLETED;
  gateway.at(listProposals, answering(200, { listaPropostas: [{ numeroProposta: 6912, situacao: 'Formalização' }] }));
  await renewAnswers();
  await see('Proposta enviada');
  sample().phases[faseList.HIRING] = stateList.REJECTED;
  await renewAnswers();
  await see('Não aprovada');
  await see('Fazer nova simulação');
});

test("no second proposal can be started because the first one couldn't be loaded", async () => {
  gateway.at(listProposals, answering(503, { error: 'Serviço indisponível' }));
  await enter('HiringHome', { simulation: '49871' });
  await see(/suas propostas agora. Serviço indisponível$/);
  expect(screen.queryByText('Preencher proposta')).toBeNull();
});

test('while other phases are open, the customer can complete them even if the last one is already waiting', async () => {
  sample().phases[faseList.HIRING] = stateList.WAITING;
  await enter('ProposalPhases');
  await press('Documentos');
  await see('Matrícula do imóvel');
});

test('a cancelled proposal is shown as cancelled even if the response is lost', async () => {
  gateway.at(cancelProposal, losesAnswer);
  await enter('ProposalPhases');
  await press('Cancelar proposta');
  await press('Sim');
  await see('Cancelada');
});

test('a contact without a phone number has to be completed before it can be saved', async () => {
  gateway.at(getProperty, answering(200, { contactName: 'Rui Prado' }));
  await enter('PropertyContactForm');
  await press('Confirmar contato');
  await see('O número não é válido');
});

const sentAnalysis = () => {
  const sent = vi.mocked(sandbox.bank.handle).mock.calls.findLast(([{ url }]) => url.endsWith(includeCreditAnalysis.path));
  return JSON.parse(sent?.[0].text ?? '');
};

test('the credit analysis gets the expenses in reais', async () => {
  await enter('CreditDataDetails', { confirmData: { proposalNumber: '6912', simulation: '49871', term: 240 } });
  await press('28');
  await press('Informar despesas mensais');
  await type('Despesas por mês', '150050');
  await press('Confirmar');
  await see('Análise pedida');
  expect(sentAnalysis()).toMatchObject({ addExpenses: true, expenses: 1500.5 });
});

test('the credit analysis needs a day, and gets neither the expenses nor the other loans that the customer has taken back', async () => {
  await enter('CreditDataDetails', { confirmData: { proposalNumber: '6912', simulation: '49871', term: 240 } });
  await press('Confirmar');
  await see('O dia deve ser entre 1 a 28');
  await press('28');
  await press('Informar despesas mensais');
  await type('Despesas por mês', '150000');
  await press('Informar despesas mensais');
  await press('Tenho empréstimos em outros bancos');
  await press('NÃO');
  await press('Confirmar');
  await see('Análise pedida');
  expect(sentAnalysis()).toMatchObject({
    term: 240,
    day: 28,
    addExpenses: false,
    expenses: 0,
    otherBanks: false,
  });
});

test('if one of several documents fails, only that one is reported and sent again', async () => {
  vi.spyOn(KovDocumentSelector.prototype, 'beginPicker').mockImplementation((_, keep) => keep('fo\nto', 'image', 'image/png'));
  await enter('ProposalDocuments');
  for (const name of ['Documento de identidade', 'Comprovante de renda', 'Matrícula do imóvel']) await press(name);
  const send = async () => {
    await press('Enviar documentos');
    await press('Enviar');
  };
  gateway.at(uploadDocument, answering(401));
  await send();
  await see(/acesso expirou/);
  await press(/^ok$/i);
  expect(gateway.sent(uploadDocument)).toBe(1);

  gateway.at(uploadDocument, answering(422, { error: 'Envio suspenso' }));
  await send();
  await see(/^Documento de identidade, Comprovante de renda, Matrícula do imóvel: Envio suspenso/);
  await press(/^ok$/i);
  expect(gateway.sent(uploadDocument)).toBe(4);

  const refuse = answering(422, { error: 'Arquivo ilegível' });
  gateway.at(uploadDocument, (pass) => (gateway.sent(uploadDocument) === 6 ? refuse(pass) : pass()));
  await send();
  await see(/Comprovante de renda: .*Arquivo ilegível/);
  await press(/^ok$/i);
  expect(gateway.sent(uploadDocument)).toBe(7);
  expect(screen.getAllByText('Em análise')).toHaveLength(2);

  await send();
  await waitFor(() => expect(sample().phases[faseList.DOCUMENTATION]).toBe(stateList.IN_ANALYSIS));
  expect(gateway.sent(uploadDocument)).toBe(8);
});

async function enterWithRui() {
  await enter('Proponents');
  await see('Proponente 1');
  await includeProponent({ numeroProposta: '6912', cpf: '52998224725', nome: 'Rui Prado', email: '', telefone: '' });
  await renewAnswers();
  await see('Rui Prado');
}

test("if one attorney can't be saved the others are, and it can be tried again", async () => {
  await enterWithRui();
  await press('Editar dados');
  for (const place of [0, 1]) screen.getAllByRole('switch', { name: 'Tem procurador' })[place].click();
  await waitFor(() => expect(screen.getAllByLabelText('Qual é o CPF do procurador?')).toHaveLength(2));
  for (const input of screen.getAllByLabelText('Qual é o CPF do procurador?'))
    fireEvent.change(input, { target: { value: '11144477735' } });
  const refuse = answering(422, { error: 'Procuração vencida' });
  gateway.at(updateProponent, (pass) => (gateway.sent(updateProponent) === 1 ? refuse(pass) : pass()));
  await press('Atualizar');
  await see(/Procuração vencida/);
  await press(/^ok$/i);
  const attorneys = async () => (await getProponentsList({ numeroProposta: '6912' })).map(({ attorneyCPF }) => attorneyCPF);
  expect(await attorneys()).toEqual(['', '11144477735']);

  await press('Atualizar');
  await see('Confirmar');
  expect(await attorneys()).toEqual(['11144477735', '11144477735']);
});

test('other buyers need an e-mail address and a phone number before the list can be confirmed', async () => {
  await enterWithRui();
  await press('Confirmar');
  await see('Preste atenção');
  expect(sample().phases[faseList.PROPONENTS]).toBe(stateList.PENDING);

  await enter('Proponents');
  await press('Editar dados');
  await press('Alterar e-mail e telefone');
  await press('Salvar');
  await see('Email inválido');
  await see('O telefone é inválido');
  await type('E-mail', 'rui@exemplo.com.br');
  await type('Celular', '61988887777');
  await press('Salvar');
  await see(/Telefone: \(61\) 98888-7777/);
  await press('Atualizar');
  await press('Confirmar');
  await waitFor(() => expect(sample().phases[faseList.PROPONENTS]).toBe(stateList.COMPLETED));
});

test('a proposal is sent once after accepting all terms, even if the response is lost, and its signed and registered contract becomes a loan', async () => {
  gateway.at(findConditions, answering(200, { existeCondicaoCheque: false, existeCondicaoVencidos: false }));
  await enter('ProposalPhases');
  // The customer has changed the amount since the simulation.
  const changed = { simulation: '49871', proposalNumber: '6912', hiredValue: 'R$ 200.000,00', day: 10 };
  await includeCreditAnalysis({ ...changed, addExpenses: false, expenses: 0, otherBanks: false });
  completeAll();
  await renewAnswers();
  await press('Ver termos e condições');
  await press('Li e concordo');
  await see(/Autorizo o banco/);
  await press('Li e concordo');
  await press('Sim');
  const boxes = await screen.findAllByRole('checkbox');
  await see(/^R\$\s200\.000,00$/);
  const [{ textContent: costs }] = await see(/^R\$\s\d\.\d{3},\d\d$/);
  for (const box of boxes.slice(1)) box.click();
  expect(screen.getByRole('button', { name: 'Enviar proposta' }).getAttribute('aria-disabled')).toBe('true');
  boxes[0].click();
  gateway.at(sendProposal, losesAnswer);
  await press('Enviar proposta');
  await press('Sim');
  await see('Proposta enviada');
  expect(routes().at(-1)?.name).toBe('ProposalPhases');

  const { marina } = sandbox.bank.customers;
  const before = marina.loans.length;
  /** The contract costs what it does on the day of the signature, so that has to be the same day. */
  const waitAMinute = () => {
    vi.setSystemTime(Date.now() + 60_000);
    sandbox.bank.clock.advance(0);
  };
  waitAMinute();
  await press('Atualizar situação');
  await see('Contrato para assinar');
  await see('Ir para Pendências');
  sandbox.bank.signOrder(marina, marina.unsigned[0], marina.users[0]);
  await renewAnswers();
  await see('Contrato em registro');
  expect(marina.loans).toHaveLength(before);
  waitAMinute();
  await press('Atualizar situação');
  await see('Contratada');
  expect(noted(sandbox.bank).map(({ titulo }) => titulo)).toEqual([
    'Crédito imobiliário: contrato pronto para assinar',
    'Contrato registrado: seu financiamento começou',
  ]);
  const loan = marina.loans[before];
  expect(loan.line.name).toBe('Financiamento imobiliário');
  expect(writeMoney(loan.instalments[0].amount)).toBe(costs);
});

test.each(['1', '2'])(
  'no day makes the instalments higher than those that the customer has accepted: property type %s',
  (type) => {
    const terms = termsFor(40_000_000, 360, type);
    for (const today of [new Date(2027, 0, 10, 12), new Date(2027, 0, 31, 12), new Date(2027, 1, 28, 12)]) {
      const instalmentOn = (day?: number) => quote(termsOf(terms, today, day), today).instalment;
      const days = Array.from({ length: 28 }, (_, passed) => passed + 1);
      expect(Math.max(...days.map(instalmentOn))).toBeLessThanOrEqual(instalmentOn());
    }
  },
);

test("a proposal can't be sent without its costs", async () => {
  completeAll();
  await enter('ProposalPhases');
  await press('Ver termos e condições');
  await press('Li e concordo');
  await see(/Autorizo o banco/);
  gateway.at(getSimulationValues, answering(422, { error: 'Simulações indisponíveis' }));
  await press('Li e concordo');
  await press('Sim');
  await see('Simulações indisponíveis');
  expect(routes().at(-1)?.name).not.toBe('OminiSendToAnalise');
});

test('a proposal can only be sent when the bank has told its conditions, even if there are none', async () => {
  gateway.at(findConditions, answering(422, { error: 'Consulta recusada' }));
  completeAll();
  await enter('DeclarationsAndAuthorizations', { proposalNumber: '6912' });
  await press('Li e concordo');
  await see(/Autorizo o banco/);
  await press('Li e concordo');
  await see(/Consulta recusada/);
  await press(/^ok$/i);
  gateway.at(findConditions, answering(200, {}));
  await press('Li e concordo');
  await press('Sim');
  await see(/Conheço a taxa/);
  for (const box of await screen.findAllByRole('checkbox')) box.click();
  await press('Enviar proposta');
  await press('Sim');
  await waitFor(() => expect(gateway.sent(sendProposal)).toBe(1));
});

test('only one of several proposals for the same home becomes a loan', async () => {
  const { marina } = sandbox.bank.customers;
  await sandbox.logIn('marina');
  const second = createProposal(sandbox.bank, marina, sample().simulation.number);
  completeAll();
  second.phases = { ...sample().phases };
  const before = marina.loans.length;
  await sendProposal({ numeroProposta: '6912' });
  const sendSecond = () => sendProposal({ numeroProposta: String(second.number) });
  await expect(sendSecond()).rejects.toThrow('já foi financiado');
  sandbox.bank.clock.advance(1);
  await expect(sendSecond()).rejects.toThrow('já foi financiado');
  sandbox.bank.signOrder(marina, marina.unsigned[0], marina.users[0]);
  sandbox.bank.clock.advance(40);
  await expect(sendSecond()).rejects.toThrow('já foi financiado');
  expect(marina.loans).toHaveLength(before + 1);
});

test.each(['has been signed', 'can be signed'])(
  "a proposal that is cancelled once its contract %s doesn't become a loan",
  async (stage) => {
    const { bank, logIn } = sandbox;
    const marina = await logIn('marina');
    const before = [marina.loans.length, marina.unsigned.length];
    completeAll();
    await sendProposal({ numeroProposta: '6912' });
    bank.clock.advance(1);
    expect(marina.unsigned).toHaveLength(before[1] + 1);
    // The bank registers it a few seconds later.
    if (stage === 'has been signed') bank.signOrder(marina, marina.unsigned[0], marina.users[0]);
    await cancelProposal({ numeroProposta: '6912' });
    bank.clock.advance(1);
    expect([marina.loans.length, marina.unsigned.length]).toEqual(before);
  },
);

test('customers with overdue debts have to agree to pay them first', async () => {
  const { bento } = sandbox.bank.customers;
  const proposal = createProposal(sandbox.bank, bento, keepSimulation(sandbox.bank, bento, sample().simulation).number);
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('bento'), 'DeclarationsAndAuthorizations', {
    proposalNumber: String(proposal.number),
  });
  await press('Li e concordo');
  await see(/Autorizo o banco/);
  await press('Li e concordo');
  for (const next of await see('Continuar')) fireEvent.click(next);
  expect(routes().at(-1)?.name).toBe('Authorization');
  (await screen.findByRole('switch')).click();
  await press('Continuar');
  await see(/^Marque cada item para enviar sua proposta/);
});
