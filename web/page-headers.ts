/**
 * What the browser may load for the app. Whoever hosts it adds the bank's servers and its broker to `connect-src`, unless they have the
 * same address as the page.
 */
const policy = {
  'default-src': "'self'",
  // Codes are read with WebAssembly.
  'script-src': "'self' 'wasm-unsafe-eval'",
  'style-src': "'self' 'unsafe-inline'",
  // Pictures and videos come from many servers, and also from files that the customer has chosen.
  'img-src': "'self' https: data: blob:",
  'media-src': "'self' https: data: blob:",
  'font-src': "'self' data:",
  'connect-src': "'self' data: blob:",
  'frame-src': 'https:',
  'object-src': "'none'",
  'base-uri': "'none'",
  'form-action': "'none'",
  'frame-ancestors': "'none'",
};

/** A web server must send these with every file of the app. */
export const pageHeaders = {
  'Content-Security-Policy': Object.entries(policy)
    .map((rule) => rule.join(' '))
    .join('; '),
  'X-Content-Type-Options': 'nosniff',
  'Referrer-Policy': 'no-referrer',
};
