/*
 * Shows one campaign, with its banner and text above the shops that take part. The campaign
 * arrives whole in the route's parameters, so its title and banner don't wait for the request,
 * which is needed for the shops alone.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { BannerPicture } from '@/journeys/banners/BannerPicture';
import { campaignCard, pictureAt } from './cards';
import { affiliatesCustomer, type Campaign, ListarOfertasDaCampanha } from './operations';
import { ShopList } from './ShopList';

/** A campaign and the shops that take part. */
export default function AffiliatesCampaignDetailsScreen({ navigation, route }: ScreenProps<{ campaign: Campaign }>) {
  const { campaign } = route.params;
  const wanted = { ...affiliatesCustomer(), codigoCampanha: campaign.id };
  // campaignCard takes the campaign first and returns the function that map calls with each offer
  // and its index.
  const query = useAnswer(ListarOfertasDaCampanha, wanted, { select: (offers) => offers.map(campaignCard(campaign)) });
  return (
    <ShopList
      title={campaign.titulo}
      query={query}
      navigation={navigation}
      above={
        <View style={{ gap: 12 }}>
          <BannerPicture label={campaign.titulo} uri={pictureAt(`/${campaign.imagem}`)} proportion={1.77} />
          <Paragraph>{campaign.descricao}</Paragraph>
        </View>
      }
    />
  );
}
