/*
 * Shows a home insurance proposal once it has been signed, for a first purchase and for a renewal
 * alike. Both flows name this screen as their result; the route brings the locator of the
 * quotation, the price and perhaps a proposal number. The locator is used to ask for the hiring
 * details, which supply the situation text.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../kit/Figures';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/hire';
import { homeOperations } from './operations';

type Props = ScreenProps<{ numeroProposta?: number; textoLocalizarCotacao: string; isRenewal?: boolean } & Paid>;

/** The state of a proposal after buying or renewing. */
export default function HomeProposalScreen({ route }: Props) {
  // numeroProposta may be missing, because the renewal operation accepts an empty answer; the
  // number then comes from the query, and the same happens for 0.
  const { numeroProposta, textoLocalizarCotacao, isRenewal, price } = route.params;
  const query = useAnswer(homeOperations.hiringDetails, { textoLocalizarCotacao });
  return (
    <HiredScreen
      title={isRenewal ? 'Seguro residencial renovado' : 'Seguro residencial contratado'}
      proposalId={numeroProposta || query.data?.numeroProposta}
      price={price}
      tab="residencial"
    >
      <Loaded query={query} what="a situação da proposta">
        {({ textoSituacao }) => <Figures sections={[{ rows: fact('Situação', textoSituacao) }]} />}
      </Loaded>
    </HiredScreen>
  );
}
