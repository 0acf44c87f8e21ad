/*
 * Shows one pension plan: its worth, its funds, its registration data and the actions that start
 * from it. The route supplies a registration to draw at once, and two queries keyed by its
 * matricula then bring the current registration and the wallet. Actions that need the whole plan
 * receive the newest registration known, while the others get only the identifying fields.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { Given, ScreenName, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { showPensionDocument } from '../funds/documents';
import { reallocate } from '../reallocation/reallocate';
import { TAXATIONS } from '../shared/operations';
import { PensionPage } from '../shared/PensionPage';
import { currentWalletRequest, holderOf, type Registration, requestEnrollment, worthOf } from '../shared/plan';
import { Wallet } from '../shared/Wallet';

export default function PensionPlan({ navigation, route }: ScreenProps<{ registration: Registration }>) {
  // Both values come from the route and not from the refreshed plan, since matricula is needed to
  // ask for that plan in the first place.
  const { textoMatricula: matricula, dataInscricao } = route.params.registration;
  // This screen stays open below all orders, so the data in the route may be outdated.
  const plan = useAnswer(requestEnrollment, matricula).data ?? route.params.registration;
  // Used twice: worthOf takes it for the head amount, and Loaded draws the funds from it. The head
  // stands outside Loaded, so worthOf is also called with undefined until the answer arrives.
  const wallet = useAnswer(currentWalletRequest, matricula);
  const write = useReais();
  // Unlike the row helper in the plan list, this one checks no needs and takes a ready handler,
  // because some rows run a function instead of opening a screen.
  const row = (label: string, name: string, onPress: () => void) => (
    <NavigationLine label={label} prefixIconProps={{ name }} onPress={onPress} />
  );
  // Returns a press handler instead of navigating, so it can be called while rendering.
  // Given<Name> ties the parameters to the chosen screen, and a mismatch fails to compile. The
  // parameters are those of the current render, so a press after a refresh passes the refreshed
  // plan.
  const opening =
    <Name extends ScreenName>(screen: Name, ...params: Given<Name>) =>
    () =>
      navigation.navigate(screen, ...params);

  // Both reallocation rows call the same function and differ only in its third argument, which is
  // true for the suggested wallet. The entries built by fact are spread because it gives a list,
  // not a single detail.
  return (
    <PensionPage
      title={plan.textoNomePlano}
      hasEye
      next={{ label: 'Fazer aporte extra', onPress: opening('ExtraContributionSimulation', { registration: plan }) }}
    >
      <AmountHead amount={write(worthOf(plan, wallet.data))} text={holderOf(plan)} />
      <Loaded shape="chart" query={wallet} alert={{ leave: KovBundleNavigation.closeBundle }} isPart empty={null}>
        {(slices) => <Wallet title="Saldo por fundo" slices={slices} />}
      </Loaded>
      <CardRows>
        {row('Rentabilidade', 'tv-investimentos', opening('PensionProfitability', { matricula, dataInscricao }))}
        {row('Extrato', 'ui-calendar', opening('PensionStatement', { matricula, dataInscricao }))}
        {row('Realocar', 'data-transfer', () => void reallocate(matricula, navigation))}
        {row('Ver carteira sugerida', 'user-check', () => void reallocate(matricula, navigation, true))}
        {row('Resgatar', 'banking-money-receive', opening('WithdrawnValue', { item: plan }))}
        {row('Proposta do plano', 'file-document', () => void showPensionDocument(plan.numeroProposta, navigation))}
      </CardRows>
      <Details
        title="Dados do plano"
        details={[
          { label: 'Participante', value: plan.nomeParticipante },
          { label: 'Matrícula', value: matricula },
          { label: 'Modalidade', value: plan.textoModalidade },
          ...fact('Tributação', TAXATIONS[plan.numeroTipoTributacao]),
          { label: 'Contribuição mensal', value: write(Money.cents(plan.valorContribuicaoMensal)) },
          ...fact('Início', dataInscricao),
          ...fact('Data de saída', plan.dataSaida),
        ]}
      />
    </PensionPage>
  );
}
