import { KovRNRenderer } from '@/core/shell';

/** Opens screens that exist only in the phone's native renderer, by an action such as "tela/Pendencias/entrada". */
export const KovRenderer = {
  render(action: string, params?: object | null): void {
    KovRNRenderer.execute(action, params);
  },
};

const ACTION = /^(aparelho:menu\?acao=)?(tela\/|aparelho:)[\w/]+(\?\S*)?$/;

/** Records also come from servers and messages, so only texts that look like an action reach the renderer. */
export const isAction = (text: string): boolean => ACTION.test(text);
