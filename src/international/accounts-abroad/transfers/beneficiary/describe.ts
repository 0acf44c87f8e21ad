import type { Beneficiary } from '../draft';

const IBAN = /^[A-Z]{2}\d{2}\w{11,30}$/;

/** IBANs are split into groups of four. They are easier to read like this, and can wrap on small phones. */
export const writeAccount = (account = '') => (IBAN.test(account) ? account.replace(/.{4}(?=.)/g, '$& ') : account);

/** "BYSHUS3N · 4471902258" */
export const describeAccount = (beneficiary: Beneficiary): string => {
  const { textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario } = beneficiary;
  return [textoIdentificadorBanco, textoAgenciaBeneficiario, writeAccount(textoContaBeneficiario)].filter(Boolean).join(' · ');
};
