/*
 * Plays the partner's side of the toll tag in the sandbox. One record per customer holds the
 * contract: ordering fills it and charges the card, and from then on reading the contract succeeds
 * instead of being refused.
 */
import { shift } from '@/core/date/shift';
import { ANY, answer, type Customer, reais, refuse } from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { DONE } from '../store/sandbox';
import { getContractFlow, getTollContract, sendConfirmationOrder, type TollContract } from './operations';

const nomePlano = 'Pré-pago com desconto';
/**
 * In centavos: 5000 is charged to the card, and reais turns it into the 50 that the app receives.
 */
const FIRST_CREDIT = 5000;
const DAYS_TO_DELIVER = 5;

const heldBy = (customer: Customer) => customer.records<{ contract?: TollContract }>('toll tag', () => ({}));

export const answers = [
  answer(getContractFlow, () => ({
    nomePlano,
    textoDesconto: '5% em cada pedágio',
    valorRecarga: reais(FIRST_CREDIT),
    textoEnderecoEntrega: 'No seu endereço principal',
  })),
  answer(getTollContract, ({ customer }) => {
    const { contract } = heldBy(customer);
    // This refusal is what makes findTag go on to the offer.
    if (!contract) throw refuse(404, 'Você ainda não tem uma tag');
    return contract;
  }),
  answer(
    sendConfirmationOrder,
    ({ customer, user, bank, body: { placaVeiculo, entradaValidacaoSenha6 } }) => {
      // Checked first, so a wrong password neither charges the card nor creates a tag.
      checkCardPassword(user, entradaValidacaoSenha6);
      const held = heldBy(customer);
      if (held.contract) throw refuse(422, 'Você já tem uma tag');
      const card = customer.cards.find(({ number }) => number === entradaValidacaoSenha6.numeroPlastico);
      if (!card) throw refuse(422, 'Cartão não encontrado');
      // The reference keeps it from being disputed while the tag has the credit.
      bank.charge({ card, amount: FIRST_CREDIT, description: 'Pedara recarga', reference: placaVeiculo });
      const contract = { nomePlano, textoSituacao: 'A caminho', placaVeiculo, valorSaldo: reais(FIRST_CREDIT) };
      held.contract = contract;
      // Changes the stored contract itself, so a reading after five days on the bank's clock finds
      // the tag active.
      bank.clock.at(shift(bank.clock.now(), DAYS_TO_DELIVER, 'd'), () => {
        contract.textoSituacao = 'Ativa';
      });
      return DONE.centralCartoesV2;
    },
    { fields: { placaVeiculo: ANY } },
  ),
];
