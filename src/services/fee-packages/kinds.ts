import { KovUser } from '@/core/user';
import { benefitBaskets, servicePackages } from './operations';

// Packages for persons and for companies are the same thing, but the texts and the operations differ.

const person = {
  bank: servicePackages,
  /** The code of the free package. */
  free: 0,
  title: 'Pacote de Serviços',
  scheduled: 'Pacote Agendado',
  change: 'Trocar de pacote',
  cancel: 'Cancelar pacote',
  all: 'Ver todos os pacotes',
  offer: 'Veja os melhores pacotes que selecionamos de acordo com o seu perfil e suas operações mensais.',
  confirm: 'Confirma a contratação do seu novo pacote?',
  joined: 'Pacote contratado',
  term: 'Veja o termo de Contratação',
  cancelCurrent: {
    title: 'Tem certeza que deseja cancelar o pacote de serviço?',
    text: 'Com o cancelamento do pacote, a partir do próximo mês, você terá o pacote de serviços essenciais gratuito.',
    done: 'Pacote cancelado',
  },
  cancelScheduled: {
    title: 'Tem certeza que deseja cancelar o agendamento do novo pacote?',
    text: 'Com o cancelamento do agendamento, o pacote atual continuará vigente por tempo indeterminado.',
    done: 'Agendamento cancelado',
  },
};

export type Kind = Omit<typeof person, 'bank'> & { bank: typeof servicePackages | typeof benefitBaskets };

const company: Kind = {
  bank: benefitBaskets,
  free: 1000,
  title: 'Cesta de Benefícios',
  scheduled: 'Cesta Agendada',
  change: 'Trocar de cesta',
  cancel: 'Cancelar cesta',
  all: 'Ver todas as cestas',
  offer: 'Veja as melhores cestas que selecionamos de acordo com o seu perfil e suas operações mensais.',
  confirm: 'Confirma a contratação da nova Cesta de Benefícios?',
  joined: 'Cesta contratada',
  term: 'Veja o termo de contratação',
  cancelCurrent: {
    title: 'Tem certeza que deseja cancelar a cesta de benefícios?',
    text: 'Com o cancelamento da cesta, a partir do próximo mês, cada serviço é cobrado quando a empresa usa.',
    done: 'Cesta cancelada',
  },
  cancelScheduled: {
    title: 'Tem certeza que deseja cancelar o agendamento da nova cesta?',
    text: 'Com o cancelamento do agendamento, a cesta atual continuará vigente por tempo indeterminado.',
    done: 'Agendamento cancelado',
  },
};

export const ownKind = (): Kind => (KovUser.isPJ() ? company : person);
