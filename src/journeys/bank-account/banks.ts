import { OWN_BANK } from '@/core/text';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** A bank as an option of a list, in the words of the bank's servers. */
export interface Bank {
  /** Its three digits. */
  valor: string;
  texto: string;
  codigoISPB: string;
}

const bank = (valor: string, texto: string, codigoISPB: string): Bank => ({ valor, texto, codigoISPB });

/** Most customers find theirs among these. */
export const mainBanks: OptionSection[] = [
  {
    titulo: 'Bancos mais utilizados',
    opcoes: [
      bank(OWN_BANK.code, OWN_BANK.name, OWN_BANK.ispb),
      bank('104', 'CAIXA ECONOMICA FEDERAL', '360305'),
      bank('341', 'ITAU UNIBANCO S.A.', '60701190'),
      bank('237', 'BANCO BRADESCO S.A.', '60746948'),
      bank('033', 'BANCO SANTANDER (BRASIL) S.A.', '90400888'),
    ],
  },
];

/** Lists may leave the ISPB empty, of this bank and of others: transfers go by the three digits alone. */
export const isOwnBank = ({ codigoISPB, valor }: Bank) => OWN_BANK.is(codigoISPB || valor);

/** Numbers of an account at this bank are written in another way than elsewhere, so they can't be meant for another bank too. */
export const losesNumbers = (former: Bank | undefined, next: Bank) =>
  former?.valor !== next.valor && [former, next].some((each) => each && isOwnBank(each));
