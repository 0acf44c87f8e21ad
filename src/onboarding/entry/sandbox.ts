import { screenRecord } from '@/core/records';
import {
  ANY,
  answer,
  answerAnyone,
  type Bank,
  CATEGORIES,
  described,
  notify,
  type OpeningRequest,
  openings,
  refuse,
  type SandboxJourney,
  type Session,
} from '@/sandbox';
import { ParameterConstants as CODES } from '../core/codes';
import {
  checkCpf,
  checkCpfOlder,
  checkExistentAccount,
  chooseProduct,
  consultCpf,
  consultPilot,
  findClientInfo,
  findClientInfoOlder,
  findRegistration,
  listOffers,
  startRequest,
} from './operations';

/** Outside the pilot, so this CPF uses the older native screens. The same is true for phones that aren't authorised. */
const OUTSIDE_PILOT_CPF = '87748248800';

const yes = (holds: unknown) => (holds ? ('S' as const) : ('N' as const));
const forProduct = (requests: OpeningRequest[], code?: number) =>
  requests.filter(({ product }) => (code ? product.code === Number(code) : product !== openings.PRODUCTS.youth));

/** On another phone, somebody who hasn't finished a step begins anew. */
const canGoOn = (session: Session) => (request: OpeningRequest) => openings.isOpenTo(session, request) || request.states.size > 0;

/** Requests without a product start again instead of being continued. */
const choice = ({ records }: OpeningRequest) => records('product choice', () => ({ isDue: false }));

const OFFERS: [code: number, text: string, isFor?: (request: OpeningRequest) => unknown][] = [
  [CODES.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE, 'Completa, com cartão de crédito se você quiser.'],
  [CODES.CLIENT_CDC_4_PRODUCT_CODE, 'Condições para quem estuda.', ({ applicant }) => applicant.isStudent],
  [CODES.CLIENT_CDC_PRODUCT_CODE, 'Conta e cartão de crédito em um só pedido.'],
  [CODES.SIMPLARA_ACCOUNTL_PRODUCT_CODE, 'O essencial, sem mensalidade.'],
  [CODES.CLIENT_CREDIT_CARD_PRODUCT_CODE, 'Sem precisar abrir conta.'],
];

function tellGuardian(bank: Bank, { name }: OpeningRequest['applicant'], cpf?: string) {
  const guardian = bank.findCustomer(cpf);
  if (!guardian) return;
  const user = guardian.users.find((each) => each.cpf === cpf);
  const mensagem = `${name} espera sua autorização, em Serviços, “Autorizar dependentes”.`;
  // The other holder of a joint account can't authorise it.
  bank.actAs(user, () =>
    notify(bank, guardian, {
      ...CATEGORIES.notice,
      titulo: 'Pedido de Conta Brotal',
      mensagem,
      opens: { opr: 'DependentAuthorizationList' },
    }),
  );
}

function checkYouth(bank: Bank, cpf: string, guardianCpf?: string) {
  if (bank.findCustomer(cpf)) throw refuse(422, 'Este CPF já é de um cliente do Kovara.');
  const guardian = bank.findCustomer(guardianCpf);
  if (guardian?.mode !== 'PF' || guardian.guardians.length > 0) {
    throw refuse(422, 'Quem é responsável precisa ser maior de idade e ter conta no Kovara.');
  }
}

