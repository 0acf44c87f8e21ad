import { OWN_BANK } from '@/core/text';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** A bank as an option in a list, with the names that the servers use. */
export interface Bank {
  /** The bank's code, with three digits. */
  valor: string;
  texto: string;
  codigoISPB: string;
}

const bank = (valor: string, texto: string, codigoISPB: string): Bank => ({ valor, texto, codigoISPB });

const ownBank = bank(OWN_BANK.code, OWN_BANK.name, OWN_BANK.ispb);

/** The banks of most customers. */
export const mainBanks: OptionSection[] = [
  {
    titulo: 'Bancos mais utilizados',
    opcoes: [
      ownBank,
      bank('104', 'CAIXA ECONOMICA FEDERAL', '360305'),
      bank('341', 'ITAU UNIBANCO S.A.', '60701190'),
      bank('237', 'BANCO BRADESCO S.A.', '60746948'),
      bank('033', 'BANCO SANTANDER (BRASIL) S.A.', '90400888'),
    ],
  },
];

/** The ISPB may be empty in some lists, even for this bank. So the three digits decide then. */
export const isOwnBank = ({ codigoISPB, valor }: Bank) => OWN_BANK.is(codigoISPB || valor);

/** Only this bank's branches have a check digit: "1234-5". */
export const bankByBranch = (branch = '') => (branch.includes('-') ? ownBank : undefined);

/**
 * Account numbers at this bank have another format than elsewhere. So they are cleared when the customer changes between this
 * bank and another one.
 */
export const losesNumbers = (former: Bank | undefined, next: Bank) =>
  former?.valor !== next.valor && [former, next].some((each) => each && isOwnBank(each));
