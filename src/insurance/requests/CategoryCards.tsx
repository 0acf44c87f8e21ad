/*
 * Renders what a tracked request shows around its steps, chosen by the insurance category. Home
 * insurance ('residencial') gets its protocol number above the steps and nothing below. Life
 * insurance ('vida') gets information cards in both places, split by the position each card
 * carries. Other categories render nothing.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { useTokens } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import type { InfoCard, TrackingInfo } from './records';

/**
 * A missing card list counts as empty. The title is the React key, so titles must differ among the
 * cards of one position.
 */
function Information({ info: { cartoes = [] }, position }: { info: TrackingInfo; position: InfoCard['posicao'] }) {
  return (
    <CardRows empty="left out">
      {cartoes
        .filter(({ posicao }) => posicao === position)
        .map(({ icone, titulo, descricao }) => (
          <SimpleLine
            key={titulo}
            prefixIconProps={{ name: bankIcon(icone, 'ui-information') }}
            label={titulo}
            description={descricao}
          />
        ))}
    </CardRows>
  );
}

function ProtocolNumber({ info: { protocols } }: { info: TrackingInfo }) {
  // This hook runs before the early return because React needs the same hooks in each render.
  const { ColorTextHighlight } = useTokens();
  // Only the first protocol is shown. A missing list, an empty list or an empty number leaves the
  // whole block out.
  const number = protocols?.[0]?.numeroProtocolo;
  if (!number) return null;
  return (
    <>
      <Title size="large" color={ColorTextHighlight}>
        {number}
      </Title>
      <Caption>Número do protocolo</Caption>
    </>
  );
}

/** Shown above the steps. Only some products have something to show here. */
export function CategoryHeader({ info }: { info: TrackingInfo }) {
  if (info.categoria === 'residencial') return <ProtocolNumber info={info} />;
  return info.categoria === 'vida' ? <Information info={info} position="header" /> : null;
}

export const CategoryFooter = ({ info }: { info: TrackingInfo }) =>
  info.categoria === 'vida' ? <Information info={info} position="footer" /> : null;
