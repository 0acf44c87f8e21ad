/*
 * Turns a payment refused for lack of money into the offer of a loan. `mayOfferCredit` decides
 * without asking the bank about this amount; `offerCredit` then sends the request and doesn't
 * repeat that check, so callers need to make it first. People continue to the instalments with the
 * same draft, while companies leave for a separate loan journey.
 */
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { isYes, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { canOpen } from '@/journeys/entries';
import type { Journey } from '@/journeys/flow/flow';
import { alertError, run } from '@/journeys/task/run';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { AccountOrigin, SCREEN_NAMES } from '../../shared/tables';
import { decide, isPaidBy, type PixDraft } from '../draft';
import { getCDCIndicator, getClientApprovedForCreditOfferPix } from './operations';
import { canPayInInstalments, instalmentSource } from './plans';

const { PIX_CLIENT_OFFER } = MATOMO_EVENTS_IDENTIFIER;
const report = (event: 'CDC' | 'CANCEL_CDC' | 'CDC_PJ' | 'CANCEL_CDC_PJ') =>
  registerPiwikEvent(PIX_CLIENT_OFFER.CATEGORY, PIX_CLIENT_OFFER[event]);

const companyCredit = screenRecord(SCREEN_NAMES.CDC_ROOT_VOLTRA);

/** Whether to offer a loan: the balance is too low, and a loan is available to this customer. */
export function mayOfferCredit(refusal: Error, draft: PixDraft): boolean {
  // Depends on the bank's exact wording, capitals included. If that text changed, offers would
  // stop without an error.
  if (!refusal.message.includes('SALDO INSUFICIENTE') || !isPaidBy(draft, AccountOrigin.AVAILABLE)) return false;
  if (draft.refundOf) return false;
  return KovUser.isPJ() ? canOpen(companyCredit) : canPayInInstalments(draft);
}

interface Way {
  navigation: Navigation;
  goTo: Journey<PixDraft>['goTo'];
}

/** Requests an offer for a loan after a refused payment. If there is none, the customer sees the reason for the refusal. */
export const offerCredit = (refusal: Error, draft: PixDraft, way: Way) =>
  KovUser.isPJ() ? offerToCompany(refusal, way) : offerToPerson(refusal, draft, way);

async function offerToPerson(refusal: Error, draft: PixDraft, { goTo }: Way) {
  const answer = await run(
    () =>
      getCDCIndicator({
        indicadorAtualizacao: 'S',
        indicadorLinhaCreditoCorrentista: KovUser.isContaPoupanca() ? 'N' : 'S',
        valorSolicitado: Money.reais(draft.amount),
      }),
    { text: refusal.message },
  );
  // The request failed, and `run` was given the refusal as its error text, so another alert here
  // would repeat it.
  if (!answer) return;
  // The indicator is optional, and a missing one counts as no.
  if (!isYes(answer.indicadorAutorizarLista)) return alertError(refusal);
  const accepts = await ask({
    title: 'Falta saldo. Quer parcelar este Pix?',
    text: 'Quem recebe ganha o valor na hora, e você paga em parcelas. Antes de contratar, você vê os juros.',
    yes: 'Ver parcelas',
    no: 'AGORA NÃO',
  });
  report(accepts ? 'CDC' : 'CANCEL_CDC');
  // Only the source is set here. The plan is still open, and `withFirstPlan` can suggest one for
  // the draft.
  if (accepts) goTo(SCREEN_NAMES.CDC_PIX_PARCELS, decide(draft, { source: instalmentSource }));
}

/**
 * Unlike the request for a person, this one sends no amount, and the loan screens open without the
 * draft, so the refused payment isn't carried along.
 */
async function offerToCompany(refusal: Error, { navigation }: Way) {
  const answer = await run(getClientApprovedForCreditOfferPix);
  if (!answer) return;
  if (!answer.indicadorClienteHabilitadoOfertaVoltraPix) return alertError(refusal);
  const accepts = await ask({
    title: 'Falta saldo. Quer crédito para este Pix?',
    text: 'Sua empresa tem uma oferta de capital de giro. Veja as condições antes de contratar.',
    yes: 'Ver oferta',
    no: 'AGORA NÃO',
  });
  report(accepts ? 'CDC_PJ' : 'CANCEL_CDC_PJ');
  if (accepts) await open(companyCredit, navigation);
}
