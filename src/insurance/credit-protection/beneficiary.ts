/*
 * Turns the insurer's beneficiary question into a page with a single choice, whose options come
 * from `listaDominio`.
 */
import type { QuestionPage } from '../quote/questions/questions';
import { type BeneficiaryQuestion, getBeneficiaryQuestion } from './operations';

const TITLE = 'Quem recebe este seguro?';
export const BENEFICIARY = 'beneficiary';

/**
 * The option's id is the insurer's code without the spaces around it, so ' 7 ' becomes '7'. The
 * texts of the questions go into the subtitle.
 */
export const readBeneficiaryPage = ({ listaQuestao = [], listaDominio }: BeneficiaryQuestion): QuestionPage => ({
  title: TITLE,
  subtitle: ('textoNomeQuestao' in listaQuestao ? [listaQuestao as { textoNomeQuestao: string }] : Object.values(listaQuestao))
    .map(({ textoNomeQuestao }) => `${textoNomeQuestao} `)
    .join(''),
  questions: [
    {
      id: BENEFICIARY,
      title: TITLE,
      kind: 'choice',
      options: listaDominio.map(({ textoItemDominio, codigoItemDominio }) => ({
        id: codigoItemDominio.trim(),
        label: textoItemDominio,
      })),
    },
  ],
});

export const beneficiaryPages = async () => [readBeneficiaryPage(await getBeneficiaryQuestion())];
