import type { Navigation } from '@/core/navigation';
import { inReais, Money, writeMoney } from '@/core/text';
import { goHome } from '@/journeys/flow/goHome';
import { Details } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { Application } from './contracts/operations';
import { backTo, goBackOrHome, goMyGoals } from './exits';
import { getInvestmentsSortedByClass } from './groups';
import type { Simulation } from './simulation';

interface Props {
  navigation: Navigation;
  title: string;
  text?: string;
  simulation?: Simulation;
  investments?: Application[];
}

/** Shows what the bank has actually invested, even if it differs from the plan. */
export function PlanResult({ navigation, simulation, investments = [], ...texts }: Props) {
  const total = Money.sum(investments.map((made) => Money.cents(made.valorAplicacaoAtivoAplicacao)));
  const planned = getInvestmentsSortedByClass(simulation?.plan.listaNivel ?? [], investments);
  // The bank may give an investment a shorter name than the plan, or another day.
  const others = investments.filter((made) => planned.every(({ produtos }) => !produtos.includes(made)));
  return (
    <ResultScreen
      {...texts}
      amount={total > 0 ? writeMoney(total) : undefined}
      next={{ label: 'Ver meus objetivos', onPress: () => goMyGoals(navigation) }}
      // Customers who came from the finance manager return there.
      other={{ label: 'Ir para o início', onPress: () => backTo(navigation, ['HomeTV', 'HomeMF']) || goHome() }}
      onClose={() => goBackOrHome(navigation)}
    >
      {[...planned, { nomeClasse: 'Outros investimentos', produtos: others }].map(({ nomeClasse, produtos }) => (
        <Details
          key={nomeClasse}
          title={nomeClasse}
          details={produtos.map((made) => ({
            label: made.nomeAtivoFinanceiroReduzidoAplicacao,
            value: inReais(made.valorAplicacaoAtivoAplicacao),
          }))}
        />
      ))}
    </ResultScreen>
  );
}
