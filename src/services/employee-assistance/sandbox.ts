import { DateUtil } from '@/core/date';
import {
  type Account,
  type Answer,
  advancePay,
  answer,
  type Bank,
  type Customer,
  cents,
  checkTold,
  type Decision,
  divideAdvance,
  drawPdf,
  examine,
  type MenuEntry,
  noteTold,
  openParts,
  type PayAdvance,
  reais,
  refuse,
  sumOf,
} from '@/sandbox';
import { employeeOf } from '../employee-access/sandbox';
import { ASEDocumentType, ASEMedicalRegistrationType, ASERequestType } from './kinds';
import * as operations from './operations';
import { DAY, getDateLimitByDate } from './rules';
import { RequestState } from './states';

interface Request {
  id: number;
  terms: Omit<operations.NewRequest, 'codigoMatriculaFuncionarioTitular'>;
  state: RequestState;
  changedOn: Date;
  reason?: string;
  advance?: PayAdvance;
}

interface Files {
  requests: Request[];
  dossiers: Map<number, operations.SentDocument[]>;
}

const ANALYSIS_SECONDS = 15;
/** In reais. Documents with a higher value are always refused. */
const MOST_APPROVED = 15_000;
/** The share of the salary that can be used to pay back advances, in per cent. */
const MARGIN_PERCENT = 15;

/** Teresa is paying back an advance for dental treatment. */
const filesOf = (customer: Customer, bank: Bank) =>
  customer.records('assistance requests', (): Files => {
    const [advance] = employeeOf(customer).advances;
    if (!advance) return { requests: [], dossiers: new Map() };
    // The request was made some days before the first instalment was taken from her salary.
    const day = DateUtil.addDays(advance.instalments[0].paidOn ?? bank.clock.now(), -17);
    const written = DateUtil.format(day);
    const budget = {
      conteudo: '',
      dataEmissao: written,
      codigoTipoDocumento: ASEDocumentType.Budget,
      valor: 4800,
      format: 'pdf',
    };
    const terms = {
      codigoTipoAssistenciaSocial: ASERequestType.Dental,
      valorRequisitado: 4800,
      quantidadeParcela: advance.instalments.length,
      codigoBeneficiario: 1,
      dataInicioTratamento: written,
      dataFimTratamento: DateUtil.add(written, 90, 'd', DAY),
      numeroRegistroProfissional: '40512',
      siglaUfRegistroProfissional: 'DF',
      dataOrcamento: written,
      dataLaudoMedico: '',
      valorOrcamento: 4800,
      numeroDossieEletronico: 7001,
    };
    const request = { id: 3001, terms, state: RequestState.BeingPaid, changedOn: day, advance };
    return { requests: [request], dossiers: new Map([[7001, [budget]]]) };
  });

const stateOf = ({ state, advance }: Request) => (advance && openParts(advance).length === 0 ? RequestState.PaidOff : state);

interface Visit {
  customer: Customer;
  bank: Bank;
  body: { codigoMatriculaFuncionarioTitular: string; numeroSequencialAssistenciaSocial: number };
}

function findRequest({ customer, bank, body }: Visit): Request {
  employeeOf(customer, body.codigoMatriculaFuncionarioTitular);
  const request = filesOf(customer, bank).requests.find(({ id }) => id === body.numeroSequencialAssistenciaSocial);
  if (!request) throw refuse(404, 'Pedido não encontrado');
  return request;
}

function findWaiting(visit: Visit): Request {
  const request = findRequest(visit);
  if (request.state !== RequestState.InAnalysis) throw refuse(422, 'Este pedido já foi analisado');
  return request;
}

/** If a request is approved, the customer learns it from the money. */
function decide(request: Request, customer: Customer, bank: Bank): Decision | undefined {
  if (request.state !== RequestState.InAnalysis) return undefined;
  const { valorRequisitado, quantidadeParcela } = request.terms;
  request.changedOn = bank.clock.now();
  if (valorRequisitado > MOST_APPROVED) {
    const reason = 'Os documentos não comprovam o valor pedido.';
    Object.assign(request, { state: RequestState.Refused, reason });
    return { titulo: 'Assistência financeira não aprovada', mensagem: reason, opens: { opr: 'EmployeeAssistance' } };
  }
  request.state = RequestState.BeingPaid;
  request.advance = advancePay(customer, bank, cents(valorRequisitado), quantidadeParcela);
  return undefined;
}

const aboutRest = ({ id }: Request) => `rest of advance ${id}`;

function payOff(advance: PayAdvance, from: Account, bank: Bank) {
  const parts = openParts(advance);
  bank.move({ from, amount: sumOf(parts), description: 'Liquidação de adiantamento', meaning: 'loan' });
  for (const part of parts) part.paidOn = bank.clock.now();
}

