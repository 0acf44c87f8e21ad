export interface Column {
  title: string;
  /** The relative width of the column. The default is 1. */
  share?: number;
  /** Used for amounts. */
  align?: 'right';
}

export type Block =
  | { heading: string }
  | { text: string }
  | { facts: { label: string; value: string }[] }
  /** The digits of a bill's bar code, which is drawn so that a camera can read it. */
  | { bars: string }
  /** A table. If it doesn't fit on the page, it continues on the next one, where the column titles are repeated. */
  | { columns: Column[]; rows: string[][] };

/** A document from the bank, such as a receipt, a contract or a statement. */
export interface BankDocument {
  title: string;
  /** Shown in large text under the title, for example "R$ 120,00". */
  amount?: string;
  /** Under the amount. */
  payee?: string;
  blocks: Block[];
  issuedAt: Date;
}
