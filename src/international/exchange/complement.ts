import { readJson } from '@/core/request';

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

/** The whole record in the text. If it can't be read, it's empty, and the customer enters the beneficiary again. */
export function parseComplement(text = ''): Complement & { TLA?: Complement } {
  try {
    return readJson(text) ?? {};
  } catch {
    return {};
  }
}

export const readComplement = (text?: string): Complement => parseComplement(text).TLA ?? {};

/** Fields that aren't in `changes` stay the same. */
export const withComplement = (text: string | undefined, changes: Complement): string =>
  JSON.stringify({ TLA: { ...readComplement(text), ...changes } });
