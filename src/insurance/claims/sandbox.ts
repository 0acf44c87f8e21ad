import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { PostalCode } from '@/journeys/address/postal-code';
import {
  type Account,
  ANY,
  type Answer,
  addUp,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  cents,
  type FeatureSandbox,
  isRunning,
  notify,
  openInstalments,
  type Policy,
  refuse,
  writeMoney,
} from '@/sandbox';
import { visitedPlace } from '../endorsements/data/sandbox';
import { checkCover, isCovered } from '../policies/sandbox';
import { RequestType } from '../requests/records';
import {
  addRequest,
  endStep,
  findKeptPolicy,
  findRequest,
  type InsuranceRequest,
  keptPoliciesOf,
  secondsAfter,
  stateOf,
} from '../requests/sandbox';
import { isOver } from '../requests/states';
import {
  type ClaimNotice,
  getBestContactTimes,
  getInspectionAddresses,
  getPropertyModels,
  getPropertyTypes,
  getTypeDamages,
  listClaimDocuments,
  listClaimEvents,
  sendClaimNotice,
  updateClaimDocument,
} from './operations';
import { type ClaimDocument, type ClaimQuestion, DocumentActionsEnum, ETypeAnswer } from './records';

/** Opens the claims of a policy, with what was paid for them. */
const HISTORY = 'pedidosDoSeguro';
export const operations: FeatureSandbox['operations'] = [
  { opr: HISTORY, rn: true, target: 'InsuranceHistoryScreen', targetBundle: BUNDLES.SEGUROS, loginRequired: true },
];

const WHOLE_CAR = 'Veículo inteiro';
/** The insured things and their models, for each product or coverage. */
const GOODS: Record<string, Record<string, string[]>> = {
  residencial: {
    Eletrônico: ['Televisão', 'Computador', 'Som'],
    Eletrodoméstico: ['Geladeira', 'Máquina de lavar', 'Fogão'],
    'Parte do imóvel': ['Telhado', 'Paredes', 'Instalação elétrica'],
  },
  empresarial: { Equipamento: ['Forno', 'Balcão refrigerado', 'Caixa'], Estoque: ['Matéria-prima', 'Produto pronto'] },
  auto: { Veículo: ['Lataria', 'Vidros', WHOLE_CAR] },
  'Roubo de bolsa ou mochila': { Bagagem: ['Bolsa', 'Mochila'] },
  'Roubo de eletrônicos': { 'Eletrônico portátil': ['Celular', 'Tablet', 'Notebook', 'Relógio ou fone'] },
  rural: { Máquina: ['Trator', 'Colheitadeira', 'Implemento'], Benfeitoria: ['Galpão', 'Curral'] },
};
/** What can be insured of each crop. */
const CROPS: Record<string, string[]> = {
  Milho: ['Milho verão', 'Milho safrinha'],
  Soja: ['Soja precoce', 'Soja tardia'],
  'Café arábica': ['Lavoura em produção', 'Lavoura em formação'],
  Hortaliças: ['Folhas', 'Legumes'],
};
const fieldOf = (crop: string) => `Lavoura de ${crop.toLowerCase()}`;
/** Empty if a coverage isn't about things, but about people or money. */
const typesOf = ({ crop, group }: Policy, coverage: string) =>
  crop
    ? [fieldOf(crop)]
    : isHarmToPeople(coverage) || isForProfits(coverage)
      ? []
      : Object.keys(GOODS[coverage] ?? GOODS[group] ?? {});
const TYPES = [
  ...Object.values(GOODS).flatMap((types) => Object.entries(types)),
  ...Object.entries(CROPS).map(([crop, models]) => [fieldOf(crop), models] as const),
];
const STOLEN = 'Roubo ou furto';
const DAMAGES = ['Quebra', 'Queima', 'Perda total', STOLEN];
const typeId = (name: string) => TYPES.findIndex(([type]) => type === name) + 1;

