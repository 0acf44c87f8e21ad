// Questions before several messages are changed.

export const marking = (count: number) => ({
  title: count === 1 ? 'Marcar como lida?' : 'Marcar como lidas?',
  text:
    count === 1
      ? 'A mensagem selecionada será marcada como lida.'
      : `As ${count} mensagens selecionadas serão marcadas como lidas.`,
  yes: 'MARCAR',
  no: 'VOLTAR',
});

/**
 * Only the title carries the number: 1 gives 'Excluir mensagem?', 3 gives 'Excluir 3 mensagens?'.
 */
export const deletion = (count: number) => ({
  title: count === 1 ? 'Excluir mensagem?' : `Excluir ${count} mensagens?`,
  text: 'Esta ação não poderá ser desfeita.',
  yes: 'EXCLUIR',
  no: 'VOLTAR',
  critical: true,
});

/**
 * Needs no count, because its wording is the same for one marked message as for many.
 */
export const leaving = {
  title: 'Nenhuma ação foi feita, deseja voltar?',
  text: 'Ao voltar, todas as marcações serão desfeitas.',
  yes: 'SIM',
  no: 'CANCELAR',
  isNotDismissable: true,
};
