import { Details } from '@/journeys/pages/Details';

/** Comes with the push message and goes from screen to screen. */
export interface ReversePushParams {
  /** The bank's number of the question. */
  codigoSolicitacao?: string;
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
