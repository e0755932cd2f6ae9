import { Arrange, at, call, Label, type NodeAttributes, ProgressBar, Spine } from '#engine';
import { Bar, Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { frameUI } from '../../ui/UIControls/frameUI';
import { FrameBar } from '../../ui/UIControls/frameUI.layout';
import { attLabel as AttLabel } from './attLabel';
import { newPlayerInfoLayer as NewPlayerInfoLayer } from './newPlayerInfoLayer';
import { PlayerInfoNode } from './PlayerInfoNode';
import { playerAttItemLayer as PlayerAttItemLayer } from './playerAttItemLayer';

const WIDTH = 480;

export default (
  <Popup name="newPlayerInfoLayer">
    <NewPlayerInfoLayer
      boxNode={at('box')}
      frameUI={at('frameUI', frameUI)}
      page={at('box/page', PlayerInfoNode)}
    />
    <Panel
      name="box"
      y={-34}
      width={880}
      height={520}
      title={['信息统计', '資訊統計', 'Your tribe']}
      close={call(NewPlayerInfoLayer, 'onClose')}
    >
      <node name="page">
        <PlayerInfoNode
          zhujueBones={at('player/figure', Spine)}
          nickName={at('player/name', Label)}
          LvLable={at('player/level', Label)}
          expLable={at('player/experience/text', Label)}
          skillProgerss={at('player/experience', ProgressBar)}
          AttList={at('statistics/scrollView/view/content')}
          playerAttItemLayer={at('templates/group')}
        />
        <Player x={-254} />
        <Box name="statistics" kind="box_dark" x={142} y={-8} width={WIDTH + 24} height={404}>
          <Scroll width={WIDTH + 8} height={388}>
            <Arrange as="column" gapY={10} fits />
          </Scroll>
        </Box>
        <Templates />
      </node>
    </Panel>
    <FrameBar />
  </Popup>
);

function Player(place: NodeAttributes) {
  return (
    <Box name="player" kind="box" y={-8} width={270} height={404} {...place}>
      <Picture image="ui/glow" y={60} scale={1.3} />
      <node name="figure" y={-60} scale={0.3}>
        <Spine />
      </node>
      <Text name="name" look="heading" y={-88} width={250} height={36} />
      <Text name="level" look="note" y={-116} width={250} height={26} />
      <Bar name="experience" tone="green" y={-142} width={230} height={26}>
        <Text name="text" look="picture" size={15} y={1} width={210} height={20} />
      </Bar>
      <TextButton
        name="rename"
        tone="blue"
        x={80}
        y={170}
        width={100}
        height={44}
        size={18}
        textKey={['改名', '改名', 'Rename']}
        click={call(PlayerInfoNode, 'onChangeNameClick')}
      />
    </Box>
  );
}

function Templates() {
  return (
    <node name="templates" active={false}>
      <node name="group" width={WIDTH}>
        <PlayerAttItemLayer
          titleName={at('title', Label)}
          ListNode={at('lines')}
          ItemNode={at('/box/page/templates/line')}
        />
        <Arrange as="column" gapY={4} fits />
        <Text name="title" look="heading" size={22} width={WIDTH - 20} height={32} align="left" />
        <node name="lines" width={WIDTH}>
          <Arrange as="column" gapY={4} fits />
        </node>
      </node>
      <Box name="line" width={WIDTH} height={40}>
        <AttLabel label1={at('name', Label)} label2={at('value', Label)} />
        <Text name="name" size={20} x={-60} width={320} height={32} align="left" />
        <Text name="value" size={20} bold x={150} width={150} height={32} align="right" />
      </Box>
    </node>
  );
}
