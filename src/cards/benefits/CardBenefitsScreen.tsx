/*
 * Shows the coupons and promotions that go with the customer's cards. `findCoupons` first loads
 * the cards and then asks for the promotions of their kinds, so the screen needs no parameters.
 * Each promotion becomes a panel, with a video and a copy button if it has them.
 */
import { useAnswer } from '@/core/query';
import { Card as Panel } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { copyText } from '@/journeys/task/copyText';
import { loadCards, ownCards } from '../store';
import { defineTexts } from '../texts/defineTexts';
import { type Promotion, requestPromotions } from './operations';
import { VideoEmbed } from './VideoEmbed';

const translate = defineTexts({
  'benefits.emptyView.title': 'Nenhum cupom agora',
  'benefits.emptyView.description': 'As promoções dos seus cartões aparecem aqui.',
});

/**
 * The two requests can't run side by side, as the second needs the codes from the first. If either
 * fails, the whole query fails. Two cards of the same kind send their code twice.
 */
async function findCoupons() {
  const cards = ownCards((await loadCards()).cards);
  return requestPromotions({ listaModalidade: cards.map(({ codigoModalidadeCartao }) => codigoModalidadeCartao) });
}

export default function CardBenefitsScreen() {
  const query = useAnswer(findCoupons);
  return (
    <ScreenContainer header="Meus cupons">
      <Loaded
        query={query}
        empty={{
          iconName: 'percent-box',
          title: translate('benefits.emptyView.title'),
          text: translate('benefits.emptyView.description'),
        }}
      >
        {(coupons) => coupons.map((coupon) => <Coupon key={coupon.codigoPromocao} {...coupon} />)}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * The conditions end in null instead of using `&&`, because an empty string would then be rendered
 * itself, and React Native accepts text only inside a text component.
 */
const Coupon = ({ titulo, descricao, codigoCupom, identificadorVideo }: Promotion) => (
  <Panel contentStyle={spaced}>
    <Title size="small">{titulo}</Title>
    <Paragraph>{descricao}</Paragraph>
    {identificadorVideo ? <VideoEmbed id={identificadorVideo} style={wide} /> : null}
    {codigoCupom ? (
      <Button
        label={`Copiar cupom ${codigoCupom}`}
        kind="secondary"
        size="small"
        onPress={() => copyText(codigoCupom, 'Cupom copiado')}
      />
    ) : null}
  </Panel>
);

const spaced = { gap: 8 };
/**
 * The height follows from the width: 320 wide gives 180 high.
 */
const wide = { aspectRatio: 16 / 9 };
