/*
 * Reads the registration options from a published text and returns those that lead somewhere.
 */
import { KovError } from '@/core/errors';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';

export interface RegistrationOption {
  /** In the same format as `acao` in menu entries. */
  destination: string;
  /**
   * If it's missing, the entry is labelled with tituloModal.
   */
  texto?: string;
  /** Question before it opens. */
  tituloModal: string;
  descricaoModal: string;
}

export async function findRegistrationMenu(): Promise<RegistrationOption[]> {
  const text = await getFirstNewsTextByTitle({ titulo: 'qel-menu-cadastro', diretorio: 505208, localizacao: 7 });
  const [published] = parsePublished<{ menu?: (RegistrationOption | null)[] }[]>(text, []);
  // An empty menu passes and means that there is nothing to check. A missing one is an error, so
  // that customers aren't told that all is up to date.
  if (!published?.menu) throw new KovError('Tente de novo em instantes.');
  // Drops null and blank destinations: of null, " " and "X", only the option with "X" remains.
  return published.menu.flatMap((option) => (option?.destination?.trim() ? option : []));
}
