/**
 * Types one beneficiary of a policy, with the share in percent.
 */
export interface WireBeneficiary {
  nomeBeneficiarioContrato: string;
  numeroCpfBeneficiario?: string;
  codigoParentesco?: string;
  codigoNivelParentescoBeneficiarioContrato: string;
  percentualParticipacaoBeneficiarioContrato: number;
}
