import { lasting } from '@/core/query';
import { lifeSystem, policySystem } from '../../kit/systems';

/** The insurer's codes for how a beneficiary is related to the insured person. */
export const fetchKinshipDegrees = lasting(
  policySystem.get<void, { id: string; label: string }[], { parentescos: { id: string; descricao: string }[] }>(
    'v1/endossos/beneficiarios/listarGrauParentesco',
    { read: ({ parentescos }) => parentescos.map(({ id, descricao }) => ({ id, label: descricao })) },
  ),
);

/** Equal shares for all beneficiaries, with the insurer's rounding. */
export const setPercent = lifeSystem.post<
  { quantidadeBeneficiario: number },
  { first: number; others: number },
  { percentualParticipacaoPrimarioBeneficiario: number; percentualParticipacaoSecundarioBeneficiario: number }
>('v1/beneficiarios/percentuais', {
  read: (shares) => ({
    first: shares.percentualParticipacaoPrimarioBeneficiario,
    others: shares.percentualParticipacaoSecundarioBeneficiario,
  }),
});
