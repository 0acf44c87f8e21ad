/*
 * Finds out who owns a destination account, in one of two ways. With a tipoTransferencia, the
 * whole destination is sent to the operation for TED or DOC, whose failure reaches the caller.
 * Without one, branch and number are enough to look for a profile, and a failure just gives an
 * empty beneficiary.
 */
import { optional } from '@/core/query';
import { formatCnpj, formatCpf, formatDocument, isCnpj, onlyDigits } from '@/core/text';
import type { Beneficiary, Destination, Way } from '../draft';
import { type AccountHere, findBeneficiary, findProfile, type WireDestination } from '../operations';

/**
 * 2 for a company and 1 for a person. Whatever isn't recognized as a CNPJ counts as a person.
 */
const personOf = (document: string) => (isCnpj(document) ? 2 : 1);

export function wireDestination(destination: Destination): WireDestination {
  const { banco, agencia, conta, tipoConta, variacaoDestino, tipoTransferencia, finalidade } = destination;
  // Punctuation is removed for the bank. A blank document becomes undefined, and tipoPessoa then
  // stays undefined too instead of claiming a person.
  const cpfCnpj = onlyDigits(destination.cnpjCpf ?? '') || undefined;
  return {
    bancoDestino: banco.valor,
    agenciaDestino: agencia,
    contaDestino: conta,
    tipoConta,
    variacaoDestino,
    cpfCnpj,
    tipoPessoa: cpfCnpj ? personOf(cpfCnpj) : undefined,
    propriaContaDestino: Boolean(destination.sameOwnershipAccount),
    tipoTransferencia,
    finalidade,
  };
}

/** Name and photo of a customer of this bank. It never rejects, because a transfer is possible without them. */
export async function destinationProfile(account: Partial<AccountHere>): Promise<Beneficiary> {
  const { agenciaDestino, contaDestino } = account;
  // Without both numbers there is nothing to look up, so no request is made.
  if (!agenciaDestino || !contaDestino) return {};
  const found = await optional(findProfile({ ...account, agenciaDestino, contaDestino }));
  if (!found?.nomeClienteDestino) return {};
  return { nomeFavorecido: found.nomeClienteDestino, fotoClienteDestino: found.fotoClienteDestino };
}

async function getDocTedData(destination: Destination, way: Way): Promise<Beneficiary | null> {
  const asked = wireDestination(destination);
  const { parametros = [] } = await findBeneficiary[way](asked);
  const findParameter = (name: string) => parametros.find(({ chave }) => chave === name)?.valor;
  const nomeFavorecido = findParameter('nomeFavorecido');
  // Without a name there is no beneficiary, even if a document was returned.
  if (!nomeFavorecido) return null;
  // The document may lack its leading zeros or have too many. Only the kind of holder tells how long it is.
  const person = Number(asked.propriaContaDestino ? findParameter('indicadorPessoa') : asked.tipoPessoa);
  // If the kind of holder is missing, Number gives NaN, which matches neither 1 nor 2, and the
  // general formatter decides.
  const write = person === 1 ? formatCpf : person === 2 ? formatCnpj : formatDocument;
  return { nomeFavorecido, cnpjCpf: write(findParameter('CPFCGC') ?? '') };
}

/** Asks the bank who owns the account. */
export function validateDestinationAccount(destination: Destination): Promise<Beneficiary | null> {
  const { tipoTransferencia, agencia, conta } = destination;
  if (tipoTransferencia) return getDocTedData(destination, tipoTransferencia);
  return destinationProfile({ agenciaDestino: agencia, contaDestino: conta });
}
