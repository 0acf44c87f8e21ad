import { KovError } from '@/core/errors';
import { FAILURE } from '../requests';
import { type ConsultedNote, consultarCPR, type ListedNote, listarCPRCliente, type NoteKey, type NoteTerms } from './operations';

/** The customer's notes are listed by the limit under which they were issued. */
type OfLimit = Pick<NoteTerms, 'numeroLimiteOperacionalCliente'>;
export type NoteAddress = NoteKey & OfLimit;
export type RuralNote = ListedNote & Partial<ConsultedNote> & OfLimit;

export const notesOfLimit = ({ numeroLimiteOperacionalCliente = 0 }: Partial<OfLimit>) =>
  listarCPRCliente({ numeroLimiteOperacionalCliente });

export const findListed = async (address: NoteAddress) =>
  (await notesOfLimit(address)).find((each) => each.codigoContratoOperacao === address.codigoContratoOperacao);

/** The state, the product and the amount are in the list, the dates and instalments, if there are any, in the note itself. */
export async function findNote(address: NoteAddress): Promise<RuralNote> {
  const { codigoContratoOperacao } = address;
  const [listed, consulted] = await Promise.all([findListed(address), consultarCPR({ codigoContratoOperacao })]);
  if (!listed) throw new KovError(FAILURE);
  return { ...listed, ...consulted, ...address };
}
