/*
 * Starts the extension by letting the customer choose an operation. The bank's list is narrowed to
 * those not yet extended, and the chosen one goes into the flow's draft, on which the later scenes
 * build.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais, isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { ExtensionPage } from './ExtensionPage';
import { extensionFlow } from './flow';
import { StretchableOperationService } from './operations';

export default function StretchableOperationsScene(props: FlowProps) {
  // The first scene supplies an empty draft, while the scenes after it rely on what the draft
  // already holds.
  const { next } = useFlow(extensionFlow, props, () => ({}));
  const query = useAnswer(StretchableOperationService.getStretchableOperations, undefined, {
    // The bank also lists operations that are already extended. They are removed here and not in
    // the service, because `findExtended` needs them to recognise a confirmation whose answer was
    // lost.
    select: (operations) => operations.filter(({ indicadorAlongamento }) => !isYes(indicadorAlongamento)),
  });
  // Title and text disappear only when the loaded list is empty, where the empty state has its
  // own. While loading, the length is undefined, which differs from 0, so they show.
  return (
    <ExtensionPage
      progress={10}
      {...(query.data?.length !== 0 && {
        title: 'Qual operação você quer prorrogar?',
        text: 'Com produto guardado em garantia, você ganha prazo para vender a safra.',
      })}
    >
      <LoadedRows
        query={query}
        empty={{
          iconName: 'ui-calendar',
          title: 'Você não tem operações para prorrogar',
          text: 'Os custeios que podem ter mais prazo aparecem aqui.',
        }}
      >
        {(operation) => (
          <NavigationLine
            key={operation.numeroUnicoOperacao}
            label={operation.textoDescricaoItem}
            description={operation.dataVencimentoParcela && `Vence em ${withSlashes(operation.dataVencimentoParcela)}`}
            value={inReais(operation.valorOperacao)}
            onPress={() => void next({ operation })}
          />
        )}
      </LoadedRows>
    </ExtensionPage>
  );
}
