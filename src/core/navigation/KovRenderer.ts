import { KovRNRenderer } from '@/core/shell';

/** Opens what only the phone's own renderer can show, by an action such as "tela/Pendencias/entrada". */
export const KovRenderer = {
  render(action: string, params?: object | null): void {
    KovRNRenderer.execute(action, params);
  },
};

const ACTION = /^(aparelho:menu\?acao=)?(tela\/|aparelho:)[\w/]+(\?\S*)?$/;

/** Records come from servers and messages too: only an action reaches the renderer. */
export const isAction = (text: string): boolean => ACTION.test(text);
