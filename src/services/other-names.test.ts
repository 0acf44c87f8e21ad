/*
 * Checks that operations from several services still read the same when the bank gives fields
 * other names. Each row pairs an operation with its renamed fields, and readRenamed makes the call
 * and the comparison in the sandbox.
 */
import { test } from 'vitest';
import { prepareBank, readRenamed, sandbox } from '@/journeys/testing';
import { findCategories } from './marketplace/shared/operations';
import { findBrands, findOffers, findOperators } from './offers/operations';
import { affiliatesCustomer, ListarCampanhas, ListarTodasAsLojas } from './rewards/affiliates/operations';
import { findConversion } from './rewards/conversion/operations';
import { getSeasonsGroup } from './rewards/missions-game/operations';
import { listTerminals } from './rewards/terminal-sales/operations';
import { findRefund } from './tax-refund/operations';

prepareBank();

// The key is the name used so far and the value is the other one, as in listaOferta and lojas. The
// cast gives operations of different types one common type, so that they fit in one table.
test.each([
  [findCategories, { listaCategoria: 'categorias', codigoCategoria: 'codigo', textoNomeCategoria: 'nome' }],
  [findBrands, { listaMarca: 'marcas' }],
  [findOffers, { listaOferta: 'ofertas' }],
  [findOperators, { listaOperadora: 'operadoras', codigo: 'codigoOperadora', nome: 'nomeOperadora' }],
  [ListarCampanhas, { listaCampanha: 'campanhas' }],
  [ListarTodasAsLojas, { listaOferta: 'lojas', nome: 'nomeLoja', imagem: 'textoImagem' }],
  [findConversion, { listaProduto: 'produtos', nomeProduto: 'nome' }],
  [getSeasonsGroup, { listaGrupo: 'grupos' }],
  [listTerminals, { listaMaquina: 'maquinas', codigoMaquina: 'codigo', nomeMaquina: 'nomeModelo', valorMaquina: 'valor' }],
  [findRefund, { restituicao: 'dadosRestituicao', valorRestituicao: 'valor' }],
] as [typeof findBrands, Record<string, string>][])(
  'the same is read if the bank has other names for it (%#)',
  async (operation, names) => {
    await sandbox.logIn('marina');
    // Must come after the login, since affiliatesCustomer reads the current user. The other
    // operations are called with an empty object.
    const asked: any = (operation as unknown) === ListarTodasAsLojas ? affiliatesCustomer() : {};
    await readRenamed(operation, () => operation(asked), names);
  },
);
