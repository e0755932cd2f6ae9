import { Align, at, Button, type Call, call, type NodeAttributes, type TextKey } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { Backdrop, Box, Picture, Text } from '../../ui/look';
import { bladeNode } from './bladeNode';
import { BladePage } from './bladeNode.layout';
import { jjcpersonalInfoLayer } from './jjcpersonalInfoLayer';
import { RivalBox } from './jjcpersonalInfoLayer.layout';
import { NewArena as Arena } from './NewArena';

declare module '#engine' {
  interface Scenes {
    NewArena: true;
  }
}

export default (
  <node>
    <Canvas panels={['headBarTemplate1', 'newBuzheng', 'rankWinBox', 'rewardedBox']}>
      <Backdrop image="Copy/bg_jjc" />
      <node name="NewArena" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Arena
          MinNode={at('MinNode')}
          bladeNode={at('bladeNode', bladeNode)}
          personalInfoNode={at('personalInfoNode', jjcpersonalInfoLayer)}
        />
        <Menu />
        <BladePage />
        <RivalBox />
      </node>
    </Canvas>
    <Game />
  </node>
);

/** The modes of the arena. */
function Menu() {
  return (
    <node name="MinNode">
      <Mode
        name="blade"
        x={-190}
        image="arena/blade"
        textKey={['刀锋竞技场', '刀鋒競技場', 'Blade Arena']}
        click={call(Arena, 'onClickDF')}
      />
      <Mode
        name="legions"
        x={190}
        image="arena/legions"
        textKey={['兵团试炼', '兵團試煉', 'Legion Trial']}
        click={call(Arena, 'onClickLMSD')}
      />
    </node>
  );
}

function Mode({
  image,
  textKey,
  click,
  ...place
}: NodeAttributes & { image: string; textKey: TextKey; click: Call }) {
  return (
    <Box {...place} width={300} height={380}>
      <Button click={[click]} />
      <Picture image={image} y={40} width={160} height={160} />
      <Text look="heading" textKey={textKey} y={-120} width={260} height={40} />
    </Box>
  );
}
