/*
 * Supplies the help phone numbers from published texts, with a built-in set behind each. The
 * entries are looked up in parallel, and a lookup that fails resolves to its built-in set instead
 * of rejecting. One missing text therefore can't spoil the others, and the list keeps the order of
 * the table.
 */
import { AnalyticsCentral } from '@/core/analytics';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import { lasting } from '@/core/query';

export interface PhoneSet {
  phoneNumber: string;
  title: string;
  subtitle: string;
}

/** Used until the bank's editors publish something else. */
const basicContent = {
  customerServiceCenter: {
    phoneNumber: '0800 404 0001',
    title: 'Central de atendimento',
    subtitle: 'Todos os dias, a qualquer hora',
  },
  inclusive: {
    phoneNumber: '0800 404 0088',
    title: 'Atendimento inclusivo',
    subtitle: 'Para quem não ouve ou não fala',
  },
  ombudsman: {
    phoneNumber: '0800 404 5678',
    title: 'Ouvidoria',
    subtitle: 'Quando o primeiro atendimento não resolveu',
  },
};
export const defaultPhones: PhoneSet[] = Object.values(basicContent);

/** The published phone numbers, or the built-in ones if any are missing. Missing texts are reported. */
export const findHelpPhones = lasting((): Promise<PhoneSet[]> => Promise.all(Object.entries(basicContent).map(findPhoneSet)));

async function findPhoneSet([key, basic]: [string, PhoneSet]): Promise<PhoneSet> {
  // Reports the entry's key with a reason and returns its built-in set, so each failing path ends
  // in a usable result.
  const keepBasic = (code: string) => {
    AnalyticsCentral.getInstance().sendPiwikEvent('AJUDA', 'FALHA_CONTEUDO', `TELEFONES||${key}||${code}`);
    return basic;
  };
  try {
    const text = await getFirstNewsTextByTitle({ titulo: `qel-telefones-${key}`, diretorio: 505208, localizacao: 7 });
    if (!text) return keepBasic('ESPERAVA_UM_OBJETO');
    const published = parsePublished<Partial<PhoneSet> | undefined>(text, undefined);
    // Merged field by field: a text that publishes only `phoneNumber` keeps the built-in title and
    // subtitle.
    return published ? { ...basic, ...published } : keepBasic('FALHA_CONSULTA');
  } catch {
    return keepBasic('FALHA_CONSULTA');
  }
}
