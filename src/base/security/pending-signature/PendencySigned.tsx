import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/fact';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';
import { findSigned, movementOf, showReceipt } from './pendency';

const findOutcome = async (issue: PendingIssue) => ({ signed: await findSigned(issue) });

/** The bank has the signature, but the lists that say what has become of the operation may not have loaded. */
function newsOf(signed?: Pendency): Result {
  if (!signed) return { title: 'Assinatura registrada', text: 'Veja em “Pendências” se falta a assinatura de outra pessoa.' };
  if (signed.isSigned)
    return { kind: 'waiting', title: 'Falta outra assinatura', text: 'Nada é feito até que outra pessoa também assine.' };
  return { title: 'Operação confirmada' };
}

/** What has become of an operation that the customer has just signed. */
export default function PendencySigned({ navigation, route: { params } }: ScreenProps<PendingIssue>) {
  const { numeroSequencialOperacaoPendente } = params;
  const issue = { numeroSequencialOperacaoPendente };
  const query = useAnswer(findOutcome, issue);
  const close = () => navigation.pop();
  if (!query.data) return <LoadingScreen query={query} showCloseButtonOnly onClose={close} />;

  const { signed } = query.data;
  const { text: told, ...news } = newsOf(signed);
  const movement = signed && movementOf(signed);
  const { amount, text: payee } = movement ? headOf(movement) : {};
  return (
    <ResultScreen
      navigation={navigation}
      {...news}
      amount={amount}
      text={[payee, told].filter(Boolean).join('\n\n')}
      details={fact('Operação', signed?.textoOperacao)}
      next={signed && !signed.isSigned ? { label: 'Ver comprovante', onPress: () => showReceipt(issue, navigation) } : undefined}
      other={{ label: 'Concluir', onPress: close }}
      onClose={close}
    />
  );
}