const POLICE: ClaimQuestion = {
  idPergunta: 1,
  texto: 'Você fez um boletim de ocorrência?',
  tipo: ETypeAnswer.SINGLE_ANSWER,
  opcoes: [
    { id: 1, texto: 'Sim' },
    { id: 2, texto: 'Ainda não' },
  ],
};
const CAUSES: ClaimQuestion = {
  idPergunta: 2,
  texto: 'O que causou o dano?',
  tipo: ETypeAnswer.MULTIPLE_ANSWER,
  opcoes: ['Fogo', 'Água', 'Vento', 'Outra causa'].map((texto, place) => ({ id: place + 1, texto })),
};
const CROP_CAUSES: ClaimQuestion = {
  ...CAUSES,
  opcoes: ['Granizo', 'Geada', 'Vento', 'Outra causa'].map((texto, place) => ({ id: place + 1, texto })),
};
const WITNESSES: ClaimQuestion = {
  idPergunta: 3,
  texto: 'Quantas pessoas viram o ocorrido?',
  tipo: ETypeAnswer.NUMBER,
  opcional: true,
};
const HOSPITAL: ClaimQuestion[] = [
  { idPergunta: 4, texto: 'Hospital ou clínica', tipo: ETypeAnswer.TEXT },
  { idPergunta: 5, texto: 'Data do atendimento', tipo: ETypeAnswer.DATE, opcional: true },
];
const SPENT: ClaimQuestion = { idPergunta: 6, texto: 'Quanto você já gastou?', tipo: ETypeAnswer.MONEY };
const EMPLOYER: ClaimQuestion[] = [
  { idPergunta: 7, texto: 'Onde você trabalhava?', tipo: ETypeAnswer.TEXT },
  { idPergunta: 8, texto: 'Último dia de trabalho', tipo: ETypeAnswer.DATE, opcional: true },
];
const isTheft = (coverage: string) => /roubo|furto/i.test(coverage);
const isHarmToOthers = (coverage: string) => /a terceiros/i.test(coverage);
const isHarmToPeople = (coverage: string) => /corporais/i.test(coverage);
/** These coverages pay back what was spent, all others for people pay the whole insured amount. */
const isForExpenses = (coverage: string) =>
  /despesas/i.test(coverage) || isHarmToPeople(coverage) || isAfterRobbery(coverage) || isForProfits(coverage);
/** Whoever was robbed gets back the money that they had to withdraw or others have spent, and what new documents cost. */
const isAfterRobbery = (coverage: string) => /sob ameaça|novos documentos|compras e saques/i.test(coverage);
/** What a company hasn't earned because of the damage. */
const isForProfits = (coverage: string) => /lucros cessantes/i.test(coverage);
const isForIncome = (coverage: string) => /renda/i.test(coverage);
const isDeath = (coverage: string) => /^morte/i.test(coverage);
const typesHit = (policy: Policy, event: number) => typesOf(policy, policy.coverages[event - 1]?.name ?? '');
const questionsAbout = (policy: Policy, coverage: string) => {
  if (isForIncome(coverage)) return EMPLOYER;
  if (isForProfits(coverage)) return [{ ...SPENT, texto: 'Quanto a empresa deixou de ganhar?' }];
  if (isAfterRobbery(coverage)) return [POLICE, { ...SPENT, texto: 'De quanto foi o prejuízo?' }];
  if (!typesOf(policy, coverage).length) return isForExpenses(coverage) ? [...HOSPITAL, SPENT] : HOSPITAL;
  return isTheft(coverage) || isHarmToOthers(coverage) ? [POLICE, WITNESSES] : [policy.crop ? CROP_CAUSES : CAUSES];
};

/** Personal items are only insured against theft, so there is nothing left to look at. */
const isInspected = ({ group }: Policy) => group !== 'itensPessoais';

const PHOTO = 'Foto do dano';
/** What customers can photograph is also inspected. Nobody can do either with what was stolen. */
function proofOf(policy: Policy, coverage: string, damage?: string): string {
  if (damage === STOLEN || isAfterRobbery(coverage) || !isInspected(policy)) return 'Boletim de ocorrência';
  if (typesOf(policy, coverage).length) return PHOTO;
  if (isForProfits(coverage)) return 'Demonstrativo de faturamento';
  return isForIncome(coverage) ? 'Rescisão do contrato de trabalho' : 'Laudo médico';
}

const papersFor = (proof: string, hasAccount: boolean): ClaimDocument[] => [
  { idDocumento: 1, nmDocumento: 'Documento com foto', obrigatorio: true },
  { idDocumento: 2, nmDocumento: proof, obrigatorio: true },
  { idDocumento: 3, nmDocumento: 'Nota fiscal ou recibo' },
  // The insurer pays into an account at another bank, and has to know which.
  ...(hasAccount ? [] : [{ idDocumento: 4, nmDocumento: 'Comprovante da conta para receber', obrigatorio: true }]),
];
const papersOf = (customer: Customer, { protocol }: Pick<InsuranceRequest, 'protocol'>, papers: ClaimDocument[] = []) =>
  customer.records(`claim documents ${protocol}`, () => papers);

