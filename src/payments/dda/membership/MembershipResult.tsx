/*
 * Shows the outcome of signing, for joining and leaving alike, from the two route parameters that
 * the term screen passes on. The flag decides texts, file name and the way out: after joining,
 * closing starts the slips anew, while after leaving it closes the whole bundle.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { getReceiptPDF } from '../shared/operations';
import { startAnew } from '../shared/queries';
import { sharePDF } from '../shared/receipt';
import type { SignedTerms } from './operations';

const joined = { title: 'Adesão concluída', text: 'Os boletos em seu nome já aparecem na agenda.' };
const left = {
  title: 'Você saiu do DDA',
  text: 'Os boletos voltam a chegar por quem os emite. Confira nos lançamentos futuros o que já estava agendado.',
};

export default function MembershipResult({ navigation, route }: ScreenProps<{ joins: boolean; signed: SignedTerms }>) {
  const { joins, signed } = route.params;
  // Missing when the outcome was found by looking up the contract instead of from the bank's
  // answer. The page then offers neither opening nor sharing.
  const { termoAceite: receipt } = signed;
  const fileName = joins ? 'Adesão DDA.pdf' : 'Cancelamento DDA.pdf';
  return (
    <ResultScreen
      {...(joins ? joined : left)}
      details={[...fact('Pagador', signed.nomeSacado), ...fact('Contrato', signed.numeroContrato)]}
      receipt={
        receipt
          ? {
              // The PDF is requested only when the customer opens it, with the signed terms as
              // input, so showing this page does not depend on it.
              open: () =>
                void showDocument(
                  async () => (await getReceiptPDF({ comprovante: receipt })).comprovante,
                  { fileName },
                  navigation,
                ),
              share: () => void run(() => sharePDF(fileName, receipt)),
            }
          : undefined
      }
      next={joins ? { label: 'Ver meus boletos' } : undefined}
      onClose={() => (joins ? startAnew(navigation) : KovBundleNavigation.closeBundle())}
    />
  );
}
