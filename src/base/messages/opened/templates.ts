import { type Message, textOf } from '../inbox/Message';
import { readRecord } from './readRecord';

/** The kinds of messages that have a look of their own, and their icons. */
export const TEMPLATES: Record<string, string> = {
  TRANSACAO: 'coins',
  VENCIMENTO: 'calendar-dollar',
  OFERTA: 'rewards-gift',
};

export interface TemplateParams {
  /** One of the kinds above. */
  template: string;
  /** "R$ 87,32" */
  valor?: string;
  detalhes: { label: string; value: string }[];
  /** Says what the customer can do next. */
  botao?: string;
}

export const TemplateParamsDecoder = {
  /** Gives nothing for a message without a look of its own. */
  decode({ template = '', dadosTemplate }: Message): TemplateParams | undefined {
    if (!Object.hasOwn(TEMPLATES, template)) return undefined;
    const { valor, detalhes, botao } = readRecord(dadosTemplate);
    const lines = Object.entries(typeof detalhes === 'object' ? { ...detalhes } : {}).flatMap(([label, given]) => {
      const value = textOf(given);
      return value ? { label, value } : [];
    });
    return { template, valor: textOf(valor) || undefined, detalhes: lines, botao: textOf(botao) || undefined };
  },
};
