import { isYes } from '@/core/text';
import { KovClientManager, wholeCpf } from '../../core/client';
import { refusalOf } from '../../core/refusalOf';
import { confirmCompanyType, findMeiOptions, type RegistrationOption, type Solicitation } from './operations';

export function createClient(solicitation: Solicitation): void {
  const [representative] = solicitation.listaCpfLista;
  KovClientManager.update({
    protocol: solicitation.numeroProtocoloSolicitacaoConta,
    imageProtocol: solicitation.numeroProtocoloSolicitacaoImagem,
    productCode: solicitation.codigoNaturezaJuridico,
    mciCompany: solicitation.codigoClientePessoaJuridicaTitular,
    holder: solicitation.indicadorTitularidade,
    mci: representative.codigoClienteLista,
    cpf: wholeCpf(representative.numeroCpfLista),
    name: representative.nomeClienteLista,
    productTitle: 'CONTA PJ DIGITAL',
  });
}

const COMPANY_TYPE = { MEI: 1, OTHER: 2 };

/** Without an option for a MEI, or without any, the company isn't one. */
export const companyTypeOf = (options: RegistrationOption[] = []) =>
  options.some((option) => isYes(option.indicadorEnquadramentoMicroempreendedorIndividual))
    ? COMPANY_TYPE.MEI
    : COMPANY_TYPE.OTHER;

/** Finds out if the company is an individual microentrepreneur (MEI), and records that on the request. */
export async function consultClientIsMei(): Promise<boolean> {
  const numeroProtocoloSolicitacaoConta = KovClientManager.getClient().protocol;
  const { listaSequencial } = await findMeiOptions({ numeroProtocoloSolicitacaoConta, numeroSequencialOpcao: 1 });
  const codigoTipoEmpresa = companyTypeOf(listaSequencial);
  // Whoever returns confirms it again, which the bank may refuse.
  await refusalOf(confirmCompanyType({ numeroProtocoloSolicitacaoConta, codigoTipoEmpresa }));
  return codigoTipoEmpresa === COMPANY_TYPE.MEI;
}
