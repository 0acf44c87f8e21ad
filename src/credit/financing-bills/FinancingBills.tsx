/*
 * Lists the customer's financing contracts and, below each, the instalments to pay by bill and
 * those that the bank will debit. The contracts are loaded first, and then each `Bills` asks for
 * the summary of its own contract. Pressing a payable instalment checks for an open bill, issues a
 * slip and opens it on the screen for generated slips.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { flag } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { slipParamsOf } from '../repayment/slip/slip';
import { convertNumberOperation } from '../shared/format';
import { type Bill, billsOf, EXPIRATION_DATE_LABEL, VALUE_LABEL } from './bills';
import { type Financing, getBill, getResume, listActiveOperations, verifyBillExists } from './operations';

const REPLACE = {
  title: 'Gerar outro boleto?',
  text: 'Este financiamento já tem um boleto em aberto. Pague só um dos dois.',
  yes: 'Gerar outro',
  no: 'Agora não',
};

/** The customer's financing contracts and their bills. */
export default function FinancingBills({ navigation }: ScreenProps) {
  // An answer without a list counts as an empty one, which leads to the `empty` content.
  const query = useAnswer(listActiveOperations, undefined, { select: ({ listaOperacao = [] }) => listaOperacao });
  return (
    <ScreenContainer header="Boletos de financiamento">
      <Loaded
        query={query}
        empty={{
          iconName: 'file-dollar',
          title: 'Você não tem financiamentos',
          text: 'Os boletos dos que você fizer aparecem aqui.',
          action: { label: 'Ver opções de crédito', opens: 'CentralCreditAccountHolderLoanOptions' },
        }}
      >
        {(financings) =>
          financings.map((financing) => <Bills key={financing.numeroOperacao} financing={financing} navigation={navigation} />)
        }
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * A component of its own, because each contract needs its own `useAnswer`, and a hook can't be
 * called in a loop whose length changes.
 */
function Bills({ financing, navigation }: { financing: Financing; navigation: Navigation }) {
  const { nomeLinhaCredito, numeroOperacao, codigoFormaReposicaoParcela, codigoEstadoOperacao } = financing;
  const query = useAnswer(getResume, { numeroOperacao, codigoFormaReposicaoParcela, codigoEstadoOperacao });

  const issue = ({ name, isOverdue }: Bill) =>
    run(async () => {
      // `optional` lets the journey go on without an answer, so there are three cases. With an
      // open bill the customer is asked first, without one the slip is issued at once, and if the
      // bank couldn't tell, the slip carries a note instead.
      const existence = await optional(verifyBillExists({ numeroOperacao }));
      // Declining ends here, before `getBill` is called, so no second slip is issued.
      if (existence?.billExists && !(await ask(REPLACE))) return;
      const slip = await getBill({ numeroOperacao, indicadorParcelaVencida: flag(isOverdue) });
      const note = existence ? undefined : 'Se você já tem outro boleto deste financiamento, pague só um deles.';
      navigation.navigate('GeneratedSlip', slipParamsOf(slip, undefined, { details: fact('Você paga', name), note }));
    });

  return (
    <>
      <SectionHeading>{`${nomeLinhaCredito} ${convertNumberOperation(numeroOperacao)}`}</SectionHeading>
      <Loaded query={query} isPart>
        {(summary) => {
          // An overdue bill is payable whatever `billIndicator` says, while the next one depends
          // on it. With one of each and the indicator false, the overdue one becomes a row to
          // press and the next one is shown as debited.
          const bills = billsOf(summary);
          if (bills.length === 0) return <Note>Não há parcelas a pagar agora.</Note>;
          // The bank doesn't debit overdue instalments by itself.
          const [payable, debited] = [true, false].map((isPayable) =>
            bills.filter(({ isOverdue }) => (isOverdue || summary.billIndicator) === isPayable),
          );
          // Only a payable bill can lack its value, because `billsOf` adds the one without figures
          // only if `billIndicator` is true. That is why the rows check for a value and the
          // debited ones don't.
          return (
            <>
              <CardRows>
                {payable.map((bill) => (
                  <NavigationLine
                    key={bill.name}
                    label={bill.name}
                    description={bill.value && `${VALUE_LABEL}${bill.value}\n${EXPIRATION_DATE_LABEL}${bill.date}`}
                    onPress={() => void issue(bill)}
                  />
                ))}
              </CardRows>
              <Details details={debited.flatMap(({ name, value, date }) => fact(name, `${value}, debitada em ${date}`))} />
            </>
          );
        }}
      </Loaded>
    </>
  );
}
