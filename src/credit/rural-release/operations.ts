import { lasting } from '@/core/query';
import { having } from '@/core/request';
import { agro } from '../rural/requests';
import type {
  AllowedEvents,
  AllowedInsuranceAction,
  Beneficiary,
  CreditedAccount,
  DisplayStepAnswer,
  EditableOperation,
  ExpenseGroup,
  LenderInsurance,
  ListedOperation,
  Occurrence,
  ReleaseRequest,
} from './records';
import type { SavedEnterprise } from './request/save';

interface OperationKey {
  numeroUnicoOperacao: number;
}
interface RequestKey {
  numeroSolicitacaoLiberacao: number;
}
interface Done {
  info: string;
}

/** `codigoTipoParticularidade` limits the list to one type. */
export const listarOperacoesCreditoPassiveisLiberacaoCliente = agro.post<
  { codigoTipoParticularidade?: number },
  { operacoesPassiveisLiberacao?: ListedOperation[] }
>('v1/liberacoes/operacoes/listar');
/** If there is nothing to release, the list may be missing. */
type Sent = Omit<EditableOperation, 'empreendimentosFinanciados'> & Partial<EditableOperation>;
export const consultarOperacaoCreditoPassivelEdicao = agro.post<
  OperationKey,
  { operacaoPassivelEdicao: EditableOperation },
  { operacaoPassivelEdicao: Sent }
>('v1/liberacoes/operacoes/editar', {
  read: ({ operacaoPassivelEdicao: operation }) => ({ operacaoPassivelEdicao: { empreendimentosFinanciados: [], ...operation } }),
});

export const consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito = agro.post<
  OperationKey,
  { existeSolicitacaoLiberacaoAndamento: boolean; solicitacaoLiberacao?: RequestKey }
>('v1/liberacoes/solicitacoes/andamento');
/** If all fields are sent, the bank checks the request again. */
export const consultarEtapaExibicaoSolicitacaoLiberacaoCredito = agro.post<
  RequestKey & Partial<OperationKey> & { codigoChaveControleTransacao?: string; valorLiberacaoSolicitada?: number },
  DisplayStepAnswer
>('v1/liberacoes/solicitacoes/etapa');
/** The bank itself chooses the recipients. */
export const realizarSolicitacaoLiberacaoSemiautomatizada = agro.post<OperationKey, RequestKey>(
  'v1/liberacoes/solicitacoes/semiautomatizada',
  { changes: true },
);

/** A loan can have only one request at a time, so it is safe to save twice. */
export const salvarSolicitacaoLiberacao = agro.post<
  OperationKey & { empreendimentosFinanciadosASalvar: SavedEnterprise[] },
  RequestKey
>('v1/liberacoes/solicitacoes/salvar', { changes: true });
/** Ends the customer's choices and makes the bank check the request. */
export const avancarSolicitacaoLiberacaoCredito = agro.post<RequestKey, Done>('v1/liberacoes/solicitacoes/avancar', {
  changes: true,
});
export const assinarSolicitacaoLiberacaoCredito = agro.post<
  RequestKey & { codigoChaveControleTransacao: string; concordanciaCet: boolean },
  Done
>('v1/liberacoes/solicitacoes/assinar', { signed: true, ...having('info') });

interface Followed {
  acoesPermitidasEventos: AllowedEvents;
  ocorrenciasRetornoUsuario?: Occurrence[];
}
export const consultarSolicitacaoLiberacaoCredito = agro.post<RequestKey, Followed & { solicitacaoLiberacao: ReleaseRequest }>(
  'v1/liberacoes/solicitacoes/consultar',
);
/** An empty record or a refusal if the release costs nothing. */
export const listarDespesasSolicitacaoLiberacao = agro.post<RequestKey, { despesasSolicitacaoLiberacao?: ExpenseGroup[] }>(
  'v1/liberacoes/solicitacoes/despesas',
);
/** An empty record or a refusal if the loan can't be insured. */
export const consultarSeguroPrestamistaSolicitacaoLiberacao = agro.post<RequestKey, { seguroPrestamista?: LenderInsurance }>(
  'v1/liberacoes/solicitacoes/seguro',
);
export const repactuarSeguroSolicitacaoLiberacao = agro.post<
  RequestKey & { origemAcaoSistema: boolean; acoesSelecionadas: Pick<AllowedInsuranceAction, 'codigoTipoAcao'>[] },
  Done
>('v1/liberacoes/solicitacoes/seguro/repactuar', { changes: true });

/** The holder of an account that will receive money. */
export const consultarBeneficiarioCredito = agro.post<
  CreditedAccount & Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>,
  Beneficiary
>('v1/liberacoes/beneficiarios/consultar');
/** The photo in Base64, for people who have given the bank one. */
export const consultarFotoBeneficiarioCredito = lasting(
  agro.post<Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>, { existeFoto: boolean; imagemBeneficiario?: string }>(
    'v1/liberacoes/beneficiarios/foto',
  ),
);
