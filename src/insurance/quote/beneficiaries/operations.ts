import { lasting } from '@/core/query';
import { listed } from '../../kit/listed';
import { policySystem } from '../../kit/systems';

/** The insurer's codes for how a beneficiary is related to the insured person. */
export const fetchKinshipDegrees = lasting(
  policySystem.get<void, { id: string; label: string }[], { parentescos?: { id: string; descricao: string }[] }>(
    'v1/endossos/beneficiarios/listarGrauParentesco',
    {
      // Without its code, the contract would name another relationship than the customer has chosen.
      read: ({ parentescos }) =>
        listed(parentescos)
          .filter(({ id }) => id !== undefined)
          .map(({ id, descricao }) => ({ id: String(id), label: descricao })),
    },
  ),
);
