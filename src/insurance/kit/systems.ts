import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

interface Judged {
  quantidadeErro?: number;
  listaErro?: { textoMensagemErro: string }[];
  erros?: { messagem?: string };
}

/** The insurer's systems also report errors inside successful answers, in two ways. */
function check({ quantidadeErro, listaErro, erros = {} }: Judged): void {
  if (!quantidadeErro && Object.keys(erros).length === 0) return;
  const text = erros.messagem ?? listaErro?.at(0)?.textoMensagemErro ?? 'Não foi possível continuar. Tente novamente.';
  throw new KovError(text, { bankText: text, nothingDone: true });
}
/** A system of the insurer. */
export const insurer = (system: string) => gateway(system, { check });

/** Proposals, policies, changes, assistance and claims. */
export const policySystem = insurer('als');
/** Forms, and proposals created at the bank. */
export const formSystem = insurer('kovs-tvdg-central');
/** Quotes for life insurance, and the insurer's calls about them. */
export const lifeSystem = insurer('kovs-vida');
export const autoSystem = insurer('kovs-auto');
/** Quotes for home insurance, and its renewal. */
export const homeSystem = insurer('kovs-residencial');
/** Quotes for business insurance. */
export const businessSystem = insurer('kovs-empresarial');

// Systems of others.

/** Offers and parameters. */
export const relationshipSystem = gateway('kovs-relac');
export const customerRegistry = gateway('mci');
/** The dental company's sales system. */
export const dentalSystem = gateway('bss-kovdental');
