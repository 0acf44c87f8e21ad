import { needed } from '@/core/request';
import { readFlag } from '@/core/text';
import { unlessRefused } from '@/journeys/task/unlessRefused';
import { KovClientManager, wholeCpf } from '../../core/client';
import { confirmCompanyType, findMeiOptions, NO_REQUEST, type RegistrationOption, type Solicitation } from './operations';

export function createClient(solicitation: Solicitation): void {
  const representative = needed(solicitation.listaCpfLista?.[0], NO_REQUEST);
  const { numeroCpfLista, nomeClienteLista } = representative;
  KovClientManager.update({
    protocol: solicitation.numeroProtocoloSolicitacaoConta,
    imageProtocol: solicitation.numeroProtocoloSolicitacaoImagem,
    productCode: solicitation.codigoNaturezaJuridico,
    mciCompany: solicitation.codigoClientePessoaJuridicaTitular,
    holder: solicitation.indicadorTitularidade,
    mci: representative.codigoClienteLista,
    // The representative has typed it, so the bank needn't repeat it.
    cpf: numeroCpfLista ? wholeCpf(numeroCpfLista) : KovClientManager.getClient().cpf,
    name: nomeClienteLista,
    productTitle: 'CONTA PJ DIGITAL',
  });
}

const COMPANY_TYPE = { MEI: 1, OTHER: 2 };

/** Undefined if the bank has options, but doesn't say whether they are for a MEI. */
export function companyTypeOf(options: RegistrationOption[]) {
  const said = options.map((option) => readFlag(option.indicadorEnquadramentoMicroempreendedorIndividual));
  if (said.includes(true)) return COMPANY_TYPE.MEI;
  return options.length === 0 || said.includes(false) ? COMPANY_TYPE.OTHER : undefined;
}

/**
 * Finds out if the company is an individual microentrepreneur (MEI), and records that on the request. If the bank doesn't tell,
 * nothing is recorded.
 */
export async function consultClientIsMei(): Promise<boolean> {
  const numeroProtocoloSolicitacaoConta = KovClientManager.getClient().protocol;
  const asked = findMeiOptions({ numeroProtocoloSolicitacaoConta, numeroSequencialOpcao: 1 });
  const answer = await unlessRefused(asked, () => undefined);
  const codigoTipoEmpresa = answer?.listaSequencial && companyTypeOf(answer.listaSequencial);
  if (!codigoTipoEmpresa) return false;
  // Whoever returns confirms it again, which the bank may refuse.
  await unlessRefused(confirmCompanyType({ numeroProtocoloSolicitacaoConta, codigoTipoEmpresa }), () => undefined);
  return codigoTipoEmpresa === COMPANY_TYPE.MEI;
}
