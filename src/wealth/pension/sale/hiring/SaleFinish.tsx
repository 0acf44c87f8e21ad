/*
 * Shows the result of a hired plan and writes its receipt on request. Everything about the plan
 * comes from the route's parameters, so the screen needs no draft. The same facts feed the screen
 * and the receipt, which keeps the two in agreement.
 */
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { writeReceipt } from '../../shared/receipt';
import { customerOnReceipt } from '../people';
import type { NewPlan } from './hiring';

const TITLE_PAYMENT_VOUCHER = 'Comprovante';
const SAVE_SHARE = 'Salvar ou compartilhar';

/**
 * With a monthly amount of 0, the second fact gets false instead of a text. Otherwise the amount
 * is followed by "no dia 5" for day 5, or stands alone if there is no debit day.
 */
const factsOf = ({ name, monthly, debitDay }: NewPlan) => [
  ...fact('Plano', name),
  ...fact('Próximos meses', monthly > 0 && [writeMoney(monthly), debitDay && `no dia ${debitDay}`].filter(Boolean).join(' ')),
];

async function writeReceiptOf(plan: NewPlan) {
  // Date and hour belong to the hiring, so a receipt opened later doesn't show the time of
  // opening.
  const { hired, date, hour } = plan;
  return writeReceipt({
    date,
    hour,
    receiptTitle1: TITLE_PAYMENT_VOUCHER,
    receiptTitle2: 'Contratação de previdência',
    ...(await customerOnReceipt()),
    matricula: hired.textoMatricula,
    proposta: hired.numeroProposta?.toString(),
    clientBranch: KovUser.agencia,
    clientAccount: KovUser.conta,
    dadosPlano: [...factsOf(plan), ...fact('Primeiro pagamento', writeMoney(plan.first))],
    authenticationNumber: hired.numeroAutenticacao,
  });
}

/**
 * Replaces the navigation history, so that going back from the list of plans doesn't lead into the
 * finished sale.
 */
const toPlans = () => KovNavigation.reset(0, [routeTo('ListPlans')]);

export default function SaleFinish({ navigation, route }: ScreenProps<{ plan: NewPlan }>) {
  const { plan } = route.params;
  return (
    <ResultScreen
      title="Plano contratado"
      amount={writeMoney(plan.first)}
      text="Primeiro pagamento"
      details={[...factsOf(plan), ...fact('Matrícula', plan.hired.textoMatricula)]}
      receipt={{ label: SAVE_SHARE, open: () => void openReceipt(() => writeReceiptOf(plan), navigation) }}
      next={{ label: 'Ver meus planos' }}
      onClose={toPlans}
    />
  );
}
