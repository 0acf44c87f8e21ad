/*
 * Holds what the slip screens have in common: the kinds of lists, names of states, sorting,
 * sharing as PDF and the draft of a new slip. The draft starts in `newBill`, which fills in what
 * the opening screen didn't pass. When the form is submitted, `instructionsFor` moves the start of
 * the fine along with the due date. Draft dates have slashes while instruction dates have dots, so
 * they are converted before being compared.
 */
import { DateUtil, withDots } from '@/core/date';
import { KovError } from '@/core/errors';
import { KovShare } from '@/core/files';
import { compareCodes } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import { alertError, run } from '@/journeys/task/run';
import { DATE_FORMAT_WITH_DOTS, daysAfter, ISO_DAY } from '../shared/days';
import { type CovenantData, getBillPdfFile, type Instructions, type ListedBill, STATUS_CODE } from './operations';

const ERROR_SHARE_BILL = { text: 'Não foi possível compartilhar o boleto. Tente de novo em instantes.' };

/** The available lists, with the state that each one contains. `empty` says what will be in the list. */
export const BILL_TYPES = {
  open: {
    title: 'Boletos a vencer',
    icon: 'calendar-dollar',
    state: STATUS_CODE.NOT_PAID,
    empty: 'Os boletos que você emitir ficam aqui até o vencimento.',
  },
  expired: {
    title: 'Boletos vencidos',
    icon: 'alarm-clock',
    state: STATUS_CODE.EXPIRATION,
    empty: 'Aqui aparecem os boletos que não foram pagos até o vencimento.',
  },
  paid: {
    title: 'Boletos pagos',
    icon: 'banking-bill-paid',
    state: STATUS_CODE.PAID,
    empty: 'Assim que alguém pagar um boleto, ele aparece aqui.',
  },
  cancelled: {
    title: 'Boletos cancelados',
    icon: 'bin',
    state: STATUS_CODE.CANCELLED,
    empty: 'Aqui aparecem os boletos que você cancelar.',
  },
};
export type BillType = keyof typeof BILL_TYPES;
/**
 * `Object.entries` types its keys as plain strings, so the cast restores the exact ones. The order
 * above is the order of the rows on the contract's page.
 */
export const BILL_KINDS = Object.entries(BILL_TYPES) as [BillType, (typeof BILL_TYPES)[BillType]][];

/**
 * A state that isn't listed gives undefined despite the type, so the detail screen has a fallback.
 */
export const STATE_NAMES: Record<number, string> = {
  [STATUS_CODE.NOT_PAID]: 'A vencer',
  [STATUS_CODE.EXPIRATION]: 'Vencido',
  [STATUS_CODE.PAID]: 'Pago',
  [STATUS_CODE.CANCELLED]: 'Cancelado',
};

/**
 * With the year first, sorting the text also sorts the days.
 */
export const dueOf = ({ dataVencimento }: ListedBill) => DateUtil.format(dataVencimento, ISO_DAY);

/**
 * Works out each due date once, before sorting. `map` makes a new array, so the one passed in
 * keeps its order.
 */
export const byDueDate = (bills: ListedBill[]) =>
  bills
    .map((bill) => ({ bill, due: dueOf(bill) }))
    .sort((one, other) => compareCodes(one.due, other.due))
    .map(({ bill }) => bill);

export async function shareBill(numeroBoleto: string) {
  // An answer without a file is thrown inside `run`, so it is handled like a failed request.
  const base64Content = await run(async () => {
    const { boletoPdf: file } = await getBillPdfFile({ numeroBoleto });
    if (!file) throw new KovError(ERROR_SHARE_BILL.text);
    return file;
  }, ERROR_SHARE_BILL);
  // Nothing is shared without a file. Sharing happens outside `run`, so its failures need their
  // own handler.
  if (base64Content)
    await KovShare.shareBase64({ base64Content, fileName: 'boleto.pdf', mimetype: 'application/pdf' }).catch((failure) =>
      alertError(failure, ERROR_SHARE_BILL),
    );
}

/** Draft of a new slip. */
interface BillDraft {
  covenantData: CovenantData;
  dadosBoleto: {
    descricaoDocumento: string;
    /** In reais. */
    valor: number;
    /** "DD/MM/YYYY" */
    dataVencimento: string;
    seuNumero: string;
    nomePagador: string;
    documentoPagador: string;
  };
  instructions: Instructions;
}

/**
 * The names must match the registered screens.
 */
export const billFlow = defineFlow<BillDraft>({ steps: [{ name: 'BillEmission' }, { name: 'BillInstructionsSummary' }] });

/**
 * Only the contract is required: the contract's page opens the form with instructions but no
 * details.
 */
export type BillParams = Pick<BillDraft, 'covenantData'> & Partial<BillDraft>;

/**
 * Given details are spread last and replace the blanks, so a partly filled draft keeps its values.
 */
export const newBill = ({ covenantData, dadosBoleto, instructions = {} }: BillParams): BillDraft => ({
  covenantData,
  dadosBoleto: {
    descricaoDocumento: '',
    valor: 0,
    dataVencimento: '',
    seuNumero: '',
    nomePagador: '',
    documentoPagador: '',
    ...dadosBoleto,
  },
  instructions,
});

/**
 * The instructions for a new due date, "DD/MM/YYYY". The fine still starts the same number of days after it. If it comes from the
 * company's contract, it has no date yet, and starts one day after the due date.
 */
export function instructionsFor(newDue: string, { dadosBoleto, instructions }: BillDraft): Instructions {
  const { dataMultaTitulo: fineFrom, percentualMultaTitulo: fine } = instructions;
  // A fine from the 13th on a slip due on the 10th gives 3, so a new due date on the 20th moves it
  // to the 23rd. Without a date, a fine of 2 gives 1, while a fine of 0 or none gives no days.
  const days = fineFrom ? daysAfter(withDots(dadosBoleto.dataVencimento), fineFrom) : fine && 1;
  // No days also results if the fine's date isn't after the old due date; the instructions are
  // then returned unchanged.
  return days
    ? { ...instructions, dataMultaTitulo: DateUtil.add(withDots(newDue), days, 'd', DATE_FORMAT_WITH_DOTS) }
    : instructions;
}
