/*
 * Builds the pages of questions about the car's overnight place and its driver, then sends the
 * replies to have the plans calculated. Replies are kept in the draft's answers under each
 * question's id, so the ids used for building the pages must be the ones read when sending. The
 * outcome is the offered plans for the draft, false if the insurer wants a new proposal, or an
 * error if there is no plan.
 */
import { KovError } from '@/core/errors';
import { inPilot } from '@/core/features';
import { KovNavigation } from '@/core/navigation';
import { orFailure } from '@/core/query';
import { PostalCode } from '@/journeys/address/postal-code';
import { ask } from '@/journeys/asking/ask';
import type { QuestionOption, QuestionPage, QuoteQuestion } from '../../quote/questions/questions';
import { type AutoDraft, cotacaoOf, quoteKeyOf } from '../draft';
import { AUTO_MODULE } from '../module';
import { calculatePlans, consultAddress, listGarageAndResidenceTypes } from '../operations';
import { executionText } from '../plans/plans';
import { readQuestions, removeQuestionsInView, writeReplies } from '../questionnaire';

export const AutoPilotKeys = Object.freeze({ SERVICO_CEP_AUTO: 'SERVICO_CEP_AUTO' });

/** Questions that have their own fields on this screen. */
const [RESIDENCE, GARAGE, CEP] = ['auto residence', 'auto garage', 'auto cep'];

const choice = (id: string, title: string, options: QuestionOption[]): QuoteQuestion => ({ id, title, kind: 'choice', options });

export async function driverPages(draft: AutoDraft): Promise<QuestionPage[]> {
  const { numeroSequencialCotacao } = cotacaoOf(draft);
  // In the pilot, the residence and garage questions are left out, and quoteDriver then sends both
  // codes as undefined.
  const needsTypes = !inPilot(AutoPilotKeys.SERVICO_CEP_AUTO);
  const [types, { data: address, failure }] = await Promise.all([
    needsTypes ? listGarageAndResidenceTypes({ numeroSequencialCotacao }) : undefined,
    // The address only fills in the field.
    orFailure(consultAddress({ numeroSequencialCotacao })),
  ]);
  // If the address can't be fetched, the field starts without a value and the failure goes along
  // with the page, so the customer can still type a postcode.
  const known = PostalCode.digits(address?.numeroCep);
  const place: QuoteQuestion[] = [{ id: CEP, title: 'CEP', kind: 'cep', initial: known ? [known] : undefined }];
  if (types) {
    const residences = types.listaTipoResidencia.map((each) => ({
      id: String(each.codigoTipoResidencia),
      label: each.textoTipoResidencia,
    }));
    const garages = types.listaTipoGaragem.map((each) => ({
      id: String(each.codigoTipoGaragem),
      label: each.textoTipoGaragem,
    }));
    place.unshift(choice(RESIDENCE, 'Você mora em', residences), choice(GARAGE, 'O carro fica em garagem?', garages));
  }
  return [
    {
      title: 'Onde o carro passa a noite?',
      questions: place,
      failure,
      help: { label: 'Não sei o CEP', screen: 'AddressSearchScreen' },
    },
    { title: 'Quem dirige o carro?', questions: readQuestions(removeQuestionsInView(draft.driverQuestions ?? [])) },
  ];
}

/**
 * Replaces the postcode and keeps the other answers. The spread is needed because the returned
 * object stands for the whole answers field.
 */
export const withPostalCode = ({ answers }: AutoDraft, cep: string | number): Partial<AutoDraft> => ({
  answers: { ...answers, [CEP]: [PostalCode.digits(cep)] },
});

/** Calculates the quote, which returns the plans. */
export async function quoteDriver(draft: AutoDraft): Promise<Partial<AutoDraft> | false> {
  const { answers = {}, driverQuestions = [] } = draft;
  // Answers are lists of texts, so a chosen garage type ['2'] is sent as 2.
  const codeOf = (id: string) => (answers[id] ? Number(answers[id][0]) : undefined);
  const {
    textoMensagemNovaProposta,
    listaCotacao = [],
    ...messages
  } = await calculatePlans({
    ...quoteKeyOf(draft),
    numeroCep: answers[CEP]?.[0] ?? '',
    codigoTipoGaragem: codeOf(GARAGE),
    codigoTipoResidencia: codeOf(RESIDENCE),
    listaResposta: writeReplies(removeQuestionsInView(driverQuestions), answers),
  });
  // This comes before the check for an empty list, since an answer that asks for a new proposal
  // may have no plans and shouldn't end as an error.
  if (textoMensagemNovaProposta) {
    await offerNewProposal(textoMensagemNovaProposta);
    return false;
  }
  if (listaCotacao.length === 0) throw new KovError(executionText(messages) || 'A seguradora não tem um plano para este carro.');
  return { cotacoes: { ...messages, listaCotacao } };
}

/**
 * Declining leaves the customer on the current screen. Accepting goes back to the first screen of
 * the sale's own stack.
 */
async function offerNewProposal(message: string) {
  if (await ask({ title: 'Atenção!', text: message, no: 'CANCELAR', yes: 'CONTINUAR' }))
    KovNavigation.moduleNavigators[AUTO_MODULE]?.popToTop();
}
