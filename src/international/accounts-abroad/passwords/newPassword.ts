import type { Rotulos } from '../labels/own';

export interface TypedPasswords {
  /** Absent for who has forgotten it. */
  senhaAntiga?: string;
  senhaNova: string;
  senhaNovaConfirmacao: string;
}

const LENGTH = 8;

/** What is wrong with each field. Nothing is when the record is empty. */
export function checkPasswords(typed: TypedPasswords, rotulos: Rotulos): Partial<TypedPasswords> {
  const { senhaAntiga, senhaNova, senhaNovaConfirmacao } = typed;
  if (senhaAntiga !== undefined && senhaAntiga.length !== LENGTH) return { senhaAntiga: rotulos.senhaOitoDigitos };
  if (senhaNova.length !== LENGTH) return { senhaNova: rotulos.senhaOitoDigitos };
  if (senhaNova === senhaAntiga) return { senhaNova: rotulos.senhaIgualAtual };
  return senhaNova === senhaNovaConfirmacao ? {} : { senhaNovaConfirmacao: rotulos.senhasDiferentes };
}
