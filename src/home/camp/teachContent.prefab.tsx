import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { teachContent as TeachContent } from './teachContent';

export default (
  <node name="teachContent" width={460} height={72}>
    <TeachContent nameLabel={at('name', Label)} countLabel={at('time', Label)} />
    <Sprite image="ui/row" />
    <Button zoom={1.03} click={[call(TeachContent, 'set_click_button')]} />
    <Text name="name" size={24} x={-70} width={280} height={40} align="left" />
    <Picture image="ui/clock" x={98} width={32} height={32} />
    <Text name="time" look="heading" size={22} x={166} width={100} height={36} align="left" />
  </node>
);
