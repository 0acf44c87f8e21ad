/*
 * Shows the goals section of the portfolio. The investor profile is read first, then the plan's
 * objective and the ideas that depend on it, while the goals load on their own. The objective
 * separates suggested portfolios from goals, so nothing is drawn until both answers are there.
 */
import type { Navigation } from '@/core/navigation';
import { orFailure, useAnswer } from '@/core/query';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Message } from '@/journeys/pages/Message';
import { retry } from '@/journeys/task/retry';
import { findPlanObjective } from '../plan/simulation';
import { useInvestorProfile } from '../profile/gate';
import type { InvestorProfile } from '../profile/operations';
import { ObjectiveRows } from './create/ObjectiveRows';
import { loadGoalCards } from './create/objectives';
import { GoalCards } from './GoalCard';
import { keyOf, useGoals } from './goal';

/** Errors are ignored. Every contract then counts as a goal, and no offers are shown. */
async function readPlan(profile?: InvestorProfile) {
  // Without a profile there is nothing to ask the bank, but an answer is still needed for the
  // section to appear.
  if (!profile) return { cards: [] };
  const [{ data: objective }, { data: cards = [] }] = await Promise.all([
    orFailure(findPlanObjective(profile)),
    orFailure(loadGoalCards(profile)),
  ]);
  return { objective, cards };
}

/** The customer's goals, without the suggested portfolios. Customers without goals see some ideas. */
export function PortfolioGoals({ navigation }: { navigation: Navigation }) {
  const { data: profile, error: failure } = useInvestorProfile();
  // Also runs once the profile has failed. Waiting for a profile alone would leave `plan`
  // undefined and hide the customer's goals for good.
  const { data: plan } = useAnswer(readPlan, profile, { enabled: Boolean(profile || failure) });
  const { data, error, refetch } = useGoals();
  // Goals that are already loaded stay visible if a later refresh fails.
  if (error && !data) {
    const text = 'Não foi possível consultar suas metas.';
    return <Message isPart iconName="ui-warning" title="Ops..." text={text} action={retry(error, refetch)} />;
  }
  if (!data || !plan) return null;
  const goals = data.filter((goal) => goal.codigoObjetivoPlanoInvestimento !== plan.objective);
  if (goals.length === 0)
    return <ObjectiveRows title="Invista com um objetivo" objectives={plan.cards} navigation={navigation} />;
  return (
    <>
      <SectionHeading>Meus objetivos</SectionHeading>
      <GoalCards goals={goals} onOpen={(goal) => navigation.push('GoalDetailScene', keyOf(goal))} />
      <LinkNavigation label="Ver todos os objetivos" onPress={() => navigation.navigate('GoalsList')} />
    </>
  );
}
