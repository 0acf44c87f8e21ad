import type { Tracking } from './operations';

/** Newest first. */
export const eventsOf = ({ historicoEmbossamento = [] }: Tracking) =>
  historicoEmbossamento.flatMap(({ eventosMes = [] }) => eventosMes).reverse();

/** The first notice of the last month that has one. */
export const deliveryNotice = (tracking?: Pick<Tracking, 'historicoEmbossamento'> | null) =>
  tracking?.historicoEmbossamento
    ?.map(({ eventosMes }) => eventosMes?.find((event) => event.textoAvisoRecebimento)?.textoAvisoRecebimento)
    .findLast(Boolean) ?? '';
