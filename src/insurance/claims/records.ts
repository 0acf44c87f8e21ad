/** How a question about a claim is answered. */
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
  tipo: ETypeAnswer;
  opcoes?: { id: number; texto: string }[];
  opcional?: boolean;
}

/** What can have happened: each event calls on one of the policy's coverages. */
export interface ClaimEvent {
  idEvento: number;
  nmEvento: string;
  descricao?: string;
  /** Something was damaged, which the insurer inspects. */
  envolveBem?: boolean;
  /** The damaged goods are counted by weight. */
  envolveSafra?: boolean;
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
  /** What was sent, as a picture's address or in Base64. */
  conteudo?: string;
}
