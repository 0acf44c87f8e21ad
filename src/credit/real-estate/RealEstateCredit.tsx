/*
 * Builds the entry page for home loans from a fixed menu, the customer's proposals and the
 * customer's homes. A tap on a row leads to another screen, with the values it needs as route
 * parameters. The two queries are independent of each other, and LoadedRows handles the state of
 * each one by itself.
 */
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { readFlag } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { ProposalRow } from '@/journeys/tracker/Tracker';

import { CreditPage } from '../shared/CreditPage';
import { convertNumberOperation } from '../shared/format';
import { listHomes } from './homes/operations';
import { listProposals } from './operations';
import { situationView } from './situations';

/**
 * The order here is the order on the page. These screens are opened without parameters, and the
 * screen name also serves as the React key, so a screen can be listed only once.
 */
const entries: { label: string; icon: string; screen: ScreenFor }[] = [
  { label: 'Simular financiamento', icon: 'percent-box', screen: 'RealEstateSimulation' },
  { label: 'Simulações feitas', icon: 'files', screen: 'RealEstateSimulations' },
  { label: 'Parcelas e boletos', icon: 'file-dollar', screen: 'FinancingBills' },
  { label: 'Usar FGTS no financiamento', icon: 'coins', screen: 'FgtsUse' },
  { label: 'Débito em conta das parcelas', icon: 'ui-calendar', screen: 'DirectDebtRequestHome' },
  { label: 'Trazer financiamento de outro banco', icon: 'data-transfer', screen: 'RealEstatePortability' },
];

/** First screen of this area. Homes and proposals load separately, so that one can be shown if the other fails. */
export default function RealEstateCredit({ navigation }: ScreenProps) {
  // An answer without listaImoveis counts as a customer without homes, so the rows get a list in
  // that case too.
  const homes = useAnswer(listHomes, undefined, { select: ({ listaImoveis = [] }) => listaImoveis });
  const proposals = useAnswer(listProposals);
  // Proposal rows pass their two numbers as strings, while a home is passed whole, with its
  // funding indicator already read into a boolean. A home whose textoUnidade is null or undefined
  // is described by its formatted contract number instead; an empty text would be kept, since ??
  // doesn't replace it.
  return (
    <CreditPage heading="Crédito imobiliário">
      <CardRows>
        {entries.map(({ label, icon, screen }) => (
          <NavigationLine
            key={screen}
            label={label}
            prefixIconProps={{ name: icon }}
            onPress={() => navigation.navigate(screen)}
          />
        ))}
      </CardRows>
      <LoadedRows title="Propostas" query={proposals} what="suas propostas">
        {({ proposalNumber, simulation, statusText }) => (
          <ProposalRow
            key={proposalNumber}
            title={`Proposta ${proposalNumber}`}
            state={situationView(statusText)}
            onPress={() =>
              navigation.navigate('ProposalPhases', {
                proposalNumber: String(proposalNumber),
                simulation: String(simulation),
              })
            }
          />
        )}
      </LoadedRows>
      <LoadedRows title="Seus imóveis" query={homes} isPart>
        {(home) => (
          <NavigationLine
            key={home.numeroContrato}
            label={home.nomeEmpreendimento}
            description={home.textoUnidade ?? `Contrato ${convertNumberOperation(home.numeroContrato)}`}
            prefixIconProps={{ name: 'ui-home' }}
            onPress={() =>
              navigation.navigate('ZUDBuildProgress', {
                proposal: home,
                hasFunding: readFlag(home.indicadorFinanciamento),
              })
            }
          />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
