import { Money } from '@/core/text';
import { NoteType, SINGLE_PAYMENT } from './codes';
import type { NoteDraft } from './flow';
import type { SomeTerms } from './operations';
import { RuralProductNoteService as service } from './RuralProductNoteService';

/** The operations for simulating and signing each type of note. */
const kinds = {
  [NoteType.INSTALMENTS]: { simulate: service.simularCedulaCapitalizada, contract: service.contratarCPRCapitalizada },
  [NoteType.SINGLE_PAYMENT]: {
    simulate: service.simularCedulaCapitalizadaUnica,
    contract: service.contratarCPRCapitalizadaUnica,
  },
  [NoteType.DISCOUNT]: { simulate: service.calcularCPRDesconto, contract: service.contratarCPRDesconto },
};

export const kindOf = ({ codigoTipoCedula = NoteType.DISCOUNT }: NoteDraft) => kinds[codigoTipoCedula as keyof typeof kinds];

export function termsOf({
  simulated,
  listProperties,
  listaMercadoria,
  codigoImovelProducao = 0,
  quantidadeParcelaCarencia = 0,
  ...terms
}: NoteDraft): SomeTerms {
  // If the second step is opened directly, only the property's code is known.
  const { listaTabelaImovel: properties = [{ codigoImovelProducao }] } = terms;
  const listaTabelaImovel = properties.filter((each) => each.codigoImovelProducao === codigoImovelProducao);
  const isSingle = terms.codigoTipoCedula === NoteType.SINGLE_PAYMENT;
  return {
    ...terms,
    quantidadeParcelaCarencia,
    quantidadeOcorrenciaImovel: listaTabelaImovel.length,
    listaTabelaImovel,
    ...(isSingle && { quantidadeParcela: 1, codigoPeriodicidadePagamento: SINGLE_PAYMENT }),
  };
}

/** Several notes can share a limit, so the amount is compared with what is left of it, if the bank tells that. */
export const problemOfNote = (reais: number, available?: number) => {
  if (!(reais > 0)) return 'Informe o valor da cédula.';
  return available !== undefined && Money.cents(reais) > Money.cents(available)
    ? 'O valor passa do seu limite disponível.'
    : undefined;
};
