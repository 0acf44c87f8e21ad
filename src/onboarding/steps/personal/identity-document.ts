import { DateUtil, withDots } from '@/core/date';
import { futureError } from '@/journeys/day/futureError';
import { dayOf, idOf } from '../form/options';
import type { BasicData } from './operations';

const FIRST_DAY = '03/01/1900';

export function identityDraft(known: BasicData) {
  const number = String(known.numeroDocumentoIdentificacao ?? 0);
  const stored = number === '0' ? {} : known;
  const issuer = stored.nomeOrgaoEmitenteDocumentoIdentificacao?.trim() ?? '';
  return {
    tipoDocumento: idOf(stored.codigoTipoDocumentoIdentificacao),
    nrDocumento: number === '0' ? '' : number,
    orgaoEmissor: issuer.slice(0, -2).trim(),
    ufEmissor: issuer.slice(-2),
    dataDocumento: dayOf(stored.dataEmissaoDocumentoIdentificacao),
  };
}
type IdentityDraft = ReturnType<typeof identityDraft>;

export function issuerError({ orgaoEmissor, ufEmissor }: IdentityDraft): string | undefined {
  if (!orgaoEmissor.trim()) return 'Preencha o campo órgão emissor.';
  if (!ufEmissor) return 'Preencha o campo estado do órgão emissor.';
}

export const issueDayError = (day: string) =>
  DateUtil.isBefore(day, FIRST_DAY, 'DD/MM/YYYY') ? `Informe uma data a partir de ${FIRST_DAY}` : futureError(day);

export const toDocument = (draft: IdentityDraft): BasicData => ({
  codigoTipoDocumentoIdentificacao: Number(draft.tipoDocumento),
  numeroDocumentoIdentificacao: draft.nrDocumento.trim().toUpperCase(),
  nomeOrgaoEmitenteDocumentoIdentificacao: `${draft.orgaoEmissor.trim().toUpperCase()} ${draft.ufEmissor}`,
  dataEmissaoDocumentoIdentificacao: withDots(draft.dataDocumento),
});
