import { isNo, isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import { directDebitFlow, progressAt } from './flow';

export default function DirectDebtFluxSelection(props: FlowProps) {
  const { draft, next } = useFlow(directDebitFlow, props);
  /** If the bank doesn't say how the loan is paid, both ways are offered. */
  const isDebited = draft.operation?.isDebited;
  return (
    <CreditPage heading="Débito em conta" progress={progressAt('DirectDebtFluxSelection')} title="O que você quer fazer?">
      <CardRows>
        <NavigationLine
          label={isYes(isDebited) ? 'Mudar a conta do débito' : 'Pagar por débito em conta'}
          prefixIconProps={{ name: 'data-transfer' }}
          onPress={() => void next({ paysBy: 'debit' })}
        />
        {!isNo(isDebited) && (
          <NavigationLine
            label="Voltar a pagar por boleto"
            prefixIconProps={{ name: 'file-dollar' }}
            onPress={() => void next({ paysBy: 'slip' })}
          />
        )}
      </CardRows>
    </CreditPage>
  );
}
