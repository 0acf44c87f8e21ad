/*
 * Asks about the customer's former car insurance and sends the answers to the insurer.
 * previousInsurancePages fetches what the quote already holds and turns it into one page of nested
 * questions with initial answers. Later, includePrevious reads the answers from the draft and
 * posts them. The two meet only through the question ids, so both must get them from `id`, or the
 * answers would not be found.
 */
import { flag, readFlag } from '@/core/text';
import type { QuestionPage, QuoteQuestion } from '../../quote/questions/questions';
import { type AutoDraft, quoteKeyOf, tagsSegAuto } from '../draft';
import { includePreviousInsurance, insuranceDataConsultRequest } from '../operations';
import type { PreviousInsurance } from '../records';

/**
 * Serves as the id of the "Sim" options, as the value that includePrevious compares answers with,
 * and as the value sent.
 */
const YES = 'S';
/** Each year without a claim raises the class by one, and lowers the price. */
const BONUS_CLASSES = Array.from({ length: 11 }, (_, number) => ({ id: String(number), label: `Classe ${number}` }));

/** The id of a question is based on the field that it fills. */
const id = (member: keyof PreviousInsurance) => `auto ${member}`;

/**
 * The follow-up questions are built first and then hung below the option that makes them relevant.
 */
function questionsAbout(former: Partial<PreviousInsurance>, insurers: { id: string; label: string }[]): QuoteQuestion[] {
  // Answers are lists of texts, and undefined means that nothing is filled in yet. A stored class
  // 7 becomes ['7'], which matches the id of that option. Flags are compared with undefined, so
  // that a stored "no" is also shown as an answer.
  const initial = (member: keyof PreviousInsurance) => {
    const value = former[member];
    const said = member.startsWith('indicador') ? readFlag(value) : undefined;
    if (said !== undefined) return [flag(said)];
    return value === undefined ? undefined : [String(value)];
  };
  const ask = (member: keyof PreviousInsurance, question: Omit<QuoteQuestion, 'id'>): QuoteQuestion => ({
    id: id(member),
    initial: initial(member),
    ...question,
  });
  // These appear only below "Sim" of the first question. The plate sits one level deeper, below
  // "Não" of the same-car question.
  const details = [
    // Without the list of insurers, nobody could answer this.
    ...(insurers.length ? [ask('codigoSeguradoraAnterior', { title: 'Seguradora', kind: 'list', options: insurers })] : []),
    ask('numeroClasseBonus', { title: 'Classe de bônus', kind: 'list', options: BONUS_CLASSES }),
    ask('dataFimVigencia', { title: 'Fim da vigência', kind: 'date' }),
    ask('indicadorMesmoVeiculo', {
      title: 'Era para este mesmo carro?',
      kind: 'choice',
      options: [
        { id: YES, label: 'Sim', tag: tagsSegAuto.KovSegAutoBTMMesmoVeiculoSim },
        {
          id: 'N',
          label: 'Não',
          tag: tagsSegAuto.KovSegAutoBTMMesmoVeiculoNao,
          followUps: [ask('textoPlacaVeiculoAnterior', { title: 'Placa do outro carro', kind: 'text' })],
        },
      ],
    }),
  ];
  return [
    ask('indicadorSeguroAnterior', {
      title: 'Você tem um seguro vigente, ou que venceu há até 30 dias?',
      kind: 'choice',
      options: [
        { id: YES, label: 'Sim', followUps: details },
        { id: 'N', label: 'Não' },
      ],
    }),
  ];
}

export async function previousInsurancePages(draft: AutoDraft): Promise<QuestionPage[]> {
  // If the reply lacks these parts, the defaults still give a page, with no initial answers and
  // without the question about the insurer.
  const { dadosCotacao = {} } = await insuranceDataConsultRequest(quoteKeyOf(draft));
  const { seguroAnterior = {}, listaSeguradora = [] } = dadosCotacao;
  // Option ids are texts, so code 12 becomes '12' here, and includePrevious turns it back into a
  // number.
  const insurers = listaSeguradora.map(({ codigoSeguradora, textoSeguradora }) => ({
    id: String(codigoSeguradora),
    label: textoSeguradora,
  }));
  return [
    {
      title: 'Como foi o seguro anterior?',
      subtitle: 'O bônus de outra seguradora vem com você.',
      questions: questionsAbout(seguroAnterior, insurers),
    },
  ];
}

/** Leaves out answers that no longer matter because an earlier answer was changed. */
export async function includePrevious(draft: AutoDraft): Promise<undefined> {
  // Gives undefined for a question without an answer, so the two comparisons below count it as
  // "no".
  const given = (member: keyof PreviousInsurance) => draft.answers?.[id(member)]?.[0];
  const insurer = given('codigoSeguradoraAnterior');
  const hasFormer = given('indicadorSeguroAnterior') === YES;
  const isSameCar = given('indicadorMesmoVeiculo') === YES;
  // Spreading false adds nothing, so without former insurance only the quote key and 'N' are sent.
  // With former insurance for the same car, a plate that was typed earlier is left out.
  await includePreviousInsurance({
    ...quoteKeyOf(draft),
    indicadorSeguroAnterior: hasFormer ? YES : 'N',
    ...(hasFormer && {
      codigoSeguradoraAnterior: insurer ? Number(insurer) : undefined,
      numeroClasseBonus: Number(given('numeroClasseBonus')),
      dataFimVigencia: given('dataFimVigencia'),
      indicadorMesmoVeiculo: isSameCar ? YES : 'N',
      textoPlacaVeiculoAnterior: isSameCar ? undefined : given('textoPlacaVeiculoAnterior'),
    }),
  });
}