export const answers = [
  answerAnyone(
    consultPilot,
    ({ body: { numeroCpfPessoa: cpf }, bank }) => ({
      indicadorPiloto: yes(cpf !== OUTSIDE_PILOT_CPF && bank.readAs(cpf, (customer) => customer.hasReleasedPhone) !== false),
    }),
    { fields: { idDispositivo: ANY, apelido: ANY, codigoTipoSolicitacaoContaKovara: CODES.ONBOARDING_CODE } },
  ),
  answerAnyone(
    checkCpf,
    ({ body, bank, session }) => {
      const open = openings
        .allOpen(bank, body.numeroCpfPessoa)
        .filter(canGoOn(session))
        .filter((each) => !choice(each).isDue);
      // Also requests for other products, because the applicant may continue with any of them.
      for (const request of open) {
        openings.admit(request, session);
        openings.comeBack(request);
      }
      const latest = forProduct(open, body.codigoProdutoOferta).at(-1);
      if (!latest)
        return { indicadorRetorno: yes(false), indicadorCorrentista: yes(bank.findCustomer(body.numeroCpfPessoa)?.accounts[0]) };
      const {
        codigoProdutoOferta: codigoProdutoAtivo,
        nomeProdutoOferta: nomeProdutoAtivo,
        nomeClienteSolicitacao: _name,
        ...request
      } = openings.describe(latest);
      return { indicadorRetorno: yes(true), codigoProdutoAtivo, nomeProdutoAtivo, ...request };
    },
    {
      fields: { numeroProtocoloSolicitacaoConta: 0, codigoProdutoOferta: ANY, codigoVersaoFluxo: 1, codigoOrigemAcionamento: 1 },
    },
  ),
  answerAnyone(checkCpfOlder, ({ body, bank }) => ({
    codigoCliente: Number(bank.findParty(body.numeroCpf)?.mci ?? 0),
    codigoAgencia: 0,
    numeroConta: 0,
    quantidadeTarefaProtocolo: 0,
    listaTarefaProtocolo: [],
  })),
  answerAnyone(
    consultCpf,
    ({ body, bank }) => {
      const [card, account] = bank.readAs(body.cpf, ({ cards, accounts }) => [cards[0], accounts[0]] as const) ?? [];
      return { consultaCartaoCorrentista: { nomeCartao: card?.name ?? '', indicadorCorrentista: yes(account) } };
    },
    { fields: { idFinalizacaoAcolhimento: 'F', interesse: ANY } },
  ),
  answerAnyone(findRegistration, ({ body, bank }) => ({ indicadorCadastro: yes(bank.findCustomer(body.numeroCpfPessoa)) })),
  answerAnyone(
    startRequest,
    ({ body, bank, session }) => {
      const { numeroCpfPessoa: cpf = '', nomeCliente: name = '', numeroCpfResponsavel: guardianCpf } = body;
      const product = openings.productOf(body.codigoProdutoOferta);
      if (product === openings.PRODUCTS.youth) checkYouth(bank, cpf, guardianCpf);
      const open = openings.allOpen(bank, cpf).filter(canGoOn(session));
      const request = forProduct(open, body.codigoProdutoOferta).at(-1) ?? openings.begin(bank, product, { cpf, name });
      openings.admit(request, session);
      choice(request).isDue = !body.codigoProdutoOferta;
      const isStudent = body.indicadorEstudante === 'S';
      if (request.known) request.applicant.isStudent = isStudent;
      // Nobody else can change the name or the guardian of somebody who has begun on another phone.
      else if (openings.isIdentified(request)) {
        Object.assign(request.applicant, { name, isStudent });
        if (request.guardianCpf !== guardianCpf) tellGuardian(bank, request.applicant, guardianCpf);
        request.guardianCpf = guardianCpf;
      }
      return openings.describe(request);
    },
    { fields: { numeroCpfPessoa: ANY } },
  ),
  answerAnyone(checkExistentAccount, (visit) => void openings.anyRequestOf(visit), {
    fields: { quantidadeOcorrenciaConta: ANY, listaConta: ANY },
  }),
  ...[findClientInfo, findClientInfoOlder].map((find) =>
    answer(find, ({ user }) => ({ cpfCgc: user.cpf }), { fields: { codigoCliente: ANY } }),
  ),
  answerAnyone(listOffers, (visit) => {
    const request = openings.earlyRequestOf(visit);
    const held = {
      codigoProdutoOferta: CODES.CLIENT_CREDIT_CARD_PRODUCT_CODE,
      textoOcorrencia: 'Você já tem um cartão. Para pedir outro, entre com sua senha.',
    };
    return {
      listaProdutoOferta: OFFERS.filter(([, , isFor]) => !isFor || isFor(request)).map(([code, textoProdutoOferta]) => {
        const { name, icon } = openings.productOf(code);
        return { codigoProdutoOferta: code, nomeProdutoOferta: name, iconeProdutoOferta: icon, textoProdutoOferta };
      }),
      listaOcorrenciaProduto: request.known?.cards.length ? [held] : [],
    };
  }),
  answerAnyone(
    chooseProduct,
    (visit) => {
      const request = openings.earlyRequestOf(visit);
      request.product = openings.productOf(visit.body.listaProduto[0].codigoItem);
      choice(request).isDue = false;
    },
    { fields: { 'listaProduto.0.codigoAcaoItem': 'I', 'listaProduto.0.nomeItem': ANY } },
  ),
];

/** Opened with "Abrir conta para meu salário" on the login screen. */
export const journeys: SandboxJourney[] = [
  {
    partnerName: 'abertura-contas-correntes',
    serviceName: 'onboarding-novos-proventistas',
    forAnyone: true,
    start() {
      const opening = screenRecord('OnboardingLgpd', { productCode: CODES.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE });
      const welcome = {
        icon: 'banking-money-receive',
        title: 'Receba seu salário ou benefício no Kovara',
        description: 'Abra sua conta pelo celular e informe a agência e o número a quem paga você.',
      };
      const mainButton = { title: 'Abrir minha conta', action: { name: 'open', params: opening } };
      return described.screen('IntroVIZ', '', welcome, { footerParams: { mainButton } });
    },
  },
];
