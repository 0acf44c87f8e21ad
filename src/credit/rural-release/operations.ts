import { lasting } from '@/core/query';
import { listNamed, type MayLack } from '@/core/request';
import { ask, find, present } from '../rural/requests';
import { inBeneficiary, inEditable, inExpenses, inInsurance, inRequest, inStep } from './kinds';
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

/** `codigoTipoParticularidade` limits the list to one type. */
export const listarOperacoesCreditoPassiveisLiberacaoCliente = find<
  { codigoTipoParticularidade?: number },
  { operacoesPassiveisLiberacao?: ListedOperation[] }
>(path('operacoes/listar'), listNamed('operacoesPassiveisLiberacao'));
export const consultarOperacaoCreditoPassivelEdicao = ask<
  OperationKey,
  { operacaoPassivelEdicao: EditableOperation },
  { operacaoPassivelEdicao?: MayLack<EditableOperation, 'empreendimentosFinanciados'> }
>(path('operacoes/editar'), {
  kinds: inEditable,
  read({ operacaoPassivelEdicao: operation }) {
    // Without the list, customers would read that there is nothing to release.
    const empreendimentosFinanciados = present(operation?.empreendimentosFinanciados);
    return { operacaoPassivelEdicao: { ...present(operation), empreendimentosFinanciados } };
  },
});

export const consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito = ask<
  OperationKey,
  { existeSolicitacaoLiberacaoAndamento?: boolean; solicitacaoLiberacao?: Partial<RequestKey> }
>(path('solicitacoes/andamento'));
/** If all fields are sent, the bank checks the request again. */
export const consultarEtapaExibicaoSolicitacaoLiberacaoCredito = ask<
  RequestKey & Partial<OperationKey> & { codigoChaveControleTransacao?: string; valorLiberacaoSolicitada?: number },
  DisplayStepAnswer
>(path('solicitacoes/etapa'), { kinds: inStep });
/** Here the bank chooses the recipients. */
export const realizarSolicitacaoLiberacaoSemiautomatizada = ask<OperationKey, Partial<RequestKey>>(
  path('solicitacoes/semiautomatizada'),
  { changes: true },
);

/** A loan can have only one request at a time, so it is safe to save twice. */
export const salvarSolicitacaoLiberacao = ask<
  OperationKey & { empreendimentosFinanciadosASalvar: SavedEnterprise[] },
  Partial<RequestKey>
>(path('solicitacoes/salvar'), { changes: true });
/** Ends the customer's choices and makes the bank check the request. */
export const avancarSolicitacaoLiberacaoCredito = ask<RequestKey, Done>(path('solicitacoes/avancar'), { changes: true });
export const assinarSolicitacaoLiberacaoCredito = ask<
  RequestKey & { codigoChaveControleTransacao: string; concordanciaCet: boolean },
  Done
>(path('solicitacoes/assinar'), { signed: true });

interface Followed {
  acoesPermitidasEventos?: AllowedEvents;
  ocorrenciasRetornoUsuario?: Occurrence[];
}
export const consultarSolicitacaoLiberacaoCredito = ask<
  RequestKey,
  Followed & { solicitacaoLiberacao: ReleaseRequest },
  Followed & { solicitacaoLiberacao?: MayLack<ReleaseRequest, 'informacoesBasicas'> }
>(path('solicitacoes/consultar'), {
  kinds: inRequest,
  read({ solicitacaoLiberacao: request, ...others }) {
    const informacoesBasicas = present(request?.informacoesBasicas);
    return { solicitacaoLiberacao: { ...present(request), informacoesBasicas }, ...others };
  },
});
/** Empty or refused if the release costs nothing. */
export const listarDespesasSolicitacaoLiberacao = find<RequestKey, { despesasSolicitacaoLiberacao?: ExpenseGroup[] }>(
  path('solicitacoes/despesas'),
  listNamed('despesasSolicitacaoLiberacao'),
  inExpenses,
);
/** Empty or refused if the loan can't be insured. */
export const consultarSeguroPrestamistaSolicitacaoLiberacao = find<RequestKey, { seguroPrestamista?: LenderInsurance }>(
  path('solicitacoes/seguro'),
  (found) => found,
  inInsurance,
);
export const repactuarSeguroSolicitacaoLiberacao = ask<
  RequestKey & { origemAcaoSistema: boolean; acoesSelecionadas: Pick<AllowedInsuranceAction, 'codigoTipoAcao'>[] },
  Done
>(path('solicitacoes/seguro/repactuar'), { changes: true });

/** The holder of an account that will receive money. `findHolder` adds what the bank needn't repeat. */
export const consultarBeneficiarioCredito = ask<
  CreditedAccount & Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>,
  Beneficiary
>(path('beneficiarios/consultar'), { kinds: inBeneficiary });
/** The photo in Base64, for people who have given the bank one. */
export const consultarFotoBeneficiarioCredito = lasting(
  ask<Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>, { existeFoto: boolean; imagemBeneficiario?: string }>(
    path('beneficiarios/foto'),
  ),
);
