/** How a question is answered. */
export enum ETypeAnswer {
  TEXT = 1,
  NUMBER,
  DATE,
  SINGLE_ANSWER,
  MULTIPLE_ANSWER,
  MONEY,
}

export interface ClaimQuestion {
  idPergunta: number;
  texto: string;
  /** An `ETypeAnswer`. There may be others. */
  tipo: number;
  opcoes?: { id: number; texto: string }[];
  opcional?: boolean;
}

/** A type of event, which belongs to one of the policy's covers. */
export interface ClaimEvent {
  idEvento: number;
  nmEvento: string;
  descricao?: string;
  /** The damage is to a harvest, which is measured by weight. */
  envolveSafra: boolean;
  perguntas?: ClaimQuestion[];
}

export const DocumentActionsEnum = {
  ACTION_NONE: 'action_none',
  ACTION_UPLOAD: 'action_upload',
  ACTION_DELETE: 'action_delete',
  ACTION_UPDATE: 'action_update',
} as const;
export type DocumentAction = (typeof DocumentActionsEnum)[keyof typeof DocumentActionsEnum];

export interface ClaimDocument {
  idDocumento: number;
  nmDocumento: string;
  obrigatorio?: boolean;
  /** The file that was sent, as the address of a picture or in Base64. */
  conteudo?: string;
}
