/**
 * Declares access to published news and to the offers for the account in use.
 */
export const NewsService: { requestNewsByTitle(query: { titulo: string; diretorio: number; localizacao: number }):
  Promise<{ response: { textoNoticia?: string; resumo?: string }[] }> };  // everywhere
export function getFirstNewsTextByTitle(query: { titulo: string; diretorio: number; localizacao: number }): Promise<string | undefined>;
export function parsePublished<T>(text: string, fallback: T): T;  // JSON as sent; only if that fails with ' read as "
export const ContextOffering: {
  serviceCodes: Record<"PIX" | "SALDO_POSITIVO" | "PAGAMENTO" | "EXTRATO_CARTAO", string>; // everywhere
  getByCode(code: string): Offer | undefined;  // everywhere
  /**
   * Without an offer nothing happens. With openIt false the click is only reported.
   */
  onContextOfferingClick(offer?: Offer, openIt?: boolean): void;  // everywhere
  /**
   * The callback also runs when loading fails or the account has changed meanwhile, then with an
   * empty notificacoes.
   */
  loadAccountContextOfferings(callback: (offers: { notificacoes: object[]; dadosBCommerce?: object }) => void): void;
};
export interface Offer { codigo: string; textoLabelContexto: string; uriActionOffer?: string }

export {};
