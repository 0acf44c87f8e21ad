import { ANY, type Answer, answerAnyone, cents, checkArrears, HOSTS, openings, Page, refuse } from '@/sandbox';
import { ParameterConstants } from '../../core/codes';
import {
  chooseCard,
  findAnnuity,
  listInterests,
  listModalities,
  type Modality,
  queryCardLimit,
  updateCardLimit,
} from './operations';
import { diasVencimentoOptions } from './rules';

const INTERESTS = ['Sem anuidade', 'Pontos', 'Estudos'];
const PICTURE = '/qor-vip/api/v1/abertura-conta/imagem-cartao';
const FIRST_LIMIT = cents(500);

/** `monthly` and `limit` are in reais. */
const CARDS = [
  {
    interest: 1,
    name: 'Lumeno Livre',
    text: 'O essencial, sem anuidade',
    monthly: 0,
    limit: 1500,
    colour: '#0E6B78',
    benefit: 'Compras parceladas',
  },
  {
    interest: 2,
    name: 'Lumeno Pontos',
    text: '1 ponto a cada R$ 5,00',
    monthly: 10.5,
    limit: 2500,
    colour: '#454E9E',
    benefit: 'Pontos que não expiram',
  },
  {
    interest: 2,
    name: 'Lumeno Viagem',
    text: '2 pontos a cada R$ 5,00',
    monthly: 29,
    limit: 4000,
    colour: '#26231F',
    benefit: 'Seguro viagem',
    terms: { points: 2, insuresTravels: true as const },
  },
  {
    interest: 3,
    name: 'Lumeno Universitário',
    text: 'Sem comprovar renda',
    monthly: 0,
    limit: 800,
    colour: '#14714A',
    benefit: 'Cinema em dobro',
  },
].map((card, place) => ({ ...card, code: 101 + place }));

function cardOf(code: number) {
  const card = CARDS.find((each) => each.code === Number(code));
  if (!card) throw refuse(422, 'Este cartão não está disponível');
  return card;
}

const offerOf = ({ code, name, text, monthly, interest, benefit }: (typeof CARDS)[number]): Modality => ({
  codigoModalidade: code,
  nomeModalidade: name,
  textoModalidade: text,
  indicadorSemAnuidade: monthly === 0 ? 'S' : 'N',
  indicadorUniversitario: interest === 3 ? 'S' : 'N',
  listaBeneficio: [benefit, 'Pagamento por aproximação'],
  listaImagem: [{ codigoPeso: 1, urlImagem: `https://${HOSTS.DRAXEL_SERVER}${PICTURE}?codigoModalidade=${code}` }],
  listaCaracteristica: [{ codigoCaracteristica: ParameterConstants.FEATURE_CODE_TO_CREDIT_CARD }],
});

const draw = (colour: string) => `<svg xmlns="http://www.w3.org/2000/svg" width="317" height="200" viewBox="0 0 317 200">
  <rect width="317" height="200" fill="${colour}"/><circle cx="290" cy="190" r="110" fill="#fff" fill-opacity=".14"/>
  <rect x="32" y="72" width="46" height="36" rx="7" fill="#FFB938"/></svg>`;

export const answers: Answer[] = [
  answerAnyone(
    listInterests,
    () => ({ listaInteresse: INTERESTS.map((nomeInteresse, place) => ({ codigoInteresse: place + 1, nomeInteresse })) }),
    {
      fields: { codigoCliente: ANY },
    },
  ),
  answerAnyone(
    listModalities,
    ({ body }) => ({ listaOfertaModalidade: CARDS.filter(({ interest }) => interest === body.codigoInteresse).map(offerOf) }),
    {
      fields: { codigoCliente: ANY, codigoInteresse: ANY },
    },
  ),
  answerAnyone(findAnnuity, ({ body }) => ({
    quantidadeParcelaTitulo: 12,
    valorParcelaTitulo: cardOf(body.codigoModalidade).monthly,
  })),
  {
    operation: { method: 'GET', path: PICTURE },
    forAnyone: true,
    give: ({ body }) => new Page(draw(cardOf(body.codigoModalidade).colour), 'image/svg+xml'),
  },
  answerAnyone(chooseCard, (visit) => {
    const { codigoModalidade, diaVencimentoFatura: dueDay } = visit.body;
    if (dueDay && !diasVencimentoOptions().includes(dueDay)) throw refuse(422, 'Escolha outro dia de vencimento');
    const { name, limit, monthly, terms } = cardOf(codigoModalidade);
    const request = openings.requestOf(visit);
    if (request.known) checkArrears(request.known, visit.bank.clock.now());
    request.features.delete(ParameterConstants.FEATURE_CODE_TO_DIGITAL_CARD);
    request.card = {
      name,
      limit: FIRST_LIMIT,
      ...terms,
      ...(dueDay && { dueDay }),
      ...(monthly && { annuity: { monthly: cents(monthly) } }),
    };
    openings.creditOf(request).highestLimit = limit;
  }),
  answerAnyone(
    queryCardLimit,
    (visit) => ({
      indicadorProcessamentoLimiteUnico: 'N',
      valorLimiteMaximo: openings.creditOf(openings.requestOf(visit)).highestLimit,
    }),
    { fields: { numeroProtocoloSolicitacaoConta: ANY, codigoCliente: ANY } },
  ),
  answerAnyone(
    updateCardLimit,
    (visit) => {
      // The request contains no protocol number, so find the applicant's latest request that has a card.
      const withCard = openings
        .requestsOf(visit.bank)
        .findLast(
          (each) => each.card && each.applicant.mci === visit.body.codigoCliente && openings.isOpenTo(visit.session, each),
        );
      openings.grantLimit(withCard ?? openings.requestOf(visit), visit.body.valorLimiteSolicitado);
    },
    {
      fields: { valorLimiteSolicitado: ANY, codigoCliente: ANY },
    },
  ),
];
