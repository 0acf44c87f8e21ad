/*
 * Takes the amount for one fund, has the order checked and hands the result to the next step of
 * the flow. The fund code and the link flag go from the route into the draft, and the link checks
 * hold back the form until they pass. The form calls goOn, which puts the profile gate before the
 * check of the order. Going back depends on whether another screen lies beneath this one.
 */
import { useEffect } from 'react';
import { answerAtHand } from '@/core/query';
import type { Cents } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { isFund } from '../../portfolio/holdings';
import { getBalances } from '../../portfolio/operations';
import { FOR_FUNDS, validateProfile } from '../../profile/gate';
import { report } from '../../shared/events';
import { useLinkChecks } from '../../shared/useLinkChecks';
import { FLOW_INVEST, FLOW_MY_FOUNDS } from '../catalogue/flows';
import type { FundDetail } from '../operations';
import { useFund } from '../queries';
import { showFunds } from '../signRequest';
import { ApplicationForm } from './ApplicationForm';
import { applicationFlow, checkApplication, type FundApplication } from './flow';

const LABEL = 'FundApplicationScreen';

export default function FundApplicationScreen(props: FlowProps<Pick<FundApplication, 'codigoFundo' | 'origemLink'>>) {
  const { navigation, route } = props;
  const { draft, next } = useFlow(applicationFlow, props, ({ codigoFundo, origemLink }) => ({ codigoFundo, origemLink }));
  const { codigoFundo, origemLink } = draft;
  const mayShow = useLinkChecks(origemLink, route, navigation);
  // The code is withheld until the link checks pass, the same condition that lets the form appear
  // below.
  const query = useFund(mayShow ? codigoFundo : null);
  // A login in between opens the screen a second time, but the customer starts only once.
  const startsByLink = mayShow && origemLink;
  useEffect(() => void (startsByLink && report('Iniciou a aplicação em fundos via link inteligente', LABEL)), [startsByLink]);

  // Customers who came from a link and give up see the other funds instead of leaving the area.
  useBack(async () => {
    // With an index above 0 there is a screen to return to, so the steps below are left for a
    // customer who started here.
    if (navigation.getState().index > 0) return navigation.goBack();
    if (startsByLink) report('Desistiu da aplicação em fundos via link inteligente', LABEL);
    // A failed query counts as holding nothing, so going back still works and leads to
    // FLOW_INVEST.
    const products = await run(() => answerAtHand(getBalances).catch(() => []));
    showFunds(products?.some(isFund) ? FLOW_MY_FOUNDS : FLOW_INVEST, navigation);
  });

  async function goOn(fund: FundDetail, amount: Cents, isExternal: boolean) {
    // A customer who doesn't get through the gate stays on the form, and no order is checked.
    if (!(await validateProfile(navigation, FOR_FUNDS))) return;
    const checked = await run(() => checkApplication(fund, amount, isExternal));
    // Without a checked order the draft stays as it was, and the customer can submit again.
    if (checked) await next({ checked });
  }

  return (
    <ScreenContainer
      header={query.data?.nomeReduzidoFundo ?? 'Fundos de investimento'}
      footer={mayShow && query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      {mayShow && <Loaded query={query}>{(fund) => <ApplicationForm fund={fund} onSubmit={goOn} />}</Loaded>}
    </ScreenContainer>
  );
}
