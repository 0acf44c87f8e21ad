/*
 * Shows what a customer can buy with a letter of credit, and starts the payment for the chosen
 * kind of purchase. The link to earlier payments stands outside the loaded rows, so it doesn't
 * depend on their answer.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import { beginPayment } from './flow';
import { listPaymentMethods } from './operations';

/** The server's code for customers who have no letter of credit left to use. */
const NO_LETTERS = '6042561';

async function loadMethods() {
  // Having no letters reaches us as a failure. It's turned into an answer without a list, which
  // becomes an empty one, so the customer sees the hint about quotas and not an error. Other
  // failures are thrown again.
  const { listaTipoPagamento = [] } = await listPaymentMethods().catch(
    (failure): Awaited<ReturnType<typeof listPaymentMethods>> => {
      // Compared as text, so the code matches whether it's sent as a number or a string.
      if (String(failure.codigoMensagem) === NO_LETTERS) return {};
      throw failure;
    },
  );
  // Sorts a copy, because `sort` changes the array it's called on.
  return [...listaTipoPagamento].sort((one, other) => one.ordemTipoPagamento - other.ordemTipoPagamento);
}

export default function CreditLetterMenu({ navigation }: ScreenProps) {
  const query = useAnswer(loadMethods);
  // Not true while loading or after a failure either, so the question appears only once there is
  // something to choose.
  const canPay = query.data && query.data.length > 0;
  return (
    <CreditPage
      heading="Pagar fornecedor"
      title={canPay ? 'O que você vai comprar?' : undefined}
      text={canPay ? 'Com sua carta de crédito, o banco paga o vendedor por você.' : undefined}
    >
      <LoadedRows
        query={query}
        isPart
        empty={{
          iconName: 'file-document',
          title: 'Nenhuma carta de crédito disponível',
          text: 'Quando uma cota sua for contemplada, você paga o vendedor por aqui.',
          action: { label: 'Ver minhas cotas', opens: 'ConsortiumQuotas' },
        }}
      >
        {(method) => (
          <NavigationLine
            key={method.codigoTipoPagamento}
            label={method.nomeTipoPagamento}
            description={method.textoDescricaoTipoPagamento}
            onPress={() => beginPayment(method, navigation)}
          />
        )}
      </LoadedRows>
      <CardRows>
        <NavigationLine
          label="Consultar pagamentos"
          prefixIconProps={{ name: 'files' }}
          onPress={() => navigation.navigate('CreditLetterPayments')}
        />
      </CardRows>
    </CreditPage>
  );
}
