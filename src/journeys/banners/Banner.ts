export interface Banner {
  id: string;
  /** A navigation record as JSON text. */
  link: string;
  /** The picture's address. */
  imagem: string;
  textoAlternativo: string;
  /** "DD/MM/YYYY". A changed date makes the phone download the picture again. */
  dataValidade?: string;
  // Names for the analytics of companies.
  categoria?: string;
  acao?: string;
  evento?: string;
}
