/** Additional data of an order in the exchange system. They are stored as JSON text with short keys. */
export interface Complement {
  /** The beneficiary's name, address and city. */
  nmBnfc?: string;
  txEndBnfc?: string;
  txCidBnfc?: string;
  /** The purpose of the transfer. */
  nmTxFatoOprlCmb?: string;
  /** 1 if the account at the branch in the United States wasn't found, 0 if it was. */
  ctKovaInvd?: 0 | 1;
}

export const readComplement = (text?: string): Complement => (text ? (JSON.parse(text).TLA ?? {}) : {});

/** Fields that aren't in `changes` stay the same. */
export const withComplement = (text: string | undefined, changes: Complement): string =>
  JSON.stringify({ TLA: { ...readComplement(text), ...changes } });
