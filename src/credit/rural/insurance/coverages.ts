import { formatNumberToCurrency } from '../../shared/format';
import type { Insurance } from './operations';

/** What is insured, and for how much. */
export const coveragesOf = ({ listaCoberturaSeguro = [] }: Insurance) =>
  listaCoberturaSeguro
    .filter(({ codigoCobertura }) => codigoCobertura !== 0)
    .map(({ textoDescricaoCoberturaSeguro: label, valorImportanciaSegurado }) => ({
      label,
      value: formatNumberToCurrency(valorImportanciaSegurado),
    }));
