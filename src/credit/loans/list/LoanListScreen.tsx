/*
 * Shows the customer's loans in three sections and offers borrowing and renewal below them. One
 * query brings the loans together with the limit; a second one brings the credit lines, which only
 * decide about renewal, so the list doesn't wait for them. Without loans, a customer who can
 * borrow finds the button in the footer and the limit in a block of its own; otherwise both share
 * one row under the cards.
 */
import { missingNeed } from '@/core/bundles';
import { customerText } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { type CreditOperation, hasEnded } from '../../contracts/operations';
import { getCreditLinesForClient } from '../../lines/operations';
import { isOfFamily } from '../../lines/registry';
import { openRenewal } from '../../renewal/entry';
import { trackingOf } from '../../shared/events';
import { Action } from '../details/Action';
import { LoanCards } from './LoanCards';
import { loadData } from './list';

export default function LoanListScreen({ navigation }: ScreenProps) {
  const query = useAnswer(loadData);
  // Until the lines have arrived the empty list hides renewal, and a failure here isn't reported.
  const lines = useAnswer(getCreditLinesForClient).data?.listaLinhaCredito ?? [];
  const reais = useReais();
  const { loans = [], limit } = query.data ?? {};
  // If the bank doesn't tell the limit, the next screen shows what can be borrowed.
  const canBorrow = query.data !== undefined && limit !== 0 && !missingNeed({ target: 'SelectTypeCredit' });

  // Ended loans are set apart first, so a proposal that has ended lands in the last section, and
  // each loan appears in exactly one of the three.
  const current = loans.filter((each) => !hasEnded(each));
  // Ended loans count here too, if the list contains them; what matters besides is one line of the
  // renewal family.
  const canRenew = loans.length > 0 && lines.some((line) => isOfFamily(line, 'renewal'));
  const borrow = () => navigation.navigate('SelectTypeCredit', trackingOf());
  // A limit of 0 and an unknown one both give no description, but only 0 is a reason above to
  // withhold borrowing.
  const available = limit ? `Limite disponível ${reais(limit)}` : undefined;
  const isFirst = canBorrow && loans.length === 0;
  return (
    <ScreenContainer header="Meus empréstimos" footer={isFirst && <Button label="Novo empréstimo" onPress={borrow} />}>
      <Loaded query={query} why={(error) => `Erro ao obter lista de empréstimos\n${customerText(error)}`}>
        {() => (
          <>
            {loans.length === 0 ? <NoLoans hasLimitCredit={canBorrow} /> : <WaitingNote />}
            <LoanCards title="Propostas" operations={current.filter(isProposal)} navigation={navigation} />
            <LoanCards title="Em andamento" operations={current.filter((each) => !isProposal(each))} navigation={navigation} />
            <LoanCards title="Encerrados" operations={loans.filter(hasEnded)} navigation={navigation} />
            {isFirst && <Details details={fact('Limite disponível', Boolean(limit) && reais(limit))} />}
            <CardRows>
              {canBorrow && !isFirst && (
                <Action icon="money-note-coin" label="Novo empréstimo" description={available} onPress={borrow} />
              )}
              {canRenew && <Action icon="ui-update" label="Renovar empréstimos" onPress={() => openRenewal(navigation)} />}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * As a const this exists only once the module has run, which is before the screen first renders.
 */
const isProposal = ({ indicadorProposta }: CreditOperation) => isYes(indicadorProposta);

function NoLoans({ hasLimitCredit }: { hasLimitCredit: boolean }) {
  // The other message refers to a manager, so it is left for account holders who can't borrow.
  if (hasLimitCredit || KovUser.isNaoCorrentista()) {
    return <Message iconName="money-note" title="Nenhum empréstimo em andamento" text="Os que você contratar aparecem aqui." />;
  }
  return (
    <Message
      iconName="banking-spendings"
      title="Hmm, você ainda não tem operações ativas."
      text="Verifique a disponibilidade de valores de crédito e limites com o seu gerente ou com a Central de Relacionamento Kov."
    />
  );
}
