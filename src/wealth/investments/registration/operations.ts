import { gateway } from '@/core/request';

/** What the securities regulator wants to know of every investor, and to have confirmed from time to time. */
export interface Declaration {
  textoOcupacao: string;
  /** In reais. Of a company: its revenue. */
  valorRendaMensal: number;
  valorPatrimonio: number;
  /** Only people have one. `identificador` is its CPF or CNPJ, where that type has one. */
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
