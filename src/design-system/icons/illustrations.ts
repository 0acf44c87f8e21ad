/*
 * Composes multicoloured pictures from a handful of drawn objects and small symbols, so that
 * another picture takes just one more line in the table. Each table entry is a function of the
 * theme's tokens: no nodes exist until it is called, and calling it with another theme's tokens
 * gives the same shapes in other colours. The result is a soft disc, then the object, then the
 * badge if there is a symbol. SVG paints in array order, so later nodes cover earlier ones, and
 * several objects rely on that. Coordinates fit lucide's 24 by 24 grid, whose centre is 12, 12.
 */
import ArrowLeftRight from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import Ban from 'lucide/dist/esm/icons/ban.mjs';
import Bot from 'lucide/dist/esm/icons/bot.mjs';
import CalendarCheck from 'lucide/dist/esm/icons/calendar-check.mjs';
import ChartLine from 'lucide/dist/esm/icons/chart-line.mjs';
import Check from 'lucide/dist/esm/icons/check.mjs';
import Clock from 'lucide/dist/esm/icons/clock.mjs';
import Flag from 'lucide/dist/esm/icons/flag.mjs';
import Gift from 'lucide/dist/esm/icons/gift.mjs';
import Heart from 'lucide/dist/esm/icons/heart.mjs';
import ListFilter from 'lucide/dist/esm/icons/list-filter.mjs';
import Lock from 'lucide/dist/esm/icons/lock.mjs';
import Nfc from 'lucide/dist/esm/icons/nfc.mjs';
import Palette from 'lucide/dist/esm/icons/palette.mjs';
import Percent from 'lucide/dist/esm/icons/percent.mjs';
import Plane from 'lucide/dist/esm/icons/plane.mjs';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import Pointer from 'lucide/dist/esm/icons/pointer.mjs';
import QrCode from 'lucide/dist/esm/icons/qr-code.mjs';
import Repeat from 'lucide/dist/esm/icons/repeat.mjs';
import Search from 'lucide/dist/esm/icons/search.mjs';
import ShieldCheck from 'lucide/dist/esm/icons/shield-check.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import Smartphone from 'lucide/dist/esm/icons/smartphone.mjs';
import Sprout from 'lucide/dist/esm/icons/sprout.mjs';
import Star from 'lucide/dist/esm/icons/star.mjs';
import TicketPercent from 'lucide/dist/esm/icons/ticket-percent.mjs';
import TrendingUp from 'lucide/dist/esm/icons/trending-up.mjs';
import TriangleExclamationPoint from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import Umbrella from 'lucide/dist/esm/icons/umbrella.mjs';
import User from 'lucide/dist/esm/icons/user.mjs';
import Wifi from 'lucide/dist/esm/icons/wifi.mjs';
import Wrench from 'lucide/dist/esm/icons/wrench.mjs';
import type { Tokens } from '../theme';
import type { GlyphNode } from './glyph-node';
import { pix } from './own-glyphs';

/**
 * A function instead of a fixed node list, because the colours are known only once a theme's
 * tokens are passed in. Its nodes must stay in paint order, from back to front.
 */
type Thing = (tokens: Tokens) => GlyphNode;

/**
 * The explicit 'none' matters because stroke is inherited in SVG: without it, a stroke set on a
 * surrounding element would outline these areas too.
 */
const flat = (fill: string) => ({ fill, stroke: 'none' });
/**
 * Sets no fill, which is fine for straight segments, as they enclose no area. A curved or closed
 * path would also need fill 'none', or it could be painted with an inherited fill.
 */
const ruled = (stroke: string) => ({ stroke, strokeWidth: 0.6 });

/**
 * The last text line is short for a reason: it ends at x = 8.9 + 2.8 = 11.7, while the badge
 * begins at 16.7 - 3.8 = 12.9, so the two don't collide.
 */
const paper: Thing = (tokens) => [
  ['rect', { x: 6.5, y: 4.4, width: 10.4, height: 14.4, rx: 1.6, ...flat(tokens.ColorBackgroundNeutralDefault) }],
  ['path', { d: 'M8.9 7.8h3.4', ...ruled(tokens.ColorIconHighlight) }],
  ['path', { d: 'M8.9 10.4h5.6M8.9 12.6h5.6M8.9 14.8h2.8', ...ruled(tokens.ColorSpecificOverlay) }],
];

