export * from './credential';
export type { EntradaValidacaoSenha6 } from './operations';
export { WithCardPassword } from './WithCardPassword';
