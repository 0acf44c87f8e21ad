/*
 * Plays the bank's part for the privacy operations and adds the menu entry that leads to them.
 * Requests are kept in the customer's records, in one list per user. Requests and objections both
 * enter it through `add`, which finishes copies of data at once and leaves the rest to a later
 * examination. `readResult` looks in the same list and builds the file only when it is asked for.
 */
import { type Answer, answer, type CustomerVisit, dayText, drawPdf, examine, type MenuEntry, numberFor, refuse } from '@/sandbox';
import { findRequests, findTreatments, oppose, type PrivacyRequest, readResult, requestData } from './operations';
import { TipoAtendimento } from './texts';

const { COMPLETO, PORTABILIDADE, EXCLUSAO } = TipoAtendimento;

/** How long a person at the bank takes for everything but copies of the data. */
const DAYS_TO_ANSWER = 5;
/**
 * `examine` is given its delay in seconds: 5 days make 432,000.
 */
const DAY_SECONDS = 86_400;

type Visit = Pick<CustomerVisit<unknown>, 'bank' | 'customer' | 'user'>;

/** Everybody asks about their own data, also the employees of a company. */
const requestsOf = ({ bank: { clock }, customer: { records, isNewcomer }, user }: Visit) =>
  records(`privacy requests of ${user.cpf}`, (): PrivacyRequest[] => {
    // Newcomers have asked for nothing yet. Others start with a finished report, so there is a
    // result to open right away.
    if (isNewcomer) return [];
    return [
      {
        numeroProtocolo: '2026001',
        codigoTipoAtendimento: COMPLETO,
        dataSolicitacao: dayText(clock.now()),
        textoEstado: 'Concluído',
        indicadorResultado: 'S',
      },
    ];
  });

/**
 * Files a request at the top of the user's list and returns its number. Objections and reviews
 * come without a kind, which leaves `codigoTipoAtendimento` undefined, as the list's type
 * describes.
 */
function add(visit: Visit, codigoTipoAtendimento?: PrivacyRequest['codigoTipoAtendimento']) {
  const { bank, customer } = visit;
  const list = requestsOf(visit);
  // Copies of the data need no decision. Deletions, and objections with their undefined kind, wait
  // for one.
  const isReady = codigoTipoAtendimento === COMPLETO || codigoTipoAtendimento === PORTABILIDADE;
  const numeroProtocolo = String(numberFor(bank, 'privacy request', 2_026_001));
  const done = { textoEstado: 'Concluído', indicadorResultado: 'S' } as const;
  const request: PrivacyRequest = {
    numeroProtocolo,
    codigoTipoAtendimento,
    dataSolicitacao: dayText(bank.clock.now()),
    ...(isReady ? done : { textoEstado: 'Em análise', indicadorResultado: 'N' }),
  };
  // The list holds this very object, not a copy, which the examination below relies on.
  list.unshift(request);
  if (!isReady) {
    examine(bank, customer, DAYS_TO_ANSWER * DAY_SECONDS, () => {
      // Changes the entry in place, so the next `findRequests` reports 'Concluído' with 'S' and
      // `readResult` stops refusing. The message is marked as personal because the list belongs to
      // one user and not to the whole company.
      Object.assign(request, done);
      return {
        titulo: 'Respondemos ao seu pedido',
        mensagem: 'A resposta está em “Meus pedidos”.',
        opens: { opr: 'MyPrivacyScreen' },
        isPersonal: true,
      };
    });
  }
  return { numeroProtocolo };
}

/**
 * Same code as the first entry of `TEXTS_OPOSITION_REVIEW`. The other code, 1, asks for a review,
 * which is filed but has no further effect.
 */
const OBJECTION = 0;
/** The number of the second treatment below. */
const OFFERS = '12';

/**
 * The keys are the values of `FILTERS_OPOSITION_REVIEW`. A treatment's number is its key followed
 * by its position from 1, so the second one under 1 becomes '12'. Changing the order here would
 * detach `OFFERS` from its treatment.
 */
