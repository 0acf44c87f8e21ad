/*
 * Lists, adds and removes the parts of an entry, and works out what remains of it. Amounts travel
 * in reais but are subtracted in cents, which keeps the rest exact: 120 with a part of 45.5 gives
 * 12000 − 4550 = 7450. Listing and changing name the divided entry by the same two values under
 * different field names, so each has its own function to pick them.
 */
import { telling } from '@/core/request';
import { type Cents, Money } from '@/core/text';
import type { NamedSubcategory } from '../categories/operations';
import type { InRequest } from '../entries/entry';
import { manager, type Nature } from '../shared/gateway';

/**
 * The amount is in reais and the part has no nature of its own: the screen gives it the sign of
 * the divided entry.
 */
export interface Division {
  numeroTransacaoDivisao: number;
  textoDescricaoTransacaoDivisao: string;
  valorTransacaoDivisao: number;
  codigoGrupoTransacaoDivisao: number;
  codigoCorGrupoTransacaoDivisao: string;
}

interface Told {
  textoDescricaoTransacaoOriginal: string;
  valorTransacaoOriginal: number;
  codigoNaturezaContabilTransacao: Nature;
  codigoGrupo: number;
  nomeGrupo: string;
  codigoCategoria: number;
  nomeCategoria: string;
  /** Missing if the entry hasn't been divided. */
  listaDivisao?: Division[];
}
/**
 * After `read` the list is there in any case, so users of this type needn't check for it.
 */
export type Divided = Required<Told>;

export const fetchTransactionDivision = manager.post<InRequest, Divided, Told>('openbanking/v1/divisoes/listar', {
  // The empty list comes first, so a list in the answer replaces it. Without this default,
  // `restOf` would fail on an entry that hasn't been divided.
  read: (answer) => ({ listaDivisao: [], ...telling('valorTransacaoOriginal').read(answer) }),
});

/** The parameters of a screen contain more, which the bank would refuse. */
export const onlyKey = ({ numeroTransacao, codigoTransacaoInclusao }: InRequest): InRequest => ({
  numeroTransacao,
  codigoTransacaoInclusao,
});

export interface Original {
  numeroTransacaoOriginal: number;
  codigoTransacaoInclusaoOriginal: string;
}

export const insertDivision = manager.post<
  Original & NamedSubcategory & { textoDescricao: string; valorTransacao: number },
  object
>('openbanking/v1/divisoes/incluir', { changes: true });

/**
 * One request can remove several parts. The caller has to keep the count equal to the length of
 * the list.
 */
export const onDeleteDivisions = manager.post<
  Original & {
    listaNumeroTransacaoDivisao: { numeroTransacaoDivisao: number }[];
    quantidadeOcorrenciaListaNumeroTransacaoDivisao: number;
  },
  object
>('openbanking/v1/divisoes/excluir', { mayBeEmpty: true });

/**
 * Only these two fields are copied, so other parameters of a screen don't get into the request
 * when the result is spread into it.
 */
export const originalOf = ({ numeroTransacao, codigoTransacaoInclusao }: InRequest): Original => ({
  numeroTransacaoOriginal: numeroTransacao,
  codigoTransacaoInclusaoOriginal: codigoTransacaoInclusao,
});

/** The amount that can still be divided, in cents. */
export const restOf = ({ valorTransacaoOriginal, listaDivisao }: Divided): Cents =>
  listaDivisao.reduce(
    (rest, each) => Money.minus(rest, Money.cents(each.valorTransacaoDivisao)),
    Money.cents(valorTransacaoOriginal),
  );
