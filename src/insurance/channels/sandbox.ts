const link = (scheme: string, address: string) => `${scheme}:${address.replaceAll(' ', '')}`;

const PHONE = '0800 000 0237';
const EMAIL = 'ola@tervida.example';

/** How customers reach the insurer. All screens take it from here, so that they name the same number and the same hours. */
export const INSURER = {
  phone: PHONE,
  hours: 'a qualquer hora, todos os dias',
  contacts: [
    { titulo: 'Central de atendimento', icone: 'ui-phone', subtitulo: PHONE, url: link('tel', PHONE) },
    { titulo: 'WhatsApp', icone: 'plt-whatsapp', subtitulo: '(61) 4000-0237', url: 'https://www.kovara.com.br/whatsapp' },
    { titulo: 'E-mail', icone: 'ui-mail', subtitulo: EMAIL, url: link('mailto', EMAIL) },
  ],
};
