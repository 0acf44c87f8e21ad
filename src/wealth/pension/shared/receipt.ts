/*
 * Turns the data of a pension order into the plain text of a receipt. The text is built as blocks
 * of lines, from the heading down to the authentication number, and accountOf chooses how the
 * account is worded.
 */
import type { Detail } from '@/journeys/pages/fact';
import { fact } from '@/journeys/pages/fact';
import { framedLine } from '@/journeys/receipt/receipt';

export interface PensionReceipt {
  date: string;
  hour: string;
  receiptTitle1: string;
  receiptTitle2: string;
  name: string;
  cpf: string;
  matricula?: string;
  proposta?: string;
  /**
   * Without this flag the account appears just as "CONTA", and isPoupanca and variation have no
   * effect.
   */
  withdraw?: boolean;
  isPoupanca?: boolean;
  clientBranch: string;
  clientAccount: string;
  variation?: string;
  dadosPlano: Detail[];
  informativeText?: { value: string }[];
  listLastPlans?: { name: string; value: string }[];
  authenticationNumber?: string;
}

const lines = (details: Detail[]) => details.map(({ label, value }) => `${label}: ${value}`);

function accountOf({ withdraw, isPoupanca, clientAccount, variation }: PensionReceipt): Detail[] {
  if (!withdraw) return fact('CONTA', clientAccount);
  return [...fact(isPoupanca ? 'CONTA POUPANÇA' : 'CONTA CORRENTE', clientAccount), ...fact('Variação', variation)];
}

/** Formats the data like one of the bank's own receipts, so that the usual screen can show, save and share it. */
export function writeReceipt(data: PensionReceipt): string {
  // The order of the blocks is their order on the receipt. Optional ones may be undefined or empty
  // here, because the return statement drops them.
  const blocks = [
    [`${data.date} - KOVARA - ${data.hour}`, data.receiptTitle1.toUpperCase(), data.receiptTitle2.toUpperCase()],
    lines([
      ...fact('CLIENTE', data.name.toUpperCase()),
      ...fact('CPF', data.cpf),
      ...fact('MATRÍCULA', data.matricula),
      ...fact('PROPOSTA', data.proposta),
      ...fact('AGÊNCIA', data.clientBranch),
      ...accountOf(data),
    ]),
    lines(data.dadosPlano),
    data.informativeText?.map(({ value }) => framedLine(value)),
    data.listLastPlans?.map(({ name, value }) => `${name}: ${value}`),
    lines(fact('AUTENTICAÇÃO', data.authenticationNumber)),
  ];
  // A block without lines is left out before joining, so it doesn't leave a double gap: three
  // filled blocks and two empty ones give three paragraphs.
  return blocks.flatMap((block) => (block?.length ? [block.join('\n')] : [])).join('\n\n');
}
