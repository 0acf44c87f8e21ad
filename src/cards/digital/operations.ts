import { service } from '@/core/request';

export const requestDigitalCardData = service('ServicoCentralCartoes').post<
  {
    numeroContaCartao: number;
    /** Of the account, as typed. The six-digit one is only for the newer services. */
    password: string;
  },
  {
    codigoVerificadorValidadeCartao: string;
    /** "MM/YY" */
    dataValidadePlastico: string;
  }
>('dadosCartaoDigital', { empty: 'Os dados do cartão digital estão indisponíveis no momento.' });
