/*
 * Asks for the purpose of the credit, the enterprise and the kind of guarantee. The options come
 * from one query to the bank, while the selections are written to the flow's draft, where later
 * scenes read them. The purpose has to come first: it brings the list of enterprises, and the
 * other two fields stay disabled until it is chosen. Submitting moves on to the next scene, and a
 * form error is told in a sheet.
 */
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { codeIn } from '../../shared/codeIn';
import { RuralPage } from '../RuralPage';
import { chooseDestination } from './financing-object';
import { simulationFlow } from './flow';
import { type FinanciableEnterprise, requestFinancingObjects } from './operations';
import * as texts from './texts';

/**
 * The item code and the sequence number identify an enterprise together: item 12 with number 3
 * gives "12-3". The hyphen keeps this apart from item 1 with number 23.
 */
const idOf = ({ codigoItemFinanciavel, numeroSequencialEmpreendimento }: FinanciableEnterprise) =>
  `${codigoItemFinanciavel}-${numeroSequencialEmpreendimento}`;

export default function FinancingObjectScene(props: FlowProps) {
  // The third argument supplies an empty draft to start from. The other scenes of this flow leave
  // it out and work on the draft that reaches them.
  const { draft, change, next } = useFlow(simulationFlow, props, () => ({}));
  const { selectedCreditDestination, selectedFinanciableEnterprise, selectedSpecieGuarantee } = draft;
  const query = useAnswer(requestFinancingObjects);
  // Empty until a purpose is chosen, since the enterprises belong to the purpose and not to the
  // query as a whole.
  const enterprises = selectedCreditDestination?.empreendimentosFinanciaveis ?? [];

  // The sheet shows the first error only. Enterprise and guarantee get their missing text once a
  // purpose is chosen, so an untouched form asks for the purpose alone. The purpose and the
  // enterprise are stored as whole objects, found again by their id, but the guarantee is stored
  // as a code.
  return (
    <RuralPage
      heading={texts.SIMULATION}
      progress={10}
      title={texts.FINANCING_OBJECT_SCENE_TITLE}
      onSubmit={() => void next()}
      onError={(errors) => tell({ title: Object.values(errors)[0], yes: texts.OK_BUTTON_LABEL })}
      footer={
        query.data && (
          <Button
            label={texts.PROCEED_BUTTON_LABEL}
            accessibilityLabel={texts.PROCEED_BUTTON_LABEL}
            accessibilityHint={texts.PROCEED_BUTTON_LABEL}
            onPressFormBehavior="submit"
          />
        )
      }
    >
      <Loaded query={query}>
        {({ destinacoes, especiesGarantia }) => (
          <>
            <SelectField
              label="Para que é o crédito?"
              missing={texts.NOT_SELECTED_CREDIT_DESTINATION_INFO_SHEET_TITLE}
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
              missing={selectedCreditDestination && texts.NOT_SELECTED_FINANCIABLE_ENTERPRISE_INFO_SHEET_TITLE}
              disabled={!selectedCreditDestination}
              optionsList={enterprises.map((each) => ({ id: idOf(each), label: each.textoDescricaoItem }))}
              value={selectedFinanciableEnterprise ? idOf(selectedFinanciableEnterprise) : ''}
              onSelect={(id: string) => change({ selectedFinanciableEnterprise: enterprises.find((each) => idOf(each) === id) })}
            />
            <SelectField
              label="Garantia"
              missing={selectedCreditDestination && texts.NOT_SELECTED_SPECIE_GUARANTEE_INFO_SHEET_TITLE}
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
