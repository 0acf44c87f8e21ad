/*
 * Sends the checkout's analytics through the shared `AnalyticsCentral`, along three separate
 * paths. Fixed events are looked up by group and key and sent at once. Presses go through a
 * wrapped handler, and the surrounding `TrackerContext` decides whether they are reported and
 * under which category. Views are reported from options that travel in the route:
 * `navigateWithCustomTracking` puts them there and `useTrackedView` reads them on the opened
 * screen, so both must agree on their place in the params.
 */
import { createContext, useContext, useEffect } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { type Navigation, type ParamsOf, type ScreenFor, type ScreenName, unchecked } from '@/core/navigation';

const event = (ACTION: string, IDENTIFIER: string) => ({ CATEGORY: 'Kov Pay', ACTION, IDENTIFIER });

/** Analytics events of the checkout, by group and key. */
export const MatomoCategoryEvents = {
  PAYMENT_PIX: {
    COPY_CODE: event('Pagamento Pix', 'Copiar código'),
    COPY_CODE_ACCORDION: event('Pagamento Pix', 'Copiar código na lista'),
  },
  PAYMENT_RECEIPT: { PNG: event('Comprovante', 'Compartilhar imagem'), PDF: event('Comprovante', 'Compartilhar PDF') },
  SELECT_RECEIVE_TYPE: {
    PIX_SELECTED_WITHOUT_PIX_KEY: event('Formas de recebimento', 'Pix sem chave'),
    ADD_DUE_DATE_NO_VALUE: event('Formas de recebimento', 'Vencimento sem valor'),
    NO_SELECTED_TYPES: event('Formas de recebimento', 'Nenhuma escolhida'),
    BILLET_UNDER_MINIMUM_VALUE_CHANGE_METHOD: event('Formas de recebimento', 'Boleto abaixo do mínimo'),
  },
  RECEIVE_EXPIRATION: {
    DUE_DATE_AFTER_LIMIT: event('Vencimento', 'Depois da data limite'),
    ADVANCE_NO_DUE_DATE: event('Vencimento', 'Avançar sem vencimento'),
    NO_LIMIT_DATE: event('Vencimento', 'Sem data limite'),
    FIELD_CLEAN: event('Vencimento', 'Limpar'),
  },
  DISCOUNT: {
    DISCOUNT_HIGHER_THAN_PREVIOUS: event('Desconto', 'Maior que o anterior'),
    DUE_DATE_BEFORE_PREVIOUS: event('Desconto', 'Data antes da anterior'),
    DISCOUNT_LOWER_THAN_ALLOWED: event('Desconto', 'Abaixo do mínimo'),
    DISCOUNT_HIGHER_THAN_RECEIVE_VALUE: event('Desconto', 'Maior que a cobrança'),
    ADVANCED_WITHOUT_DISCOUNT: event('Desconto', 'Avançar sem desconto'),
    ADDING_DISCOUNT_PREVIOUS_EMPTY: event('Desconto', 'Adicionar com o anterior vazio'),
    ADDED_DISCOUNT: event('Desconto', 'Adicionado'),
  },
};
type Events = typeof MatomoCategoryEvents;
type Event = ReturnType<typeof event>;

/** The limit of the analytics service. */
const MOST_PARAMETERS = 10;

/**
 * The type of `key` depends on `group`, so `COPY_CODE` is accepted with `PAYMENT_PIX` but not with
 * `DISCOUNT`. With more than `MOST_PARAMETERS` parameters the whole event is dropped silently, not
 * shortened. An empty object still counts as parameters.
 */
export function registerCCKEvent<Group extends keyof Events>(group: Group, key: keyof Events[Group], parameters?: object) {
  const { CATEGORY, ACTION, IDENTIFIER } = MatomoCategoryEvents[group][key] as Event;
  const central = AnalyticsCentral.getInstance();
  if (!parameters) central.sendPiwikEvent(CATEGORY, ACTION, IDENTIFIER);
  else if (Object.keys(parameters).length <= MOST_PARAMETERS) {
    central.sendPiwikEventWithParameters(CATEGORY, ACTION, IDENTIFIER, parameters);
  }
}

/**
 * Callers of the wrapper pass the keys; the texts are what is sent.
 */
export const CCKTrackingCategories = { STANDARD: 'Kov Pay', PAYMENT_KIND: 'Forma de pagamento', BUTTON: 'Botão' };

/** Whether presses are reported, and in which category. */
export const TrackerContext = createContext({ track: false, context: CCKTrackingCategories.STANDARD });

/**
 * A shared constant keeps its identity between renders, so passing it as the context's value
 * doesn't make consumers render again.
 */
export const TRACKED = { track: true, context: CCKTrackingCategories.STANDARD };

const LONGEST_NAME = 50;

/** Returns a function that wraps a handler, so that each press is reported first. */
export function useCCKTracking(screen: string) {
  const { track, context } = useContext(TrackerContext);
  return <Given extends unknown[]>(
    action: string,
    category: keyof typeof CCKTrackingCategories,
    handler?: (...given: Given) => void,
  ) => {
    // The handler is returned as it is, so without one the result is undefined and callers must
    // allow for that.
    if (!track) return handler;
    return (...given: Given) => {
      // Screen `Tela` and action `Pix` give `Tela||Pix`. Long names lose their end, so actions
      // that differ only there are reported alike.
      const name = `${screen}||${action}`.trim().slice(0, LONGEST_NAME);
      AnalyticsCentral.getInstance().sendPiwikEvent(context, CCKTrackingCategories[category], name);
      handler?.(...given);
    };
  };
}

export interface TrackingOptions {
  flowName: string;
  flowVersion: string;
}

/** Reports that a screen was opened, with the previous step if the route contains it. */
export function useTrackedView({ name, params }: { name: string; params?: object }) {
  // Routes opened without these options are valid; their view just isn't reported.
  const options = (params as { trackingOptions?: { customParams?: TrackingOptions } })?.trackingOptions?.customParams;
  // `options` is compared by identity: rendering again with the same params sends nothing, but a
  // new options object reports the view again.
  useEffect(() => {
    if (options) AnalyticsCentral.getInstance().sendViewEvent(name, options);
  }, [name, options]);
}

/** The screens of a payment, which need its `flow`. */
export type CheckoutScreenName = ScreenFor<{ flow: string }>;

/**
 * The tracking options are spread last, so they replace any `trackingOptions` already in `params`.
 */
export const navigateWithCustomTracking = <Name extends ScreenName>(
  navigation: Navigation,
  screen: Name,
  params: ParamsOf<Name>,
  options: TrackingOptions,
  how: 'push' | 'replace' = 'push',
) => unchecked(navigation)[how](screen, { ...params, trackingOptions: { customParams: options } });
