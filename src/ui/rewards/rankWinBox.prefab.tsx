import { Arrange, at, Label, prefab, RichText, ScrollView } from '#engine';
import { Box, colors, Picture, Scroll, Text } from '../look';
import { MIDDLE, ResultBox, resultParts } from './ResultBox';
import { rankWinBox as RankWinBox } from './rankWinBox';

export default (
  <ResultBox
    name="rankWinBox"
    sign="head_win"
    titleKey="AutoTrans.D3005013"
    text="div"
    logic={
      <RankWinBox
        {...resultParts}
        desLabel={at('content/board/div/rise/text', RichText)}
        upLabel={at('content/board/div/rise/up', Label)}
        upArrow={at('content/board/div/rise/arrow')}
        itemSv={at('content/board/div/scrollView', ScrollView)}
        contentHor={at('content/board/contentHor')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        desLayout={at('content/board/div/rise', Arrange)}
        divNode={at('content/board/div')}
      />
    }
  >
    <node name="div" y={MIDDLE} height={190}>
      <Box kind="board" y={66} width={560} height={54} />
      <node name="rise" y={66} height={40}>
        <Arrange as="row" gapX={10} fits />
        <Text name="text" look="light" size={26} rich />
        <Picture name="arrow" image="ui/arrow_up" width={32} height={32} />
        <Text name="up" look="picture" size={26} color={colors.gold} />
      </node>
      <Scroll width={600} height={124} y={-34}>
        <Arrange as="column" gapY={8} fits />
      </Scroll>
    </node>
    <node name="contentHor" active={false} height={110}>
      <Arrange as="row" gapX={16} fits />
    </node>
  </ResultBox>
);
