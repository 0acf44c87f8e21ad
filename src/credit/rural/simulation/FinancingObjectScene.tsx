import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { codeIn } from '../../shared/codeIn';
import { RuralPage } from '../RuralPage';
import { chooseDestination, missingChoice } from './financing-object';
import { simulationFlow } from './flow';
import { type FinanciableEnterprise, requestFinancingObjects } from './operations';
import { FINANCING_OBJECT_SCENE_TITLE, OK_BUTTON_LABEL, PROCEED_BUTTON_LABEL, SIMULATION } from './texts';

const idOf = ({ codigoItemFinanciavel, numeroSequencialEmpreendimento }: FinanciableEnterprise) =>
  `${codigoItemFinanciavel}-${numeroSequencialEmpreendimento}`;

export default function FinancingObjectScene(props: FlowProps) {
  const { draft, change, next } = useFlow(simulationFlow, props, () => ({}));
  const { selectedCreditDestination, selectedFinanciableEnterprise, selectedSpecieGuarantee } = draft;
  const query = useAnswer(requestFinancingObjects);
  const enterprises = selectedCreditDestination?.empreendimentosFinanciaveis ?? [];

  function proceed() {
    const title = missingChoice(draft);
    if (title) tell({ title, yes: OK_BUTTON_LABEL });
    else void next();
  }

  return (
    <RuralPage
      heading={SIMULATION}
      progress={10}
      title={FINANCING_OBJECT_SCENE_TITLE}
      footer={
        query.data && (
          <Button
            label={PROCEED_BUTTON_LABEL}
            accessibilityLabel={PROCEED_BUTTON_LABEL}
            accessibilityHint={PROCEED_BUTTON_LABEL}
            onPress={proceed}
          />
        )
      }
    >
      <Loaded query={query}>
        {({ destinacoes, especiesGarantia }) => (
          <>
            <SelectField
              label="Para que é o crédito?"
              optionsList={destinacoes.map((each) => ({
                id: String(each.codigoDestinacaoCredito),
                label: each.textoDescricaoDestinacaoCredito,
              }))}
              value={String(selectedCreditDestination?.codigoDestinacaoCredito ?? '')}
              onSelect={(id: string) =>
                change(chooseDestination(destinacoes.find((each) => String(each.codigoDestinacaoCredito) === id)))
              }
            />
            <SelectField
              label="Empreendimento"
              disabled={!selectedCreditDestination}
              optionsList={enterprises.map((each) => ({ id: idOf(each), label: each.textoDescricaoItem }))}
              value={selectedFinanciableEnterprise ? idOf(selectedFinanciableEnterprise) : ''}
              onSelect={(id: string) => change({ selectedFinanciableEnterprise: enterprises.find((each) => idOf(each) === id) })}
            />
            <SelectField
              label="Garantia"
              disabled={!selectedCreditDestination}
              optionsList={especiesGarantia.map((each) => ({
                id: String(each.codigoEspecieGarantia),
                label: each.nomeEspecieGarantia,
              }))}
              value={String(selectedSpecieGuarantee ?? '')}
              onSelect={(id: string) =>
                change({ selectedSpecieGuarantee: codeIn(especiesGarantia, 'codigoEspecieGarantia', id) })
              }
            />
          </>
        )}
      </Loaded>
    </RuralPage>
  );
}
