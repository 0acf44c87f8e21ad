/*
 * Lists the earlier transfers of the current account in sections by type, and starts a new
 * transfer from the one the customer presses. The branch and account number select what the query
 * asks for, and its answer passes through templateSections before it reaches the list. Pressing a
 * row turns its template and the account into a draft with ofTemplate, and opens the first step
 * with it.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { AbroadList, LoadedAbroad } from '../../frame/AbroadScreen';
import { useConta, useRotulos } from '../../frame/store';
import { emptyTransfer, ofTemplate, transferFlow } from '../flow';
import { getModelos } from '../operations';
import { describeAccount } from './describe';
import { templateSections } from './sections';

/** Earlier transfers that can be repeated. */
export default function ListaModelosTransferencia(props: FlowProps) {
  const rotulos = useRotulos();
  const conta = useConta();
  // An earlier transfer can be opened before any draft exists, so this passes a function that
  // builds an empty one for the account.
  const { goTo } = useFlow(transferFlow, props, () => emptyTransfer(conta));
  const { siglaAgencia, numeroConta } = conta;
  const templates = useAnswer(getModelos, { siglaAgencia, numeroConta });
  return (
    <AbroadList title={rotulos.utilizarTransferenciasAnteriores}>
      <LoadedAbroad query={templates} empty={{ iconName: 'vote-star', title: rotulos.semModelos, text: rotulos.semModelosTexto }}>
        {(known) => (
          <SectionCards
            sections={templateSections(known, rotulos)}
            keyExtractor={(_, index) => String(index)}
            onRefresh={templates.refetch}
            renderRow={(template) => (
              <NavigationLine
                label={template.beneficiario.nomeBeneficiario}
                description={describeAccount(template.beneficiario)}
                onPress={() => goTo('TransferenciaEUAInicio', ofTemplate(template, conta))}
              />
            )}
          />
        )}
      </LoadedAbroad>
    </AbroadList>
  );
}