/** The policy that was valid on that day: this one, or the one that it has renewed. */
function validOn(policy: Policy, day: Date): Policy {
  const { renews } = policy;
  return renews && !isCovered(policy, day) ? renews : policy;
}

interface Damage {
  policy: Policy;
  coverage: Policy['coverages'][number];
  /** Undefined if the whole insured amount is due. */
  loss?: number;
  /** The account with which the customer was logged in. Customers without one are paid at another bank. */
  to?: Account;
}

/** The insurer pays what a lost car was insured for, whatever the customer thinks that it was worth. */
function isWholeCar({ idTipoBem, idModeloBem, idTipoDano }: NonNullable<ClaimNotice['bem']>): boolean {
  const [, models = []] = TYPES[idTipoBem - 1] ?? [];
  return models[idModeloBem - 1] === WHOLE_CAR && ['Perda total', STOLEN].includes(DAMAGES[idTipoDano - 1]);
}

function lossIn({ bem, respostas }: ClaimNotice, policy: Policy, { name: coverage, isForAll }: Damage['coverage']) {
  if (bem) return isForAll && isWholeCar(bem) ? undefined : cents(bem.valorPrejuizo);
  if (typesOf(policy, coverage).length) throw refuse(422, 'Informe o que foi atingido');
  if (!isForExpenses(coverage)) return undefined;
  const spent = Number(respostas.find(({ idPergunta }) => idPergunta === SPENT.idPergunta)?.resposta[0]);
  if (!(spent > 0)) throw refuse(422, 'Informe quanto você já gastou');
  return cents(spent);
}

const isUsedUp = ({ amount, paidOut }: Damage['coverage']) => paidOut === amount;

/**
 * The insurer pays the loan back: all of it or, if the customer has only lost their income, the next instalments. Returns whether there was
 * anything left to pay.
 */
function payLoan(bank: Bank, policy: Policy, coverage: Damage['coverage']): boolean {
  const { coverages, protects: loan } = policy;
  // Meanwhile, another claim about the same may have been paid, or the customer has repaid the loan.
  if (!loan || !isRunning(loan) || isUsedUp(coverage)) return false;
  const isWhole = coverage.amount >= loan.total || coverages.length === 1;
  for (const each of isWhole ? coverages : [coverage]) each.paidOut = each.amount;
  policy.isUsedUp = isWhole;
  const open = openInstalments(loan).map(({ number }) => number);
  const numbers = isWhole ? open : open.slice(0, Math.round(coverage.amount / loan.instalment));
  if (numbers.length > 0) bank.repay({ loan, numbers });
  return true;
}

const unpaidOf = ({ payments }: Policy) => addUp(payments.list.filter(({ paidOn }) => !paidOn).map(({ amount }) => amount));

/** Ends a policy that has nothing left to insure. Returns the unpaid premiums: the insurer keeps them from its payment. */
function endIfUsedUp(bank: Bank, policy: Policy): number {
  const { coverages, ends, next } = policy;
  const now = bank.clock.now();
  const isGone = coverages.some((each) => (each.isForAll || isDeath(each.name)) && isUsedUp(each));
  // Nobody pays to insure for another year what has been stolen or destroyed, or somebody who has died.
  if (isGone && next && next.ends > now) bank.cancelPolicy(next);
  if (!(isGone || coverages.every(isUsedUp)) || ends <= now) return 0;
  const rest = unpaidOf(policy);
  bank.endPolicy(policy);
  Object.assign(policy, { isUsedUp: true, withheld: rest });
  return rest;
}

const isTotalLoss = ({ coverage, loss }: Damage) => loss === undefined || loss >= coverage.amount;
/** The part of the damage that customers pay themselves. */
const deductibleOf = (damage: Damage) => (isTotalLoss(damage) ? 0 : (damage.coverage.deductible ?? 0));

/**
 * Pays the damage, up to what is left of the insured amount. If the customer has died, the beneficiaries receive the money. Returns
 * whether there was anything left to pay.
 */
