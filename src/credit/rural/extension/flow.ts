/*
 * Sets the order of the four extension steps and turns the draft they share into the selection
 * that the bank's requests take.
 */
import { defineFlow } from '@/journeys/flow/flow';
import type { Selection, StorageUnit, StoredProduct, StretchableOperation } from './operations';

/**
 * Each part is optional because the draft exists before anything has been chosen.
 */
interface ExtensionDraft {
  operation?: StretchableOperation;
  unit?: StorageUnit;
  product?: StoredProduct;
}

export const extensionFlow = defineFlow<ExtensionDraft>({
  steps: [
    { name: 'StretchableOperationsScene' },
    { name: 'StorageUnitsScene' },
    { name: 'StoredProductsScene' },
    { name: 'StretchableOperationScene' },
  ],
});

/**
 * Throws if a part is missing. The unit value stays the text that the bank sent, since confirming
 * compares it as text.
 */
export function selectionOf({ operation, unit, product }: ExtensionDraft): Selection {
  if (!operation || !unit || !product) throw new TypeError('An extension needs an operation, a storage unit and a product');
  return {
    numeroUnicoOperacao: operation.numeroUnicoOperacao,
    codigoBemUnidadeArmazenadora: unit.codigoBemUnidadeArmazenadora,
    codigoEspecieGarantia: product.codigoEspecieGarantia,
    quantidadeProdutoProduzido: product.quantidadeProdutoProduzido,
    valorUnitarioProduto: product.valorUnitarioProduto,
  };
}
