import { Sample } from '../../gallery';
import { Button } from '../press/Button';
import { Label } from '../text/Label';
import { Divider, Spacer } from '.';

export default () => (
  <>
    <Sample title="Divider">
      <Divider />
      <Divider thickness="large" />
      <Divider pattern="dashed" thickness="large" />
      <Divider indent="icon" />
      <Divider indent="image" />
      <Divider lineColor="soft" />
    </Sample>
    <Sample title="Spacer">
      <Spacer margin={24}>
        <Label>Quando</Label>
        <Label>De onde sai</Label>
        <Button label="Continuar" />
      </Spacer>
    </Sample>
  </>
);
