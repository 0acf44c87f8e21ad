import { obterDadosClienteFlexcubeCPF, obterDadosClienteFlexcubeSSN, type Person } from '../operations';

/** Searches by CPF unless `typeSearch` is "ssnNumber". If nobody is found, the bank sends an empty record. */
export const findPerson = async (search: string, typeSearch?: string): Promise<Person> =>
  (await (typeSearch === 'ssnNumber'
    ? obterDadosClienteFlexcubeSSN({ ssn: search })
    : obterDadosClienteFlexcubeCPF({ cpf: search }))) ?? {};
