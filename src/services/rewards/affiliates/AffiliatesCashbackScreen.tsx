/*
 * Builds the cashback storefront from a fixed list of sections: the customer's balance,
 * highlighted shops, categories, campaigns and a line to all stores. Each shop section names an
 * operation that loads its data and a function that turns an item into a card. The button in the
 * header opens a separate list of categories, where the chosen entry brings its own event and
 * target.
 */
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { type ScreenProps, screenRecord } from '@/core/navigation';
import { choose } from '@/journeys/asking/choose';
import { EntryList, openEntry } from '@/journeys/entries';
import { run } from '@/journeys/task/run';
import { helpButton } from '../../shared/helpButton';
import { journeys } from '../../shared/journeys';
import { type Section, Storefront, shopSection } from '../../storefront';
import { cashbackSection } from '../cashback';
import { allStores, categoryEntry, highlightCard, pictureAt } from './cards';
import { affiliatesEvent } from './events';
import { affiliatesCustomer, ListarCampanhas, ListarCategorias, listarOfertasCarrosselDestaques } from './operations';

const sections: Section[] = [
  cashbackSection({
    received: { target: journeys.cashback('menu'), event: affiliatesEvent('VIEW_BALANCE_RECEIVED_CASHBACKS_BUTTON_EVENT') },
    pending: { target: journeys.cashback('menu'), event: affiliatesEvent('VIEW_BALANCE_UNDER_ANALYSIS_CASHBACKS_BUTTON_EVENT') },
  }),
  shopSection({
    id: 'highlights',
    title: 'Destaques',
    size: { width: 156, height: 156 },
    // Wrapped in a function so that the customer's data is read when the section loads. This list
    // is built when the module is imported, which may be before anyone has logged in.
    load: () => listarOfertasCarrosselDestaques(affiliatesCustomer()),
    toCard: highlightCard,
  }),
  shopSection({
    id: 'categories',
    title: 'O que você procura?',
    size: { width: 120, height: 100 },
    count: 8,
    load: ListarCategorias,
    toCard: categoryEntry('VIEW_HIGHLIGHTED_CATEGORY_EVENT'),
  }),
  shopSection({
    id: 'campaigns',
    title: 'Campanhas',
    look: 'banners',
    load: ListarCampanhas,
    // The whole campaign goes along as a parameter, because the details screen reads its title,
    // text and banner from there. The banner's name has no leading slash, unlike the pictures of
    // shops, so it is added here.
    toCard: (campaign) => ({
      id: String(campaign.id),
      label: `${campaign.titulo}. ${campaign.descricao}`,
      image: pictureAt(`/${campaign.imagem}`),
      target: screenRecord('AffiliatesCampaignDetailsScreen', { campaign }),
    }),
  }),
  {
    id: 'stores',
    isRow: true,
    // Needs no load, since its one entry is fixed.
    view: ({ navigation }) => <EntryList entries={[allStores]} navigation={navigation} />,
  },
];

/**
 * The click is tracked before the request, so it counts even if the categories can't be loaded.
 */
async function openCategories(navigation: Navigation) {
  track(affiliatesEvent('VIEW_ALL_CATEGORIES_BUTTON_EVENT'));
  const categories = await run(ListarCategorias);
  // Without categories there is no list to close, so the event for closing it isn't sent either.
  if (!categories) return;
  const entries = [allStores, ...categories.map(categoryEntry('VIEW_CATEGORY_EVENT'))];
  // The whole entry is the option's value, so the chosen one can be opened without looking it up
  // again.
  const options = entries.map((entry) => ({ label: entry.label, iconName: entry.iconName, value: entry }));
  // Comes back without a value if the customer chooses nothing, which is tracked as closing the
  // list.
  const chosen = await choose({ title: 'Categorias', options });
  if (chosen) openEntry(chosen, navigation);
  else track(affiliatesEvent('HIDE_ALL_CATEGORIES_BUTTON_EVENT'));
}

/** Shops that offer cashback. */
export default function AffiliatesCashbackScreen({ navigation }: ScreenProps) {
  const categories = { name: 'fin-customize' };
  return (
    <Storefront
      header={{
        title: 'Cashback',
        rightIconButtons: [
          helpButton(navigation),
          { iconProps: categories, accessibilityLabel: 'Categorias', onPress: () => void openCategories(navigation) },
        ],
      }}
      sections={sections}
      navigation={navigation}
    />
  );
}
