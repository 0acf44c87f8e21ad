import { obterDadosClienteFlexcubeCPF, obterDadosClienteFlexcubeSSN, type Person } from '../operations';

/** Everything but "ssnNumber" searches by CPF. Whom the bank doesn't know is an empty record. */
export const findPerson = async (search: string, typeSearch?: string): Promise<Person> =>
  (await (typeSearch === 'ssnNumber'
    ? obterDadosClienteFlexcubeSSN({ ssn: search })
    : obterDadosClienteFlexcubeCPF({ cpf: search }))) ?? {};
