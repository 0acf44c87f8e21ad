import type { Navigation } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { writeMoney } from '../conversion';
import type { Remittance } from './operations';
import { viewOfState } from './states';

interface Props {
  title?: string;
  list: Remittance[];
  navigation: Navigation;
}

/** Remittances by who is at the other end, with their day, amount and state. */
export const RemittanceRows = ({ title, list, navigation }: Props) => (
  <CardRows title={title}>
    {list.map((remittance) => (
      <ProposalRow
        key={remittance.numeroIdentificadorDossie}
        title={remittance.nomeParticipante}
        description={`${remittance.dataOperacao.replaceAll('.', '/')} · ${writeMoney(remittance.valorOperacaoMoedaEstrangeira, remittance.siglaMoeda)}`}
        state={viewOfState(remittance.nomeEstadoDossie)}
        onPress={() => navigation.navigate('DetalheRemessa', { numero: remittance.numeroIdentificadorDossie })}
      />
    ))}
  </CardRows>
);
