import { enabled } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import { type CreditOperation, hasEnded } from '../../contracts/operations';
import { CreditLineCodes, CreditPilots } from '../../lines/codes';
import { convertNumberOperation } from '../../shared/format';
import { loadMoreDetail } from '../operations';
import { detailsOf } from './list';

interface Props {
  title: string;
  operations: CreditOperation[];
  navigation: Navigation;
}

/** A card with a list of loans. Tapping one opens its details. */
export const LoanRows = ({ title, operations, navigation }: Props) => (
  <CardRows title={title} empty="left out">
    {operations.map((operation) => (
      <LoanRow key={operation.numeroContratoOperacao} operation={operation} navigation={navigation} />
    ))}
  </CardRows>
);

/** The list doesn't tell whether a loan is overdue, so that is loaded for each one. */
function LoanRow({ operation, navigation }: { operation: CreditOperation; navigation: Navigation }) {
  const { numeroContratoOperacao, valorTotalFinanciadoContrato: financed, quantidadeParcelaContrato: count } = operation;
  const reais = useReais();
  const waiting = useWaiting()(numeroContratoOperacao);
  const { data } = useAnswer(loadMoreDetail, hasEnded(operation) ? null : { numeroContratoOperacao });
  const state = waiting ? undefined : data?.textoEstadoContrato;
  function open() {
    const hasDocuments =
      operation.codigoLinhaCredito === CreditLineCodes.ANTECIPE_IRPF && enabled({ pilot: CreditPilots.NOVA_OP_IRPF });
    navigation.navigate(hasDocuments ? 'IrpfOperationDocuments' : 'LoanDetails', detailsOf(operation));
  }
  return (
    <NavigationLine
      chevron
      label={operation.textoLinhaCredito}
      description={[
        `${reais(Money.cents(financed))} financiados em ${count}x`,
        `Contrato ${convertNumberOperation(numeroContratoOperacao)}${state ? ` · ${state}` : ''}`,
        ...(waiting ? [waitingText(waiting)] : []),
      ].join('\n')}
      onPress={open}
    />
  );
}
