/*
 * Draws the investing tab: banners on top, then three groups of entries and a line to the frequent
 * questions. The entries and their handlers come from lists defined elsewhere; this code passes
 * each handler the place it was given, so navigation and the link flag reach it unchanged.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { BannerRow } from '@/journeys/banners/BannerRow';
import { CardRows } from '@/journeys/pages/CardRows';
import { TabPage } from '@/journeys/pages/TabPage';
import { report } from '../shared/events';
import { advice, type InvestmentMenuItem, type Place, products, services } from './entries';
import { fetchInvestmentBanners } from './operations';

export function InvestmentsMenu(place: Place) {
  // The error isn't read here. While the banners load, or if they fail or come back empty, the
  // menu is shown without them.
  const { data } = useAnswer(fetchInvestmentBanners);
  return (
    <TabPage>
      {data?.banners?.length ? (
        <BannerRow banners={data.banners} navigation={place.navigation} onPress={({ id }) => report('Clicou no banner', id)} />
      ) : null}
      <MenuRows title="Produtos" items={products} place={place} />
      <MenuRows title="Ajuda para escolher" items={advice} place={place} />
      <MenuRows title="No app de investimentos" items={services} place={place} />
      <CardRows>
        <NavigationLine
          label="Dúvidas frequentes"
          prefixIconProps={{ name: 'interface-question-mark' }}
          onPress={() => place.navigation.navigate('InvestmentsFaq')}
        />
      </CardRows>
    </TabPage>
  );
}

/**
 * Titles serve as React keys, so they must be unique within a group. The full stop is added here,
 * so subtitles are written without one.
 */
const MenuRows = ({ title, items, place }: { title: string; items: InvestmentMenuItem[]; place: Place }) => (
  <CardRows title={title}>
    {items.map(({ title, subTitle, icon = 'coins', external, handler }) => (
      <NavigationLine
        key={title}
        label={title}
        description={`${subTitle}.`}
        prefixIconProps={{ name: external ? 'logout' : icon }}
        chevron={!external}
        onPress={() => void handler(place)}
      />
    ))}
  </CardRows>
);
