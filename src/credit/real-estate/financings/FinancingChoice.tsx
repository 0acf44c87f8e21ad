import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { useRealEstateQuery } from '../queries';
import { type FinancingOperation, listFinancings } from './operations';

/** Which of the customer's home loans something is about. */
export function FinancingChoice({ onChoose }: { onChoose(operation: FinancingOperation): void }) {
  const query = useRealEstateQuery(['financings'], listFinancings);
  return (
    <Loaded query={query} shapes={1}>
      {(operations) =>
        operations.length === 0 ? (
          <Message
            iconName="ui-home"
            title="Você não tem financiamento imobiliário"
            text="Depois de contratar um, você encontra suas opções aqui."
          />
        ) : (
          <CardRows>
            {operations.map((operation) => (
              <NavigationLine
                key={operation.operationSystemNumber}
                chevron
                label={operation.lineCreditText}
                description={`Contrato ${operation.operationSystemNumber}\n${
                  operation.isDebited === 'S' ? 'Débito em conta' : 'Pago por boleto'
                }`}
                onPress={() => onChoose(operation)}
              />
            ))}
          </CardRows>
        )
      }
    </Loaded>
  );
}
