/** Texts for the first and for later visits. */
export const getMainScreenText = (isFirst: boolean) =>
  isFirst
    ? {
        title: 'Personalize seus favoritos na página inicial do app Kov.',
        description: 'Escolha 5 opções que você deseja substituir e ordene conforme sua preferência.',
      }
    : {
        title: 'Como você gostaria de personalizar seus favoritos?',
        description: 'Escolha a opção que você deseja substituir e ordene conforme sua preferência.',
      };
