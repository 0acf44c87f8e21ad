/*
 * Implements the back-end port around a proposal that the bank receives first and then knows by a
 * key. The step that first needs the key triggers the reception, and the later requests reuse the
 * key until the proposal changes. Simulation and insurance plans need no key and work from the
 * draft alone. The reception is a parameter, so a line with a different one can share all the
 * rest.
 */
import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { needed } from '@/core/request';
import { flag, isNo, isYes } from '@/core/text';
import { debitFlagsOf, debitTextsOf } from '../../authorisation/debits';
import { getPaymentQuestionsV2 } from '../../authorisation/operations';
import { CreditLineCodes, PayrollCovenants } from '../../lines/codes';
import { isOfFamily } from '../../lines/registry';
import { getAboutInfoV2, getAboutInfoV3 } from '../../texts/operations';
import { type Draft, datedProposalOf, lineOf, wishOf } from '../draft';
import { choosesDayOnly } from '../schedule/firstDue';
import { once } from './once';
import { type DebitAnswers, getINSSConfirmationData, CreditCloudJourneyService as service } from './operations';
import { type BackEnd, type HeldKey, proposalKeyOf } from './port';

const NOT_RECEIVED = 'Erro ao realizar o acolhimento da proposta.';

const ofLine = (draft: Draft) => ({ codigoLinhaCredito: lineOf(draft).codigoLinhaCredito });

/**
 * Any `debits` object counts as an authorisation, whatever its members say, and undefined means
 * there is none. The classic back end puts the same answers into its contract.
 */
export const answersOf = (debits: Draft['debits']): DebitAnswers => ({
  indicadorDebitoParcela: flag(debits !== undefined),
  ...debitFlagsOf(debits),
});

/**
 * The thirteenth has an operation of its own, which gets the first instalment's date a second time
 * as `dataVencimento`.
 */
function receive(draft: Draft): Promise<HeldKey> {
  const proposal = datedProposalOf(draft);
  if (!isOfFamily(draft.line, 'thirteenth')) return service.acceptProposalV3(proposal);
  return service.acceptProposal13({ ...proposal, dataVencimento: proposal.dataPrimeiroParcela });
}

/**
 * `isShort` has no effect on the thirteenth, whose operation doesn't take it.
 */
async function simulate(draft: Draft, isShort: boolean) {
  // Only explains sooner what the simulation would refuse anyway.
  const audience = await optional(service.validatesTargetPublicV2(ofLine(draft)));
  // An explicit no ends the simulation here, while a missing answer lets it go on and decide for
  // itself.
  if (isNo(audience?.indicadorPublicoAlvo))
    throw new KovError('Esta linha de crédito não está disponível para você.', { nothingDone: true });
  // Lines where the customer chooses just the day send an empty date. Otherwise the slashes are
  // removed, so "10/05/2030" goes out as "10052030".
  const day = choosesDayOnly(lineOf(draft)) ? '' : (draft.firstDue ?? '');
  const wish = { ...wishOf(draft), dataPrimeiroParcela: day.replaceAll('/', '') };
  if (isOfFamily(draft.line, 'thirteenth')) return service.consultOperationAntecipate(wish);
  return service.simulateOfferV2({ ...wish, indicadorSimulacaoResumido: flag(isShort) });
}

/**
 * The code alone isn't enough, because payroll lines of different payers share it.
 */
const isOnBenefit = ({ line }: Draft) =>
  line?.codigoLinhaCredito === CreditLineCodes.CREDITO_CONSIGNADO &&
  line.numeroConvenio === PayrollCovenants.CREDITO_CONSIGNADO_INSS;

/** The newer back end. `reception` is the operation that receives proposals for this line. */
export function cloudWith(reception: (draft: Draft) => Promise<HeldKey>) {
  // The number is checked inside `once`, before the key reaches the requests that depend on it.
  const keyOf = once(async (draft) => {
    const key = proposalKeyOf(await reception(draft));
    // The signature only names the proposal by its number.
    needed(key.numeroPropostaContratoCredito, NOT_RECEIVED);
    return key;
  });
  return {
    isCloud: true,
    simulate,
    plans: (draft) => service.listInsurancePlansV2(datedProposalOf(draft)),
    async debitTexts(draft) {
      // The questions don't wait for the key, but the pending acceptance does. Opening the debit
      // step therefore has the proposal received if that hasn't happened yet.
      const [questions, pending] = await Promise.all([
        getPaymentQuestionsV2(ofLine(draft)),
        keyOf(draft).then((key) => service.listPendingAcceptProposal(key)),
      ]);
      return { ...debitTextsOf(questions), warnsSaver: isYes(pending.indicadorExibicaoTelaPoupanca) };
    },
    recordDebits: async (draft, debits) => service.effectiveBacenV2({ ...(await keyOf(draft)), ...answersOf(debits) }),
    adhesion: (draft) => service.getAdhesionContractStatus(ofLine(draft)),
    adhere: (draft) => service.adhereContractClausules(ofLine(draft)),
    proposalKey: keyOf,
    summary: async (draft) => service.resumeV3({ ...(await keyOf(draft)), ...ofLine(draft) }),
    texts: (draft) => getAboutInfoV2({ ...ofLine(draft), sgSistemaOrigem: 'SOL' }),
    async moreTexts(draft) {
      const key = await keyOf(draft);
      const { numeroPropostaContratoCredito } = key;
      const [about, ofBenefit, ofProposal] = await Promise.all([
        getAboutInfoV3(lineOf(draft).codigoLinhaCredito),
        isOnBenefit(draft) ? getINSSConfirmationData({ numeroPropostaContratoCredito }) : undefined,
        service.listComplementaryInformationV2(key),
      ]);
      // Later spreads win, so what the bank says about this proposal replaces the general texts.
      // For other lines `ofBenefit` is undefined and adds nothing.
      return { ...about, ...ofBenefit, ...ofProposal };
    },
    // The key is awaited before the function is returned, so the password confirms the proposal
    // already received and signing doesn't create another.
    async prepare(draft) {
      const key = await keyOf(draft);
      return (password) => service.effectiveReceptionProposalV3(key, password);
    },
  } satisfies BackEnd;
}

export const cloud = cloudWith(receive);