/** What the next salaries can still pay back. Requests that are still being examined already count. */
function marginOf(customer: Customer, bank: Bank): number {
  const { payrolls, advances } = employeeOf(customer);
  // Overtime isn't paid every month.
  const wage = sumOf(payrolls.at(-1)?.items.filter(({ kind, isAdjustment }) => kind === 'taxable' && !isAdjustment) ?? []);
  const asked = filesOf(customer, bank)
    .requests.filter(({ state }) => state === RequestState.InAnalysis)
    .map(({ terms }) => divideAdvance(cents(terms.valorRequisitado), terms.quantidadeParcela));
  const taken = sumOf([...advances.map(openParts), ...asked].flatMap((parts) => parts.slice(0, 1)));
  return Math.max(Math.floor((wage * MARGIN_PERCENT) / 100) - taken, 0);
}

// biome-ignore format: a table
const KINDS: operations.RequestTerms[] = [
  { codigoTipoAssistenciaSocial: ASERequestType.Dental, valorMaximo: 20_000, quantidadeMaximaParcela: 24, valorMinimoParcela: 50 },
  { codigoTipoAssistenciaSocial: ASERequestType.Ophthalmological, valorMaximo: 5000, quantidadeMaximaParcela: 12, valorMinimoParcela: 50 },
  { codigoTipoAssistenciaSocial: ASERequestType.PWD, valorMaximo: 40_000, quantidadeMaximaParcela: 60, valorMinimoParcela: 50, indicadorParcelaAnual: 'S' },
  { codigoTipoAssistenciaSocial: ASERequestType.Trousseau, valorMaximo: 6000, quantidadeMaximaParcela: 18, valorMinimoParcela: 50 },
];

