/** Crops can only be financed on land that the customer has mapped. */
export const NO_GLEBA =
  'Você não possui gleba cadastrada. Vá a loja de aplicativos (Play Store ou App Store), baixe o aplicativo Agrovista e cadastre a(s) gleba(s) que você irá utilizar em seu financiamento. Após o cadastramento da(s) gleba(s), volte ao agrix e dê continuidade ao acolhimento da sua proposta.';
