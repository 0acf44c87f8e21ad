/*
 * Cuts the collected terms down to the fields that one simulation or contract takes, and passes
 * them to its operation. Each simulation has an operation of its own, while the three contracts
 * share one and differ only in their fields. The password travels beside the terms, not among
 * them.
 */
import type { NoteTerms, SomeTerms } from './operations';
import * as note from './operations';

/**
 * A field added here goes out with all the simulations and contracts below, provided that it has a
 * value.
 */
const ALWAYS = [
  'numeroLimiteOperacionalCliente',
  'valorContratoOperacao',
  'codigoMercadoriaAutorizacao',
  'quantidadeOcorrenciaImovel',
  'listaTabelaImovel',
] as const;

/** Picks the fields that all notes need plus the given ones. Fields without a value are left out. */
const only = (terms: SomeTerms, ...names: (keyof NoteTerms)[]): SomeTerms =>
  Object.fromEntries([...ALWAYS, ...names].filter((name) => terms[name] !== undefined).map((name) => [name, terms[name]]));

/**
 * Shared by the simulation and the contract in instalments, so that both send the same fields.
 */
const inInstalments = (terms: SomeTerms) =>
  only(
    terms,
    'codigoTipoCedula',
    'quantidadeParcela',
    'codigoPeriodicidadePagamento',
    'diaVencimentoParcela',
    'codigoTipoTaxa',
    'quantidadeParcelaCarencia',
  );

/** Each type of note needs different fields for its simulation and its contract. */
export const RuralProductNoteService = {
  simularCedulaCapitalizada: (terms: SomeTerms) => note.ACTION_CDR_SIMULAR_CEDULA_CAPITALIZADA(inInstalments(terms)),
  simularCedulaCapitalizadaUnica: (terms: SomeTerms) =>
    note.ACTION_CDR_SIMULAR_PAGAMENTO_UNICO(only(terms, 'dataVencimentoCedula', 'codigoTipoCedula', 'codigoTipoTaxa')),
  calcularCPRDesconto: (terms: SomeTerms) => note.ACTION_CDR_CALCULAR_CEDULA_DESCONTO(only(terms, 'dataVencimentoCedula')),
  contratarCPRCapitalizada: (terms: SomeTerms, password: string) =>
    note.ACTION_CDR_CONTRATAR_CPR_CANAIS(inInstalments(terms), password),
  // Sends the number and frequency of instalments too, which the simulation of a single payment
  // leaves out.
  contratarCPRCapitalizadaUnica: (terms: SomeTerms, password: string) =>
    note.ACTION_CDR_CONTRATAR_CPR_CANAIS(
      only(
        terms,
        'codigoTipoCedula',
        'quantidadeParcela',
        'codigoPeriodicidadePagamento',
        'codigoTipoTaxa',
        'dataVencimentoCedula',
      ),
      password,
    ),
  contratarCPRDesconto: (terms: SomeTerms, password: string) =>
    note.ACTION_CDR_CONTRATAR_CPR_CANAIS(only(terms, 'dataVencimentoCedula', 'codigoTipoCedula'), password),
};
