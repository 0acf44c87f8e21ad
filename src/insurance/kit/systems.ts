import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

// The insurer's systems.

/** Proposals, policies, changes, assistance and claims. */
export const policySystem = gateway('als');
/** Offers and parameters. */
export const relationshipSystem = gateway('kovs-relac');
/** Forms, and proposals created at the bank. */
export const formSystem = gateway('kovs-tvdg-central');
/** Quotes for life insurance, and the insurer's calls about them. */
export const lifeSystem = gateway('kovs-vida');
export const autoSystem = gateway('kovs-auto');

/** The quotation systems also report errors inside successful answers. */
function check({ quantidadeErro, listaErro }: { quantidadeErro?: number; listaErro?: { textoMensagemErro: string }[] }): void {
  if (!quantidadeErro) return;
  const text = listaErro?.at(0)?.textoMensagemErro ?? 'Não foi possível continuar. Tente novamente.';
  throw new KovError(text, { bankText: text, nothingDone: true });
}
/** Quotes for home insurance, and its renewal. */
export const homeSystem = gateway('kovs-residencial', { check });
/** Quotes for business insurance. */
export const businessSystem = gateway('kovs-empresarial', { check });

export const customerRegistry = gateway('mci');
/** The dental company's sales system. */
export const dentalSystem = gateway('bss-kovdental');
