import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { convertNumberOperation } from '../../shared/format';
import { useRealEstateQuery } from '../queries';
import { type FinancingOperation, listFinancings } from './operations';

/** Which of the customer's home loans something is about. */
export function FinancingChoice({ onChoose }: { onChoose(operation: FinancingOperation): void }) {
  const query = useRealEstateQuery(['financings'], listFinancings);
  return (
    <LoadedRows
      query={query}
      shapes={1}
      empty={{
        iconName: 'ui-home',
        title: 'Você não tem financiamento imobiliário',
        text: 'Depois de contratar um, você encontra suas opções aqui.',
      }}
    >
      {(operation) => (
        <NavigationLine
          key={operation.operationSystemNumber}
          chevron
          label={operation.lineCreditText}
          description={`Contrato ${convertNumberOperation(operation.operationSystemNumber)}\n${
            operation.isDebited === 'S' ? 'Débito em conta' : 'Pago por boleto'
          }`}
          onPress={() => onChoose(operation)}
        />
      )}
    </LoadedRows>
  );
}
