import { Details } from '@/journeys/pages/Details';

/** Sent with the push message, and passed on from screen to screen. It also tells the bank which access is meant. */
export interface ReversePushParams {
  apelidoDispositivo?: string;
  /** "26/12/2026 09:41" */
  dataHoraAcesso?: string;
}

export function OtherDevice({ apelidoDispositivo, dataHoraAcesso }: ReversePushParams) {
  const details = [
    { label: 'Dispositivo', value: apelidoDispositivo ?? '' },
    { label: 'Quando', value: dataHoraAcesso ?? '' },
  ];
  return <Details details={details.filter(({ value }) => value)} />;
}
