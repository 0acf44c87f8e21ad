import { KovUser } from '@/core/user';
import type { Cancellation, PhoneNumber } from './operations';

/** For companies, the contract belongs to the current account. */
export const cancellationOf = ({ DDD, number }: PhoneNumber): Cancellation => ({
  nomePrograma: 'TRIBUTO1',
  codigoDiscagemDiretaDistanciaTelefone: DDD,
  numeroLinhaTelefone: number,
  codigoServico: 1,
  codigoIdentificacaoCanalAtendimento: '20',
  numeroTitular: KovUser.numbers.holder,
  codigoTipoPessoa: KovUser.isPJ() ? 'J' : 'F',
  codigoEstadoContrato: 106,
});
