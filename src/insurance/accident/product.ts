/*
 * Describes the sale of accident insurance as two steps served by the insurer, followed by the
 * hiring. The draft's references go along with each request, and the summary adds the chosen plan
 * to them.
 */
import { amongPolicies } from '../central/amongPolicies';
import { sendAdjustEvent } from '../kit/tags';
import { hireFromPlatform } from '../platform/price';
import { defineQuote, type QuoteDraft } from '../quote/quote';
import { accidentQuotes } from './operations';

const TagNames = { KovSegVidaProtecaoPessoalBTMSenha: 'svpps1' };

export const accidentSale = defineQuote<QuoteDraft>({
  title: 'Acidentes pessoais',
  steps: [
    { name: 'AccidentQuoteScreen', served: ({ references = {} }) => accidentQuotes.start(references) },
    {
      name: 'AccidentConfirmationScreen',
      // Only the first answer to `plano` counts; without an answer, the plan is undefined.
      served: ({ references, answers }) => accidentQuotes.summarize({ ...references, plano: answers?.plano?.[0] }),
      hires: true,
    },
  ],
  hiring: {
    action: hireFromPlatform('seguro de acidentes pessoais'),
    trace: () => amongPolicies('acidentesPessoais'),
    send(draft, password) {
      // Sent before the request, so attempts that fail are counted too.
      sendAdjustEvent(TagNames.KovSegVidaProtecaoPessoalBTMSenha);
      // This insurance can't be paid by card.
      return accidentQuotes.hire({ ...draft.references, idCartao: '' }, password);
    },
    result: 'SuccessScreen',
  },
});
