import { BUNDLES } from '@/core/bundles/names';
import { daysLate } from '@/core/date';
import { OPR_CODES } from '@/core/operations/OperationRecord';
import { receiptBlocks } from '@/journeys/receipt/receipt';
import {
  ANY,
  aboutOwed,
  addUp,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  discountOn,
  drawPdf,
  type FeatureSandbox,
  isAccepted,
  type MenuEntry,
  refuse,
  type Slip,
} from '@/sandbox';
import { Recognition, SITUATIONS } from './constants';
import { getReceiptPDF } from './operations';

/** Marina and Bento have joined. All other customers still have to. */
export const membershipOf = (bank: Bank, customer: Customer) =>
  customer.records('dda', () => ({
    contract: [bank.customers.marina, bank.customers.bento].some(({ users: [{ cpf }] }) => cpf === customer.mainHolder.document)
      ? `${customer.mainHolder.mci}-1`
      : (undefined as string | undefined),
    said: new Map<Slip, Recognition>(),
  }));

export type Visit = Pick<CustomerVisit<unknown>, 'bank' | 'customer'>;
export type DdaSlip = Slip & Required<Pick<Slip, 'due' | 'debtor'>>;

/** The slips in the customer's name, sorted by due date. The banks' common register drops those that nobody can pay any more. */
function namedSlips({ bank, customer }: Visit): DdaSlip[] {
  const { document } = customer.mainHolder;
  const isTheirs = ({ payer, debtor }: Slip) => payer === customer && debtor?.document === document;
  const isPaidOrAccepted = (slip: Slip) => slip.state === 'paid' || isAccepted(slip, bank.clock.now());
  const own = bank.slips.all.filter(
    (slip): slip is DdaSlip =>
      isTheirs(slip) && slip.kind === 'TITULO' && !!slip.due && !slip.isCancelled && isPaidOrAccepted(slip),
  );
  return own.sort((one, other) => +one.due - +other.due);
}

/** Only members of the DDA see their slips. */
export const slipsOf = (visit: Visit) => (membershipOf(visit.bank, visit.customer).contract ? namedSlips(visit) : []);

export const numberOf = (bank: Bank, slip: Slip) => 20_260_000 + bank.slips.all.indexOf(slip);

export function slipOf(visit: Visit, number: unknown): DdaSlip {
  const slip = slipsOf(visit).find((each) => numberOf(visit.bank, each) === Number(number));
  if (!slip) throw refuse(404, 'Boleto não localizado');
  return slip;
}

export const recognitionOf = ({ bank, customer }: Visit, slip: Slip) =>
  membershipOf(bank, customer).said.get(slip) ?? Recognition.UNANSWERED;

export function situationOf(visit: Visit, slip: Slip) {
  const [toPay, scheduled, paid, refused] = SITUATIONS;
  const open = recognitionOf(visit, slip) === Recognition.REFUSED ? refused : toPay;
  const { id, label } = { open, scheduled, paid }[slip.state];
  return { id, text: label.toUpperCase() };
}

/** The amount in lists: what is printed on the slip, or what was paid. */
export const listedAmount = ({ state, payments, amount }: Slip) =>
  state === 'paid' ? addUp(payments.map((payment) => payment.amount)) : amount;

export const isToPay = (visit: Visit, slip: Slip) => situationOf(visit, slip).id === SITUATIONS[0].id;

export const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

/** The last day with the lowest price. For overdue slips it is today. */
export function bestDay({ clock }: Bank, slip: DdaSlip): Date {
  const today = startOfDay(clock.now());
  return [discountOn(slip, today)?.until, slip.due].find((day) => day && day >= today) ?? today;
}

export const answers = [
  answer(
    getReceiptPDF,
    async ({ body, bank }) => {
      const [title, ...lines] = body.comprovante.split('\n');
      const file = await drawPdf({ title, blocks: receiptBlocks(lines.join('\n')), issuedAt: bank.clock.now() });
      return { comprovante: file.replace(/.{76}/g, '$&\n') };
    },
    { fields: { comprovante: ANY } },
  ),
];

export const operations: FeatureSandbox['operations'] = [
  { opr: 'boletos', rn: true, target: 'BillSchedule', targetBundle: BUNDLES.PREVIDENCIA, loginRequired: true },
];

/** Members find a slip in their list. All others get the bill itself, because they have no list. */
function openToPay({ bank, customer }: Visit, { barCode, due }: DdaSlip) {
  if (membershipOf(bank, customer).contract)
    return { opr: 'boletos', tipo: daysLate(due, bank.clock.now()) > 0 ? 'vencidos' : undefined };
  return { opr: customer.mode === 'PJ' ? 'PaymentPJ' : OPR_CODES.payment, codigoBarraCapturado: barCode };
}

/**
 * Customers are reminded of what they still have to pay, also before they join. Of a loan's slip they aren't, because they learn of the
 * instalment.
 */
export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    namedSlips({ bank, customer })
      .filter((slip) => !slip.contract && isToPay({ bank, customer }, slip))
      .flatMap((slip) => {
        const { barCode, issuer, due, amount } = slip;
        const now = bank.clock.now();
        const opens = openToPay({ bank, customer }, slip);
        const priceOn = (day: Date) => (amount ? bank.slips.priceOn(slip, day).total : 0);
        return aboutOwed(
          { code: `B${barCode}`, opens, name: `Boleto de ${issuer.name}`, due, priceOn, about: {} },
          customer,
          now,
        );
      }),
  );

export const menu: MenuEntry[] = [
  { group: 'Pagamentos', place: 30, text: 'Agenda de boletos', screen: 'BillSchedule', description: 'Boletos em seu nome' },
];
