import { LoginEnded } from '@/core/errors';
import { gateway } from '@/core/request';

interface ChannelError {
  endPoint: string;
  dadosRequest: string;
  errorCode: string;
  errorMessage: string;
}

export const GravarErroCanal = gateway('rcp').post<ChannelError, void>('v1/canal/erros');

/** For systems that keep a log of their own of what fails in the app. */
const logged = {
  onFailure(failure: Error, endPoint: string, body: object) {
    if (failure instanceof LoginEnded) return;
    const record = { endPoint, dadosRequest: JSON.stringify(body), errorCode: '' };
    GravarErroCanal({ ...record, errorMessage: failure.message }).catch(() => {});
  },
};
export const rewards = gateway('rcp', logged);
export const affiliates = gateway('rcp-afiliados', logged);
