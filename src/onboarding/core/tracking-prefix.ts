type Code = string | number | undefined;

/** The events of a screen begin with the product that is being opened. */
export function setPrefix<Params extends object>(params: Params, productCode: Code) {
  const code = (params as { product?: { codigoProdutoOferta?: Code } }).product?.codigoProdutoOferta || productCode;
  const product = !code ? '' : Number.isNaN(Number(code)) ? `isNaN-${code}` : Number(code);
  return { ...params, trackingOptions: { eventPrefix: `onbprd${product}` } };
}
