import type { FinanceEntry, InRequest } from '../entries/entry';
import { manager, type YesNo } from '../shared/gateway';

export const MAX_NAME_LENGTH = 50;

export interface EntryDetail extends FinanceEntry {
  codigoGrupo?: number;
  /** Of a division: how the divided entry came into the manager. */
  codigoTransacaoInclusaoOriginal?: string;
  indicadorExibicaoComprovante?: YesNo;
  /** Of a divided entry. `valorTransacao` is then what is left of it. */
  quantidadeDivisao?: number;
  valorTransacaoOriginal?: number;
}

export const fetchEventDetail = manager.post<InRequest, EntryDetail>('openbanking/v1/lancamentos/detalhar', {
  empty: 'Aconteceu um problema técnico, tente mais tarde.',
});

export const fetchEventReceipt = manager.post<InRequest, { textoComprovante?: string }>('openbanking/v1/lancamentos/comprovante');

const changing = <Body>(what: string) => manager.post<Body, object>(`openbanking/v1/lancamentos/${what}`, { mayBeEmpty: true });

export const fetchHideEvent = changing<InRequest & { indicadorOcultarTransacao: YesNo }>('ocultar');
export const fetchChangeIrId = changing<InRequest & { indicadorTransacaoImpostoRenda: string }>('ir');
export const fetchChangeNameEvent = changing<InRequest & { textoDescricao: string }>('renomear');

/** Only of what the customer has added. */
export const onDeleteEvent = changing<{ numeroTransacaoInstituicaoParticipante: number }>('excluir');
