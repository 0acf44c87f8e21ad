type Code = string | number | undefined;

/** Adds a prefix for the product to the screen's analytics events. */
export function setPrefix<Params extends object>(params: Params, productCode: Code) {
  const code = (params as { product?: { codigoProdutoOferta?: Code } }).product?.codigoProdutoOferta || productCode;
  const product = !code ? '' : Number.isNaN(Number(code)) ? `isNaN-${code}` : Number(code);
  return { ...params, trackingOptions: { eventPrefix: `onbprd${product}` } };
}
