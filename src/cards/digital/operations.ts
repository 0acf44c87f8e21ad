import { service } from '@/core/request';

export const requestDigitalCardData = service('ServicoCentralCartoes').post<
  { numeroContaCartao: number; password: string },
  {
    codigoVerificadorValidadeCartao: string;
    /** "MM/YY" */
    dataValidadePlastico?: string;
  }
>('dadosCartaoDigital', { empty: 'Os dados do cartão digital estão indisponíveis no momento.' });
