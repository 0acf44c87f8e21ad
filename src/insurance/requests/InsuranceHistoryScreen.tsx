/*
 * Lists a policy's earlier requests in sections and decides where a tap on each one leads. The
 * history is loaded by proposal number, and each item is sorted into a section by matching its
 * type code against the known ones. A tap leads to the tracking screen, to an action that the
 * request's state offers, or to the contact page. Rows with nothing left to do can't be pressed.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { listHistory } from './operations';
import { type HistoryItem, HistoryItemType, isTracked, type RequestKind } from './records';
import { stateView } from './states';

/**
 * The sections appear in this order. The last one has no type on purpose: it collects the items
 * for which `typeOf` finds no match, so a new kind of request from the insurer still shows up.
 */
const SECTIONS = [
  { title: 'Assistências', type: HistoryItemType.service },
  { title: 'Sinistros', type: HistoryItemType.claim },
  { title: 'Alterações', type: HistoryItemType.endorsementLife },
  { title: 'Outros pedidos', type: undefined },
];
/**
 * Narrows the insurer's free text to a known code. 'SINISTRO' gives 'SINISTRO', while an unknown
 * code gives undefined, which equals the type of the last section.
 */
const typeOf = ({ tipo }: HistoryItem) => Object.values(HistoryItemType).find((type) => type === tipo);

/** The customer's earlier requests to the insurer about a policy. */
export default function InsuranceHistoryScreen({ navigation, route }: ScreenProps<{ proposalId: number; product: string }>) {
  const { proposalId, product } = route.params;
  const query = useAnswer(listHistory, { propostaId: proposalId });

  // `type` comes from the section, not from the item, so it is undefined for the unknown kinds.
  // Those go to the contact page, since no request key can be built without a type. Changes never
  // get here because their rows have no press handler.
  function open({ id, numeroProtocolo, situacao }: HistoryItem, type?: RequestKind) {
    if (!type) return navigation.navigate('ContactUs', { produto: product });
    const request = { type, protocol: numeroProtocolo, requestId: id, proposalId };
    const { action } = stateView(situacao);
    if (isTracked(product)) navigation.navigate('RequestTrackingScreen', request);
    // For other products, the customer has to contact the insurer, unless there is something to do in the app.
    else if (action) action.run({ navigation, request });
    else navigation.navigate('ContactUs', { produto: product });
  }

  /** The app can't follow it, and the row already says what came of it. */
  const saysAll = ({ situacao }: HistoryItem) => !isTracked(product) && stateView(situacao).tone === 'done';

  return (
    <ScreenContainer header="Pedidos e alterações">
      <Loaded
        query={query}
        listIn={({ historico }) => historico}
        empty={{
          iconName: 'ui-clock',
          title: 'Você ainda não fez nenhum pedido',
          text: 'Assistências, sinistros e alterações deste seguro ficam aqui.',
        }}
      >
        {({ historico = [] }) =>
          SECTIONS.map(({ title, type }) => (
            <CardRows key={title} title={title}>
              {historico
                .filter((item) => typeOf(item) === type)
                .map((item) => (
                  <ProposalRow
                    key={item.numeroProtocolo}
                    title={item.titulo}
                    description={[`${item.data}, protocolo ${item.numeroProtocolo}`, item.resultado].filter(Boolean).join('\n')}
                    state={stateView(item.situacao)}
                    // Nothing more happens after a change.
                    onPress={type === HistoryItemType.endorsementLife || saysAll(item) ? undefined : () => open(item, type)}
                  />
                ))}
            </CardRows>
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
