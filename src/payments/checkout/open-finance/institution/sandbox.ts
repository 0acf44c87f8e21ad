// Simulates another institution, with the page on which customers authorise a payment.
import {
  type Account,
  type Answer,
  type Bank,
  type Customer,
  forAsker,
  formatCents,
  INSTITUTION_PAGES,
  newAccount,
  Page,
  refusalOf,
  refuse,
} from '@/sandbox';
import { type Attempt, payAttempt } from '../../register/attempts/sandbox';
import { PAYMENT_STATE } from '../../shared/payment-state';

interface Consent {
  /**
   * The same object that `decide` changes, not a copy, so a page built afterwards shows the new
   * state.
   */
  attempt: Attempt;
  name: string;
  /** Pays with an account of whoever has begun the payment, also if the login has ended since. */
  decide(agrees: boolean): void;
}

/**
 * One map for each bank, keyed by the random id at the end of the page's address.
 */
const consents = (bank: Bank) => bank.records('payment consents', () => new Map<string, Consent>());

/** Address of the page that authorises this payment. */
export function addressFor(bank: Bank, attempt: Attempt, name: string): string {
  const id = crypto.randomUUID();
  // The routes below are open to anyone and receive only an id, so the closure has to carry the
  // attempt and the institution's name to the later answer.
  consents(bank).set(id, { attempt, name, decide: forAsker((agrees) => decide(bank, attempt, name, agrees)) });
  return `${INSTITUTION_PAGES}pagamento/${id}`;
}

function consentOf(bank: Bank, id: string) {
  const consent = consents(bank).get(id);
  // Applies to showing the page as well as to deciding, as both look up the consent here.
  if (!consent) throw refuse(404, 'Consentimento não localizado');
  return consent;
}

/** The customer's account there. Where the sandbox knows none, everyone can pay this much, in cents. */
const accountAt = (customer: Customer, name: string): Account =>
  customer.otherAccounts.find(({ bank }) => bank?.name === name) ??
  newAccount({ owner: customer, branch: '', number: '', bank: { code: 0, ispb: '', brand: 0, name }, overdraft: 5_000_000 });

function decide(bank: Bank, attempt: Attempt, name: string, agrees: boolean) {
  // Only the first decision counts. A repeated request finds another state and can't pay again.
  if (attempt.state !== PAYMENT_STATE.INICIADO) return;
  // Set before the answer is examined, so declining needs no further step. An approval goes on to
  // `payAttempt`, or ends as `REJEITADO` with the reason.
  attempt.state = PAYMENT_STATE.CANCELADO;
  const { amount, by } = attempt;
  const account = accountAt(by, name);
  if (!agrees) return;
  const refusal = refusalOf(() => {
    // The exact limit still passes: with a balance of 0 and an overdraft of 5,000,000, that amount
    // is paid and 5,000,001 is refused.
    if (amount > account.balance + account.overdraft) throw refuse(422, 'Saldo insuficiente na outra instituição');
    payAttempt(bank, attempt, { outside: { ...bank.signerOf(by), account } });
  });
  // The refusal is kept on the attempt instead of failing the request, so the page can reload and
  // say that nothing was paid.
  if (refusal) Object.assign(attempt, { state: PAYMENT_STATE.REJEITADO, reason: refusal.message });
}

/**
 * Replaces each sign with its numeric reference, so "<" becomes "&#60;". A single pass keeps the
 * "&" of a new reference from being replaced again.
 */
const safe = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Offers the buttons only while the attempt is undecided. The script reloads after `close()`,
 * because browsers may ignore closing a window that no script opened; the reload then shows the
 * outcome.
 */
function pageOf({ attempt: { amount, charge, state }, name }: Consent) {
  const question = `<button onclick="decide(true)">Autorizar pagamento</button><button class="no" onclick="decide(false)">Recusar</button>`;
  const ending = `<p>${state === PAYMENT_STATE.CONFIRMADO ? 'Pagamento autorizado' : 'Nada foi pago'}. Feche esta página para voltar ao Kov.</p>`;
  return new Page(`<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>${safe(name)}</title>
    <meta name="viewport" content="width=device-width, initial-scale=1"><link rel="icon" href="data:,">
    <style>
      body { max-width: 400px; margin: 0 auto; padding: 24px; font: 16px/1.45 system-ui, sans-serif; color: #251a3a; background: #f6f2fc }
      strong { display: block; font-size: 34px }
      button { width: 100%; min-height: 52px; margin-top: 12px; border: 0; border-radius: 8px; font: inherit; color: #fff; background: #5b34a8 }
      .no { color: #5b34a8; background: none }
    </style>
    <main>
      <h1>${safe(name)}</h1>
      <p>Esta página faz o papel de outra instituição no banco de testes.</p>
      <p><strong>R$ ${formatCents(amount)}</strong>para ${safe(charge.receiver.name)}</p>
      ${state === PAYMENT_STATE.INICIADO ? question : ending}
    </main>
    <script>
      async function decide(agrees) {
        await fetch(location.href, { method: 'POST', body: JSON.stringify({ agrees }) });
        close();
        location.reload();
      }
    </script>`);
}

/**
 * Shared by both operations, since the page posts the decision to its own address.
 */
const path = '/pagamento/{id}';

export const answers: Answer[] = [
  { operation: { method: 'GET', path }, forAnyone: true, give: ({ body, bank }) => pageOf(consentOf(bank, body.id)) },
  {
    operation: { method: 'POST', path },
    forAnyone: true,
    // Anything but a literal `true`, such as a missing value or the text "true", counts as
    // declining.
    give: ({ body, bank }) => consentOf(bank, body.id).decide(body.agrees === true),
  },
];
