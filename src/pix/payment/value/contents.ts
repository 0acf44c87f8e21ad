/*
 * Chooses the texts around the amount, from the draft and the active profile: the heading, the
 * message for a missed deadline and the extra rows of a charge. The functions only read the draft,
 * so they can run on each render.
 */
import { type Cents, writeMoney } from '@/core/text';
import type { Detail } from '@/journeys/pages/Details';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import { PAYMENT_ORIGIN, RequestType } from '../../shared/tables';
import { answersDependant, type PixDraft } from '../draft';

/** For these payments there is no question for the amount. */
const untitled: string[] = [PAYMENT_ORIGIN.REFUND, PAYMENT_ORIGIN.COPY_PASTE, PAYMENT_ORIGIN.READ_QRCODE];

const WITH_DATE = 'Qual o valor e a data para a transferência?';

export function headingOf(draft: PixDraft): { title?: string; subtitle?: string } {
  const { valueTitle, dependantPilot } = pixProfile();
  // A title from the profile rules out the request wording.
  const isRequest = !valueTitle && answersDependant(draft) && passesPilot(dependantPilot);
  // This has to come before the profile's title, or a refund or a scanned code would get a heading
  // too.
  if (!isRequest && untitled.includes(draft.origin)) return {};
  if (valueTitle) return { title: valueTitle };
  if (draft.safeMode) return { title: WITH_DATE, subtitle: 'Acompanhe a confirmação do pagamento no extrato de sua conta.' };
  return { title: isRequest ? WITH_DATE : 'Qual o valor para a transferência?' };
}

export const tooLateText = ({ code }: PixDraft) =>
  `Esta cobrança só pode ser paga até ${code?.lastDay}. Escolha outra data ou peça outra cobrança a quem vai receber.`;

/** Interest, fine and discounts of a charge with a due date. */
export function priceDetails({ code }: PixDraft): Detail[] {
  if (code?.request !== RequestType.WITH_DUE_DATE) return [];
  const parts: [string, Cents | undefined][] = [
    ['Multa', code.fine],
    ['Juros', code.interest],
    ['Desconto', code.discount],
    ['Abatimento', code.rebate],
  ];
  // Missing and zero amounts get no row: a fine of R$ 2 with interest of 0 yields only "Multa".
  return parts.flatMap(([label, amount]) => (amount && amount > 0 ? { label, value: writeMoney(amount) } : []));
}
