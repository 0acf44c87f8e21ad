/*
 * Confirms a limit transfer with the new limit and, if there is one, the receipt. From here the
 * customer continues to the loan, possibly after an invitation to share data, or returns to the
 * credit centre. Closing the screen also goes on, but without the invitation.
 */
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { optional } from '@/core/query';
import { type Cents, inReais, writeMoney } from '@/core/text';
import { showDocument } from '@/journeys/documents/showDocument';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { trackingOf } from '../shared/events';
import { consultPermissionShareData } from '../shared/operations';
import { askToShareData } from '../shared/shareData';
import type { TransferParams } from './entry';
import type { Transferred } from './operations';

export default function LimitTransferResult({
  navigation,
  route,
}: ScreenProps<TransferParams & { amount: Cents; result: Transferred }>) {
  const { creditLine, nextScreen, cnpj, amount, result } = route.params;
  const { codigoLinhaCredito, numeroConvenio = 0 } = creditLine;
  // After a lost answer the result has only the limit, so the receipt button is left out.
  const { base64Comprovante, valorLimiteDisponivel: limit } = result;
  const tracking = trackingOf(codigoLinhaCredito);

  // The result took the place of the form, so going back lands on the screen from which the
  // transfer was opened.
  const goOn = () => (nextScreen ? navigation.replace(nextScreen, { ...tracking, cnpj }) : navigation.goBack());
  async function inviteOrGoOn() {
    // Without an answer there is no invitation. That must not keep the customer from the loan.
    const shareData = await run(
      async () => (await optional(consultPermissionShareData({ codigoLinhaCredito, numeroConvenio }))) ?? {},
    );
    // No answer about sharing becomes an empty object, which still passes this test. Only a run
    // that yields nothing stops here. If askToShareData gives a true result, goOn is not called.
    if (shareData && !(await askToShareData(shareData))) goOn();
  }
  // Resets the stack to the credit centre alone, so the finished transfer can't be reached by
  // going back.
  const toCentre = () => KovNavigation.reset(0, [routeTo('CentralCreditAccountHolderLoanOptions', tracking)], navigation);
  const showing = { fileName: 'Comprovante.pdf', trackingOptions: tracking.trackingOptions };

  return (
    <ResultScreen
      title="Limite transferido"
      amount={writeMoney(amount)}
      text={creditLine.nomeLinhaCredito}
      details={[{ label: 'Novo limite', value: inReais(limit) }]}
      onClose={goOn}
      receipt={
        base64Comprovante
          ? { label: 'Comprovante', open: () => void showDocument(base64Comprovante, showing, navigation) }
          : undefined
      }
      next={{ label: 'Continuar a simulação', onPress: () => void inviteOrGoOn() }}
      other={{ label: 'Voltar aos empréstimos', onPress: toCentre }}
    />
  );
}
