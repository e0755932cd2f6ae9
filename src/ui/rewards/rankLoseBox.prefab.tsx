import { at, Label } from '#engine';
import { colors, Text } from '../look';
import { ResultBox, resultParts } from './ResultBox';
import { rankLoseBox as RankLoseBox } from './rankLoseBox';

export default (
  <ResultBox
    name="rankLoseBox"
    sign="head_lose"
    isDefeat
    titleKey="AutoTrans.D3005014"
    height={220}
    logic={
      <RankLoseBox
        {...resultParts}
        rankLabel={at('content/board/div/rank', Label)}
        divNode={at('content/board/div')}
      />
    }
  >
    <node name="div">
      <Text look="light" size={24} textKey="arena.self" y={28} />
      <Text name="rank" look="title" size={44} color={colors.gold} y={-26} />
    </node>
  </ResultBox>
);
