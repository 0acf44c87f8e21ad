import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { backToCentral } from '../kit/exits';
import { Figures } from '../kit/Figures';
import { INSURED } from '../kit/queries';
import { homeQuotation } from './operations';

interface Props {
  navigation: Navigation;
  route: { params: { locator: string; isRenewal?: boolean } };
}

/** What has become of the proposal, after a purchase or a renewal. */
export default function HomeProposalScreen({ navigation, route }: Props) {
  const { locator, isRenewal } = route.params;
  const query = useQuery(
    {
      queryKey: [INSURED, 'home proposal', locator],
      queryFn: () => homeQuotation.hiringDetails({ textoLocalizarCotacao: locator }),
    },
    queryClient,
  );
  const leave = () => backToCentral('residencial');
  useBack(navigation, leave);
  return (
    <ScreenContainer header={<NavbarHeader title="Proposta" backLabel="Voltar a central de seguros" onGoBack={leave} />}>
      <Message
        iconName="ui-success"
        title={isRenewal ? 'Seguro residencial renovado' : 'Seguro residencial contratado'}
        action={{ label: 'Ver meus seguros', onPress: leave }}
      />
      <Loaded query={query} shapes={1}>
        {({ numeroProposta, textoSituacao }) => (
          <Figures
            sections={[
              {
                rows: [
                  { label: 'Proposta', value: String(numeroProposta) },
                  { label: 'Situação', value: textoSituacao },
                ],
              },
            ]}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
