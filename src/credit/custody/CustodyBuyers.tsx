/*
 * Lists the buyers whose purchase orders can be paid to the seller in advance, below the total of
 * all orders. Both answers are loaded together as a pair, and the list decides whether the empty
 * state is shown. Pressing a buyer starts the custody flow with a draft that holds nothing but
 * that buyer.
 */
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { custodyFlow, HEADING } from './flow';
import { infoCredit, listInfoBuyers } from './operations';

/**
 * The two requests run at the same time. The total only feeds the amount at the top, which is left
 * out when there is none, so it is optional. The list isn't: if it fails, the whole load fails.
 */
const loadBuyers = () => Promise.all([optional(infoCredit()), listInfoBuyers()]);

export default function CustodyBuyers({ navigation }: ScreenProps) {
  const query = useAnswer(loadBuyers);
  return (
    <ScreenContainer header={HEADING}>
      <Loaded
        shape="amount"
        query={query}
        listIn={([, buyers]) => buyers}
        empty={{
          picture: <Illustration illustration="lupa" size="small" />,
          title: 'Nenhuma ordem para antecipar',
          text: 'Quando um comprador registrar uma ordem, você pode antecipar o valor dela aqui.',
        }}
      >
        {([total], buyers) => (
          <>
            {total && <AmountHead amount={inReais(total.valorTotalOrdens)} text="em ordens de compra para antecipar" />}
            <CardRows title="Compradores">
              {buyers.map((buyer) => (
                <NavigationLine
                  key={buyer.numeroContratoParticipanteComprador}
                  label={buyer.nomeParticipanteComprador}
                  value={inReais(buyer.valorOrdemCompra)}
                  onPress={() => custodyFlow.begin({ buyer }, navigation)}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