/**
 * The frame is not a stroke but the part of the larger rectangle that the screen leaves uncovered:
 * 8.3 - 7.6 = 0.7 at the sides and 4.9 - 3.4 = 1.5 at the top and bottom.
 */
const phone: Thing = (tokens) => [
  ['rect', { x: 7.6, y: 3.4, width: 8.8, height: 16.8, rx: 2, ...flat(tokens.ColorIconHighlight) }],
  ['rect', { x: 8.3, y: 4.9, width: 7.4, height: 13.8, rx: 1.2, ...flat(tokens.ColorBackgroundNeutralDefault) }],
  ['circle', { cx: 12, cy: 9, r: 1.9, ...flat(tokens.ColorBackgroundHighlightSoft) }],
  ['path', { d: 'M10 13h4M10 15h2.4', ...ruled(tokens.ColorSpecificOverlay) }],
];

/**
 * Two cards, the rear one first. The front one covers it except for a strip of 7.6 - 5.6 = 2 at
 * the top and 19.4 - 18 = 1.4 at the right.
 */
const card: Thing = (tokens) => [
  ['rect', { x: 6.4, y: 5.6, width: 13, height: 8.6, rx: 1.5, ...flat(tokens.ColorSpecificOverlay) }],
  ['rect', { x: 4.4, y: 7.6, width: 13.6, height: 9, rx: 1.5, ...flat(tokens.ColorIconHighlight) }],
  ['rect', { x: 6.2, y: 9.6, width: 2.4, height: 1.8, rx: 0.5, ...flat(tokens.ColorBackgroundEmphasisDefault) }],
  ['path', { d: 'M6.4 14.2h4.6', ...ruled(tokens.ColorIconOnHighlight) }],
];

/**
 * The paper slip has to come before the body, which starts at y = 5.8 and hides the slip's lower
 * end. Only the piece from 2.8 to 5.8 stays visible, so it seems to come out of the device. The
 * dashes at the bottom are two rows of three keys.
 */
const terminal: Thing = (tokens) => [
  ['rect', { x: 8.6, y: 2.8, width: 6.8, height: 5, rx: 0.8, ...flat(tokens.ColorBackgroundNeutralDefault) }],
  ['path', { d: 'M10.2 4.6h3.6', ...ruled(tokens.ColorSpecificOverlay) }],
  ['rect', { x: 7.2, y: 5.8, width: 9.6, height: 14, rx: 2, ...flat(tokens.ColorIconHighlight) }],
  ['rect', { x: 8.7, y: 7.4, width: 6.6, height: 4.2, rx: 0.8, ...flat(tokens.ColorBackgroundNeutralDefault) }],
  [
    'path',
    { d: 'M9.4 14h.8M11.6 14h.8M13.8 14h.8M9.4 16.4h.8M11.6 16.4h.8M13.8 16.4h.8', ...ruled(tokens.ColorIconOnHighlight) },
  ],
];

/**
 * The header is a fully rounded rectangle down to y = 10.2, but the page, painted over it from
 * 8.4, cuts it off straight. The rows of days get shorter (3, 2, 1) towards the bottom, which
 * leaves the lower right corner free for the badge.
 */
const calendar: Thing = (tokens) => [
  ['rect', { x: 5.8, y: 5.2, width: 12, height: 5, rx: 1.6, ...flat(tokens.ColorIconHighlight) }],
  [
    'path',
    { d: 'M5.8 8.4h12v7.8a1.6 1.6 0 0 1-1.6 1.6H7.4a1.6 1.6 0 0 1-1.6-1.6Z', ...flat(tokens.ColorBackgroundNeutralDefault) },
  ],
  ['path', { d: 'M8.8 4.2v2M14.8 4.2v2', ...ruled(tokens.ColorIconHighlight) }],
  ['path', { d: 'M8.4 11h.8M11.4 11h.8M14.4 11h.8M8.4 13.4h.8M11.4 13.4h.8M8.4 15.8h.8', ...ruled(tokens.ColorSpecificOverlay) }],
];

/**
 * The person behind comes first and has the smaller head (2.3 instead of 2.7). Between x = 10.4
 * and 14.6 the bodies overlap, and there the front one wins by being painted later.
 */
