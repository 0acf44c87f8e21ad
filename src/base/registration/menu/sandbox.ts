/*
 * Answers the menu request in the sandbox and lists the registration's own places in the sandbox
 * menu.
 */
import { answer, type MenuEntry, refuse } from '@/sandbox';
import { menuRequest } from './operations';

export const answers = [
  answer(menuRequest, ({ customer }) => {
    // Only the modes PJ and AAI are refused; others get the same six entries.
    if (customer.mode === 'PJ' || customer.mode === 'AAI') throw refuse(422, 'O cadastro no aplicativo é para pessoas físicas');
    // The basic entries need no tela, because the app knows their screens by these exact names.
    return {
      listaMenu: [
        { valor: 'Dados Pessoais' },
        { valor: 'Telefones' },
        { valor: 'E-mails' },
        { valor: 'Endereços' },
        { valor: 'Prova de vida', tela: 'LifeProofSelfieScreen' },
        { valor: 'Minha privacidade', tela: 'MyPrivacyScreen' },
      ],
    };
  }),
];

export const menu: MenuEntry[] = [
  { group: 'Meu cadastro', place: 10, text: 'Meus dados', screen: 'ProfileMenu', description: 'Endereço, telefones e e-mail' },
  {
    group: 'Meu cadastro',
    place: 20,
    text: 'Atualizar cadastro',
    screen: 'RegistrationMenuScreen',
    description: 'O que vale conferir agora',
  },
];
