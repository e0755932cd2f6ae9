import { Arrange, at, Label, prefab, RichText, ScrollView } from '#engine';
import { colors, Picture, Scroll, Text } from '../look';
import { ResultBox, resultParts } from './ResultBox';
import { rankWinBox as RankWinBox } from './rankWinBox';

export default (
  <ResultBox
    name="rankWinBox"
    sign="head_win"
    titleKey="AutoTrans.D3005013"
    height={300}
    logic={
      <RankWinBox
        {...resultParts}
        desLabel={at('content/board/div/rise/text', RichText)}
        upLabel={at('content/board/div/rise/up', Label)}
        itemSv={at('content/board/div/scrollView', ScrollView)}
        contentHor={at('content/board/contentHor')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        desLayout={at('content/board/div/rise', Arrange)}
        divNode={at('content/board/div')}
      />
    }
  >
    <node name="div">
      <node name="rise" y={66} height={40}>
        <Arrange as="row" gapX={10} fits />
        <Text name="text" look="light" size={26} rich />
        <Picture image="ui/arrow_up" width={32} height={32} />
        <Text name="up" look="picture" size={26} color={colors.gold} />
      </node>
      <Scroll width={620} height={130} y={-48}>
        <Arrange as="column" gapY={8} fits />
      </Scroll>
    </node>
    <node name="contentHor" active={false} height={110}>
      <Arrange as="row" gapX={16} fits />
    </node>
  </ResultBox>
);
