/*
 * Builds the question pages of the sale and later turns their answers into fields of the order.
 * Answers from both pages lie in one record keyed by question id. The insurer's questions carry a
 * prefix and the property questions have plain names, which is how writeAnswers tells them apart.
 */
import { isYes } from '@/core/text';
import type { QuestionOption, QuestionPage, QuoteQuestion } from '../quote/questions/questions';
import { mustHave } from '../quote/quote';
import { listPropertyOptions, listQuestionRules } from './operations';
import { type ProtectionDraft, planKeyOf } from './plans';
import type { ProtectionOrder, WireQuestionRules } from './records';

/**
 * Question 2 gets the id "rule 2", and writeAnswers cuts the prefix off to get the number 2 back.
 * A property id must not start with it.
 */
const RULE = 'rule ';

/** "Sim" is always shown first, whatever the insurer's order. A "1" stays where it is, because it may be an amount. */
const yesFirst = (options: QuestionOption[]) =>
  [...options].sort((one, other) => Number(/^sim$/i.test(other.label)) - Number(/^sim$/i.test(one.label)));

/** Not every plan has questions. */
export const mapQuestionRules = ({
  listaRegraQuestao = [],
  listaQuestao = [],
  listaDominio = [],
}: WireQuestionRules): QuoteQuestion[] =>
  listaRegraQuestao.map((rule) => ({
    id: RULE + rule.numeroQuestaoRegra,
    title: listaQuestao.find(({ numeroQuestao }) => numeroQuestao === rule.numeroQuestaoRegra)?.textoNomeQuestao ?? '',
    kind: 'choice',
    isOptional: !isYes(rule.indicadorObrigatoriedadeRegra),
    options: yesFirst(
      listaDominio
        .filter(({ codigoDominio }) => codigoDominio === rule.codigoDominioQuestaoRegra)
        .map(({ codigoItemDominio, textoItemDominio }) => ({ id: codigoItemDominio, label: textoItemDominio })),
    ),
  }));

/**
 * Lets a failed request reject instead of giving a page without questions, so required ones can't
 * be passed over. A plan without rules gives a page with an empty list.
 */
export async function planPages({ plan }: ProtectionDraft): Promise<QuestionPage[]> {
  const rules = await listQuestionRules(planKeyOf(mustHave(plan, 'the plan')));
  return [{ title: 'Conte um pouco sobre você', questions: mapQuestionRules(rules) }];
}

/**
 * The ids given to ask are read again by name in writeAnswers, so a change here has to be made
 * there too.
 */
export async function propertyPages(): Promise<QuestionPage[]> {
  const { listaOpcao, listaTipoImovel, listaTipoUso } = await listPropertyOptions();
  const ask = (id: string, title: string, list: typeof listaOpcao): QuoteQuestion => ({
    id,
    title,
    kind: 'choice',
    options: list.map(({ codigo, texto }) => ({ id: codigo, label: texto })),
  });
  return [
    {
      title: 'Onde você mora?',
      subtitle: 'As assistências da casa valem para este imóvel.',
      questions: [
        ask('option', 'O imóvel é', listaOpcao),
        ask('propertyType', 'Tipo de imóvel', listaTipoImovel),
        ask('usageType', 'Como ele é usado', listaTipoUso),
      ],
    },
  ];
}

/**
 * Only the first value given is sent: "rule 2" with ["S"] becomes question 2 with item "S".
 * Questions without an answer are left out.
 */
export function writeAnswers({ answers = {}, plan }: ProtectionDraft): Pick<ProtectionOrder, 'listaResposta' | 'imovel'> {
  const listaResposta = Object.entries(answers).flatMap(([id, given]) =>
    id.startsWith(RULE) && given ? { numeroQuestaoRegra: Number(id.slice(RULE.length)), codigoItemDominio: given[0] } : [],
  );
  // Property answers may remain in the draft from a family plan viewed earlier; returning here
  // keeps them out of another plan's order.
  if (!plan?.isForFamily) return { listaResposta };
  // The ids must stay in the same order as the names on the left, since they are matched by
  // position.
  const [codigoOpcao, codigoTipoImovel, codigoTipoUso] = ['option', 'propertyType', 'usageType'].map(
    (id) => answers[id]?.[0] ?? '',
  );
  return { listaResposta, imovel: { codigoOpcao, codigoTipoImovel, codigoTipoUso } };
}
