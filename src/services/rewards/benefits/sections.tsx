/*
 * Describes what the benefits home shows, as a list of sections for the storefront: shortcuts,
 * banners, coupons, categories, campaigns and the ways to get cashback. Most sections pair an
 * operation with a function that turns its items into cards. The full list of categories is asked
 * for when the customer wants it, and the invitation to the new page depends on a pilot the bank
 * answers for.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { choose } from '@/journeys/asking/choose';
import { type Entry, EntryList, openEntry } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { bannerCard } from '../../offers/banners';
import { findBanners } from '../../offers/operations';
import { journeys } from '../../shared/journeys';
import { type Section, shopSection } from '../../storefront';
import { cashbackSection } from '../cashback';
import { benefitsPlace, CARD, couponCard, couponCategoryEntry } from '../coupons/cards';
import { advantagesEvent } from '../coupons/events';
import {
  ConsultarListaCategorias,
  ConsultarPiloto,
  CouponsDestaques,
  ListarCuponsDaCampanha,
  TipoCampanhas,
} from '../coupons/operations';

/** The ways to get cashback. Both open a journey run by the server. */
const listOptionsCashback: Entry[] = [
  {
    id: '0',
    label: 'Cashback em compras',
    description: 'Realize compras e ganhe cashback',
    iconName: 'pagar-receber',
    target: journeys.benefits('widget'),
  },
  {
    id: '1',
    label: 'Cashback com pontos',
    description: 'Troque seus pontos',
    iconName: 'pagar-receber',
    target: journeys.benefits('widget'),
  },
];

/**
 * Shown as the first tiles. They are fixed, so their section returns them at once without a
 * request.
 */
const listMeusBeneficios: Entry[] = [
  { id: 'town', label: 'Na sua cidade', iconName: 'ui-location', target: benefitsPlace('CouponsLocationScreen') },
  { id: 'conversion', label: 'Conversão', iconName: 'synchronize', target: benefitsPlace('AutomaticConversionScreen') },
  { id: 'cashback', label: 'Extrato', iconName: 'fin-bank-account', target: journeys.cashback('menu') },
];

/**
 * Loads the categories anew when called and doesn't rely on what the section of tiles has loaded.
 */
async function chooseCategory(navigation: Navigation) {
  const categories = await run(ConsultarListaCategorias);
  // run gives nothing if the categories couldn't be loaded, and then there is nothing to choose
  // from.
  if (!categories) return;
  const options = categories.map((category) => {
    // Each entry carries its own event, so opening the chosen one needs no further tracking here.
    const entry = couponCategoryEntry(category, advantagesEvent('VIEW_CATEGORY_EVENT', { id: category.id }));
    return { label: entry.label, iconName: entry.iconName, value: entry };
  });
  const chosen = await choose({ title: 'Categorias', options });
  // Closing the list without a choice leaves the customer where they were, and no event is sent.
  if (chosen) openEntry(chosen, navigation);
}

/**
 * The invitation to the new page, shown if the pilot's answer is positive.
 */
const newPage = {
  id: 'new page',
  label: 'Conheça as novas vantagens',
  description: 'Você está entre os primeiros a ver',
  iconName: 'ui-tips',
  target: journeys.benefits('widget'),
};

export const sections: Section[] = [
  shopSection({ id: 'mine', look: 'tiles', loads: 'at once', load: () => listMeusBeneficios, toCard: (entry) => entry }),
  shopSection({ id: 'banners', look: 'banners', load: findBanners, toCard: bannerCard }),
  shopSection({
    id: 'highlights',
    title: 'Em destaque',
    size: CARD,
    load: CouponsDestaques,
    // Adds to the shared coupon card an event with its position, counted from 1: the first coupon,
    // at index 0, is reported as 1.
    toCard: (coupon, index) => ({
      ...couponCard(coupon),
      event: advantagesEvent('VIEW_COUPON_FROM_CAROUSEL_EVENT', { id: coupon.id, index: index + 1 }),
    }),
  }),
  cashbackSection({ received: { target: journeys.cashback('menu') }, pending: { target: journeys.cashback('menu') } }),
  shopSection({
    id: 'categories',
    title: 'O que você procura?',
    look: 'tiles',
    count: 5,
    actions: [{ id: 'all categories', label: 'Ver todas', target: (navigation) => void chooseCategory(navigation) }],
    load: ConsultarListaCategorias,
    // Tiles and the full list make the same entry but report different actions, so it can be told
    // where a category was chosen.
    toCard: (category) => couponCategoryEntry(category, advantagesEvent('VIEW_HIGHLIGHTED_CATEGORY_EVENT', { id: category.id })),
  }),
  shopSection({
    id: 'campaigns',
    title: 'Campanhas',
    size: CARD,
    actions: [
      {
        id: 'all coupons',
        label: 'Todos os cupons',
        event: advantagesEvent('VIEW_ALL_COUPNS_BUTTON_EVENT'),
        target: benefitsPlace('ShowAllCouponsScreen'),
      },
    ],
    // Wrapped in a function because the operation needs a type of campaign, and here it is the one
    // for all of them.
    load: () => ListarCuponsDaCampanha({ codigoTipoCampanha: TipoCampanhas.todos }),
    toCard: (coupon) => ({
      ...couponCard(coupon),
      event: advantagesEvent('VIEW_COUPON_FROM_CAMPAIGN_EVENT', { id: coupon.id }),
    }),
  }),
  { id: 'options', isRow: true, view: CashbackOptions },
  {
    id: 'new page',
    isRow: true,
    // A failed request counts as not being in the pilot, so the section is empty and doesn't show
    // an error for a page the customer may not know of.
    load: () => ConsultarPiloto({ textoIdentificadorTelaBeneficio: 'novoVantagens' }).catch(() => false),
    // The loaded value is a yes or no and not a list, so the section has to say itself when it is
    // empty.
    isEmpty: (isTried) => !isTried,
    view: ({ navigation }) => <EntryList entries={[newPage]} navigation={navigation} />,
  },
];

/**
 * Declared as a function because the list above names it while the module loads. Function
 * declarations are available by then, whereas a const defined down here would throw.
 */
function CashbackOptions({ navigation }: { navigation: Navigation }) {
  return (
    <CardRows title="Cashback">
      {listOptionsCashback.map((option) => (
        <NavigationLine
          key={option.id}
          label={option.label}
          description={option.description}
          prefixIconProps={{ name: option.iconName ?? '' }}
          accessibilityHint="Navega para a opção selecionada"
          onPress={() => openEntry(option, navigation)}
        />
      ))}
    </CardRows>
  );
}
