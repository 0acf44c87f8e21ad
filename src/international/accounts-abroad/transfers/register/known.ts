/*
 * Holds the sample data for transfers: saved beneficiaries, banks and countries. The register
 * looks up beneficiaries here to decide whether a transfer above its limit is allowed, and to fill
 * in the details of older account entries by name. If no name matches, it takes the beneficiary at
 * position 0 for an odd entry id and at position 2 for an even one, so changing the order of
 * `BENEFICIARIES` changes those transfers.
 */
import type { Beneficiary } from '../draft';
import type { BankAbroad } from '../operations';

/**
 * Type and currency are required here, although the bank's own list may lack them. The register
 * uses the type to find the fee and the currency to calculate the credit.
 */
type Known = Beneficiary & { codigoTipoTransferencia: 1 | 2 | 3; moedaTransferencia: string };

/** The sample customer's saved beneficiaries, with the currency that they receive. */
export const BENEFICIARIES: Known[] = [
  {
    codigoTipoTransferencia: 3,
    moedaTransferencia: 'BRL',
    nomeBeneficiario: 'Marina Duarte Alves',
    textoIdentificadorBanco: 'QZXWBRAAXXX',
    textoAgenciaBeneficiario: '1234-5',
    textoContaBeneficiario: '45678-9',
    textoSiglaPais: 'BR',
    nomePaisBeneficiario: 'BR',
  },
  {
    codigoTipoTransferencia: 2,
    moedaTransferencia: 'USD',
    nomeBeneficiario: 'Maple Street Homes',
    textoIdentificadorBanco: 'BYSHUS3N',
    textoContaBeneficiario: '4471902258',
    textoSiglaPais: 'US',
  },
  {
    codigoTipoTransferencia: 3,
    moedaTransferencia: 'EUR',
    nomeBeneficiario: 'Inês Cardoso Faria',
    textoIdentificadorBanco: 'CSTRPTPL',
    textoContaBeneficiario: 'PT50002700000001234567833',
    textoSiglaPais: 'PT',
  },
  {
    codigoTipoTransferencia: 1,
    moedaTransferencia: 'USD',
    nomeBeneficiario: 'Helena Prado Costa',
    textoIdentificadorBanco: 'NYK',
    textoContaBeneficiario: '41275-0',
    textoSiglaPais: 'US',
  },
];

/** These banks are fictional. */
export const BANKS: BankAbroad[] = [
  { nomeBanco: 'Bayshore Pelican Bank', codigoSwiftBanco: 'BYSHUS3N', codigoCamaraCompensacaoBanco: '067099001' },
  { nomeBanco: 'Redwood Heron Bank', codigoSwiftBanco: 'RDWTUS6S', codigoCamaraCompensacaoBanco: '121099002' },
  { nomeBanco: 'Lakefront Otter Bank', codigoSwiftBanco: 'LKFCUS4C', codigoCamaraCompensacaoBanco: '071099003' },
  { nomeBanco: 'Banco Gaivota de Lisboa', codigoSwiftBanco: 'CSTRPTPL' },
  { nomeBanco: 'Kingfisher Bank London', codigoSwiftBanco: 'THMGGB2L' },
  { nomeBanco: 'Kovara', codigoSwiftBanco: 'QZXWBRAAXXX' },
];

/**
 * Sorted by country code, which is not the alphabetical order of the names in either language:
 * "DE" comes after "CA", but Alemanha would come before Canadá.
 */
export const COUNTRIES: [siglaPais: string, portuguese: string, english: string][] = [
  ['BR', 'Brasil', 'Brazil'],
  ['CA', 'Canadá', 'Canada'],
  ['DE', 'Alemanha', 'Germany'],
  ['ES', 'Espanha', 'Spain'],
  ['FR', 'França', 'France'],
  ['GB', 'Reino Unido', 'United Kingdom'],
  ['IT', 'Itália', 'Italy'],
  ['PT', 'Portugal', 'Portugal'],
  ['US', 'Estados Unidos', 'United States'],
];
