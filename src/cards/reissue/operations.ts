import { needed, service } from '@/core/request';
import { type Cents, isYes, Money } from '@/core/text';
import type { EntradaValidacaoSenha6 } from '../credential/operations';
import { type CardKey, cardChange } from '../store/operations';

export interface Fare {
  extemptFare: boolean;
  reissueFare?: Cents;
}

const NO_FARE = 'A tarifa da segunda via está indisponível no momento.';
export const requestCardReissueFare = service('ServicoCentralCartoes').post<
  { numeroPlastico: string },
  Fare,
  { centralCartoesV2?: { segundaVia?: { indicadorIsentoTarifa?: string; valorSegundoViaPlastico?: number | string } } }
>('tarifaSegundaVia', {
  empty: NO_FARE,
  read({ centralCartoesV2 }) {
    const { indicadorIsentoTarifa, valorSegundoViaPlastico } = needed(centralCartoesV2?.segundaVia, NO_FARE);
    return { extemptFare: isYes(indicadorIsentoTarifa), reissueFare: Money.cents(valorSegundoViaPlastico) };
  },
});

export const requestCardReissue = cardChange<
  CardKey & {
    numeroSequencialTitularidadePortador?: number;
    /** The number of an address. Without it, the card is sent to the branch. */
    codigoTipoEnvioPlastico?: number;
    entradaValidacaoSenha6: EntradaValidacaoSenha6;
  }
>('solicitarSegundaVia');
