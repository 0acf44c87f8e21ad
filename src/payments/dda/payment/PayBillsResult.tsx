import type { Navigation } from '@/core/navigation';
import { StringUtil } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { writeReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { totalOf } from './data';
import { headline, isSettled, type Outcome } from './outcome';
import { backToList } from './pay';

interface Props {
  navigation: Navigation;
  route: { params: { outcomes: Outcome[] } };
}

/** What the customer has to look after comes first. */
const sections: { kind: Outcome['kind']; title: string; say(outcome: Outcome): string | undefined }[] = [
  {
    kind: 'unknown',
    title: 'Sem confirmação',
    say: () => 'Ainda não sabemos se foi pago. Confira o extrato antes de pagar de novo.',
  },
  { kind: 'refused', title: 'Não pagos', say: ({ reason }) => reason },
  { kind: 'pending', title: 'Aguardando assinatura', say: ({ reason }) => reason },
  { kind: 'paid', title: 'Pagos', say: ({ slip }) => `Pago em ${slip.dataPagamento}` },
  { kind: 'scheduled', title: 'Agendados', say: ({ slip }) => `Para ${slip.dataPagamento}` },
];

/** What has become of each slip. One with a receipt opens it. */
export default function PayBillsResult({ navigation, route }: Props) {
  const { outcomes } = route.params;
  const settled = totalOf(outcomes.filter(isSettled).map(({ slip }) => slip));
  const back = backToList(navigation);
  return (
    <ResultScreen
      navigation={navigation}
      {...headline(outcomes)}
      amount={settled ? writeReais(settled) : undefined}
      next={back}
      onClose={back.onPress}
    >
      {sections.map(({ kind, title, say }) => (
        <CardRows key={kind} title={title}>
          {outcomes
            .filter((outcome) => outcome.kind === kind)
            .map(({ slip, receipt }, place, all) => (
              <NavigationLine
                key={slip.codigoBarra}
                label={slip.nomeBeneficiario}
                description={say(all[place])}
                value={StringUtil.formatMoneyInReal(slip.valorPagamento)}
                chevron={receipt !== undefined}
                onPress={receipt && (() => void openReceipt(receipt, navigation))}
              />
            ))}
        </CardRows>
      ))}
    </ResultScreen>
  );
}