const treatments: Record<number, string[]> = {
  1: ['Prevenção a fraudes', 'Oferta de produtos pelo aplicativo', 'Pesquisa de satisfação'],
  2: ['Cumprimento de obrigação legal', 'Execução do contrato da conta', 'Interesse legítimo do banco'],
  3: ['Empresas do grupo Kov', 'Birôs de crédito', 'Parceiros do programa de pontos'],
};

export const answers: Answer[] = [
  answer(findRequests, (visit) => ({ listaRequisicao: requestsOf(visit) })),
  answer(requestData, (visit) => add(visit, visit.body.codigoTipoAtendimento)),
  answer(readResult, async (visit) => {
    const { body, bank, customer, user } = visit;
    const request = requestsOf(visit).find(({ numeroProtocolo }) => numeroProtocolo === body.numeroProtocolo);
    // Covers two cases at once: a request that is still open, and a protocol that this user's list
    // doesn't contain.
    if (request?.indicadorResultado !== 'S') throw refuse(404, 'O resultado ainda não está pronto');
    const data = { nome: user.name, cpf: user.cpf, email: customer.email, telefone: customer.phone };
    if (request.codigoTipoAtendimento === PORTABILIDADE) {
      const plain = (letter: string) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`;
      const conteudoBase64 = btoa(JSON.stringify(data, null, 2).replace(/[^\n -~]/g, plain));
      return { nomeArquivo: 'dados-pessoais.json', tipoArquivo: 'application/json', conteudoBase64 };
    }
    // What remains besides the report is a deletion or, without a kind, an objection or review.
    // Both get a letter instead of data.
    if (request.codigoTipoAtendimento !== COMPLETO) {
      const text =
        request.codigoTipoAtendimento === EXCLUSAO
          ? 'Enquanto você tem conta, cartão ou contrato no Kovara, a lei nos obriga a manter seus dados. Nada foi excluído.'
          : 'Registramos sua manifestação. O tratamento continua só onde a lei ou um contrato seu o exige.';
      const conteudoBase64 = await drawPdf({ title: 'Resposta ao seu pedido', blocks: [{ text }], issuedAt: bank.clock.now() });
      return { nomeArquivo: 'resposta.pdf', tipoArquivo: 'application/pdf', conteudoBase64 };
    }
    const labels = { nome: 'Nome', cpf: 'CPF', email: 'E-mail', telefone: 'Telefone' };
    // The keys of `labels` must be those of `data`. Details that are null or undefined show up as
    // 'Não informado' and don't vanish from the report.
    const facts = Object.entries(labels).map(([name, label]) => ({
      label,
      value: data[name as keyof typeof data] ?? 'Não informado',
    }));
    const conteudoBase64 = await drawPdf({
      title: 'Relatório de dados pessoais',
      blocks: [{ facts }],
      issuedAt: bank.clock.now(),
    });
    return { nomeArquivo: 'dados-pessoais.pdf', tipoArquivo: 'application/pdf', conteudoBase64 };
  }),
  answer(findTreatments, ({ body }) => ({
    listaTratamento: (treatments[Number(body.codigoFiltro)] ?? []).map((descricaoTratamento, index) => ({
      numeroProtocolo: `${body.codigoFiltro}${index + 1}`,
      descricaoTratamento,
    })),
  })),
  answer(oppose, (visit) => {
    // A reason made only of spaces counts as none, and is refused before anything is stored.
    if (!visit.body.textoMotivo.trim()) throw refuse(422, 'Conte o motivo do seu pedido');
    const { codigoPedido, numeroProtocoloTratamento } = visit.body;
    // Only an objection to this one treatment stops the offers. Anything else, including the '0'
    // of `OTHER_OPOSITION_REVIEW`, is merely filed.
    if (codigoPedido === OBJECTION && numeroProtocoloTratamento === OFFERS) visit.customer.hasObjectedToOffers = true;
    return add(visit);
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Meu cadastro',
    place: 30,
    text: 'Minha privacidade',
    screen: 'MyPrivacyScreen',
    description: 'Como o banco usa seus dados',
  },
];
