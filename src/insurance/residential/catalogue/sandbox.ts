/*
 * Describes the home insurance that the sandbox sells: its questions, covers with limits, plans,
 * payment methods, region and price factor. The answer numbers of the list questions link the
 * parts, since the factor compares them with the constants declared here. The renewal sandbox
 * reads the same catalogue and finds plans and covers in it by name or id, so a renamed entry also
 * affects renewals.
 */
import type { WireQuestion } from '../../property/records';
import type { Catalogue } from '../../property/register/sandbox';

// The home insurance sold by the sandbox's insurer. Amounts are in cents.

const place = (property: string, text: string, number: number): WireQuestion => ({
  textoNomeIdentificadorQuestao: `Q-${property}`,
  textoNomePropriedade: property,
  numeroCodigoTipoQuestao: 1,
  textoNomeTipoQuestao: 'Texto',
  textoNomeQuestao: text,
  numeroQuestao: number,
});

/**
 * Takes the text question from place and then overrides its type, so the spread must come first.
 * Answers are numbered from 1 in the order given: ['Casa', 'Apartamento'] makes Casa 1 and
 * Apartamento 2. Reordering a list therefore changes what the numbers mean.
 */
export const choice = (property: string, text: string, number: number, answers: string[]): WireQuestion => ({
  ...place(property, text, number),
  numeroCodigoTipoQuestao: 3,
  textoNomeTipoQuestao: 'Lista',
  listaResposta: answers.map((textoResposta, index) => ({ numeroResposta: index + 1, textoResposta })),
});

/**
 * These three numbers are positions in the answer lists of the questions below, counted from 1,
 * and must move with them.
 */
const HOUSE = 1;
/**
 * Veraneio is the second use in the list. The renewal sandbox compares with it too, to decide
 * whether theft cover starts later.
 */
export const VACATION = 2;
const WOOD = 2;

const RECOMMENDED = ['Chaveiro', 'Encanador', 'Eletricista'];
const benefits = [
  { id: 'BEN-CAIXA', name: 'Limpeza da caixa d’água', text: 'Uma vez por ano' },
  { id: 'BEN-AR', name: 'Revisão do ar-condicionado', text: 'Até dois aparelhos' },
];

/**
 * The amounts of a plan must fit the limits of its covers. Theft has a share of 0.2 of the fire
 * cover: with fire at 30_000_000 that is 6_000_000, and Conforto stays below it with 1_500_000.
 */
export const HOME_CATALOGUE: Catalogue = {
  group: 'residencial',
  title: 'Seguro residencial',
  questions: [
    place('obCep', 'CEP', 1),
    place('obLogradouro', 'Logradouro', 2),
    place('obNumeroLogradouro', 'Número', 3),
    place('obComplemento', 'Complemento', 4),
    place('obBairro', 'Bairro', 5),
    place('obCodigoMunicipioIbge', 'Código do município', 6),
    place('obMunicipio', 'Município', 7),
    place('obUF', 'UF', 8),
    choice('obTipoDeImovel', 'Qual é o tipo de imóvel?', 9, ['Casa', 'Apartamento']),
    choice('obTipoDeUtilizacao', 'Como o imóvel é usado?', 10, ['Moradia', 'Veraneio', 'Alugado a terceiros']),
    choice('obTipoDeConstrucao', 'De que o imóvel é feito?', 11, ['Alvenaria', 'Madeira']),
  ],
  covers: [
    { id: 'INCENDIO', name: 'Incêndio e explosão', least: 10_000_000, most: 200_000_000, isRequired: true, rate: 220 },
    { id: 'ROUBO', name: 'Roubo e furto', least: 300_000, most: 10_000_000, within: { id: 'INCENDIO', share: 0.2 }, rate: 2600 },
    { id: 'ELETRICO', name: 'Danos elétricos', least: 100_000, most: 5_000_000, rate: 3500 },
    { id: 'TERCEIROS', name: 'Danos a terceiros', least: 1_000_000, most: 50_000_000, rate: 120 },
    { id: 'VIDROS', name: 'Quebra de vidros', least: 50_000, most: 1_000_000, rate: 5200 },
  ],
  plans: [
    {
      id: 'RES-1',
      number: 1,
      name: 'Essencial',
      packages: RECOMMENDED,
      benefits: [],
      covers: { INCENDIO: 30_000_000 },
      service: 8_900,
    },
    {
      id: 'RES-2',
      number: 2,
      name: 'Conforto',
      packages: [...RECOMMENDED, 'Conserto de eletrodomésticos'],
      benefits: benefits.slice(0, 1),
      covers: { INCENDIO: 30_000_000, ROUBO: 1_500_000, ELETRICO: 500_000 },
      service: 9_900,
    },
    {
      id: 'RES-3',
      number: 3,
      name: 'Total',
      packages: [...RECOMMENDED, 'Conserto de eletrodomésticos', 'Assistência a animais', 'Hospedagem em emergência'],
      benefits,
      covers: { INCENDIO: 40_000_000, ROUBO: 2_500_000, ELETRICO: 1_000_000, TERCEIROS: 10_000_000, VIDROS: 200_000 },
      service: 13_900,
    },
  ],
  payments: [
    ['Débito em conta corrente', 1],
    ['Débito em poupança', 14],
    ['Cartão de crédito', 2],
  ],
  isSoldIn: (state) => state !== 'MG',
  // The factors multiply. A wooden holiday house gives 1.15 * 1.2 * 1.5 = 2.07, and a brick flat
  // that is lived in gives 1. An answer that is missing or different counts as 1.
  factor: (answerOf) =>
    (answerOf('obTipoDeImovel') === HOUSE ? 1.15 : 1) *
    (answerOf('obTipoDeUtilizacao') === VACATION ? 1.2 : 1) *
    (answerOf('obTipoDeConstrucao') === WOOD ? 1.5 : 1),
};
