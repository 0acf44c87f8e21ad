export interface Column {
  title: string;
  /** Its share of the width, against those of the other columns: 1 when absent. */
  share?: number;
  /** For amounts. */
  align?: 'right';
}

export type Block =
  | { heading: string }
  | { text: string }
  | { facts: { label: string; value: string }[] }
  /** The digits of a bill's bar code, drawn for a camera. */
  | { bars: string }
  /** Goes on over as many pages as it needs, each with the titles of the columns. */
  | { columns: Column[]; rows: string[][] };

/** Something that the bank hands out as a file: a receipt, a contract, a statement. */
export interface BankDocument {
  title: string;
  /** Stands large under the title: "R$ 120,00". */
  amount?: string;
  blocks: Block[];
  issuedAt: Date;
}
