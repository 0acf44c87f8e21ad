import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { formatNumberToCurrency as money } from '../../shared/format';
import { describeAccount } from '../accounts';
import type { Subcontract } from '../records';
import { destinationsOf } from '../request/place';

/** The recipients and their amounts. */
export const DestinationRows = ({ title, subcontracts }: { title: string; subcontracts: Subcontract[] }) => (
  <CardRows title={title} empty="left out">
    {subcontracts.flatMap(({ numeroSubcontratoOperacao, parcelasLiberacao }) =>
      parcelasLiberacao.flatMap((instalment) =>
        destinationsOf(instalment).map((destination) => (
          <SimpleLine
            key={`${numeroSubcontratoOperacao} ${instalment.numeroParcelaLiberacao} ${destination.codigoControleDestinacaoCredito}`}
            prefixIconProps={{ name: destination.nomeIconeExibicao ?? 'user' }}
            label={destination.nomeBeneficiarioCredito}
            description={`${describeAccount(destination)}\n${money(destination.valorDestinacaoCredito)}`}
          />
        )),
      ),
    )}
  </CardRows>
);
