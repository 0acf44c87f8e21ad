import type { Rotulos } from '../labels/own';

export interface TypedPasswords {
  /** Missing if the customer has forgotten it. */
  senhaAntiga?: string;
  senhaNova: string;
  senhaNovaConfirmacao: string;
}

const LENGTH = 8;

/** The error messages by field. Empty if everything is correct. */
export function checkPasswords(typed: TypedPasswords, rotulos: Rotulos): Partial<TypedPasswords> {
  const { senhaAntiga, senhaNova, senhaNovaConfirmacao } = typed;
  if (senhaAntiga !== undefined && senhaAntiga.length !== LENGTH) return { senhaAntiga: rotulos.senhaOitoDigitos };
  if (senhaNova.length !== LENGTH) return { senhaNova: rotulos.senhaOitoDigitos };
  if (senhaNova === senhaAntiga) return { senhaNova: rotulos.senhaIgualAtual };
  return senhaNova === senhaNovaConfirmacao ? {} : { senhaNovaConfirmacao: rotulos.senhasDiferentes };
}
