/** What the exchange system keeps of a dossier beside its own fields, as JSON text with short keys. */
export interface Complement {
  /** The beneficiary's name, address and city. */
  nmBnfc?: string;
  txEndBnfc?: string;
  txCidBnfc?: string;
  /** What the remittance is for. */
  nmTxFatoOprlCmb?: string;
  /** 1 when the account at the unit in the United States wasn't found, 0 when it was. */
  ctKovaInvd?: 0 | 1;
}

export const readComplement = (text?: string): Complement => (text ? (JSON.parse(text).TLA ?? {}) : {});

/** What isn't among the changes stays. */
export const withComplement = (text: string | undefined, changes: Complement): string =>
  JSON.stringify({ TLA: { ...readComplement(text), ...changes } });
