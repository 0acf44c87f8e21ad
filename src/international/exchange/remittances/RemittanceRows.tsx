/*
 * Draws transfers in the order in which they are given; sorting and filtering are left to the
 * caller. A row without a name is called "Remessa 7" after its number, and a missing date
 * disappears together with its separator. A press passes on only the number, and the detail screen
 * finds the transfer in the list again.
 */
import type { Navigation } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { inCurrency } from '../conversion';
import type { Remittance } from './operations';
import { viewOfState } from './states';

interface Props {
  title?: string;
  list: Remittance[];
  navigation: Navigation;
}

/** Transfers with the other person's name, the date, the amount and the state. */
export const RemittanceRows = ({ title, list, navigation }: Props) => (
  <CardRows title={title}>
    {list.map((remittance) => (
      <ProposalRow
        key={remittance.numeroIdentificadorDossie}
        title={remittance.nomeParticipante || `Remessa ${remittance.numeroIdentificadorDossie}`}
        description={[
          remittance.dataOperacao?.replaceAll('.', '/'),
          inCurrency(remittance.valorOperacaoMoedaEstrangeira, remittance.siglaMoeda),
        ]
          .filter(Boolean)
          .join(' · ')}
        state={viewOfState(remittance.nomeEstadoDossie)}
        onPress={() => navigation.navigate('DetalheRemessa', { numero: remittance.numeroIdentificadorDossie })}
      />
    ))}
  </CardRows>
);
