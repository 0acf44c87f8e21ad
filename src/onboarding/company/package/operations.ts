import { opening } from '../../core/operations';

export interface ServicePackage {
  codigoPackage: number;
  nomePackage: string;
  valorMensalidadePackage: number;
  includedBenefitList?: string[];
}

export const loadPackageList = opening.post<
  { agencia: string | number; conta: string | number },
  ServicePackage[],
  { listaPackage?: ServicePackage[] }
>('v1/pacote/listar', { read: ({ listaPackage = [] }) => listaPackage });

/** What the package's benefits are worth. */
export const calculateBenefit = opening.post<
  { codigoPackageServico: number; numeroProximoPosicaoOcorrenciaPesquisa: 0 },
  { valorFranquiaTotalLiquido: number }
>('v1/pacote/beneficios');

/** A second choice replaces the first. */
export const includeBenefits = opening.post<{
  numeroProtocoloSolicitacaoConta?: number;
  codigoCliente?: number;
  codigoPackage: number;
  diaDebito: number;
}>('v1/pacote/incluir', { changes: true });

export const NO_PACKAGE = { codigoPackage: 1000, diaDebito: 5 };
