export interface Banner {
  id: string;
  /** What it leads to, as JSON text. */
  link: string;
  /** The picture's address. */
  imagem: string;
  textoAlternativo: string;
  /** "DD/MM/YYYY": the picture is kept on the phone under this day. */
  dataValidade?: string;
  // How the reports for companies name it.
  categoria?: string;
  acao?: string;
  evento?: string;
}