const people: Thing = (tokens) => [
  ['circle', { cx: 14.8, cy: 9, r: 2.3, ...flat(tokens.ColorSpecificOverlay) }],
  ['path', { d: 'M10.4 17.4c0-3 1.9-5 4.4-5s4.4 2 4.4 5Z', ...flat(tokens.ColorSpecificOverlay) }],
  ['circle', { cx: 9.6, cy: 9, r: 2.7, ...flat(tokens.ColorBackgroundEmphasisDefault) }],
  ['path', { d: 'M4.6 18c0-3.4 2.1-5.4 5-5.4s5 2 5 5.4Z', ...flat(tokens.ColorIconHighlight) }],
];

/**
 * Stacks coins upwards from y = 15.6. Each is 2.6 high but only 2.2 above the previous one, so
 * neighbours overlap by 0.4 and the upper one covers the lower one's edge. With a count of 3, the
 * tops are at 15.6, 13.4 and 11.2. The outline in the ground's colour looks like a gap between the
 * coins, so `ground` must match what lies behind the pile.
 */
const pile = (x: number, count: number, fill: string, ground: string) =>
  Array.from({ length: count }, (_, index): GlyphNode[number] => [
    'rect',
    { x, y: 15.6 - index * 2.2, width: 6.4, height: 2.6, rx: 1.3, fill, stroke: ground, strokeWidth: 0.5 },
  ]);

/**
 * Both piles stand on the same line, 15.6 + 2.6 = 18.2. The ground passed here is the colour of
 * the disc that `draw` puts behind every object; if one changes, the other has to follow. The left
 * pile reaches x = 5.4 + 6.4 = 11.8 and so slightly covers the right one, which begins at 11.6.
 */
const coins: Thing = (tokens) => [
  ...pile(11.6, 3, tokens.ColorIconHighlight, tokens.ColorBackgroundHighlightSoft),
  ...pile(5.4, 5, tokens.ColorBackgroundEmphasisDefault, tokens.ColorBackgroundHighlightSoft),
];

/** Draws an object on a soft background, with a small symbol that shows the topic. */
const draw =
  (thing: Thing, sign?: GlyphNode) =>
  (tokens: Tokens): GlyphNode => [
    ['circle', { cx: 12, cy: 12, r: 10.6, ...flat(tokens.ColorBackgroundHighlightSoft) }],
    ...thing(tokens),
    ...(sign ? signOn(sign, tokens) : []),
  ];

/**
 * Shrinks a 24-unit symbol to about 4 units and centres it on the badge: its middle, 12, becomes
 * 12 * 0.17 + 14.66 = 16.7. Whoever moves the badge or changes the scale must recalculate the
 * offset. The stroke shrinks as well, from 2.4 to about 0.4. These values come after the spread,
 * so they replace a symbol's own transform, stroke and width. `draw` can refer to this constant
 * above its definition because it is only read when a picture is drawn.
 */
const signOn = (sign: GlyphNode, tokens: Tokens): GlyphNode => [
  [
    'circle',
    {
      cx: 16.7,
      cy: 16.7,
      r: 3.8,
      fill: tokens.ColorBackgroundEmphasisDefault,
      stroke: tokens.ColorBackgroundHighlightSoft,
      strokeWidth: 0.8,
    },
  ],
  ...sign.map(([element, attributes]): GlyphNode[number] => [
    element,
    { ...attributes, transform: 'translate(14.66 14.66) scale(0.17)', stroke: tokens.ColorTextDefault, strokeWidth: 2.4 },
  ]),
];

