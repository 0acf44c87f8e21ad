import { inReais } from '@/core/text';
import type { Insurance } from './operations';

/** The insured risks and amounts. */
export const coveragesOf = ({ listaCoberturaSeguro = [] }: Insurance) =>
  listaCoberturaSeguro
    .filter(({ codigoCobertura }) => codigoCobertura !== 0)
    .map(({ textoDescricaoCoberturaSeguro: label, valorImportanciaSegurado }) => ({
      label,
      value: inReais(valorImportanciaSegurado),
    }));
