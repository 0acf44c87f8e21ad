/*
 * Assigns an icon to the id of each shop and gift card brand, for `drawMotif` in pictures.ts to
 * draw in white on the brand's colour. An icon is plain data here, a list of element names with
 * their attributes, so it can be written as SVG text without rendering a component. The keys have
 * to match the ids in the catalogue. The record accepts any string as a key, so the compiler won't
 * point out that a new brand still needs its entry.
 */
import BedDouble from 'lucide/dist/esm/icons/bed-double.mjs';
import BookOpen from 'lucide/dist/esm/icons/book-open.mjs';
import Car from 'lucide/dist/esm/icons/car.mjs';
import Castle from 'lucide/dist/esm/icons/castle.mjs';
import Clapperboard from 'lucide/dist/esm/icons/clapperboard.mjs';
import Dumbbell from 'lucide/dist/esm/icons/dumbbell.mjs';
import Flower from 'lucide/dist/esm/icons/flower.mjs';
import Gamepad from 'lucide/dist/esm/icons/gamepad.mjs';
import Gamepad2 from 'lucide/dist/esm/icons/gamepad-2.mjs';
import Headphones from 'lucide/dist/esm/icons/headphones.mjs';
import Joystick from 'lucide/dist/esm/icons/joystick.mjs';
import Leaf from 'lucide/dist/esm/icons/leaf.mjs';
import Moon from 'lucide/dist/esm/icons/moon.mjs';
import PawPrint from 'lucide/dist/esm/icons/paw-print.mjs';
import PersonCycling from 'lucide/dist/esm/icons/person-cycling.mjs';
import Pill from 'lucide/dist/esm/icons/pill.mjs';
import Plug from 'lucide/dist/esm/icons/plug.mjs';
import Rocket from 'lucide/dist/esm/icons/rocket.mjs';
import Shirt from 'lucide/dist/esm/icons/shirt.mjs';
import Smartphone from 'lucide/dist/esm/icons/smartphone.mjs';
import Sofa from 'lucide/dist/esm/icons/sofa.mjs';
import Swords from 'lucide/dist/esm/icons/swords.mjs';
import ToyBrick from 'lucide/dist/esm/icons/toy-brick.mjs';
import Turtle from 'lucide/dist/esm/icons/turtle.mjs';
import Zap from 'lucide/dist/esm/icons/zap.mjs';

/** What a shop or brand sells, as an icon for its picture. */
export const motifs: Record<string, typeof Sofa> = {
  'casa-jatoba': Sofa,
  'tomada-e-cia': Plug,
  'livraria-mare-alta': BookOpen,
  'quintal-da-moda': Shirt,
  'varzea-esportes': Dumbbell,
  'bom-focinho': PawPrint,
  'farmacia-boa-hora': Pill,
  'pousadas-do-rio': BedDouble,
  'cheiro-de-mato': Leaf,
  'brinquedos-serelepe': ToyBrick,
  RDP: Castle,
  ENL: PersonCycling,
  SNJ: Headphones,
  CNA: Clapperboard,
  FDM: Flower,
  FLP: Joystick,
  ARC: Gamepad2,
  TNC: Gamepad,
  CRL: Moon,
  VDC: Car,
  IDB: Turtle,
  TRL: Zap,
  MSP: Swords,
  NVM: Rocket,
};

/**
 * Stands apart from the record because mobile operators are not looked up by id: they share this
 * icon and differ in colour.
 */
export const phone = Smartphone;
