/*
 * Lets the customer pick what to buy, as step one of joining. The screen serves two levels:
 * without a segment in its parameters it lists the first segments, and with one it lists those
 * gathered under it. A segment that groups others opens this same screen again, and any other
 * leads to Assets.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { buildNavigatorParams, setGroupedSegment, setPrefixSegment } from '../navigation';
import { listSegments } from '../operations';
import type { Segment } from '../records';
import { JoiningPage } from './JoiningPage';
import { firstSegments, gatheredBy } from './segments';

/** If there is a segment, the screen shows the segments within it. */
type Props = ScreenProps<{ customParam?: { segment: Segment } }>;

export default function Segments({ navigation, route }: Props) {
  // Its presence alone decides the level, and with it the title, the list and the labels.
  const grouping = route.params.customParam?.segment;
  const query = useAnswer(listSegments, undefined, { select: ({ listaSegmento = [] }) => listaSegmento });

  function open(segment: Segment) {
    const params = buildNavigatorParams({ segment, prefix: setPrefixSegment(segment) });
    // A push puts a second copy of this screen on the stack, so going back returns to the first
    // level. The check on grouping limits the nesting to one level: from the second, even a
    // segment with segmentosAgrupados goes to Assets. An empty segmentosAgrupados counts as none.
    if (segment.segmentosAgrupados?.length && !grouping) navigation.push('Segments', params);
    else navigation.navigate('Assets', params);
  }

  return (
    <JoiningPage step={1} title={grouping ? 'Qual deles?' : 'O que você quer comprar?'}>
      <Loaded query={query} empty={{ title: 'Nenhum consórcio à venda agora', action: talkToUs }}>
        {(segments) => (
          <CardRows>
            {(grouping ? gatheredBy(grouping, segments) : firstSegments(segments)).map((segment) => (
              <NavigationLine
                key={segment.codigoTipoGrupoConsorcio}
                label={grouping ? segment.textoTipoGrupoConsorcio : setGroupedSegment(segment)}
                onPress={() => open(segment)}
              />
            ))}
          </CardRows>
        )}
      </Loaded>
    </JoiningPage>
  );
}
