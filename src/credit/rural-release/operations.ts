import { ask } from '../rural/requests';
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

const path = (name: string) => `liberacoes/${name}`;

/** `codigoTipoParticularidade` picks those of one kind. */
export const listarOperacoesCreditoPassiveisLiberacaoCliente = ask<
  { codigoTipoParticularidade?: number },
  { operacoesPassiveisLiberacao?: ListedOperation[] }
>(path('operacoes/listar'));
export const consultarOperacaoCreditoPassivelEdicao = ask<OperationKey, { operacaoPassivelEdicao: EditableOperation }>(
  path('operacoes/editar'),
);

export const consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito = ask<
  OperationKey,
  { existeSolicitacaoLiberacaoAndamento: boolean; solicitacaoLiberacao?: RequestKey }
>(path('solicitacoes/andamento'));
/** Given all that names the request, the bank looks through it once more. */
export const consultarEtapaExibicaoSolicitacaoLiberacaoCredito = ask<
  RequestKey & Partial<OperationKey> & { codigoChaveControleTransacao?: string; valorLiberacaoSolicitada?: number },
  DisplayStepAnswer
>(path('solicitacoes/etapa'));
/** The bank itself decides to whom it goes. */
export const realizarSolicitacaoLiberacaoSemiautomatizada = ask<OperationKey, RequestKey>(path('solicitacoes/semiautomatizada'), {
  changes: true,
});

/** An operation has one request at a time, so that saving twice does no harm. */
export const salvarSolicitacaoLiberacao = ask<
  OperationKey & { empreendimentosFinanciadosASalvar: SavedEnterprise[] },
  RequestKey
>(path('solicitacoes/salvar'), { changes: true });
/** The customer has chosen: the bank looks through the request. */
export const avancarSolicitacaoLiberacaoCredito = ask<RequestKey, Done>(path('solicitacoes/avancar'), { changes: true });
export const assinarSolicitacaoLiberacaoCredito = ask<
  RequestKey & { codigoChaveControleTransacao: string; concordanciaCet: boolean },
  Done
>(path('solicitacoes/assinar'), { signed: true });

export const consultarSolicitacaoLiberacaoCredito = ask<
  RequestKey,
  {
    solicitacaoLiberacao: ReleaseRequest;
    acoesPermitidasEventos: AllowedEvents;
    ocorrenciasRetornoUsuario?: Occurrence[];
  }
>(path('solicitacoes/consultar'));
export const listarDespesasSolicitacaoLiberacao = ask<RequestKey, { despesasSolicitacaoLiberacao?: ExpenseGroup[] }>(
  path('solicitacoes/despesas'),
);
export const consultarSeguroPrestamistaSolicitacaoLiberacao = ask<RequestKey, { seguroPrestamista: LenderInsurance }>(
  path('solicitacoes/seguro'),
);
export const repactuarSeguroSolicitacaoLiberacao = ask<
  RequestKey & { origemAcaoSistema: boolean; acoesSelecionadas: Pick<AllowedInsuranceAction, 'codigoTipoAcao'>[] },
  Done
>(path('solicitacoes/seguro/repactuar'), { changes: true });

/** Who holds an account that is to get credit. */
export const consultarBeneficiarioCredito = ask<
  CreditedAccount & Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>,
  Beneficiary
>(path('beneficiarios/consultar'));
/** Base64 text, of those who have given the bank a photo. */
export const consultarFotoBeneficiarioCredito = ask<
  Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>,
  { existeFoto: boolean; imagemBeneficiario?: string }
>(path('beneficiarios/foto'));
