import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import {
  ANY,
  type Answer,
  addressesOf,
  answer,
  branches,
  type Customer,
  type CustomerVisit,
  cents,
  dayText,
  HOSTS,
  isTaken,
  Page,
  reais,
  refuse,
  takeUp,
  type User,
  writeMoney,
} from '@/sandbox';
import { type ByFund, isExposed, LEAST_CONTRIBUTION, type PlanTerms, refusal, YEARLY_GROWTH } from '../shared/sandbox';
import {
  BY_BENEFIT,
  COMPANION,
  type CoverOffer,
  type CoverRequest,
  coverTitle,
  MINOR_SON,
  NESTLING,
  RIGHT_TERM,
} from './covers/cover';
import {
  checkClientPensionPlan,
  getBranchInformationRequest,
  getHealthQuestions,
  getInformativeText,
  getInformativeTextV3,
  getSummaryData,
  hirePensionPlanRequisition,
  postCards,
  retrieveInformationalTextsRequest,
} from './operations';

/** `exitAge` is the child's age when the plan ends. */
// biome-ignore format: a table
const PRODUCTS = [
  { id: 1, name: 'Rodudoz Aposentadoria', text: 'Para a sua aposentadoria, pelo valor que você guarda ou pela renda que quer ter.' },
  { id: 3, name: 'Rodudoz Essencial', text: 'Para começar com pouco: você só escolhe o valor por mês.' },
  { id: 6, name: 'Rodudoz Júnior', text: 'Uma reserva para os 21 anos.', exitAge: 21 },
  { id: 7, name: 'Rodudoz Escola', text: 'Para o ensino médio, a partir dos 15 anos.', exitAge: 15 },
  { id: 8, name: 'Rodudoz Faculdade', text: 'Para a faculdade, a partir dos 18 anos.', exitAge: 18 },
];
export const productOf = (id: number) => PRODUCTS.find((product) => product.id === Number(id));

export const RULES = [
  `A partir de ${writeMoney(LEAST_CONTRIBUTION)} por mês`,
  'Aportes a qualquer momento',
  'Resgates após 60 dias do início',
];

/** In cents. */
interface Terms {
  card: number;
  exit: Date;
  monthly: number;
  initial: number;
  /** The number of years for which the income is paid. */
  term?: number;
  /** Only simulations for children are made for a type of plan, such as "VGBL". */
  planType?: string;
  direction: ByFund;
}

const FIRST_NUMBER = 9_100_001;
const simulations = (customer: Customer) => customer.interim('pension simulations', (): Terms[] => []);

export function findSimulation({ customer }: { customer: Customer }, number: number) {
  const found = simulations(customer)[number - FIRST_NUMBER];
  if (!found) throw refuse(404, 'Simulação não encontrada');
  return found;
}

const RATE = YEARLY_GROWTH ** (1 / 12) - 1;
export const monthsUntil = (exit: Date, now: Date) =>
  Math.max(1, 12 * (exit.getFullYear() - now.getFullYear()) + exit.getMonth() - now.getMonth());

/** What one real grows to after this many months, if paid once and if paid every month. */
export const grownOnce = (months: number) => (1 + RATE) ** months;
const grownMonthly = (months: number) => (grownOnce(months) - 1) / RATE;
export const reserveOf = ({ monthly, initial }: Pick<Terms, 'monthly' | 'initial'>, months: number) =>
  Math.round(initial * grownOnce(months) + monthly * grownMonthly(months));
export const monthlyFor = (reserve: number, months: number, initial = 0) =>
  Math.ceil((reserve - initial * grownOnce(months)) / grownMonthly(months));
/** The amount needed to pay one real a month for this many years. */
export const reserveForIncome = (years: number) => grownMonthly(12 * years) / grownOnce(12 * years);

/** Stores a simulation with a new number, and returns the answer for it. */
export function simulate({ customer, bank }: CustomerVisit<unknown>, terms: Terms, numberName = 'numeroSimulacao') {
  const { monthly, initial, exit, term } = terms;
  if (monthly < 0 || (monthly || initial) < LEAST_CONTRIBUTION)
    return refusal(`A contribuição precisa ser de pelo menos ${writeMoney(LEAST_CONTRIBUTION)}. Escolha um valor maior.`);
  const reserve = reserveOf(terms, monthsUntil(exit, bank.clock.now()));
  const textoRespostaSimular = {
    [numberName]: FIRST_NUMBER + simulations(customer).push(terms) - 1,
    valorContribuicaoMensal: reais(monthly),
    valorContribuicaoExtraInicio: reais(initial),
    valorReservaProjetado: reais(reserve),
    valorRendaMensal: term && reais(Math.round(reserve / reserveForIncome(term))),
    dataSaida: dayText(exit),
  };
  return { quantidadeErro: 0, textoRespostaSimular };
}

