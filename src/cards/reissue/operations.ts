import { service } from '@/core/request';
import { type Cents, isYes, Money } from '@/core/text';
import type { EntradaValidacaoSenha6 } from '../credential/operations';
import { type CardKey, cardChange } from '../store/operations';

export interface Fare {
  extemptFare: boolean;
  reissueFare: Cents;
}

export const requestCardReissueFare = service('ServicoCentralCartoes').post<
  { numeroPlastico: string },
  Fare,
  { centralCartoesV2: { segundaVia: { indicadorIsentoTarifa: string; valorSegundoViaPlastico: number } } }
>('tarifaSegundaVia', {
  empty: 'A tarifa da segunda via está indisponível no momento.',
  read: ({ centralCartoesV2: { segundaVia } }) => ({
    extemptFare: isYes(segundaVia.indicadorIsentoTarifa),
    reissueFare: Money.cents(segundaVia.valorSegundoViaPlastico),
  }),
});

export const requestCardReissue = cardChange<
  CardKey & {
    numeroSequencialTitularidadePortador?: number;
    /** The number of an address. Without it, the card is sent to the branch. */
    codigoTipoEnvioPlastico?: number;
    entradaValidacaoSenha6: EntradaValidacaoSenha6;
  }
>('solicitarSegundaVia');
