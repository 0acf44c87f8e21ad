/*
 * Shows how a plan's money is currently spread over its funds, as the step before the suggested
 * wallet. The selected plan arrives in the route, its number fetches the wallet, and the same
 * parameters travel on to the next screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { PensionPage } from '../shared/PensionPage';
import { currentWalletRequest } from '../shared/plan';
import { ServerTexts } from '../shared/ServerTexts';
import { Wallet } from '../shared/Wallet';
import type { WalletParams } from './reallocate';

export default function CurrentWallet({ navigation, route: { params } }: ScreenProps<WalletParams>) {
  const { numeroMatricula, nomeProdutoPlano } = params.selectedPlan;
  const wallet = useAnswer(currentWalletRequest, numeroMatricula);
  // The button stays disabled until the wallet has data, so the customer can't go on to the
  // suggestion before there is a current wallet to show.
  return (
    <PensionPage
      title="Carteira atual"
      hasEye
      next={{
        label: 'Ver sugestão para o meu perfil',
        disabled: !wallet.data,
        onPress: () => navigation.navigate('SuggestedWallet', params),
      }}
    >
      <Title>{nomeProdutoPlano}</Title>
      <Loaded shape="chart" query={wallet} alert={{ leave: navigation.goBack }} empty={null}>
        {(slices) => <Wallet title="Carteira atual" slices={slices} />}
      </Loaded>
      <ServerTexts group="realocacao" names={['txtRealocacao']} />
    </PensionPage>
  );
}
