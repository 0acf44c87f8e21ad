/*
 * Tells the customer what has become of an operation right after signing it, by looking it up
 * again in the bank's lists. The operation's number is all it takes from the route. findOutcome
 * fetches the signed operation and, for a loan, the next document of the same proposal; newsOf
 * turns that pair into a title and a text. The screen then adds the amount, the payee and either a
 * receipt or a button to the next document.
 */
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/fact';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';
import { findSigned } from '@/journeys/pendencies/pendencies';
import { openPendency } from './openPendency';
import { receiptOfPendency, signatureOf } from './pendency';

async function findOutcome(issue: PendingIssue) {
  const { signed, waiting = [] } = (await optional(findSigned(issue))) ?? {};
  // Without a proposal number there is nothing to match. If the search ran anyway, another
  // pendency that lacks the number too would count as the next document, since undefined equals
  // undefined.
  if (!signed?.numeroProposta) return { signed };
  // After the contract of a loan, its guarantees may have to be signed.
  const next = waiting.find(({ numeroProposta, isSigned }) => numeroProposta === signed.numeroProposta && !isSigned);
  return { signed, next };
}

/** The bank has the signature, but the lists that say what has become of the operation may not have loaded. */
function newsOf(signed?: Pendency, next?: Pendency): Result {
  if (!signed) return { title: 'Assinatura registrada', text: 'Veja em “Pendências” se falta a assinatura de outra pessoa.' };
  // A pendency that is marked as signed is still in the lists because somebody else has to sign,
  // so here the flag means "not finished yet".
  if (signed.isSigned)
    return { kind: 'waiting', title: 'Falta outra assinatura', text: 'Nada é feito até que outra pessoa também assine.' };
  if (next) return { kind: 'waiting', title: 'Falta assinar mais um documento', text: 'O dinheiro só entra depois disso.' };
  return { title: 'Operação confirmada' };
}

/** What has become of an operation that the customer has just signed. */
export default function PendencySigned({ navigation, route: { params } }: ScreenProps<PendingIssue>) {
  const { numeroSequencialOperacaoPendente } = params;
  const issue = { numeroSequencialOperacaoPendente };
  const query = useAnswer(findOutcome, issue);
  const close = () => navigation.pop();
  if (!query.data) return <LoadingScreen query={query} showCloseButtonOnly onClose={close} />;

  const { signed, next } = query.data;
  // The text is taken out because it is joined to the payee below, while kind and title go to the
  // screen unchanged.
  const { text: told, ...news } = newsOf(signed, next);
  const movement = signed && signatureOf(signed);
  const { amount, text: payee } = movement ? headOf(movement) : {};
  // Passing replace as navigate lets the next document take the place of this result, so going
  // back doesn't return to outdated news.
  const signNext = next && { label: 'Ver documento', onPress: () => openPendency(next, { navigate: navigation.replace }) };
  return (
    <ResultScreen
      {...news}
      amount={amount}
      text={[payee, told].filter(Boolean).join('\n\n')}
      details={fact('Operação', signed?.textoOperacao)}
      receipt={signed && !signed.isSigned && !signNext ? receiptOfPendency(issue, navigation) : undefined}
      next={signNext}
      onClose={close}
    />
  );
}
