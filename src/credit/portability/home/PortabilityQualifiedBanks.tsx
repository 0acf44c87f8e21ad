import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { BankList } from '../BankList';
import type { ApprovedBank } from '../operations';

export default function PortabilityQualifiedBanks({ route }: ScreenProps<{ approvedBanks?: ApprovedBank[] }>) {
  return (
    <ListScreen header={<NavbarHeader title="Bancos habilitados" />}>
      <BankList title="Trazemos empréstimos destes bancos" banks={route.params.approvedBanks} />
    </ListScreen>
  );
}
