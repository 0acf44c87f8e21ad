/*
 * Holds what the screens about an existing proposal share: loading it, preparing its details,
 * cancelling it and showing its approval letter. Requests for a proposal go through `keyOf`,
 * whatever larger object the caller has at hand. Cancelling and the letter use `run` with a way to
 * try again and a way to leave, and navigate only after it has returned a result.
 */
import { KovNavigation, type Navigation, routeTo, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE } from '@/ui-kit/document/preview-params';
import { type Tracked, trackingOf } from '../../shared/events';
import { monthName } from '../../shared/format';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts as Texts } from '../constants';
import { trackingFor } from '../figures';
import { getApprovalLetter, getDetailsProposal, postInformationCET, putCancelProposal } from '../operations';
import type { InformationCET, Proposal, ProposalData, ProposalDetails, StatusEntry } from '../records';

type ProposalParams = Pick<Proposal, 'proposalNumber' | 'statusProposal'>;
export type ProposalProps = ScreenProps<ProposalParams & Tracked>;

/**
 * Keeps just these two fields, so a whole proposal and the params of a route lead to the same
 * request, without tracking or other extras.
 */
export const keyOf = ({ proposalNumber, statusProposal }: ProposalParams) => ({ proposalNumber, statusProposal });

export const loadProposal = (params: ProposalParams) => getDetailsProposal(keyOf(params));

export const useProposal = (params: ProposalParams) => useAnswer(loadProposal, keyOf(params));

/** The details of the cost aren't essential, so an error isn't shown to the customer. */
export const loadInformationCET = ({ installment, ...details }: ProposalDetails): Promise<InformationCET> =>
  postInformationCET({
    releasedValue: details.financingValue,
    serviceValue: details.serviceValue,
    valueExpense: details.valueExpense,
    tariffValue: details.tariffValue,
    safeValue: details.safeValue,
    taxValue: installment.monthlyIofValue,
    installmentValue: installment.value,
    installmentAmount: installment.number,
    cet: installment.cet,
  }).catch(() => ({}));

/**
 * Prepares the params of the details screen. The recalculated instalment takes the place of the
 * simulated one inside `proposal`, so both the facts and the request for the cost composition use
 * the current figures.
 */
export function moreDetailsOf({ details, seller, recalculation }: ProposalData) {
  const { monthsJumps = [] } = details;
  // Only the first two months get a label. With one month the second label is undefined, and with
  // none both are.
  const [labelMonthOne, labelMonthTwo] = monthsJumps.map(monthName);
  return {
    numberContract: details.proposalNumber,
    proposal: { ...details, installment: recalculation ?? details.installment },
    seller,
    monthsJumps,
    labelMonthOne,
    labelMonthTwo,
    statusCode: details.statusProposal,
  };
}

/** Numbers the entries. The oldest one, which is the last, gets 0. */
export const numbered = (entries: StatusEntry[] = []) =>
  entries.map((entry, place) => ({ id: entries.length - 1 - place, ...entry }));

/**
 * Asks before cancelling, because it can't be undone. Any answer that isn't truthy leaves the
 * proposal alone.
 */
export async function askToCancel(proposalNumber: number, navigation: Navigation) {
  const agrees = await ask({
    title: Texts.DO_YOU_WANT_TO_CANCEL,
    text: Texts.ONCE_YOU_PERFORM_THIS_ACTION_IT_CANNOT_BE_UNDONE,
    yes: Constants.YES.toUpperCase(),
    no: Constants.NO.toUpperCase(),
    icon: 'interface-alert-circle',
  });
  if (agrees) await cancel(proposalNumber, navigation);
}

/**
 * Kept apart from the question, so that trying again repeats the request without asking for
 * consent a second time.
 */
async function cancel(proposalNumber: number, navigation: Navigation) {
  const again = () => void cancel(proposalNumber, navigation);
  // Only a truthy result resets the navigation. The list then becomes the sole screen, and the
  // customer can't go back to the cancelled proposal.
  if (await run(() => putCancelProposal({ proposalNumber }), { again, leave: navigation.goBack }))
    KovNavigation.reset(0, [routeTo('VehicleCreditAccompanyProposal', trackingOf())], navigation);
}

/**
 * Fetches the letter before opening the viewer, which receives the content itself in its params
 * and has nothing left to load. Trying again repeats the whole function, so a later success opens
 * the viewer, too.
 */
export async function showApprovalLetter(details: ProposalDetails, navigation: Navigation) {
  const { proposalNumber, labelUF, isNewVehicle } = details;
  const again = () => void showApprovalLetter(details, navigation);
  const letter = await run(() => getApprovalLetter({ proposalNumber, ufLabel: labelUF }), { again, leave: navigation.goBack });
  // Without a letter the customer stays where they are, as there is nothing to show.
  if (!letter) return;
  navigation.navigate('VehicleCreditDownloadDocuments', {
    title: Texts.CREDIT_LETTER,
    fileName: 'CartaAprovacaoCredito.pdf',
    documentType: PREVIEW_TYPES.PDF_BASE64,
    buttonMode: BUTTON_MODE.NONE,
    resource: letter.content,
    mimetype: letter.mimeType,
    ...trackingFor({ isNewVehicle }),
  });
}
