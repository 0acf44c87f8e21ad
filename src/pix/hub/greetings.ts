/*
 * Introduces customers to Pix with a welcome sheet and an onboarding for Pix Automático. Each has
 * a stored mark, and its display function returns false if it couldn't be shown. The hub calls
 * greet on opening, while showIntroduction brings the sheet back on request.
 */
import { FeatureFlag, inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { PreferencesPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { canOpen } from '@/journeys/entries';
import { defineMark } from '@/journeys/task/mark';
import { reportSheet } from './events';
import { PIX_OSTREL } from './journeys';

/**
 * These names identify the stored marks. If one changes, the old mark is no longer found.
 */
const ASYNC_STORAGE_MAIN_KEY = 'PIX';
const KEY_PIX_INITIAL_TUTORIAL = 'PIX_INITIAL_TUTORIAL';
const KEY_PIX_ONBOARDING_PIX_AUTOMATICO = 'PIX_ONBOARDING_PIX_AUTOMATICO';

const welcomed = defineMark(ASYNC_STORAGE_MAIN_KEY, KEY_PIX_INITIAL_TUTORIAL, 'BOTTOMSHEET_EXIBIDED');
const onboarded = defineMark(ASYNC_STORAGE_MAIN_KEY, KEY_PIX_ONBOARDING_PIX_AUTOMATICO, 'ONBOARDING_PIX_AUTOMATICO_EXIBIDED');

const ANY_TIME = 'Realize transações em poucos segundos, todos os dias da semana, a qualquer hora';
const WAYS = 'Você pode iniciar um pagamento utilizando as chaves Pix, inserindo os dados da conta manualmente ou via QR code.';

function welcomeSheet() {
  const title = 'Boas-vindas ao Pix.';
  if (!KovUser.isPJ()) return { title, text: `${ANY_TIME} e sem custo. ${WAYS}`, yes: 'OK' };
  // The fallback brings its own full stop, because it ends the sentence below.
  const fees = FeatureFlag.getFeatureValue('PIX_URL_TARIFAS_PJ') ?? 'nosso site.';
  const text = `${ANY_TIME}. ${WAYS} Pode haver custo, verifique a tabela de Tarifas PJ em ${fees}`;
  return { title, text, yes: 'OK' };
}

/**
 * Shows the introductions for first-time customers, one after the other. If one can't be shown now, it appears on the next visit.
 */
export async function greet(navigation: Navigation, isInFront: () => boolean) {
  // Keeps the sheet's promise apart from the mark, so that once doesn't have to wait until the
  // customer closes the sheet.
  let closed: Promise<unknown> | undefined;
  function showWelcomesBottomSheet() {
    if (!isInFront()) return false;
    reportSheet();
    closed = ask(welcomeSheet());
  }
  function showPixAutomaticoOnboarding() {
    // Asked after the welcome has closed, as the customer may have gone to another screen by then.
    if (!isInFront() || !canOpen(PIX_OSTREL.automaticOnboarding)) return false;
    void open(PIX_OSTREL.automaticOnboarding, navigation);
  }
  if (inPilot('PIX_BOAS_VINDAS')) await welcomed.once(showWelcomesBottomSheet);
  // Prevents the onboarding from opening over the sheet. If no welcome was shown, closed is
  // undefined and this continues at once.
  await closed;
  if (inPilot('PIX_RECURRENT_BUSINESS_PAYMENT')) await onboarded.once(showPixAutomaticoOnboarding);
}

/** Shows the introduction again. */
export function showIntroduction() {
  reportSheet();
  void ask(welcomeSheet());
  // A failure to store this is ignored, since the sheet is shown independently of it.
  PreferencesPersistenceAS.setShouldPixInitialTutorialAppear(true, KovUser.mci ?? '').catch(() => {});
}
