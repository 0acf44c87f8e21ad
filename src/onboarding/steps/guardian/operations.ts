import { opening } from '../../core/operations';

export interface Dependent {
  nomeClienteDependente: string;
  numeroCpfDependente: string;
  codigoClienteDependente: number;
  numeroProtocoloDependente: number;
  codigoEstadoSolicitacaoDependente: number;
  /** "31.12.2026" */
  dataLimiteAberturaConta?: string;
}

/** `codigoEstadoSolicitacaoDependente` */
export const DEPENDENT_STATE = { WAITING: 0, AUTHORISED: 2, OPENED: 100 };

/** The dependents of the customer who is logged in. */
export const listDependents = opening.post<void, Dependent[], { listaDependente?: Dependent[] }>('v1/dependente/listar', {
  read: ({ listaDependente = [] }) => listaDependente,
});

/** `handcrash` contains the reason for a refusal, or is empty. `ocorrencia` means that only a branch can solve the problem. */
export const checkDependent = opening.post<
  { numeroCpf: string; codigoProduto: number },
  { handcrash: string; ocorrencia?: boolean }
>('v1/dependente/verificar');

type Consent = Omit<Dependent, 'nomeClienteDependente' | 'dataLimiteAberturaConta'> & { codigoSequencialEndereco?: number };
export const authorizeDependent = opening.post<Consent>('v1/dependente/autorizar', { signed: true, mayBeEmpty: true });

export const findConsent = opening.post<{ numeroProtocoloSolicitacaoConta?: number }, { indicadorAutorizacao: 'S' | 'N' }>(
  'v1/dependente/autorizacao',
);
