/** What a feature's `sandbox.ts` contains, known without loading it. */
export interface Contents {
  exports: string[];
  /** The systems whose requests it may answer. See `systemOf`. */
  systems: string[];
  /** Loading it changes something, for example adds a line of credit to the list of another feature. */
  acts: boolean;
}

/**
 * By file. For tests and walks `list-contents.ts` fills this in, so that the bank only loads the features that it needs. This saves a
 * quarter of the processor's time of a usual test file.
 */
export const contents: Record<string, Contents | undefined> = {};

/** The system of "/qor-pgr/api/v1/comprovante" is "qor-pgr", that of "/servico/ServicoATO/lista" is "servico/ServicoATO". */
export const systemOf = (path: string) => /^\/((servico\/)?[^/]*)/.exec(path)?.[1] ?? '';