export const birthDayOf = ({ birthDate = '' }: User) => birthDate.replaceAll('.', '/');
export const dayOfAge = (birthDay: string, age: number) => shift(DateUtil.newDate(birthDay), age, 'y');

/** The benefit for each real of contribution, and its description. */
const COVERS: Record<number, [times: number, text: string]> = {
  [NESTLING]: [2500, 'Um valor único para a família, se você faltar.'],
  [COMPANION]: [25, 'Uma pensão por toda a vida para quem vive com você.'],
  [MINOR_SON]: [40, 'Uma pensão para os filhos até os 21 anos.'],
  [RIGHT_TERM]: [30, 'Uma pensão por dez anos para quem você indicar.'],
};
const [LEAST_PREMIUM, MOST_PREMIUM] = [10, 500];

export const offerOf = (codigoCobertura: number): CoverOffer => ({
  codigoCobertura,
  textoDescricao: COVERS[codigoCobertura][1],
  valorMinimoContribuicaoRisco: LEAST_PREMIUM,
  valorMaximoContribuicaoRisco: MOST_PREMIUM,
  valorMinimoBeneficioRisco: LEAST_PREMIUM * COVERS[codigoCobertura][0],
  valorMaximoBeneficioRisco: MOST_PREMIUM * COVERS[codigoCobertura][0],
});

export function priceCover({ codigoCobertura, textoTipoSimulacao, valor }: Omit<CoverRequest, 'numeroSimulacao'>) {
  const [times] = COVERS[codigoCobertura] ?? [];
  const premium = textoTipoSimulacao === BY_BENEFIT ? Math.ceil(cents(valor) / times) : cents(valor);
  if (!times || premium < cents(LEAST_PREMIUM) || premium > cents(MOST_PREMIUM))
    throw refuse(422, 'Valor fora dos limites da cobertura');
  return {
    valorContribuicaoRisco: reais(premium),
    valorBeneficioRisco: textoTipoSimulacao === BY_BENEFIT ? valor : reais(premium * times),
    numeroProcessoSusep: `15414.90001${codigoCobertura}/2024-11`,
  };
}

/** The regulations of a product, or the proposal for a simulation. */
export function saleDocument(customer: Customer, number: number): [title: string, lines: string[]] | undefined {
  const product = productOf(number);
  if (product) return ['Regulamento', [product.name, product.text, ...RULES]];
  const terms = simulations(customer)[number - FIRST_NUMBER];
  if (!terms) return undefined;
  const { card, monthly, initial, exit } = terms;
  const figures = [
    `Contribuição mensal: ${writeMoney(monthly)}`,
    `Valor inicial: ${writeMoney(initial)}`,
    `Saída: ${dayText(exit)}`,
  ];
  return ['Proposta', [productOf(card)?.name ?? '', `Proponente: ${customer.mainHolder.name}`, ...figures]];
}

export const BEST_DAY = 5;

const PRIVACY_PATH = '/paginas/rodudoz/privacidade';
const disclaimer_lgpd = `A Rodudoz trata os seus dados conforme a Lei Geral de Proteção de Dados. Saiba mais em https://${HOSTS.CENTRALIZADOR_SERVER}${PRIVACY_PATH}`;
const texts = (all: Record<string, string>) => () => ({
  quantidadeErro: 0,
  retornoConsultar: {
    listaConteudo: Object.entries(all).map(([textoNomeCampo, textoDescricao]) => ({ textoNomeCampo, textoDescricao })),
  },
});

