import { readRecord } from '@/core/publisher';
import { type InboxMessage, textOf } from '../inbox/InboxMessage';

/** Types of messages with a special design, and their icons. */
export const TEMPLATES: Record<string, string> = {
  TRANSACAO: 'coins',
  VENCIMENTO: 'calendar-dollar',
  OFERTA: 'rewards-gift',
};

export interface TemplateParams {
  /** One of the types above. */
  template: string;
  /** "R$ 87,32" */
  valor?: string;
  detalhes: { label: string; value: string }[];
  /** Label of the button, which should say what happens. */
  botao?: string;
}

export const TemplateParamsDecoder = {
  /** Undefined if the message has no special design. */
  decode({ template = '', dadosTemplate }: InboxMessage): TemplateParams | undefined {
    if (!Object.hasOwn(TEMPLATES, template)) return undefined;
    const { valor, detalhes, botao } = readRecord(dadosTemplate) ?? {};
    const lines = Object.entries(typeof detalhes === 'object' ? { ...detalhes } : {}).flatMap(([label, given]) => {
      const value = textOf(given);
      return value ? { label, value } : [];
    });
    return { template, valor: textOf(valor) || undefined, detalhes: lines, botao: textOf(botao) || undefined };
  },
};
