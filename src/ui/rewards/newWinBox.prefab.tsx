import { Arrange, at, Label, prefab, ScrollView } from '#engine';
import { AniLabel } from '../effects/AniLabel';
import { AniProgress } from '../effects/AniProgress';
import { Bar, colors, Scroll, Text } from '../look';
import { GainBars } from '../monsters/monster-gain.layout';
import { newWinBox as NewWinBox } from './newWinBox';
import { MIDDLE, ResultBox, resultParts } from './ResultBox';

export default (
  <ResultBox
    name="newWinBox"
    sign="head_win"
    titleKey="AutoTrans.D3005013"
    text="all"
    logic={
      <NewWinBox
        {...resultParts}
        contentHor2={at('content/board/contentHor2')}
        monContent={at('content/board/all/fighters')}
        itemSv={at('content/board/all/scrollView', ScrollView)}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        addItem={at('content/board/addItem')}
        expNode={at('content/board/all/exp')}
        levelLabel={at('content/board/all/exp/level', Label)}
        expLabel={at('content/board/all/exp/gain', AniLabel)}
        expProgressBar={at('content/board/all/exp/bar')}
        sheet={at('content/board')}
        starBoxNode={at('content/board/all/stars')}
      />
    }
  >
    <node name="all" y={MIDDLE} width={600}>
      <Arrange as="column" gapY={5} scaled fits />
      <node name="stars" height={64}>
        {[-84, 0, 84].map((x) => (
          <node x={x} scale={0.9} />
        ))}
      </node>
      <node name="exp" height={30}>
        <Text bold text="Lv." x={-232} />
        <Text name="level" bold size={24} x={-196} />
        <Bar name="bar" width={320} tone="blue">
          <AniProgress />
        </Bar>
        <Text name="gain" bold color={colors.good} x={214} width={88} height={30} align="left">
          <AniLabel />
        </Text>
      </node>
      <node name="fighters" anchorY={0.6} height={132} scale={0.8}>
        <Arrange as="row" gapX={44} fits />
      </node>
      <Scroll width={600} height={170}>
        <Arrange as="column" gapY={2} fits />
      </Scroll>
    </node>
    <node name="contentHor2" active={false} height={84}>
      <Arrange as="row" gapX={20} fits />
    </node>
    <GainBars name="addItem" />
  </ResultBox>
);
