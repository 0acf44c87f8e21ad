/*
 * Lists the streets that a search has found, each with its district and its postcode. Pressing one
 * puts its postcode into the draft's answers through withPostalCode and goes to the driver's
 * questions, where the CEP field has the same answer id.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { PostalCode } from '@/journeys/address/postal-code';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import type { AutoDraft } from '../draft';
import type { WireStreet } from '../records';
import { withPostalCode } from './driver';

/**
 * The streets arrive with the route, already sorted by findStreets. Their numbers serve as keys of
 * the lines, so they must differ within a list.
 */
type Props = FlowProps & { route: { params: { title: string; list: WireStreet[]; textInfo: string } } };

export default function SelectAddress(props: Props) {
  const quote = useQuote<AutoDraft>(props);
  const { title, list, textInfo } = props.route.params;
  return (
    <QuoteScreen quote={quote} heading={title}>
      <CardRows title={textInfo}>
        {list.map(({ numeroLogradouroResposta, numeroCep, nomeLogradouro, nomeBairro }) => (
          <NavigationLine
            key={numeroLogradouroResposta}
            label={nomeLogradouro}
            description={`${nomeBairro} · ${PostalCode.write(numeroCep)}`}
            onPress={() => quote.goTo('AutoDriverScreen', withPostalCode(quote.draft, numeroCep))}
          />
        ))}
      </CardRows>
    </QuoteScreen>
  );
}
