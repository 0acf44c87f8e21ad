import { useAnswer } from '@/core/query';
import { isNo, isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CreditPage, type CreditPageProps } from '../../shared/CreditPage';
import { convertNumberOperation } from '../../shared/format';
import { type FinancingOperation, listFinancings } from './operations';

const paymentOf = ({ isDebited }: FinancingOperation) =>
  isYes(isDebited) ? 'Débito em conta' : isNo(isDebited) && 'Pago por boleto';

interface Props extends Pick<CreditPageProps, 'heading' | 'progress' | 'title' | 'text'> {
  onChoose(operation: FinancingOperation): void;
}

/** Lets the customer choose one of their home loans, or says that there are none. */
export function FinancingChoice({ title, text, onChoose, ...page }: Props) {
  const query = useAnswer(listFinancings);
  return (
    <CreditPage {...page} {...(query.data?.length !== 0 && { title, text })}>
      <LoadedRows
        query={query}
        isPart
        empty={{
          iconName: 'ui-home',
          title: 'Você não tem financiamento imobiliário',
          text: 'Depois de contratar um, você encontra suas opções aqui.',
          action: { label: 'Simular financiamento', opens: 'RealEstateSimulation' },
        }}
      >
        {(operation) => (
          <NavigationLine
            key={operation.operationSystemNumber}
            label={operation.lineCreditText}
            description={[`Contrato ${convertNumberOperation(operation.operationSystemNumber)}`, paymentOf(operation)]
              .filter(Boolean)
              .join('\n')}
            onPress={() => onChoose(operation)}
          />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