/** All illustrations, by the names that screens use. */
export const illustrations: Record<string, ReturnType<typeof draw>> = {
  // Empty lists, failed searches and errors.
  'empty-state-icon': draw(paper, Search),
  'erro-tecnico': draw(paper, Wrench),
  'not-allowed-icon': draw(people, Ban),
  'empty-state-cart': draw(card, ShoppingCart),
  'empty-state-coupons': draw(paper, TicketPercent),
  no_receive_home: draw(coins, Plus),
  no_receive_found_by_filter: draw(paper, ListFilter),
  img_contacts_emptyList: draw(people, Plus),
  img_contacts_noCharges: draw(paper, Check),
  'nenhum-fundo': draw(coins, Search),
  'ilustração-fundos-indisponivel': draw(coins, Clock),
  'no-quotas': draw(paper, Plus),
  PortabilityChooseLine_noLine: draw(paper, Search),
  teen_account_validation_error: draw(people, TriangleExclamationPoint),
  lupa: draw(paper, Search),

  // Phone and security.
  tutorial_1: draw(phone, ShieldCheck),
  tutorial_2: draw(phone, QrCode),
  tutorial_3: draw(calendar, Clock),
  tutorial_4: draw(coins, TrendingUp),
  phone: draw(phone),
  nfcReader: draw(phone, Nfc),
  'touch-gesture': draw(phone, Pointer),
  redirect: draw(phone, ArrowLeftRight),
  celular_adesao: draw(phone, Check),

  // Pix and payments.
  OnboardingPIX_05: draw(phone, pix),
  OnboardingPIX_06: draw(people, pix),
  Ilustracao_KovPay02: draw(phone, Check),
  'tutorial-1': draw(paper, Smartphone),
  'tutorial-2': draw(paper, ListFilter),
  'tutorial-3': draw(people, Check),
  'tutorial-4': draw(calendar, Check),
  calendario_adesao: draw(calendar, Check),
  'tutorial-01': draw(phone, Plus),
  'tutorial-02': draw(calendar, Clock),
  'tutorial-03': draw(paper, Check),
  'tutorial-04': draw(coins, Lock),
  'tutorial-05': draw(calendar, Repeat),
  'tutorial-06': draw(paper, Search),

  // Cards.
  card: draw(card),
  cartao_adesao: draw(card, Check),
  virtual_card_01: draw(card, Smartphone),
  virtual_card_02: draw(card, Repeat),
  virtual_card_03: draw(card, ShieldCheck),
  additional_card_01: draw(card, Plus),
  additional_card_02: draw(people, Heart),
  additional_card_03: draw(card, Lock),
  card_custom_01: draw(card, Palette),
  card_custom_02: draw(card, Heart),
  card_custom_03: draw(card, Star),
  bracelets_01: draw(people, Nfc),
  bracelets_02: draw(card, Nfc),
  bracelets_03: draw(phone, Lock),
  'cartaocreditopf-promo1': draw(card, Gift),
  'cartaocreditopf-promo3': draw(card, Percent),
  'cdpf-promo3': draw(card, Gift),

  'ternio-zolt-v2': draw(terminal),
  'ternio-3g-wifi': draw(terminal, Wifi),
  'ternio-pavo-d-195': draw(terminal, Check),

  // Credit, investments and insurance.
  money: draw(coins),
  linhas: draw(coins, Percent),
  PortabilitySplashScreen_1: draw(paper, ArrowLeftRight),
  PortabilitySplashScreen_2: draw(coins, Percent),
  PortabilitySplashScreen_3: draw(paper, Check),
  PortabilityFile: draw(paper),
  PortabilityHome_opb: draw(phone, ArrowLeftRight),
  aplixAdesao1: draw(coins, ChartLine),
  aplixAdesao2: draw(coins, CalendarCheck),
  aplixAdesao3: draw(coins, ShieldCheck),
  ilustracao_31: draw(people, Umbrella),
  points_conversion_1: draw(coins, Repeat),
  points_conversion_2: draw(calendar, Percent),
  points_conversion_3: draw(coins, Check),

  // Youth accounts, accounts abroad and rural customers.
  personagens: draw(people),
  teen_group: draw(people, Heart),
  teenCube: draw(people, Gift),
  teenCard: draw(card, Star),
  teenToonPhone: draw(phone, Star),
  avatar_robo: draw(phone, Bot),
  rg_jovem_frente: draw(paper, User),
  rg_jovem_verso: draw(paper),
  passo1: draw(paper, Plane),
  passo2: draw(paper, Check),
  passo3: draw(card, Plane),
  agro_bot: draw(phone, Sprout),
  welcomeTwo: draw(calendar, Sprout),
  welcomeThree: draw(coins, Sprout),
  'image-page-1': draw(phone, Flag),
  'image-page-2': draw(coins, Gift),
  'image-page-3': draw(calendar, Star),
  joinStep1: draw(calendar, Gift),
  joinStep2: draw(phone, Gift),
  joinStep3: draw(coins, Gift),
};

/**
 * Follows the table's order and is computed once, when the module loads. The type is string[], so
 * the compiler doesn't catch a misspelled name.
 */
export const SvgTypes = Object.keys(illustrations);
