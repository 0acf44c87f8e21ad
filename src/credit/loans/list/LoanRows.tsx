/*
 * Lists loans as rows of text with the name, the amount borrowed, the instalments and the contract
 * number. It requests no instalments, unlike the cards, so it can't tell what is due or late. A
 * pending request about a contract adds a last line to its row.
 */
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import type { CreditOperation } from '../../contracts/operations';
import { convertNumberOperation } from '../../shared/format';
import { detailsOf } from './list';

interface Props {
  title: string;
  operations: CreditOperation[];
  navigation: Navigation;
}

/** A card with a list of loans. Tapping one opens its details. */
export function LoanRows({ title, operations, navigation }: Props) {
  const reais = useReais();
  // The hook runs once here, and the function it returns is called for each row, since hooks
  // mustn't run in a loop.
  const findWaiting = useWaiting();
  // The line break is part of the result, so a contract with nothing waiting doesn't end in a
  // blank line.
  const waitingLine = ({ numeroContratoOperacao }: CreditOperation) => {
    const waiting = findWaiting(numeroContratoOperacao);
    return waiting ? `\n${waitingText(waiting)}` : '';
  };
  return (
    <CardRows title={title} empty={null}>
      {operations.map((operation) => (
        <NavigationLine
          key={operation.numeroContratoOperacao}
          chevron
          label={operation.textoLinhaCredito}
          description={`${reais(Money.cents(operation.valorTotalFinanciadoContrato))} financiados em ${operation.quantidadeParcelaContrato}x\nContrato ${convertNumberOperation(operation.numeroContratoOperacao)}${waitingLine(operation)}`}
          onPress={() => navigation.navigate('LoanDetails', detailsOf(operation))}
        />
      ))}
    </CardRows>
  );
}
