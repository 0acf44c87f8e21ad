/*
 * Checks how the platform's summary and success answers become templates, first with full answers
 * and then with almost empty ones. It calls both adapters directly on plain objects, so it needs
 * no server or rendering.
 */
import { expect, test } from 'vitest';
import { adaptSuccessTemplate, adaptSummaryTemplate } from './templates';

test('a summary ends with a declaration and a button to buy, a result with up to two buttons', () => {
  // Used both in the input and in the expectation, so the link has to keep the action it was sent
  // with.
  const acao = { tipo: 'download' };
  const summary = adaptSummaryTemplate({
    tela: { titulo: 'Resumo', cabecalho: { titulo: 'Confira' } },
    itens: [{ titulo: 'Plano', itens: [{ titulo: 'Roubo', tituloDireita: 'R$ 10,00' }] }],
    rodape: { tituloLinha1: 'Leia as', link: 'condições', acao },
    metadata: { versao: 2 },
  });
  expect(summary).toMatchObject({
    metadata: { versao: 2 },
    items: [{ type: 'section', title: 'Plano', items: [{ title: 'Roubo', rightTitle: 'R$ 10,00' }] }],
    screen: {
      footer: { terms: { before: 'Leia as', link: 'condições', action: acao }, buttons: [{ action: { tipo: 'submit' } }] },
    },
  });

  // The action is a plain text here, so the adapter has to build one from it, with `link` as its
  // `destino`.
  const tela = { cabecalho: { titulo: 'Pronto' }, segundoBotao: { titulo: 'Ver', acao: 'navigation', link: 'Lista' } };
  const { screen, items } = adaptSuccessTemplate({ tela, informacao: { titulo: 'Proposta', descricao: '7' } });
  expect(screen.footer.buttons).toMatchObject([{ title: 'Ver', action: { tipo: 'navigation', destino: 'Lista' } }]);
  expect(items).toMatchObject([{ title: 'Proposta', description: '7' }]);

  // Customers can also buy it, and read that they have, if the insurer describes nothing else than the plan.
  const { buttons, terms } = adaptSummaryTemplate({ itens: [{ titulo: 'Plano' }] }).screen.footer;
  // One list holds both, so that the missing terms can be compared together with the buttons.
  expect([buttons, terms]).toMatchObject([[{ action: { tipo: 'submit' } }], undefined]);
  expect(adaptSuccessTemplate({ metadata: { versao: 2 } }).metadata).toEqual({ versao: 2 });
});
