import { gateway } from '@/core/request';

/** The data that the securities regulator requires from every investor. They have to be confirmed regularly. */
export interface Declaration {
  textoOcupacao: string;
  /** In reais. For companies, this is the revenue. */
  valorRendaMensal: number;
  valorPatrimonio: number;
  /** Only for persons. `identificador` is the employer's CPF or CNPJ, if the type needs one. */
  empregador?: { tipo: string; identificador?: string };
  indicadorPessoaExpostaPoliticamente: 'S' | 'N';
}

const mci = gateway('mci');

export const validateICVMRequest = mci.get<void, { indicadorCadastroAtualizado: string }>('v1/icvm/validar-cadastro', {
  empty: 'Não foi possível verificar seu cadastro.',
});
export const findDeclaration = mci.get<void, Declaration>('v1/icvm/cadastro', {
  empty: 'Não foi possível consultar seu cadastro.',
});
export const saveDeclaration = mci.put<Declaration, { dataValidadeCadastro: string }>('v1/icvm/cadastro', { signed: true });
