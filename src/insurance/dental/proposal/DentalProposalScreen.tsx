import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { capitalizeWords } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openCheckout } from '@/payments';
import { backToCentral } from '../../kit/exits';
import { useValidity } from '../../quote/hiring/HiredScreen';
import type { Paid } from '../../quote/hiring/hire';
import { getClientProposal, getParcelOnSpot, listBeneficiaryByProposal } from '../operations';
import { splitBeneficiaryTypes } from '../people/people';
import { isPending, resultOf } from './states';

const ASKING_PERIOD = 5000;

async function loadProposal(numeroCotacao: number) {
  const [quotation, parcel, people = []] = await Promise.all([
    getClientProposal({ numeroCotacao }),
    // The proposal has been signed, whether or not its payment can be loaded.
    optional(getParcelOnSpot({ numeroCotacao })),
    optional(listBeneficiaryByProposal({ numeroCotacao })),
  ]);
  const { holder, dependents } = splitBeneficiaryTypes(people);
  const users = [holder, ...dependents].flatMap((person) => (person?.textoNome ? capitalizeWords(person.textoNome) : []));
  return {
    quotation,
    users: users.join(', '),
    solicitationNumber: parcel?.numeroSolicitacaoParcela,
    isUnpaid: parcel !== undefined && isPending(parcel),
    lacksPayment: !parcel,
  };
}

/** Whoever has just signed must read that, even if the proposal can't be loaded. */
const JUST_SIGNED: Awaited<ReturnType<typeof loadProposal>> = {
  quotation: {},
  users: '',
  solicitationNumber: undefined,
  isUnpaid: false,
  lacksPayment: true,
};

/** The state of a proposal, and the payment of its first instalment. Its policy, which has the same number, leads here too. */
export default function DentalProposalScreen({
  navigation,
  route,
}: ScreenProps<({ numeroCotacao: number } | { proposalId: number }) & Paid>) {
  const { price, ...params } = route.params;
  const numeroCotacao = 'proposalId' in params ? params.proposalId : params.numeroCotacao;
  const query = useAnswer(loadProposal, numeroCotacao, {
    // The customer may pay the Pix in another app.
    every: (known) => (known?.isUnpaid || known?.lacksPayment ? ASKING_PERIOD : false),
  });
  const validity = useValidity(numeroCotacao);
  const close = () => backToCentral('dental');
  const heading = 'Plano dental';
  const known = query.data ?? (price && query.error ? JUST_SIGNED : undefined);
  if (!known) return <LoadingScreen query={query} title={heading} showCloseButtonOnly onClose={close} />;

  const { quotation, users, solicitationNumber, isUnpaid, lacksPayment } = known;
  const toCentral = { label: 'Ver meus seguros' };
  // The payment also says itself whether it has been made, in case its state has a code that we don't know.
  const toPayment = {
    label: isUnpaid ? 'Pagar agora' : 'Ver pagamento',
    onPress: () => void openCheckout({ solicitationNumber }, navigation),
  };
  return (
    <ResultScreen
      {...resultOf(quotation.codigoEstadoProposta, isUnpaid)}
      amount={price}
      onClose={close}
      details={[
        ...fact('Proposta', String(numeroCotacao)),
        ...fact('Plano', quotation.textoItemComercializacaoCotacao),
        ...fact('Quem usa', users),
        ...validity,
        ...fact('Pagamento', quotation.textoFormaPagamentoCotacao),
      ]}
      next={isUnpaid ? toPayment : toCentral}
      other={isUnpaid ? toCentral : solicitationNumber ? toPayment : undefined}
    >
      {lacksPayment && <NotLoaded what="o pagamento da primeira parcela" />}
    </ResultScreen>
  );
}
