/*
 * Gallery samples of `Button` by kind, state, size, icon and length of label.
 */
import { Sample } from '../../gallery';
import { Button } from './Button';

/**
 * Used for the enabled and the disabled samples, so a kind added here appears in both. `as const`
 * keeps the exact names that the `kind` prop accepts.
 */
const kinds = ['primary', 'secondary', 'transparent', 'critical'] as const;

export default () => (
  <>
    <Sample title="Tipos">
      {kinds.map((kind) => (
        <Button key={kind} kind={kind} label="Enviar R$ 120,00" />
      ))}
    </Sample>
    <Sample title="Desativado">
      {kinds.map((kind) => (
        <Button key={kind} kind={kind} label="Continuar" disabled />
      ))}
    </Sample>
    <Sample title="Tamanhos" row>
      <Button size="small" label="Ver" />
      <Button label="Ver" />
      <Button size="large" label="Ver" />
    </Sample>
    <Sample title="Com ícone">
      <Button iconName="ui-share" label="Compartilhar comprovante" />
    </Sample>
    <Sample title="Texto longo">
      <Button label="Quero receber meu comprovante de pagamento por e-mail" />
    </Sample>
  </>
);
