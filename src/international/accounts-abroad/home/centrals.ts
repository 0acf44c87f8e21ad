import type { Entry } from '@/journeys/entries';
import type { Rotulos } from '../labels/own';

/** The main entries of the home screen, in the customer's language. */
export const centrals = (rotulos: Rotulos): Entry[] => [
  {
    id: 'TRANSFERENCIAS',
    label: rotulos.transferencias,
    iconName: 'data-transfer',
    target: (navigation) => navigation.navigate('TransferenciasTimeLine'),
  },
  {
    id: 'SERVICOS',
    label: rotulos.smsGerenciarNumeros,
    iconName: 'mobile-phone-1',
    target: (navigation) => navigation.navigate('ListarNumerosCadastrados'),
  },
];
