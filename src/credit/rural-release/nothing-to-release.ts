/** The texts for `Message` if there is no credit to release. */
export const nothingToRelease = {
  iconName: 'agro',
  title: 'Nenhum crédito para liberar agora',
  text: 'Quando houver uma parcela disponível nos seus contratos, ela aparecerá aqui.',
};