export function pay(bank: Bank, damage: Damage): boolean {
  const { policy, coverage, loss = 0, to } = damage;
  if (policy.protects) return payLoan(bank, policy, coverage);
  const { paidOut = 0 } = coverage;
  const left = coverage.amount - paidOut;
  const amount = isTotalLoss(damage) ? left : Math.min(left, Math.max(0, loss - deductibleOf(damage)));
  coverage.paidOut = paidOut + amount;
  const due = amount - endIfUsedUp(bank, policy);
  if (due <= 0 || isDeath(coverage.name)) return amount > 0;
  const { insurer = 'Tervida', product, owner } = policy;
  if (to) bank.move({ to, amount: due, counterpart: insurer, description: `Indenização ${product}` });
  else {
    // There is no entry that customers could see here, so they are told how much to expect at the other bank.
    const mensagem = `${insurer} enviou ${writeMoney(due)} para a conta que você informou, pelo ${product}.`;
    const listed = keptPoliciesOf(bank, owner).find((each) => [each, each.renews].includes(policy)) ?? policy;
    const opens = { opr: HISTORY, proposalId: listed.id, product: listed.group };
    const told = { titulo: 'Indenização paga', mensagem, opens, about: policy.payments };
    notify(bank, owner, { ...CATEGORIES.notice, ...told });
  }
  return true;
}

function stepsOf(bank: Bank, damage: Damage, proof: string): InsuranceRequest['steps'] {
  const inspection: InsuranceRequest['steps'][number] = {
    tipo: 'inspected',
    titulo: 'Vistoria',
    state: 'EM_VISTORIA',
    detalhe: { tipo: 'VISTORIADOR', nome: 'Lúcia Prates', telefone: '61987650002' },
    ends: secondsAfter(30),
  };
  return [
    { tipo: 'event', titulo: 'Aviso recebido', state: 'EM_ANALISE' },
    { tipo: 'event', titulo: 'Envio dos documentos', state: 'FALTAM_DOCUMENTOS' },
    ...(proof === PHOTO ? [inspection] : []),
    {
      tipo: 'final',
      titulo: 'Pagamento da indenização',
      state: 'EM_ANALISE',
      ends: secondsAfter(30),
      onEnd(request) {
        const { coverage, policy } = damage;
        const { paidOut: before = 0 } = coverage;
        const premiums = unpaidOf(policy);
        const deductible = deductibleOf(damage);
        if (!pay(bank, damage)) {
          request.end = 'SEM_INDENIZACAO';
          this.titulo =
            deductible && (damage.loss ?? 0) <= deductible
              ? `O prejuízo não passou da franquia de ${writeMoney(deductible)}`
              : 'Análise encerrada';
          return;
        }
        if (policy.protects) return;
        const amount = (coverage.paidOut ?? 0) - before;
        const withheld = policy.isUsedUp ? premiums : 0;
        const without = [
          ...(deductible ? [`a franquia de ${writeMoney(deductible)}`] : []),
          ...(withheld ? [`${writeMoney(withheld)} das parcelas a vencer`] : []),
        ];
        this.titulo = [`Pagamento de ${writeMoney(Math.max(0, amount - withheld))}`, without.join(' e ')]
          .filter(Boolean)
          .join(', já sem ');
      },
    },
  ];
}

