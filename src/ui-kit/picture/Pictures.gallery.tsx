/*
 * Shows the picture components with sample data for the gallery. The samples share one drawing
 * that is built in memory. The second `KovImage` asks for a host under `.invalid`, a domain
 * reserved for names that don't exist, so what it shows is its placeholder.
 */
import { Sample } from '@/design-system/gallery';
import { KovBankLogo, KovGridImage, KovImage } from '.';

const drawing = (colour: string) =>
  btoa(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 100"><rect width="160" height="100" fill="${colour}"/><circle cx="110" cy="40" r="22" fill="#FFB938"/></svg>`,
  );
const beach = { uri: `data:image/svg+xml;base64,${drawing('#9FC4C9')}` };
/**
 * Has the proportions of the drawing, 160 : 100 = 120 : 75 = 1.6, so nothing is cut off or
 * distorted.
 */
const side = { width: 120, height: 75, borderRadius: 14 };

export default () => (
  <>
    <Sample title="KovImage" row>
      <KovImage source={beach} style={side} accessibilityLabel="Praia" />
      <KovImage source={{ uri: 'https://nada.invalid/x.png' }} placeholder={beach} style={side} />
    </Sample>
    <Sample title="KovBankLogo" row>
      {['999', '237', '104', '341', '033', '745', '748', '756', '041'].map((code) => (
        <KovBankLogo key={code} code={code} />
      ))}
    </Sample>
    <Sample title="KovGridImage" row>
      {Object.values(KovGridImage.SUPPORTED_PRESETS).map((preset) => (
        <KovGridImage
          key={preset}
          preset={preset}
          image={beach}
          itemWidth={136}
          tag={preset === 'default' ? 'Novo' : undefined}
          title="Seguro viagem para toda a família"
          description="Cobertura em mais de 150 países, com atendimento em português a qualquer hora do dia ou da noite"
        />
      ))}
    </Sample>
  </>
);
