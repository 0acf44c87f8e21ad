/*
 * Holds the texts for the terms and for the customer's details, as pairs with Portuguese first and
 * English second. Components read them by key through useRotulos, so renaming a key means changing
 * its readers too.
 */
import type { Labels } from '../labels/own';

/**
 * The order within a pair decides the language. Checking with satisfies, rather than a type
 * annotation, keeps the exact keys known to TypeScript while the shape is still verified.
 */
export const termLabels = {
  termosDeAcordo: ['Termos de acordo', 'Terms of agreement'],
  termoPendente: ['Leia e aceite para continuar usando todos os serviços', 'Read and accept it to keep using all services'],
  termoAceito: ['Aceito', 'Accepted'],
  termoParaLer: ['Para ler e aceitar', 'To read and accept'],
  semTermos: ['Nenhum termo para você', 'No terms for you'],
  lerTermo: ['Ler o termo', 'Read the term'],
  lerTermoTexto: ['Abra o documento antes de aceitar.', 'Open the document before you accept.'],
  aceitarTermo: ['Li e aceito', 'I have read and accept it'],
  termoAceitoTexto: ['Seu aceite foi registrado.', 'Your acceptance has been registered.'],
  meusDados: ['Meus dados', 'My details'],
  nome: ['Nome', 'Name'],
  email: ['E-mail', 'E-mail'],
  telefone: ['Telefone', 'Phone'],
  endereco: ['Endereço', 'Address'],
  mudarDados: ['Para mudar um dado, fale com a sua agência.', 'To change a detail, talk to your branch.'],
} satisfies Labels;
