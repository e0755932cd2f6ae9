import { at, Button, call, Label, Sprite } from '#engine';
import { Text } from '../ui/look';
import { selectSer as SelectSer } from './selectSer';

export default (
  <node name="selectSer" width={300} height={64}>
    <SelectSer nameLabel={at('name', Label)} />
    <Sprite image="ui/row" />
    <Button click={[call(SelectSer, 'click_ok_button')]} zoom={1.04} />
    <Text name="name" width={270} height={48} />
  </node>
);
