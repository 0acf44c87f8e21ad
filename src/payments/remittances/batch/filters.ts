import { scopedStore } from '@/core/state';
import { inReais } from '@/core/text';
import {
  MODALITIES_PIX,
  MODALITIES_SALARY,
  MODALITIES_TRANSFER,
  MODALITITES_TITLE,
  NODALITIES_OTHERS,
  PGT_PRODUCTS,
} from '../record/rules';
import type { BatchPayment } from '../record/types';

export const BOXES = [
  { id: 'checkedTitulo', label: 'Boletos', modalities: MODALITITES_TITLE, isSalary: false },
  { id: 'checkedPix', label: 'Pix', modalities: MODALITIES_PIX, isSalary: false },
  { id: 'checkedTransferencia', label: 'Transferências', modalities: MODALITIES_TRANSFER, isSalary: false },
  { id: 'checkedSalario', label: 'Salários', modalities: MODALITIES_SALARY, isSalary: true },
  { id: 'checkedOutros', label: 'Outros', modalities: NODALITIES_OTHERS, isSalary: false },
] as const;

type BoxId = (typeof BOXES)[number]['id'];

export type FilterState = Partial<Record<BoxId, boolean>> & {
  /** Part of the description and of the recipient's name. */
  searchText?: string;
  nome?: string;
  /** "1.234,56" */
  minimo?: string;
  maximo?: string;
};

/** By batch number. They aren't passed in the route, because they may contain names. */
export const chosenFilters = scopedStore<Record<number, FilterState | undefined>>('session', () => ({}));

/** 0 means no limit. If the text isn't a number, nothing matches. */
export const boundOf = (text = '') => Number(text.replaceAll('.', '').replace(',', '.'));

const contains = (text = '', part = '') => text.toUpperCase().includes(part.toUpperCase());

/** The bank may have added a way to pay. The rows call it “Outros”, so it must be found there. */
const isNew = (modality: number) => !BOXES.some(({ modalities }) => modalities.includes(modality));
const isForNew = (id: BoxId) => id === 'checkedOutros' || id === 'checkedSalario';

export function batchFilters(state: FilterState) {
  const boxes = BOXES.filter(({ id }) => state[id]);
  const [least, most] = [boundOf(state.minimo), boundOf(state.maximo)];

  const filterModalities = ({ codigoModalidadeMovimento: modality, codigoProdutoMovimento: product }: BatchPayment) =>
    boxes.length === 0 ||
    boxes.some(
      ({ id, modalities, isSalary }) =>
        isSalary === (product === PGT_PRODUCTS.SALARY) && (modalities.includes(modality) || (isNew(modality) && isForNew(id))),
    );

  const keeps = (payment: BatchPayment) =>
    contains(payment.textoDescricaoLancamento, state.searchText) &&
    (least === 0 || payment.valorLancamento >= least) &&
    (most === 0 || payment.valorLancamento <= most) &&
    contains(payment.nomeBeneficiario, state.nome) &&
    filterModalities(payment);

  /** Empty without a filter. */
  const label = [
    ...boxes.map((box) => box.label),
    state.searchText,
    state.nome,
    least !== 0 && `de ${inReais(state.minimo)}`,
    most !== 0 && `até ${inReais(state.maximo)}`,
  ]
    .filter(Boolean)
    .join(', ');

  return { keeps, label };
}
