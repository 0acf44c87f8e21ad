/** What a `Message` says where no credit can be released. */
export const nothingToRelease = {
  iconName: 'agro',
  title: 'Nenhum crédito para liberar agora',
  text: 'Quando houver uma parcela disponível nos seus contratos, ela aparecerá aqui.',
};
