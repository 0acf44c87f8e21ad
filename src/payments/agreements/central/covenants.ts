import { withCheckDigit } from '@/core/text';
import type { Detail } from '@/journeys/pages/Details';
import type { ActiveCovenants, Covenant } from '../operations';
import { namesOf, PRODUCTS, type Product } from '../products';

function card(title: string, covenant?: Covenant, services?: string): { title: string; details: Detail[] }[] {
  if (!covenant) return [];
  const facts = {
    Serviços: services,
    Convênio: covenant.numeroConvenio,
    Contrato: covenant.numeroContrato,
    Carteira: covenant.numeroCarteira,
    Variação: covenant.numeroVariacao,
    Agência: covenant.agencia && withCheckDigit(covenant.agencia),
    Conta: covenant.conta && withCheckDigit(covenant.conta),
  };
  return [{ title, details: Object.entries(facts).flatMap(([label, value]) => (value ? { label, value: String(value) } : [])) }];
}

/** One card per contract. All payment products share a single card. */
export function covenantCards(covenants: ActiveCovenants) {
  const payments: (Product | false)[] = [
    covenants.possuiPgtoSalarios && 'employeePayment',
    covenants.possuiPgtoDiversos && 'miscellaneousPayment',
    covenants.possuiPgtoNovos && 'newPayment',
  ];
  const names = namesOf(payments.filter((product): product is Product => Boolean(product)));
  return [
    ...card(PRODUCTS.bill.name, covenants.cobranca),
    // The bank may only tell that there is a contract.
    ...card('Pagamentos', covenants.pagamento ?? (names ? {} : undefined), names),
    ...card(PRODUCTS.deposit.name, covenants.depositoIdentificado),
  ];
}
