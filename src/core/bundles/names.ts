/** Bundles that others open, by the names under which they ship. */
export const BUNDLES = {
  LOGIN: 'qel-react-native-login',
  PIX: 'qel-react-native-pix',
  INVESTIMENTO: 'qel-react-native-investimento',
  CAMBIO: 'qel-central-cambio-qelapp',
  PREVIDENCIA: 'qel-react-native-rodudoz',
  SEGUROS: 'qel-react-native-tervida',
  DENTAL: 'qel-kovdental-qelapp',
  EXTRATO: 'qel-extrato-qelapp',
  AGENDA: 'qel-acl-agenda-qelapp',
  CARTAO: 'qel-central-cartao-qelapp',
  CREDITO: 'qel-central-credito-pf-qelapp',
  IMOBILIARIO: 'qel-credito-imobiliario-qelapp',
  PAGAMENTO_FORNECEDOR: 'qel-consorcios-pagamento-fornecedor-qelapp',
  AGRO: 'qel-agronegocio-qelapp',
  LIBERACAO_RURAL: 'qel-liberacao-credito-rural-qelapp',
  GARANTIA: 'gst-vistoria-garantia-qelapp',
  CONTROLE_LOTE: 'qel-pgt-pagkov-controle-lote-qelapp',
  KOVCASH: 'qel-kovcash-qelapp',
  PERFIL_PF: 'qel-embarque-perfil-qelapp',
  CONTA_PF: 'qel-embarque-conta-pf-qelapp',
  POUPANCA_SOCIAL: 'qel-poupanca-social-qelapp',
  PORTAL_PJ: 'qel-onboarding-pj-portal-qelapp',
  MQTT: 'qel-mqtt-qelapp',
  EXTERIOR: 'qel-contas-exterior-qelapp',
  ATENDIMENTO: 'qel-atendimento-qelapp',
  SENHAS: 'qel-emissao-senha-atendimento-qelapp',
  SHOPPING: 'qel-shopping-qelapp',
  AFILIADOS: 'qel-afiliados-qelapp',
  MAQUININHA: 'qel-vip-comercializacao-ternio-qelapp',
  MARKETPLACE: 'ndp-e2e-qelapp',
};

/** The bundle with login and home. It is always at the bottom and never closes. */
export const BASE_BUNDLE = BUNDLES.LOGIN;

/** Opening one of these screens closes all other bundles. */
export const HOME_SCREENS = ['LoginContainer', 'HomeTabContainer'];
