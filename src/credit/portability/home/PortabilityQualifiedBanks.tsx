/*
 * Shows the approved banks received as a route parameter. It passes no `onChoose`, so the rows are
 * only for reading.
 */
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { BankList } from '../BankList';
import type { ApprovedBank } from '../operations';

export default function PortabilityQualifiedBanks({ route }: ScreenProps<{ approvedBanks?: ApprovedBank[] }>) {
  return (
    <ListScreen header="Bancos habilitados">
      <BankList title="Trazemos empréstimos destes bancos" banks={route.params.approvedBanks} />
    </ListScreen>
  );
}
