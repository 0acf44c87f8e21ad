import { lasting } from '@/core/query';
import { policySystem } from '../../kit/systems';

/** The insurer's codes for how a beneficiary is related to the insured person. */
export const fetchKinshipDegrees = lasting(
  policySystem.get<void, { id: string; label: string }[], { parentescos: { id: string; descricao: string }[] }>(
    'v1/endossos/beneficiarios/listarGrauParentesco',
    { read: ({ parentescos }) => parentescos.map(({ id, descricao }) => ({ id, label: descricao })) },
  ),
);
