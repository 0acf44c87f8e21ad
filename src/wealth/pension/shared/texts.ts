import { inOneLine } from '@/core/errors';
import { readableError, readJson } from '@/core/request';

export interface ServerText {
  textoNomeCampo: string;
  textoDescricao: string;
}

export const findTextByFieldName = (texts: ServerText[] | undefined, name: string) =>
  texts?.find(({ textoNomeCampo }) => textoNomeCampo === name)?.textoDescricao ?? '';

/** Finds the web addresses in a text, without the punctuation mark at the end of a sentence. */
export const findLinks = (text: string): string[] =>
  (text.match(/(https?:\/\/|www\.)\S*[^\s.,;:!?)"]/g) ?? []).map((link) => (link.startsWith('www.') ? `https://${link}` : link));

/** Extracts the readable part of an error by the pension company, which sometimes is another system's whole answer. */
export function parseServerErrorText(text: string): string {
  try {
    const { error, providencia } = readJson(text);
    if (error) return inOneLine({ title: readableError(error), subject: providencia });
  } catch {
    // Most errors are plain text, not JSON.
  }
  return readableError(text.replace(/\berror\b/gi, ''));
}

export const SERVICE_PHONES = [
  { title: 'Central de Atendimento Rodudoz', number: '0800 700 0170' },
  { title: 'Para pessoas com deficiência auditiva ou de fala', number: '0800 700 0150' },
  { title: 'Ouvidoria', number: '0800 700 0190' },
];

export const informationText = {
  informativeExtraContributionPlan:
    'Nem todos os planos estão disponíveis no app. Para consultar outros planos ligue para a Central de Atendimento Rodudoz pelo número',
  number: ` ${SERVICE_PHONES[0].number}.`,
  informativeContributionAmount: 'A aplicação é realizada conforme a distribuição atual das contribuições do plano.',
};
