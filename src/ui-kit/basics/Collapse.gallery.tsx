/*
 * Demonstrates the three components that show and hide content, and the different places where
 * their state lives. The collapse keeps its own state, whereas the accordion and the fade are
 * controlled, so small wrapper components hold their state here.
 */
import { useState } from 'react';
import { Sample } from '@/design-system/gallery';
import { KovAccordion } from './KovAccordion';
import { KovButton } from './KovButton';
import { KovCollapse, KovCollapseBody, KovCollapseHeader } from './KovCollapse';
import { KovFade } from './KovFade';
import { KovText } from './KovText';

const sections = [
  { title: 'Cobertura de roubo e furto', content: 'Vale para o celular e para os acessórios comprados com ele.' },
  { title: 'Assistência residencial', content: 'Chaveiro, eletricista e encanador 24 horas por dia.' },
];
const padding = { padding: 16 };
const white = { backgroundColor: '#FFFFFF' };

/**
 * Starts with the first section open. `KovAccordion` reports the complete new list, so `setOpen`
 * can take it directly: tapping the second section turns [0] into [0, 1], and tapping the first
 * one then leaves [1].
 */
function Accordion() {
  const [open, setOpen] = useState([0]);
  return (
    <KovAccordion
      style={white}
      sections={sections}
      activeSections={open}
      onChange={setOpen}
      renderHeader={({ title }) => (
        <KovText smallTitle style={padding}>
          {title}
        </KovText>
      )}
      renderContent={({ content }) => <KovText style={padding}>{content}</KovText>}
    />
  );
}

/**
 * `debounceTime={0}` survives the `??` in `KovButton`, so the default delay doesn't apply and the
 * fade can be reversed in quick succession.
 */
function Fade() {
  const [visible, setVisible] = useState(true);
  return (
    <>
      <KovButton secondary title="Mostrar ou esconder" debounceTime={0} onPress={() => setVisible(!visible)} />
      <KovFade visible={visible}>
        <KovText>Some e volta como estava.</KovText>
      </KovFade>
    </>
  );
}

/**
 * Both starting states of the collapse are rendered, because `isCollapsed` counts only at mounting
 * and one sample couldn't be switched from outside. The boolean is turned into a string to serve
 * as a distinct key.
 */
export default () => (
  <>
    <Sample title="KovCollapse">
      {[true, false].map((isCollapsed) => (
        <KovCollapse key={`${isCollapsed}`} isCollapsed={isCollapsed} style={white}>
          <KovCollapseHeader>
            <KovText smallTitle style={padding}>
              {sections[0].title}
            </KovText>
          </KovCollapseHeader>
          <KovCollapseBody style={padding}>
            <KovText>{sections[0].content}</KovText>
          </KovCollapseBody>
        </KovCollapse>
      ))}
    </Sample>
    <Sample title="KovAccordion">
      <Accordion />
    </Sample>
    <Sample title="KovFade">
      <Fade />
    </Sample>
  </>
);
