interface QrCodeAccess {
  keyHMAC: string;
  qrcodeHash: string;
  senhaConta: string;
  chave: string;
  idDispositivo: string;
}

/** Reads the parameters for logging in on a computer by QR code. Returns either them or a list of what is missing. */
export function parseParamsPJ(params: any, idDispositivo: string): { err: string[] } | { ok: QrCodeAccess } {
  if (!params || typeof params !== 'object') return { err: ["params can't be undefined"] };
  const { signedToken, token, password, selectedAccount } = params;
  const chave = selectedAccount?.accountPJ?.enterpriseKey;
  const err = [
    typeof signedToken !== 'string' && 'signedToken must be a string',
    typeof token !== 'string' && 'token must be a string',
    typeof password !== 'string' && 'password must be a string',
    typeof chave !== 'string' && 'selectedAccount?.accountPJ?.enterpriseKey must exist and be a string',
  ].filter((message) => message !== false);
  return err.length ? { err } : { ok: { keyHMAC: signedToken, qrcodeHash: token, senhaConta: password, chave, idDispositivo } };
}
