import { gateway } from '@/core/request';

/** The data that the securities regulator requires from every investor. They have to be confirmed regularly. */
export interface Declaration {
  textoOcupacao: string;
  /** In reais. For companies, this is the revenue. */
  valorRendaMensal: number;
  valorPatrimonio: number;
  /** Only for persons. `identificador` is the employer's CPF or CNPJ, or empty if the type needs none. */
  empregador?: { tipo: string; identificador: string };
  indicadorPessoaPoliticamenteExposta: 'S' | 'N';
}

const mci = gateway('mci');

/**
 * Whether the registration is in order. If the bank doesn't say so, it counts as being in order, because otherwise no update would
 * help the customer. The bank checks each order again.
 */
export const validateICVMRequest = mci.get<void, { isInOrder: boolean }, { indicadorCadastroAtualizado?: boolean }>(
  'v1/icvm/validar-cadastro',
  {
    read: ({ indicadorCadastroAtualizado: isInOrder = true }) => ({ isInOrder }),
  },
);
/** Empty for customers who have never declared anything. */
export const findDeclaration = mci.get<void, Partial<Declaration>>('v1/icvm/cadastro');
export const saveDeclaration = mci.put<Declaration, { dataValidadeCadastro?: string }>('v1/icvm/cadastro', {
  signed: true,
  mayBeEmpty: true,
});
