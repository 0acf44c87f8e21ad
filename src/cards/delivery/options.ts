/*
 * Adds the tracking page to a card's options; the page covers all shipments, so no card is passed.
 */
import { defineCardOption } from '../options';

export const trackingOption = defineCardOption({
  id: 'RASTREAR_CARTAO',
  label: 'Acompanhar entrega',
  iconName: 'ui-location',
  place: 'more',
  flag: 'indicadorRastrearEnvioCartao',
  target: ({ navigation }) => navigation.navigate('TrackingCards'),
});
