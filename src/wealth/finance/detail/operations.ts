import { keyedBy } from '@/core/query';
import { type EntryKey, type FinanceEntry, type InRequest, inRequest, keyOf } from '../entries/entry';
import { manager, type YesNo } from '../shared/gateway';

export const MAX_NAME_LENGTH = 50;

export interface EntryDetail extends FinanceEntry {
  /** Only for parts: the entry that was divided. */
  divided?: EntryKey;
  indicadorExibicaoComprovante: YesNo;
}

/** The category and its colour have different names than in the lists. */
type ToldDetail = Omit<EntryDetail, 'codigoGrupoCategoriaTransacao' | 'codigoCorGrupoCategoria' | 'divided'> & {
  codigoGrupo: number;
  codigoCorGrupo: string;
  /** Only for parts: the number of the divided entry. `codigoTransacaoInclusao` then also belongs to that entry. */
  numeroTransacaoOrigem?: number;
};

export const fetchEventDetail = manager.post<InRequest, ToldDetail>('openbanking/v1/lancamentos/detalhar', {
  empty: 'Aconteceu um problema técnico, tente mais tarde.',
});

export const loadDetail = keyedBy(inRequest, async (event: EntryKey): Promise<EntryDetail> => {
  const { codigoGrupo, codigoCorGrupo, numeroTransacaoOrigem, ...told } = await fetchEventDetail(inRequest(event));
  const { codigoTransacaoInclusao } = told;
  return {
    ...told,
    ...keyOf(event),
    codigoGrupoCategoriaTransacao: codigoGrupo,
    codigoCorGrupoCategoria: codigoCorGrupo,
    // The server sends 0 if there is none.
    divided: numeroTransacaoOrigem
      ? { numeroTransacaoInstituicaoParticipante: numeroTransacaoOrigem, codigoTransacaoInclusao }
      : undefined,
  };
});

export const fetchEventReceipt = manager.post<InRequest, string, { textoComprovante: string }>(
  'openbanking/v1/lancamentos/comprovante',
  {
    read: ({ textoComprovante }) => textoComprovante,
  },
);

const changing = <Body>(what: string) => manager.post<Body, object>(`openbanking/v1/lancamentos/${what}`, { mayBeEmpty: true });

export const fetchHideEvent = changing<InRequest & { indicadorOcultarTransacao: YesNo }>('ocultar');
export const fetchChangeIrId = changing<InRequest & { indicadorTransacaoImpostoRenda: string }>('ir');
export const fetchChangeNameEvent = changing<InRequest & { textoDescricao: string }>('renomear');

/** Only works for entries that the customer has added. */
export const onDeleteEvent = changing<{ numeroTransacaoInstituicaoParticipante: number }>('excluir');
