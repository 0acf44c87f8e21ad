// How coupons and categories are shown, and what they open.

import type { AnalyticsEvent } from '@/core/analytics';
import { BUNDLES } from '@/core/bundles';
import { type Given, type ScreenName, screenRecord } from '@/core/navigation';
import { bankIcon } from '@/design-system/icons/bankIcon';
import type { CardEntry, Entry } from '@/journeys/entries';
import { ofCustomer } from '../../shared/journeys';
import type { Coupon, CouponCategory } from './operations';

/** A screen in the benefits bundle, which can be opened from anywhere. */
export const benefitsPlace = <Name extends ScreenName>(target: Name, ...params: Given<Name>) =>
  ofCustomer({ ...screenRecord(target, ...params), targetBundle: BUNDLES.IMOBILIARIO });

export const CARD = { width: 156, height: 156 };

const shorten = (text: string, length: number) => (text.length > length ? `${text.slice(0, length - 3)}...` : text);

/** Shortens the texts, because small cards have little space. */
export const couponCard = (coupon: Coupon): CardEntry => ({
  ...couponRow(coupon),
  label: shorten(coupon.nomeBeneficio, 19),
  description: shorten(coupon.textoDescricaoBeneficio, 37),
});

export const couponRow = ({ id, nomeBeneficio, textoDescricaoBeneficio, textoEnderecoImagem }: Coupon): CardEntry => ({
  id: String(id),
  label: nomeBeneficio,
  description: textoDescricaoBeneficio,
  image: textoEnderecoImagem,
  target: benefitsPlace('CupomDetailScreen', { id }),
});

/** The server sends the names of older icons. */
const icons: Record<string, string> = {
  'kitchen-fork-knife': 'cf-food',
  airplane: 'seguros-aircraft',
  person: 'cf-personal',
  hat: 'ui-polo-shirt',
  'computer-screen-1': 'ui-laptop',
  'home-solid': 'fin-kov-store',
  games: 'ui-joystick',
  'leisure-ticket': 'rel-attendance-number',
};

export const couponCategoryEntry = ({ id, nome, icone }: CouponCategory, event?: AnalyticsEvent): Entry => ({
  id: String(id),
  label: nome,
  iconName: icons[icone] ?? bankIcon(icone, 'fin-advantages'),
  event,
  target: benefitsPlace('CategoriesScreen', { id, nome }),
});
