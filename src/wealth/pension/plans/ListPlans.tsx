/*
 * Lists the customer's pension plans with their total, and offers the rows for hiring and
 * servicing plans. The same screen doubles as a plan picker: when the route names a target,
 * pressing a plan opens that screen with the suggested amount instead of the plan's own page. The
 * plans query feeds the list, the total at the top and the decision which service rows appear.
 */
import { missingNeed } from '@/core/bundles';
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { type Cents, Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { PensionPage } from '../shared/PensionPage';
import { holderOf, openPlan, usePlans } from '../shared/plan';
import { informationText } from '../shared/texts';

interface Params {
  /** The screen to open with the selected plan, if the customer has come for one specific action. */
  target?: string;
  /** The amount suggested for it. */
  amount?: Cents;
  /** For customers who have been told to look here whether a new plan was hired. If the list can't be loaded, it stays open and waits. */
  mustStay?: boolean;
}

/**
 * The head amount is the sum of the same converted cents that the rows show, so the two agree to
 * the cent. Pressing a row passes the plan to openPlan, with 'PensionPlan' as the destination when
 * the route has no target.
 */
export default function ListPlans({ navigation, route }: ScreenProps<Params>) {
  const { target, amount, mustStay } = route.params;
  // The flag goes into the query itself, because what happens when the list fails to load is
  // decided there and not in this screen.
  const plans = usePlans(mustStay);
  const write = useReais();
  // Gives false when missingNeed reports something for the screen, and React renders nothing for
  // false. An entry therefore disappears instead of leading to a screen that can't be opened.
  const row = (label: string, name: string, screen: ScreenFor) =>
    !missingNeed({ target: screen }) && (
      <NavigationLine label={label} prefixIconProps={{ name }} onPress={() => navigation.navigate(screen)} />
    );
  // False while the plans load, after a failure without data, for an empty list, and whenever the
  // screen serves as a picker. The three rows that depend on it need an existing plan; the other
  // service rows don't wait for the query.
  const hasPlans = Boolean(plans.data?.length) && !target;

  return (
    <PensionPage title="Previdência" hasEye>
      <Loaded
        shape="amount"
        query={plans}
        empty={{
          iconName: 'tv-investimentos',
          title: 'Você ainda não tem um plano',
          text: 'Seus planos de previdência aparecem aqui, com saldo e rendimento.',
        }}
      >
        {(list) => (
          <>
            <AmountHead amount={write(Money.sum(list.map(({ total }) => Money.cents(total))))} text="Saldo em previdência" />
            <CardRows title="Seus planos">
              {list.map((plan, index) => (
                <NavigationLine
                  key={plan.textoMatricula}
                  testID={`simpleItem-${index}`}
                  label={plan.textoNomePlano}
                  description={holderOf(plan)}
                  value={write(Money.cents(plan.total))}
                  onPress={() => void openPlan(plan, target ?? 'PensionPlan', navigation, { amount })}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
      <CardRows title="Contratar">
        {row('Novo plano para você', 'add-circle', 'SaleProductList')}
        {row('Novo plano para uma criança', 'add-circle', 'JuniorEntry')}
      </CardRows>
      <CardRows title="Serviços">
        {hasPlans && row('Sugestão de aporte', 'add-circle', 'ExtraContributionOffer')}
        {hasPlans && row('Realocar fundos', 'data-transfer', 'RelocationPlans')}
        {hasPlans && row('Resgates solicitados', 'ui-clock', 'WithdrawnRequests')}
        {row('Fundos de previdência', 'tv-investimentos', 'PensionFunds')}
        {row('Prova de vida', 'user-check', 'LifeProofContracts')}
        {row('Telefones', 'telephone-circle', 'PensionPhones')}
      </CardRows>
      <Note>{informationText.informativeExtraContributionPlan + informationText.number}</Note>
    </PensionPage>
  );
}
