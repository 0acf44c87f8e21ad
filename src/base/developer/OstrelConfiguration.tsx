/*
 * Renders a form whose values go to openOstrel, which checks them before it opens a journey; each
 * formID is the name under which openOstrel reads the value, so both have to change together.
 */
import { KovInput } from '@/ui-kit/form/KovInput';
import { Configuration, ParametersInput } from './Configuration';
import { openOstrel } from './openOstrel';

export const OstrelConfiguration = () => (
  <Configuration
    title="Configurações para testes na plataforma Ostrel"
    info="Preencha o formulário abaixo com o nome do parceiro, do serviço e o nome do ponto de entrada (os padrões são: menu, container, widget, welcome)."
    actionName="ABRIR JORNADA"
    onSubmit={openOstrel}
  >
    <KovInput label="Nome do Parceiro" formID="partnerName" {...asTyped} />
    <KovInput label="Nome do Serviço" formID="serviceName" {...asTyped} />
    <KovInput label="Entry point" formID="entryPoint" {...asTyped} />
    <ParametersInput formID="requestParams" />
  </Configuration>
);

/**
 * Read only when the component renders, after the whole module has been evaluated, so this const
 * may stand below its use.
 */
const asTyped = { type: 'no-mask', autoCorrect: false, autoCapitalize: 'none' } as const;
