import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { formatCurrencyBRL } from '../../../investments/shared/format';
import { writeReceipt } from '../../shared/receipt';
import { getSummaryData, type Hired } from '../operations';

const TITLE_PAYMENT_VOUCHER = 'Comprovante';
const SAVE_SHARE = 'SALVAR OU COMPARTILHAR';

const factsOf = ({ textoNomePlano, valorTotalMensal, numeroDiaDebito }: Hired) => [
  ...fact('Plano', textoNomePlano),
  ...fact('Próximos meses', valorTotalMensal > 0 && `${formatCurrencyBRL(valorTotalMensal)} no dia ${numeroDiaDebito}`),
];

async function receiptOf(hired: Hired) {
  const { nome, cpf } = await getSummaryData();
  return writeReceipt({
    date: hired.dataContratacao,
    hour: hired.horaContratacao,
    receiptTitle1: TITLE_PAYMENT_VOUCHER,
    receiptTitle2: 'Contratação de previdência',
    name: nome,
    cpf: StringUtil.formatCpf(cpf),
    matricula: hired.textoMatricula,
    proposta: String(hired.numeroProposta),
    clientBranch: KovUser.agencia,
    clientAccount: KovUser.conta,
    dadosPlano: [...factsOf(hired), ...fact('Valor debitado', formatCurrencyBRL(hired.valorDebitado))],
    authenticationNumber: hired.numeroAutenticacao,
  });
}

const toPlans = () => KovNavigation.reset(0, [routeTo('ListPlans')]);

export default function SaleFinish({ navigation, route }: ScreenProps<{ hired: Hired }>) {
  const { hired } = route.params;
  return (
    <ResultScreen
      navigation={navigation}
      heading={TITLE_PAYMENT_VOUCHER}
      title="Plano contratado"
      amount={formatCurrencyBRL(hired.valorDebitado)}
      text="Debitado hoje da sua conta"
      details={[...factsOf(hired), ...fact('Matrícula', hired.textoMatricula)]}
      next={{ label: 'Ver meus planos', onPress: toPlans }}
      other={{ label: SAVE_SHARE, onPress: () => void openReceipt(() => receiptOf(hired), navigation) }}
      onClose={toPlans}
    />
  );
}
