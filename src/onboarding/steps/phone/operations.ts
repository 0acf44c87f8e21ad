import { type Identity, opening } from '../../core/operations';

/** A mobile number, only digits. */
export interface Phone {
  ddd: string;
  phoneNumber: string;
}

interface OfTask {
  numeroProtocoloSolicitacaoConta?: number;
  numeroTarefaSolicitacaoConta: number;
}

export const sendSmsCode = opening.post<
  OfTask & {
    codigoCliente?: number;
    tipoEquipamento: number;
    numeroDDDCelular: string;
    numeroCelular: string;
    codigoTipoSolicitacaoConta: number;
    numeroCpfSecretariaReceitaFederal?: string;
  }
>('v1/telefone/enviar-sms', { changes: true });

export const resendSmsCode = opening.post<
  Identity & { codigoTipoEquipamento: number; codigoDdd: string; numeroTelefone: string }
>('v1/telefone/reenviar-sms', { changes: true });
export const validateSmsCode = opening.post<
  Identity & {
    codigoTipoEquipamento: number;
    agencia?: number;
    conta?: number;
    titularidade: 0;
    codigoLiberacao: string;
  }
>('v1/telefone/validar-sms', { changes: true });

export const saveWhatsappOptIn = opening.post<{ numeroProtocoloSolicitacaoConta?: number; ddd: string; cellPhone: string }>(
  'v1/whatsapp/opt-in',
  { changes: true },
);

export const registerEmail = opening.post<{
  codigoTipoSolicitacaoConta: number;
  numeroCpfSRF?: string;
  numeroProtocoloAberturaConta?: number;
  numeroTarefaAberturaConta: number;
  codigoCliente?: number;
  textoEmail: string;
}>('v1/email/cadastrar', { changes: 'draft' });

type PhoneList = { telefones?: { numeroCelular: string }[] };
const numbers = { read: ({ telefones = [] }: PhoneList) => telefones.map(({ numeroCelular }) => numeroCelular) };

/** The numbers on file: for a person, for a young customer, and for a company with its representative. */
export const listCellphones = opening.post<{ numeroProtocoloSolicitacaoConta?: number }, string[], PhoneList>(
  'v1/telefone/listar-celulares',
  numbers,
);
export const listDevicePhones = opening.post<
  { codigoTipoEquipamento: 14; numeroProtocoloSolicitacaoConta?: number; codigoTipoSolicitacaoConta: number },
  string[],
  PhoneList
>('v1/telefone/listar-dispositivo', numbers);
export const listHardware = opening.post<{ codigoTipoEquipamento: 14; mci?: number; codigoMciPj?: number }, string[], PhoneList>(
  'v1/telefone/listar-equipamentos',
  numbers,
);

export const attachDevice = opening.post<
  { tipoEquipamento: number } & (
    | { codigoTarefa: number; numeroProtocoloSolicitacao?: number }
    | { mci?: number; mciEmpresa?: number }
    | { numeroProtocoloProduto?: number }
  )
>('v1/telefone/vincular', { changes: 'draft' });

type TypedPhone = OfTask & { numeroDiscagemDiretaDistanciaCelula: string; numeroCelula: string };
export const registerPhone = opening.post<TypedPhone>('v1/telefone/cadastrar', { changes: 'draft' });
export const attachPhoneToProtocol = opening.post<TypedPhone>('v1/telefone/vincular-protocolo', { changes: 'draft' });

/** The bank may have replaced digits with asterisks. */
export interface ListedPhone {
  numeroDiscagemDiretaDistancia: number | string;
  numeroTelefone: number | string;
}
/** Undefined if the bank has left out a part of the number, because nothing can be sent there. */
export const phoneOf = ({ numeroDiscagemDiretaDistancia: ddd, numeroTelefone: number }: ListedPhone): Phone | undefined =>
  ddd && number ? { ddd: String(ddd), phoneNumber: String(number) } : undefined;

export interface Holder extends ListedPhone {
  numeroSequencialTitularidade: number;
}
export const holdersOperation = (row = {}) =>
  opening.post<{ numeroProtocoloSolicitacaoConta?: number }, Phone | undefined, { listaOcorrencia?: Holder[] }>(
    'v1/titular/listar',
    {
      ...row,
      read({ listaOcorrencia }) {
        const first = listaOcorrencia?.find(({ numeroSequencialTitularidade }) => numeroSequencialTitularidade === 1);
        return first && phoneOf(first);
      },
    },
  );
/** The first holder's phone number. */
export const findHolderPhone = holdersOperation();

export const CHANNEL = { SMS: 1, WHATSAPP: 2 };
export const sendActivationLink = opening.post<{
  codigoTitular: 0;
  numeroTelefone: string;
  numeroDiscagemDiretaDistancia: string;
  codigoTipoEquipamento: number;
  numeroDiscagemDiretaInternacional: number;
  codigoCanal: number;
  codigoFornecedorTelecomunicacao: 0;
  numeroProtocoloProduto?: number;
}>('v1/telefone/enviar-link', { changes: true });
export const findActivation = opening.post<{ numeroProtocoloProduto?: number }, { indicadorAtivacao: 'S' | 'N' }>(
  'v1/telefone/consultar-link',
);
export const releaseCode = opening.post<{
  codigoInterface: number;
  codigoProtocolo: number;
  codigoProtocoloOnboarding?: number;
  codigoTipoEquipamentoAnterior: number;
  codigoTipoEquipamentoAtual: number;
  codigoTipoPessoa: number;
}>('v1/telefone/liberar', { changes: 'draft' });

export const findRepresentativeData = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoCliente?: number },
  { numeroDiscagemDiretaDistanciaCliente?: string; numeroTelefoneCliente?: string; textoEmailCliente?: string }
>('v1/representante/contatos');
