/*
 * Lists the instalment plans for the payment in the draft and writes the chosen one back into it.
 * The same component serves two routes: one shows the usual plans, the other all of them. Choosing
 * a plan on either leads to the screen for the payment's value, with the loan as source.
 */
import { useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { SCREEN_NAMES } from '../../shared/tables';
import { decide } from '../draft';
import { pixFlow } from '../flow';
import { leaveCredit, reportCredit, reportPlan } from './events';
import { describePlan, findPlans, instalmentSource, type Plan, plansWanted, usualPlans } from './plans';

/**
 * The total is the instalment times the count, not the amount of the Pix: 10 instalments of R$
 * 105,00 read as R$ 1.050,00. An empty first day leaves out the second line.
 */
const describeTerms = ({ count, amount, monthlyRate, firstDay }: Plan) =>
  `${monthlyRate}% a.m. · total ${writeMoney(Money.times(amount, count))}${firstDay && `\n1ª parcela em ${firstDay}`}`;

/** Choice of the number of instalments. The most common ones come first, and a second screen shows all. */
export default function CdcPixParcels(props: FlowProps) {
  const { navigation, route } = props;
  const { draft, goTo } = useFlow(pixFlow, props);
  const showsAll = route.name === SCREEN_NAMES.CDC_PIX_ALL_PARCELS;
  const query = useAnswer(findPlans, plansWanted(draft));

  // isCommon is taken off first, so that neither the report nor the draft carries it.
  function choose({ isCommon: _, ...instalments }: Plan) {
    reportPlan(instalments, draft.amount);
    goTo(SCREEN_NAMES.PIX_PAYMENT_VALUE, decide(draft, { source: instalmentSource, instalments }));
  }
  function showAll() {
    reportCredit('SHOW_ALL_PARCELS_CDC');
    // The route's params go along, so that the full list works on the same payment.
    navigation.navigate(SCREEN_NAMES.CDC_PIX_ALL_PARCELS, route.params);
  }

  // Tells the report which of the two lists was closed.
  const closing = showsAll ? 'de todas as parcelas.' : 'das parcelas com indicador de exibição.';
  return (
    <ScreenContainer header={<NavbarHeader onClose={leaveCredit(closing)} />}>
      <Title size="large">Em quantas vezes você quer pagar?</Title>
      <Loaded
        query={query}
        listIn={(plans) => (showsAll ? plans : usualPlans(plans))}
        empty={{ title: 'Este Pix não pode ser parcelado', action: { label: 'Escolher outra forma' } }}
      >
        {(plans, shown) => (
          <>
            <CardRows>
              {shown.map((plan) => (
                <NavigationLine
                  key={plan.count}
                  label={describePlan(plan)}
                  description={describeTerms(plan)}
                  prefixIconProps={{ name: draft.instalments?.count === plan.count ? 'check' : 'banking-spendings' }}
                  onPress={() => choose(plan)}
                />
              ))}
            </CardRows>
            {shown.length < plans.length && <Button kind="transparent" label="Ver todas as parcelas" onPress={showAll} />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