export const answers: Answer[] = [
  answer(listClaimEvents, ({ body, bank, customer }) => {
    const policy = findKeptPolicy(bank, customer, body.propostaId);
    const day = body.dataOcorrencia ? DateUtil.newDate(body.dataOcorrencia) : new Date(Math.min(+bank.clock.now(), +policy.ends));
    const valid = body.dataOcorrencia ? validOn(policy, day) : policy;
    checkCover(valid, day);
    const isLater = (name: string) => valid.coverages.some((each) => each.name === name && each.starts && each.starts > day);
    // After a renewal, something may still be left for what happened before it.
    const left = [policy, policy.renews].flatMap((each) => each?.coverages.filter((one) => !isUsedUp(one)) ?? []);
    const lsEventos = policy.coverages.flatMap(({ name }, place) =>
      left.some((each) => each.name === name)
        ? {
            idEvento: place + 1,
            nmEvento: name,
            envolveSafra: policy.crop !== undefined,
            perguntas: questionsAbout(policy, name),
          }
        : [],
    );
    if (lsEventos.length === 0) throw refuse(422, 'A seguradora já pagou tudo o que este seguro cobria');
    return { lsEventos: lsEventos.filter(({ nmEvento }) => !isLater(nmEvento)) };
  }),
  answer(getBestContactTimes, () => ({
    horarios: [
      { horario: 'Tarde, das 12h às 18h', nrOrdemExibicao: 2 },
      { horario: 'Manhã, das 8h às 12h', nrOrdemExibicao: 1 },
      { horario: 'Noite, das 18h às 21h', nrOrdemExibicao: 3 },
    ],
  })),
  answer(getInspectionAddresses, ({ body, bank, customer }) => {
    const policy = findKeptPolicy(bank, customer, body.propostaId);
    if (!isInspected(policy)) return { lsEnderecos: [] };
    const place = visitedPlace(customer, policy);
    return {
      lsEnderecos: [
        {
          titulo: 'Endereço do seguro',
          endereco: [place.logradouro, place.numero].filter(Boolean).join(', '),
          bairro: place.bairro ?? '',
          municipio: place.cidade ?? '',
          estado: place.uf ?? '',
          cep: PostalCode.writeWithDot(place.cep),
        },
      ],
    };
  }),
  answer(getPropertyTypes, ({ body, bank, customer }) => ({
    dados: {
      lsTipoBem: typesHit(findKeptPolicy(bank, customer, body.nrProposta), body.idEvento).map((name) => ({
        idTipoBem: typeId(name),
        nmTipoBem: name,
      })),
    },
  })),
  answer(getPropertyModels, ({ body }) => {
    const nrTipoBem = Number(body.idTipoBem);
    const [, models = []] = TYPES[nrTipoBem - 1] ?? [];
    return { dados: { lsTipoBem: models.map((nmModeloBem, place) => ({ idModeloBem: place + 1, nrTipoBem, nmModeloBem })) } };
  }),
  answer(getTypeDamages, () => ({
    lsTiposDanos: DAMAGES.map((nmTipoDano, place) => ({
      idTipoDano: place + 1,
      nmTipoDano,
    })),
  })),

  answer(
    sendClaimNotice,
    ({ body, bank, customer, session }) => {
      const policy = findKeptPolicy(bank, customer, body.propostaId);
      const title = policy.coverages[body.idEvento - 1]?.name;
      const day = DateUtil.newDate(body.ocorrencia.data);
      const valid = validOn(policy, day);
      const coverage = valid.coverages.find(({ name }) => name === title);
      checkCover(valid, day, coverage);
      if (!coverage) throw refuse(422, 'Esta cobertura não faz parte do seguro');
      if (isUsedUp(coverage)) throw refuse(422, 'O valor desta cobertura já foi pago por inteiro');
      const loss = lossIn(body, policy, coverage);
      const proof = proofOf(policy, title, body.bem && DAMAGES[body.bem.idTipoDano - 1]);
      const { id, protocol } = addRequest(bank, customer, {
        type: RequestType.CLAIM,
        policy: valid,
        title,
        about: JSON.stringify([body.ocorrencia.data, body.bem, body.respostas]),
        steps: stepsOf(bank, { policy: valid, coverage, loss, to: session.account }, proof),
        end: 'PAGO',
      });
      papersOf(customer, { protocol }, papersFor(proof, customer.accounts.length > 0));
      return { sinistroId: id, protocolo: protocol };
    },
    { fields: { 'ocorrencia.data': ANY, melhorHorario: ANY, 'contato.telefone': ANY, conta: ANY, possuiToken: ANY } },
  ),
  answer(listClaimDocuments, ({ body, customer }) => ({
    lsDocumentos: papersOf(customer, findRequest(customer, body.numProtocolo)),
  })),
  answer(updateClaimDocument, ({ body, bank, customer }) => {
    const request = findRequest(customer, body.numProtocolo);
    const papers = papersOf(customer, request);
    const paper = papers.find(({ idDocumento }) => idDocumento === body.idDocumento);
    if (!paper || isOver(stateOf(request))) throw refuse(409, 'Este documento não pode mais ser alterado');
    const isPicture = body.mimetype?.startsWith('image/');
    paper.conteudo =
      body.acao === DocumentActionsEnum.ACTION_DELETE
        ? undefined
        : `${isPicture ? `data:${body.mimetype};base64,` : ''}${body.conteudo}`;
    const isComplete = papers.every(({ obrigatorio, conteudo }) => !obrigatorio || conteudo);
    if (isComplete && stateOf(request) === 'FALTAM_DOCUMENTOS') endStep(bank, request);
    return { resultado: 'OK' };
  }),
];
