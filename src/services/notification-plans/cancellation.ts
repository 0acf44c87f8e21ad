import { KovUser } from '@/core/user';
import type { Cancellation, PhoneNumber } from './operations';

/** A company's contract stands on the account that its login works on. */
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
