/*
 * Lists, adds and edits the customer's phones and e-mails at the insurer on behalf of the quote.
 * Each record becomes a contact that keeps the record as its item, because an edit has to name the
 * previous value and the final order sends the chosen one. Adding and editing wait for the insurer
 * first, so a refused change throws and returns no contact.
 */
import { formatPhone, isYes, splitPhone } from '@/core/text';
import type { Contact } from '../quote/contacts/contacts';
import type { QuoteProduct } from '../quote/quote';
import {
  alterarEmailCliente,
  alterarTelefoneCliente,
  cadastrarEmailCliente,
  cadastrarTelefoneCliente,
  emailCliente,
  telefoneCliente,
} from './operations';
import type { ItemsDraft } from './product';
import type { ItemsEmail, ItemsPhone } from './records';

/**
 * The joined digits serve as the id: 11 and 900000666 give '11900000666'. Editing a number
 * therefore also changes its id.
 */
const phoneEntry = (item: ItemsPhone): Contact => {
  const digits = `${item.numeroDiscagemDiretaDistancia}${item.numeroTelefone}`;
  return { id: digits, label: formatPhone(digits), isPreferred: isYes(item.indicadorTelefonePreferencial), item };
};

const emailEntry = (item: ItemsEmail): Contact => ({
  id: item.textoEmail,
  label: item.textoEmail,
  isPreferred: isYes(item.indicadorEmailPreferencial),
  item,
});

/**
 * Turns typed text back into the two numbers of the insurer's record, the opposite of phoneEntry.
 */
function readPhone(typed: string): ItemsPhone {
  const { ddd, phoneNumber } = splitPhone(typed);
  return { numeroDiscagemDiretaDistancia: Number(ddd), numeroTelefone: Number(phoneNumber) };
}

export const itemsContacts: QuoteProduct<ItemsDraft>['contacts'] = {
  phone: {
    screen: 'PersonalItemsPhonesScreen',
    async list() {
      const asked = { numeroDiscagemDiretaDistanciaContinuidade: 0, numeroTelefoneContinuidade: 0 };
      const { quantidadeRegistroLista, listaTelefone = [] } = await telefoneCliente(asked);
      // A count of 0 means no phones, whatever the list holds; a list left out of the answer is
      // read as empty.
      return quantidadeRegistroLista === 0 ? [] : listaTelefone.map(phoneEntry);
    },
    async add({ phone }) {
      const added = readPhone(phone);
      await cadastrarTelefoneCliente(added);
      return phoneEntry(added);
    },
    // The new number goes at the top level, and the complete old record goes with it as
    // telefoneAnterior.
    async edit({ item }, { phone }) {
      const changed = readPhone(phone);
      await alterarTelefoneCliente({ ...changed, telefoneAnterior: item });
      return phoneEntry(changed);
    },
  },
  email: {
    screen: 'PersonalItemsEmailsScreen',
    async list() {
      const asked = { codigoCpfOperador: 0, codigoContexto: 0, codigoOrigem: 0, timestampAtualizacaoConsultar: '' };
      const { quantidadeRegistro, listaEmail = [] } = await emailCliente(asked);
      return quantidadeRegistro === 0 ? [] : listaEmail.map(emailEntry);
    },
    async add({ email }) {
      // The trimmed text is both sent and returned, so the contact shown matches the one saved.
      const textoEmail = email.trim();
      await cadastrarEmailCliente({
        codigoCpfOperador: 0,
        codigoDependenciaOperador: 0,
        codigoOrigemCadastramento: 105,
        quantidadeRegistroEmail: 1,
        quantidadeRegistroPermissao: 1,
        codigoSequencial: 0,
        indicadorEmailPreferencial: 'S',
        textoEmail,
        codigoPermissao: 1,
        indicadorPermissaoAtiva: 'S',
      });
      return emailEntry({ textoEmail });
    },
    // Unlike for a phone, only the text of the old address is sent, not its record.
    async edit({ item }, { email }) {
      const textoEmail = email.trim();
      await alterarEmailCliente({ textoEmail, textoEmailAnterior: item.textoEmail });
      return emailEntry({ textoEmail });
    },
  },
};
