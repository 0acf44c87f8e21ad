/*
 * Shows the guarantees and debit types behind a simulation, loading the guarantees by their
 * sequence number.
 */
import type { ScreenProps } from '@/core/navigation';
import { Loaded } from '@/journeys/pages/Loaded';
import type { SelectionEntry } from '../draft';
import { GiroPage } from '../GiroPage';
import { GuaranteeCards } from '../GuaranteeCards';
import { useGuarantees } from './simulation';

/**
 * SimulationGiro hands these over when it navigates here, so the screen needs no draft. The
 * conditions include those that weren't ticked.
 */
interface Params {
  guaranteeSequencialNumber: number;
  specialConditions: SelectionEntry[];
}

export default function GuaranteesResumeGiro({ route: { params } }: ScreenProps<Params>) {
  return (
    <GiroPage title="Garantias e tipos de débito">
      <Loaded query={useGuarantees(params.guaranteeSequencialNumber)}>
        {(guarantees) => <GuaranteeCards guarantees={guarantees} conditions={params.specialConditions} />}
      </Loaded>
    </GiroPage>
  );
}
