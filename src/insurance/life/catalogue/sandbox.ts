/*
 * Holds the made-up catalogue and questionnaires of the sandbox's life insurer. Coverages,
 * assistances and plans are linked by number, and premiums follow from a plan's rate: 5,000,000
 * cents insured at a rate of 198 cost 990 cents a month. The questionnaires are trees in the
 * insurer's wire format, built by small helpers, in which a follow-up question hangs on the answer
 * that triggers it.
 */
import type { WireQuestion } from '../records';

// The life insurance sold by the sandbox's insurer. Amounts are in cents.

export const LIFE_COVERAGES = [
  {
    code: 1,
    name: 'Morte',
    percent: 100,
    from: 4,
    help: 'Paga o valor contratado aos seus beneficiários, seja a causa natural ou um acidente.',
  },
  {
    code: 7,
    name: 'Invalidez por acidente',
    percent: 100,
    from: 4,
    help: 'Paga a você até o valor contratado, se um acidente causar invalidez permanente.',
  },
  {
    code: 12,
    name: 'Doenças graves',
    percent: 30,
    from: 5,
    help: 'Paga a você no diagnóstico de uma das doenças listadas nas condições gerais.',
  },
  { code: 15, name: 'Internação hospitalar', percent: 5, from: 6, help: 'Paga diárias de internação, até o valor contratado.' },
];

/**
 * The values of `from` correspond to `set` in `LIFE_PLANS`. Funeral assistance has 4, the set
 * whose text already mentions it, so renumbering the plans means changing `from` here and in the
 * coverages.
 */
export const LIFE_ASSISTANCES = [
  { id: 'ASV00001', name: 'Assistência funeral', from: 4, help: 'Cuida do funeral e das suas despesas, a qualquer hora.' },
  { id: 'ASV00002', name: 'Consulta por vídeo', from: 5, help: 'Até seis consultas por ano com um clínico geral.' },
  { id: 'ASV00003', name: 'Apoio psicológico', from: 6, help: 'Até doze sessões por ano, para você ou seus beneficiários.' },
];

/** `rate` is the monthly premium per million of insured amount. */
export const LIFE_PLANS = [
  { set: 4, name: 'Essencial', text: 'Morte, invalidez e funeral', rate: 198, least: 5_000_000, most: 30_000_000 },
  { set: 5, name: 'Família', text: 'Inclui doenças graves', rate: 329, least: 5_000_000, most: 60_000_000 },
  { set: 6, name: 'Completo', text: 'Inclui internação e serviço premium', rate: 487, least: 10_000_000, most: 150_000_000 },
];

/**
 * Uses the insurer's field names, unlike the lists above. The text of plan 6 is the one that
 * mentions it.
 */
export const PREMIUM_SERVICE = {
  textoItemDominio: 'Segunda opinião médica',
  textoItemAjuda: 'Um especialista revê o seu diagnóstico, sem custo.',
};

export const PROFESSIONS = [
  'Administrador(a)',
  'Agricultor(a)',
  'Aposentado(a)',
  'Comerciante',
  'Engenheiro(a)',
  'Estudante',
  'Motorista',
  'Professor(a)',
  'Profissional de saúde',
  'Outra',
];

/**
 * Questions without fixed answers, such as numbers or texts, leave `listaDominio` undefined.
 */
const ask = (
  numeroQuestao: number,
  tipoCampoQuestao: string,
  textoNomeQuestao: string,
  listaDominio?: WireQuestion['listaDominio'],
): WireQuestion => ({ numeroQuestao, tipoCampoQuestao, textoNomeQuestao, listaDominio });

/**
 * Follow-ups belong to "Sim" only. Without any, that answer carries an empty list, while "Não" has
 * no list at all.
 */
const yesOrNo = (number: number, text: string, ...listaQuestao: WireQuestion[]) =>
  ask(number, 'RADIO', text, [
    { codigoItemDominio: 'S', textoItemDominio: 'Sim', listaQuestao },
    { codigoItemDominio: 'N', textoItemDominio: 'Não' },
  ]);

/**
 * Codes start at 1 because "0" is used for "Nenhuma". Each disease gets two questions numbered by
 * its place: Hipertensão, at place 1, has code "2" and questions 11 and 21. With more than ten
 * diseases, the numbers would run into 20 and 30, which are already taken.
 */
const diseases = ['Diabetes', 'Hipertensão', 'Asma', 'Doença do coração'].map((name, place) => ({
  codigoItemDominio: String(place + 1),
  textoItemDominio: name,
  listaQuestao: [
    ask(10 + place, 'INTEGER', `${name}: há quantos anos?`),
    yesOrNo(20 + place, `${name}: você está em tratamento?`),
  ],
}));

/**
 * Question numbers are unique across the whole tree, nested ones included. The questionnaire's own
 * number is separate, so 31 can appear as both.
 */
export const HEALTH_QUESTIONNAIRE = {
  numeroQuestionario: 31,
  listaQuestao: [
    ask(1, 'CHECKBOX', 'Doenças', [...diseases, { codigoItemDominio: '0', textoItemDominio: 'Nenhuma' }]),
    yesOrNo(2, 'Você fuma?', ask(30, 'INTEGER', 'Quantos cigarros por dia?')),
    yesOrNo(3, 'Passou por cirurgia nos últimos 5 anos?', ask(31, 'TEXT', 'Qual cirurgia?')),
  ],
};

/**
 * Numbering starts again at 1, so a question is only identified together with its questionnaire.
 * Here the numbers follow reading order, with 3 nested under 2 and 5 under 4.
 */
export const CALCULATOR_QUESTIONNAIRE = {
  numeroQuestionario: 32,
  listaQuestao: [
    ask(1, 'MONEY', 'Qual é a sua renda por mês?'),
    yesOrNo(2, 'Você tem filhos?', ask(3, 'INTEGER_MULTIPLE', 'Idades dos filhos')),
    yesOrNo(4, 'Você tem dívidas?', ask(5, 'MONEY', 'Total das dívidas')),
  ],
};
