import { defineRecords } from '@/journeys/lists/records';
import { MarketplaceService } from '../shared/MarketplaceService';
import { isProduct, isStore, type Product, type Store } from '../shared/records';

/** As many as on the marketplace's home. If we asked for more than the bank sends at once, the first page would pass for the last one. */
const PAGE_SIZE = 10;

export interface ProductQuery {
  searchString?: string;
  selectedCategories?: string[];
  /** Limits the list to one store. */
  seller?: string;
  sort: string;
}

/** The last page has fewer entries than the others. */
const pageOf = <T, R extends T>(found: T[] = [], start: number, isOne: (record: T) => record is R) => ({
  records: found.filter(isOne),
  next: found.length < PAGE_SIZE ? undefined : start + PAGE_SIZE,
});

export const products = defineRecords<Product, ProductQuery, number>({
  idOf: (product) => `${product.textoCodigoNomeVendedorItemProduto}/${product.textoCodigoIdentificadorUnidadeEstoqueProduto}`,
  async loadPage({ searchString, selectedCategories, seller, sort }, start = 1) {
    const end = start + PAGE_SIZE - 1;
    const { listaProduto } = seller
      ? await MarketplaceService.getStoreProducts(start, end, seller, sort)
      : await MarketplaceService.searchProducts(start, end, searchString, sort, selectedCategories);
    return pageOf(listaProduto, start, isProduct);
  },
});

export const stores = defineRecords<Store, { searchString?: string }, number>({
  idOf: ({ textoIdentificadorVendedor }) => textoIdentificadorVendedor,
  async loadPage({ searchString }, start = 1) {
    const { listaVendedor } = await MarketplaceService.searchStores(start, start + PAGE_SIZE - 1, searchString);
    return pageOf(listaVendedor, start, isStore);
  },
});
