/*
 * Checks which addresses are offered for a delivery, which one is chosen at first, and how their
 * texts are written.
 */
import { expect, it } from 'vitest';
import { deliveriesOf, formatAddress, mainDelivery } from './delivery';

it('only offers complete addresses, and starts with the last main one', () => {
  const at = (codigoSequencialEndereco: number, codigoTipoEndereco: number) => ({
    codigoSequencialEndereco,
    codigoTipoEndereco,
    textoLogradouro: 'Rua A',
  });
  // Number 0 is dropped, as only positive numbers are real addresses. Both 1 and 2 are main
  // addresses, and the later one wins.
  const deliveries = deliveriesOf([at(0, 1), at(1, 1), at(2, 1), at(3, 2)]);
  expect(deliveries.map((each) => each.codigoSequencialEndereco)).toEqual([1, 2, 3]);
  expect(mainDelivery(deliveries)).toMatchObject({ codigoSequencialEndereco: 2, descricaoEndereco: 'Endereço principal' });
  expect(mainDelivery(deliveriesOf([at(3, 2)]))).toBeUndefined();
});

it("formats addresses in the usual way, but doesn't change the names of blocks", () => {
  const addresses = ['RUA DAS FLORES', 'rua das flores', 'SQS 116 Bloco B', undefined];
  expect(addresses.map(formatAddress)).toEqual(['Rua das Flores', 'Rua das Flores', 'SQS 116 Bloco B', '']);
});
