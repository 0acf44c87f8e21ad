import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openCheckout } from '@/payments';
import { backToCentral } from '../../kit/exits';
import { INSURED, refreshInsurances } from '../../kit/queries';
import { getClientProposal, getParcelOnSpot } from '../operations';
import { resultOf, solicitationOf } from './states';

const ASKING_PERIOD = 5000;

async function loadProposal(numeroCotacao: number) {
  const [quotation, parcel] = await Promise.all([getClientProposal({ numeroCotacao }), getParcelOnSpot({ numeroCotacao })]);
  return { quotation, solicitationNumber: solicitationOf(parcel) };
}

/** The state of a proposal, and the payment of its first instalment. */
export default function DentalProposalScreen({ navigation, route }: ScreenProps<{ numeroCotacao: number }>) {
  const { numeroCotacao } = route.params;
  const query = useQuery(
    {
      queryKey: [INSURED, 'dental proposal', numeroCotacao],
      queryFn: () => loadProposal(numeroCotacao),
      // Reloads regularly, because the customer may pay the Pix in another app.
      refetchInterval: ({ state }) => (state.data?.solicitationNumber ? ASKING_PERIOD : false),
    },
    queryClient,
  );
  function close() {
    refreshInsurances();
    backToCentral('dental');
  }
  const heading = 'Plano dental';
  if (!query.data) {
    return (
      <ScreenContainer header={<NavbarHeader title={heading} showCloseButtonOnly onClose={close} />}>
        <Loaded query={query}>{() => null}</Loaded>
      </ScreenContainer>
    );
  }

  const { quotation, solicitationNumber } = query.data;
  const toCentral = { label: 'Ver meus seguros', onPress: close };
  const toPayment = {
    label: 'Pagar agora',
    onPress: () => void openCheckout({ solicitationNumber, onPaymentSuccess: refreshInsurances }, navigation),
  };
  return (
    <ResultScreen
      {...resultOf(quotation.codigoEstadoProposta, solicitationNumber)}
      navigation={navigation}
      heading={heading}
      onClose={close}
      details={[
        ...fact('Proposta', String(numeroCotacao)),
        ...fact('Plano', quotation.textoItemComercializacaoCotacao),
        ...fact('Pagamento', quotation.textoFormaPagamentoCotacao),
      ]}
      next={solicitationNumber ? toPayment : toCentral}
      other={solicitationNumber ? toCentral : undefined}
    />
  );
}
