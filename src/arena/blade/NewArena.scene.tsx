import {
  Align,
  at,
  Button,
  type Call,
  type Children,
  call,
  type NodeAttributes,
  type TextKey,
} from '#engine';
import { Canvas, Game } from '../../core/scene';
import { PrivateChat } from '../../social/chat/newPrivateChat.layout';
import { Backdrop, Panel, Picture, Text } from '../../ui/look';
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

const above = [<PrivateChat />, <RivalBox />];

export default (
  <node>
    <Canvas panels={['headBarTemplate1', 'newBuzheng', 'rankWinBox', 'rewardedBox']} above={above}>
      <Backdrop image="Copy/bg_jjc" />
      <node name="NewArena" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Arena
          MinNode={at('MinNode')}
          bladeNode={at('bladeNode', bladeNode)}
          personalInfoNode={at('/Canvas/personalInfoNode', jjcpersonalInfoLayer)}
        />
        <Menu />
        <BladePage />
      </node>
    </Canvas>
    <Game />
  </node>
);

/** The modes of the arena. */
function Menu() {
  return (
    <node name="MinNode" y={-24}>
      <Mode
        name="blade"
        x={-190}
        image="arena/blade"
        title={['刀锋竞技场', '刀鋒競技場', 'Blade Arena']}
        about={[
          '击败排在前面的部落，名次越高，每天的奖励越多。',
          '擊敗排在前面的部落，名次越高，每天的獎勵越多。',
          'Beat the tribes ahead of you. The higher your place, the more it pays every day.',
        ]}
        click={call(Arena, 'onClickDF')}
      />
      <Mode
        name="legions"
        x={190}
        image="arena/legions"
        title={['兵团试炼', '兵團試煉', 'Legion Trial']}
        about="AutoTrans.D3e36428"
        click={call(Arena, 'onClickLMSD')}
      >
        <Picture image="ui/lock" x={52} y={20} width={70} height={70} />
      </Mode>
    </node>
  );
}

function Mode({
  image,
  title,
  about,
  click,
  children,
  ...place
}: NodeAttributes & { image: string; title: TextKey; about: TextKey; click: Call; children?: Children }) {
  return (
    <Panel {...place} title={title} width={340} height={430}>
      <Button click={[click]} />
      <Picture image="ui/glow" y={56} />
      <Picture image={image} y={56} width={150} height={150} />
      <Text look="note" size={19} textKey={about} y={-96} width={250} height={100} />
      {children}
    </Panel>
  );
}
