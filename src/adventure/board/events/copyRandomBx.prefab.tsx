/*
 * Lays out three chests to choose from, with a glow behind each. A tap sends the chest's number as
 * a string, and that string becomes the result of `initData`.
 */
import { at, Button, call, Spine } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { Picture, Popup, Text, Title } from '../../../ui/look';
import { copyRandomBx as RandomChest } from './copyRandomBx';

/**
 * The mask comes last and spans the full size, so that once active it covers the chests and takes
 * further taps. `anchorY` 0 puts the feet of the chests on one line.
 */
export default (
  <Popup name="copyRandomBx">
    <LayerCommon />
    <RandomChest bxContent={at('chests')} touchMask={at('mask')} />
    <Title y={190} width={400} textKey={['神秘宝箱', '神秘寶箱', 'Mystery chests']} />
    <Text
      look="picture"
      size={26}
      y={134}
      textKey={['选一个打开吧！', '選一個打開吧！', 'Pick one and open it!']}
    />
    {[-260, 0, 260].map((x) => (
      <Picture image="ui/glow" x={x} y={-30} width={330} height={330} />
    ))}
    <node name="chests" y={-110}>
      {['0', '1', '2'].map((chest, index) => (
        <node name={`chest${chest}`} x={260 * (index - 1)} anchorY={0} width={210} height={200}>
          <Button click={[call(RandomChest, 'onClickBx', chest)]} />
          <Spine path={`Copy/games/chest${chest}/chest${chest}`} />
        </node>
      ))}
    </node>
    <node name="mask" width={960} height={640}>
      <LayerCommon />
    </node>
  </Popup>
);
