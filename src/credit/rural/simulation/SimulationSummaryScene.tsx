/*
 * Shows the credit lines that came with the suggestion, with the yearly interest and the highest
 * amount of each, below the enterprise and the value they answer. Everything is read from the
 * flow's draft, so the page makes no request of its own. Pressing a line puts it in the draft and
 * moves on; its limit and its payment frequencies then govern the conditions.
 */
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { yearly } from '../../shared/figures';
import { RuralPage } from '../RuralPage';
import { simulationFlow } from './flow';
import { SIMULATION } from './texts';

/** The credit lines that the bank suggests. */
export default function SimulationSummaryScene(props: FlowProps) {
  const { draft, next } = useFlow(simulationFlow, props);
  // A missing answer or a missing list counts as an empty one, which leaves CardRows without rows
  // and with the text given in empty.
  return (
    <RuralPage
      heading={SIMULATION}
      progress={55}
      title="Estas linhas servem para você"
      text="Escolha uma para dizer quanto e como quer pagar."
    >
      <Details
        details={[
          ...fact('Empreendimento', draft.selectedFinanciableEnterprise?.textoDescricaoItem),
          ...fact('Valor', inReais(draft.simulationCreditRequest?.valorItemFinanciavel)),
        ]}
      />
      <CardRows
        title="Linhas de crédito"
        empty={{
          iconName: 'ui-search',
          title: 'Nenhuma linha de crédito para esta simulação',
          action: { label: 'Mudar a simulação' },
        }}
      >
        {(draft.simulationCredit?.linhasCredito ?? []).map((line) => (
          <NavigationLine
            key={line.codigoLinhaCredito}
            label={line.nomeLinhaCredito}
            description={`${yearly(line.percentualJuroAnual)} · até ${inReais(line.valorMaximoFinanciavel)}`}
            onPress={() => void next({ creditLineCondition: line })}
          />
        ))}
      </CardRows>
    </RuralPage>
  );
}