const hiring = answer(hirePensionPlanRequisition, (visit) => {
  const { body, bank, asker, customer, account } = visit;
  const terms = findSimulation(visit, body.numeroSimulacao);
  const { monthly, initial, exit, direction } = terms;
  const { name = '', exitAge } = productOf(terms.card) ?? {};
  if (isTaken(customer, terms)) return refusal('Esta simulação já foi contratada.');
  if (terms.planType && terms.planType !== body.textoTipoPlano) return refusal('Esta simulação é de outro tipo de plano.');
  if (exitAge && !body.dadoJunior) return refusal('Informe os dados da criança.');
  if (isExposed(customer) && !body.textoOrigemRecurso) return refusal('Declare a origem dos recursos.');
  if (body.listaRisco.length > 0 && body.listaRespostaSaude.length < 3) return refusal('Responda às questões de saúde.');
  if (body.listaRespostaSaude.some((reply) => reply.numeroPergunta === 1 && reply.indicadorResposta === 'S'))
    return refusal(
      'Pela sua declaração de saúde, a proteção só pode ser contratada na agência. Volte e retire-a para contratar o plano.',
    );

  const debitDay = body.numeroDiaDebito || BEST_DAY;
  const hired: PlanTerms = {
    owner: customer,
    initial,
    name,
    participant: body.dadoJunior?.nome ?? asker.name,
    modality: body.textoTipoPlano === 'PGBL' ? 'PGBL' : 'VGBL',
    taxation: body.numeroTipoTributacao,
    exit,
    monthly,
    covers: body.listaRisco.map(({ codigoCobertura, valorBeneficioRisco: valor }) => ({
      name: coverTitle(codigoCobertura),
      benefit: cents(valor),
      premium: cents(priceCover({ codigoCobertura, textoTipoSimulacao: BY_BENEFIT, valor }).valorContribuicaoRisco),
    })),
    direction,
    account,
    debitDay,
  };
  const plan = takeUp(customer, 'simulação', terms, () => bank.openPlan(hired));
  return {
    numeroProposta: Number(plan.number),
    textoMatricula: plan.number,
    numeroDiaDebito: debitDay,
    numeroAutenticacao: crypto.randomUUID().slice(0, 18).toUpperCase(),
  };
});

export const answers: Answer[] = [
  answer(checkClientPensionPlan, ({ customer }) => ({
    quantidadeErro: 0,
    indicadorConformidade: customer.mode === 'PJ' || customer.guardians.length > 0 ? 'N' : 'S',
    indicadorFatca: 'N',
    indicadorCorrespondente: 'N',
    indicadorPessoaPoliticamenteExposta: isExposed(customer) ? 'S' : 'N',
  })),
  answer(getSummaryData, ({ asker: { name, document }, user, customer }) => ({
    nome: name,
    apelido: name.split(' ')[0],
    cpf: document,
    dataNascimento: birthDayOf(user),
    codigoSexoInt: 2,
    indicadorFuncionarioKovara: customer.employee ? 'S' : 'N',
    indicadorPrivate: 'N',
    listaEndereco: addressesOf(customer).map((address) => ({
      cep: String(address.numeroCep),
      street: address.textoLogradouro,
      city: address.textoMunicipioEndereco,
    })),
  })),
  answer(
    retrieveInformationalTextsRequest,
    texts({ txtVenda: 'Quanto mais cedo você começa, menos precisa guardar por mês.', disclaimer_lgpd }),
  ),
  answer(
    getInformativeText,
    texts({ txtJunior: 'Um plano no nome da criança, para os estudos ou para o começo da vida adulta.' }),
  ),
  answer(
    getInformativeTextV3,
    texts({ autorizo_optin_whatsapp_1: 'Autorizo a Rodudoz a enviar mensagens sobre o plano pelo WhatsApp.', disclaimer_lgpd }),
  ),
  answer(
    postCards,
    ({ body }) => ({
      textoListaRespostaCartao: PRODUCTS.filter(({ exitAge }) => Boolean(exitAge) === (body.codigoTipoRota === 2)).map(
        ({ id, name, text }) => ({
          numeroIdentificadorCartao: id,
          textoTitulo: name,
          textoDescricao: text,
        }),
      ),
    }),
    { fields: { numeroFlagFuncionarioKov: ANY, textoFlagPrivate: ANY, textoFlagInvestidorQualificado: 'N' } },
  ),
  answer(getHealthQuestions, () => ({
    listaPergunta: [{ numeroPergunta: 3, textoPergunta: 'Você pratica algum esporte de risco?' }],
  })),
  answer(getBranchInformationRequest, ({ body }) => ({
    nomeUnidadeOrganizacionalReduzido: branches.find(({ codigoAgencia }) => codigoAgencia === Number(body.agencia))?.nomeAgencia,
  })),
  hiring,
  {
    operation: { method: 'GET', path: PRIVACY_PATH },
    forAnyone: true,
    give: () =>
      new Page('<h1>Privacidade na Rodudoz</h1><p>Usamos os seus dados só para manter o seu plano e cumprir a lei.</p>'),
  },
];
