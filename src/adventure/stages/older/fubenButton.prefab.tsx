import { at, Button, call, DragonBones } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { fubenButton as FubenButton } from './fubenButton';

const frames = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 0].map((place) => `Copy/fuben/${place}`);

export default (
  <node name="fubenButton" width={200} height={220}>
    <FubenButton frames={frames} titleBg={at('title')} button={at('.', Button)} lock={at('lock')} />
    <Button click={[call(FubenButton, 'onClick')]} />
    <node name="iconsp" y={-50}>
      <node name="building">
        <DragonBones />
      </node>
      <Picture name="picture" anchorY={0.1} />
    </node>
    <Picture name="lock" image="newStageCopy/lock" />
    <node name="title" y={-88}>
      <Picture image="newStageCopy/badge" />
      <Text name="num" look="picture" size={17} x={-64} width={28} height={24} />
      <Text name="name" look="picture" size={17} x={14} width={120} height={24} />
    </node>
  </node>
);
