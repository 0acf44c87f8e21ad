/*
 * Shows the entries chosen on the selection screen in sections, asks for confirmation and has the
 * bank lock them. The entries arrive whole in the route params, so nothing is loaded here. The
 * number in the bank's answer decides what the result screen shows. Without any entries no request
 * is made, and the screen only offers the way home.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { goHome } from '@/journeys/flow/goHome';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import type { AnalysisParams } from '../alert/alert-item';
import { lockTransactions } from '../operations';
import { SecurityFlowTexts } from '../texts';
import { accountType, sectionsOf, type Transaction, transactionDetail } from './transactions';

const { TITLE } = SecurityFlowTexts;

type AlertData = Pick<AnalysisParams, 'analysisCode' | 'eventCode' | 'deviceCode' | 'alertItem'> & {
  transactions: Transaction[];
};

/** Shows the selected transactions again before the account is blocked. */
export default function TransactionValidationListScreen({ navigation, route: { params } }: ScreenProps<AlertData>) {
  const { transactions, alertItem } = params;
  const sections = sectionsOf(transactions);

  async function lock() {
    const agrees = await ask({
      title: 'Bloquear estas transações?',
      text: 'Na próxima tela, o banco diz o que foi bloqueado.',
      yes: TITLE.NEXT,
    });
    // Declining leaves the customer on this list, with nothing sent.
    if (!agrees) return;
    // Without an answer there is no navigation, so the customer stays here and can press the
    // button again.
    const answer = await run(() => lockTransactions(requestOf(params)), { title: TITLE.OOOPS });
    // screen is written after the spread, so the bank's number replaces one that alertItem may
    // already have.
    if (answer) navigation.navigate('AlertStatementResult', { alertItem: { ...alertItem, screen: answer.numberScreen } });
  }

  // sectionsOf drops empty sections and puts each entry into at least one, so no sections means
  // that no entry was selected.
  if (sections.length === 0) {
    return (
      <ScreenContainer header={<NavbarHeader />} footer={<Button label="Ir para o início" onPress={goHome} />}>
        <Message
          iconName="check"
          title="Você reconhece as outras transações"
          text="Cuidamos da transação que você não reconheceu."
        />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Bloquear" onPress={() => void lock()} />}>
      <Title size="large">Você não reconhece estas transações?</Title>
      {sections.map(({ title, transactions: rows }) => (
        <Section key={title} title={title} rows={rows} />
      ))}
    </ScreenContainer>
  );
}

/**
 * The codes can come from a push as strings, so "81" is sent as 81. A text that isn't a number
 * would become NaN. The entries are passed on whole, including the bank's own fields on savings
 * entries, such as numeroDocumento.
 */
const requestOf = ({ analysisCode, eventCode, deviceCode, transactions }: AlertData) => ({
  analysisCode: Number(analysisCode),
  eventCode: Number(eventCode),
  deviceCode,
  listTransaction: transactions,
});

/**
 * Uses the same texts as the rows of the selection screen, so the customer recognises what they
 * ticked.
 */
const Section = ({ title, rows }: { title: string; rows: Transaction[] }) => (
  <CardRows title={title}>
    {rows.map((transaction) => (
      <KovSimpleItem
        key={transaction.id}
        info
        title={transaction.historicalText}
        value={inReais(transaction.value)}
        subtitle={accountType(transaction)}
        subtitleLineConfig={{ rightValue: transaction.date.slice(0, 5) }}
        description={transactionDetail(transaction)}
      />
    ))}
  </CardRows>
);
