/*
 * Maps the bank's history codes to the kinds of scheduled entries that have a screen, and decides
 * which entries offer cancelling.
 */
import type { WireFutureEntry } from '../record/types';

/** Types of scheduled entries with their codes and labels. */
export const KINDS = {
  Pix: { codes: [144], title: 'Pix agendado', payee: 'Para' },
  TransferenciaCC: { codes: [470], title: 'Transferência agendada', payee: 'Para' },
  Boleto: { codes: [109], title: 'Boleto agendado', payee: 'Beneficiário' },
  TransferenciaCCPoupanca: { codes: [474, 475, 120], title: 'Transferência para poupança', payee: 'Para' },
  Doc: { codes: [166, 223], title: 'DOC agendado', payee: 'Para' },
  Ted: { codes: [393, 438], title: 'TED agendada', payee: 'Para' },
  Orpag: { codes: [108], title: 'Ordem de pagamento', payee: 'Favorecido' },
  Convenio: { codes: [357, 361, 362, 363, 375], title: 'Pagamento agendado', payee: 'Convênio' },
};
/**
 * These names are also the ends of route names such as `ReleaseDetailsPix`, so renaming a key
 * changes where the app navigates.
 */
export type Kind = keyof typeof KINDS;

/**
 * Code 475 gives `TransferenciaCCPoupanca`. An unlisted or absent code gives undefined, which
 * callers must handle.
 */
export const detailsType = ({ codigoHistorico }: { codigoHistorico?: number }): Kind | undefined =>
  (Object.keys(KINDS) as Kind[]).find((kind) => KINDS[kind].codes.some((code) => code === codigoHistorico));

/**
 * Payment orders are excluded even if the bank marks them with '1'.
 */
export const mayCancel = ({ indicadorCancelamento, tipoAgendamento }: WireFutureEntry) =>
  indicadorCancelamento === '1' && tipoAgendamento !== 'ORDEM DE PAGAMENTO';
