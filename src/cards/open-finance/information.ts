/*
 * Prepares what the consent screens show: permissions merged by group, and an explanation of the
 * card limit that is there even without the network.
 */
import { NewsService } from '@/core/publisher';
import type { Permission } from './operations';

export function groupSharedDataPermissions(permissions: Permission[]) {
  const groups = new Map<string, string>();
  for (const { nomeAgrupamento: name, textoDescricaoPermissaoCompartilhado: text } of permissions) {
    // A Map keeps the order in which names first appear, so A, B, A gives A and then B, with both
    // texts of A under it.
    groups.set(name, (groups.get(name) ?? '') + (text ? `${text}\n\n` : ''));
  }
  return [...groups].map(([title, description]) => ({ title, description }));
}

export const TEXT_CARD_LIMIT = {
  title: 'Open Finance e o limite do cartão',
  text: 'Os dados que você compartilha ajudam na análise do seu limite. Compartilhar não garante um aumento.',
};

/** The editors' text is JSON within JSON. If anything fails, a built-in text is shown. */
export async function fetchNews(): Promise<typeof TEXT_CARD_LIMIT> {
  try {
    const { response } = await NewsService.requestNewsByTitle({
      titulo: 'infoLimitesCartaoOPB',
      diretorio: 505208,
      localizacao: 1,
    });
    // An empty response throws at response[0], and text that is encoded only once throws in the
    // outer parse. Both end in the catch.
    const information = JSON.parse(JSON.parse(response[0].resumo ?? ''));
    return typeof information.text === 'string' ? information : TEXT_CARD_LIMIT;
  } catch {
    return TEXT_CARD_LIMIT;
  }
}
