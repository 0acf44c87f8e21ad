import { ANY, type Answer, answer, type Bank, examine, type MenuEntry, refuse } from '@/sandbox';
import { includeRegisterLifeProof, listDocumentsLifeProof, requestProtocol, requestPublishFile } from './operations';

const ANALYSIS_SECONDS = 20;

interface Protocol {
  by: string;
  parent?: number;
  /** Number of bytes received. */
  size: number;
}

const protocols = (bank: Bank) => bank.records('life proof protocols', () => new Map<number, Protocol>());

function ownProtocol(bank: Bank, asker: string, number: number): Protocol {
  const protocol = protocols(bank).get(number);
  if (protocol?.by !== asker) throw refuse(404, 'Protocolo não encontrado', { providencia: 'Comece a prova de vida de novo.' });
  return protocol;
}

export const answers: Answer[] = [
  answer(
    requestProtocol,
    ({ body, bank, asker }) => {
      const parent = body.numeroProtocoloVinculador;
      if (parent) {
        ownProtocol(bank, asker.mci, parent);
        // Only the document becomes part of the customer's file at the bank.
        const dossier = body.codigoTipoDocumento === 10 ? 'S' : 'N';
        if (!body.nomeExtensao || body.indicadorEnvioDossie !== dossier) throw refuse(400, 'Requisição inválida');
      }
      const number = 880_100 + protocols(bank).size;
      protocols(bank).set(number, { by: asker.mci, parent, size: 0 });
      return {
        beanProvaDeVida: { numeroProtocoloVinculador: parent ?? number, numeroProtocoloVinculado: parent && number },
      };
    },
    { fields: { codigoIdentificacaoEntrega: 41000409, codigoCliente: ANY, codigoClienteExecutante: ANY } },
  ),
  answer(requestPublishFile, ({ body, bank, asker }) => {
    const protocol = ownProtocol(bank, asker.mci, body.numeroProtocoloIdentificadorDocumentoDigital);
    protocol.size = atob(body.numeroBinarioFrenteArquivo).length;
    if (!protocol.size) throw refuse(422, 'O arquivo chegou vazio');
    return { numeroTamanhoRecebido: protocol.size };
  }),
  answer(listDocumentsLifeProof, () => ({
    beanProvaDeVida: {
      listaTipoDocumento: [
        { codigoTipo: 1, textoTipo: 'Carteira de identidade (RG)' },
        { codigoTipo: 2, textoTipo: 'Carteira de motorista (CNH)' },
        { codigoTipo: 3, textoTipo: 'Carteira de registro profissional' },
      ],
    },
  })),
  answer(includeRegisterLifeProof, ({ body, bank, customer, asker }) => {
    const files = [body.numeroProtocoloFoto, body.numeroProtocoloMicrofilmagem, body.numeroProtocoloImagemDocumento];
    for (const number of files) {
      const { parent, size } = ownProtocol(bank, asker.mci, number);
      if (parent !== body.numeroProtocoloPai || size === 0) throw refuse(422, 'Falta um arquivo da prova de vida');
    }
    examine(bank, customer, ANALYSIS_SECONDS, () => ({
      titulo: 'Prova de vida aprovada',
      mensagem: 'O INSS já foi avisado, e seu benefício continua.',
      opens: { opr: 'ProfileMenu' },
    }));
    return { numeroRegistro: body.numeroProtocoloPai };
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Meu cadastro',
    place: 40,
    text: 'Prova de vida',
    screen: 'LifeProofSelfieScreen',
    description: 'Para quem recebe benefício do INSS',
  },
];