export const answers: Answer[] = [
  answer(operations.listTerms, ({ customer }) => {
    employeeOf(customer);
    return { listaTipo: KINDS };
  }),
  answer(operations.findMargin, ({ bank, customer, body }) => {
    employeeOf(customer, body.matricula);
    return { valorMargemConsignavel: reais(marginOf(customer, bank)) };
  }),
  answer(operations.listDependants, ({ customer, body }) => ({
    listaDependente: employeeOf(customer, body.matricula).dependants.map(({ code, name, kinship }) => ({
      codigo: code,
      nome: name,
      parentesco: kinship,
    })),
  })),
  answer(operations.validateProfessional, ({ customer, body }) => {
    employeeOf(customer);
    const { Success, Failure } = operations.ResponseCrmValidateCodigoRetorno;
    const isKnown = body.codigoConselho !== ASEMedicalRegistrationType.None && !body.numeroRegistro.endsWith('0000');
    return { codigoRetorno: isKnown ? Success : Failure };
  }),
  answer(operations.findAccount, ({ customer, body }) => {
    employeeOf(customer, body.matricula);
    const [{ branch, number }] = customer.accounts;
    const [agencia, agenciaDv] = branch.split('-');
    const [contaCorrente, contaCorrenteDv] = number.split('-');
    return { agencia, agenciaDv, contaCorrente, contaCorrenteDv };
  }),
  answer(operations.includeDossier, ({ customer, bank, body }) => {
    employeeOf(customer, body.matricula);
    const { dossiers } = filesOf(customer, bank);
    const numeroDossieEletronico = 7002 + dossiers.size;
    dossiers.set(numeroDossieEletronico, body.listaDocumentos);
    return { numeroDossieEletronico };
  }),
  answer(operations.findDossierDocument, async ({ customer, bank, body }) => {
    employeeOf(customer);
    const document = filesOf(customer, bank).dossiers.get(body.numeroDossieEletronico)?.[body.codigoDocumento - 1];
    if (!document) throw refuse(404, 'Documento não encontrado');
    const { conteudo, format, dataEmissao } = document;
    if (conteudo) return { conteudo, format };
    const title = 'Orçamento odontológico';
    const blocks = [{ facts: [{ label: 'Tratamento de canal e duas coroas', value: 'R$ 4.800,00' }] }];
    const issuedAt = DateUtil.newDate(dataEmissao);
    return { format, conteudo: await drawPdf({ title, blocks, issuedAt }) };
  }),
  answer(operations.includeRequest, ({ customer, bank, body }) => {
    const { codigoMatriculaFuncionarioTitular, ...terms } = body;
    employeeOf(customer, codigoMatriculaFuncionarioTitular);
    const { requests, dossiers } = filesOf(customer, bank);
    const kind = KINDS.find((each) => each.codigoTipoAssistenciaSocial === terms.codigoTipoAssistenciaSocial);
    const count = terms.quantidadeParcela;
    const isPossible = Number.isInteger(count) && count >= 1 && kind && count <= kind.quantidadeMaximaParcela;
    if (!isPossible) throw refuse(422, 'Escolha outro prazo');
    if (!dossiers.has(terms.numeroDossieEletronico)) throw refuse(422, 'Faltam os documentos do pedido');
    const id = terms.numeroDossieEletronico - 4000;
    if (requests.some((each) => each.id === id)) throw refuse(422, 'Você já fez um pedido com estes documentos');
    if (terms.valorOrcamento > 0 && terms.valorRequisitado > terms.valorOrcamento) {
      throw refuse(422, 'O pedido passa do valor do orçamento');
    }
    if (cents(terms.valorRequisitado) / terms.quantidadeParcela > marginOf(customer, bank)) {
      throw refuse(422, 'A parcela não cabe na sua margem consignável');
    }
    const now = bank.clock.now();
    const request: Request = { id, terms, state: RequestState.InAnalysis, changedOn: now };
    requests.unshift(request);
    examine(bank, customer, ANALYSIS_SECONDS, () => decide(request, customer, bank));
    return { numeroSequencialAssistenciaSocial: id };
  }),
  answer(operations.listByRegistration, ({ customer, bank, body }) => {
    employeeOf(customer, body.codigoMatriculaFuncionarioTitular);
    return {
      listaOcorrenciaAssistenciaSocial: filesOf(customer, bank).requests.map((request) => ({
        numeroSequencialAssistenciaSocial: request.id,
        codigoTipoAssistenciaSocial: request.terms.codigoTipoAssistenciaSocial,
        valorRequisitado: request.terms.valorRequisitado,
        timestampEstadoSolicitacao: DateUtil.format(request.changedOn, 'YYYY-MM-DD-HH.mm.ss'),
        codigoEstadoAssistenciaSocial: stateOf(request),
      })),
    };
  }),
  answer(operations.findRequest, (visit): operations.RequestDetail => {
    const request = findRequest(visit);
    const { terms, advance, reason } = request;
    if (advance) noteTold(visit.session, aboutRest(request), sumOf(openParts(advance)));
    const { dependants } = employeeOf(visit.customer);
    const instalments: PayAdvance['instalments'] =
      advance?.instalments ?? divideAdvance(cents(terms.valorRequisitado), terms.quantidadeParcela);
    const documents = filesOf(visit.customer, visit.bank).dossiers.get(terms.numeroDossieEletronico) ?? [];
    return {
      state: stateOf(request),
      reason,
      requestValue: terms.valorRequisitado,
      limitDate: getDateLimitByDate(terms.dataInicioTratamento),
      treatmentStartDate: terms.dataInicioTratamento,
      treatmentEndDate: terms.dataFimTratamento,
      parcels: instalments.map(({ amount, paidOn }, place) => ({
        numero: place + 1,
        valor: reais(amount),
        indicadorPaga: paidOn ? 'S' : 'N',
      })),
      beneficiary: dependants.find(({ code }) => code === terms.codigoBeneficiario)?.name ?? visit.asker.name,
      numeroDossieEletronico: terms.numeroDossieEletronico,
      documents: documents.map(({ conteudo: _, ...document }, place) => ({ ...document, codigoDocumento: place + 1 })),
    };
  }),
  answer(operations.includeDocumentsPosteriorly, ({ customer, bank, body }) => {
    employeeOf(customer);
    const documents = filesOf(customer, bank).dossiers.get(body.numeroDossie);
    if (!documents) throw refuse(404, 'Dossiê não encontrado');
    documents.push(...body.listaDocumentos);
  }),
  answer(operations.cancelRequest, (visit) => {
    const request = findWaiting(visit);
    Object.assign(request, { state: RequestState.Cancelled, changedOn: visit.bank.clock.now() });
    return { codigoEstadoAssistenciaSocial: request.state };
  }),
  answer(operations.undoRequest, (visit) => {
    const request = findWaiting(visit);
    const { requests, dossiers } = filesOf(visit.customer, visit.bank);
    requests.splice(requests.indexOf(request), 1);
    request.state = RequestState.Cancelled;
    const { numeroDossieEletronico } = request.terms;
    dossiers.set(numeroDossieEletronico, []);
    return { dadosRequisicao: { numeroDossieEletronico } };
  }),
  answer(operations.payOffRequest, (visit) => {
    const request = findRequest(visit);
    if (!request.advance || stateOf(request) !== RequestState.BeingPaid) {
      throw refuse(422, 'Não há nada a pagar neste pedido');
    }
    checkTold(visit.session, aboutRest(request), sumOf(openParts(request.advance)), 'O valor que falta pagar mudou');
    payOff(request.advance, visit.account, visit.bank);
    request.changedOn = visit.bank.clock.now();
    return { codigoEstadoAssistenciaSocial: stateOf(request) };
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Para funcionários',
    text: 'Assistência financeira',
    description: 'Adiantamento para saúde e família',
    screen: 'EmployeeAssistance',
  },
];
