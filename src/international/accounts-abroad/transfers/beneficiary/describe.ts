import type { Beneficiary } from '../draft';

/** "BYSHUS3N · 4471902258" */
export const describeAccount = ({
  textoIdentificadorBanco,
  textoAgenciaBeneficiario,
  textoContaBeneficiario,
}: Beneficiary): string =>
  [textoIdentificadorBanco, textoAgenciaBeneficiario, textoContaBeneficiario].filter(Boolean).join(' · ');
