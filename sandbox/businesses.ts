/** The businesses in the sample data that aren't customers. Every CNPJ has one name, whichever feature mentions it. */
export const businesses = {
  bags: { name: 'Embalagens Cerrado', document: '51830274000149' },
  charity: { name: 'Instituto Mãos Dadas', document: '19131243000197' },
  clinic: { name: 'Clínica Sorriso Claro', document: '73051496000104' },
  college: { name: 'Colégio Monte Claro', document: '52941836000194' },
  gym: { name: 'Academia Corpo Leve', document: '84162507000131' },
  /** The bank itself, as an employer and as a lender. */
  kovara: { name: 'Kovara S.A.', document: '00998877000113' },
  market: { name: 'MERCADO DA PRAÇA LTDA', document: '40721986000103' },
  mill: { name: 'Moinho Serra Alta', document: '95273618000131' },
  ovens: { name: 'Fornos Brasa Viva', document: '16384729000149' },
  packaging: { name: 'Embalagens Papel Bom', document: '60316817000103' },
  pensionFund: { name: 'RODUDOZ PREVIDÊNCIA S.A.', document: '27495830000193' },
  school: { name: 'Escola Horizonte Azul', document: '27865757000102' },
  solarEnergy: { name: 'CASA DO SOL COMÉRCIO LTDA', document: '45723174000110' },
  studio: { name: 'Estúdio Ipê Arquitetura', document: '38715094000158' },
  // Companies that process the bakery's card sales.
  balcao: { name: 'Balcão Pagamentos', document: '30774126000184' },
  ternio: { name: 'Ternio', document: '48215903000116' },
};

export const findBusiness = (document: string) => Object.values(businesses).find((each) => each.document === document);
