import { at, Label } from '#engine';
import { colors, Text } from '../look';
import { MIDDLE, ResultBox, resultParts } from './ResultBox';
import { rankLoseBox as RankLoseBox } from './rankLoseBox';

export default (
  <ResultBox
    name="rankLoseBox"
    sign="head_lose"
    isDefeat
    titleKey="AutoTrans.D3005014"
    text="div"
    logic={
      <RankLoseBox
        {...resultParts}
        rankLabel={at('content/board/div/rank', Label)}
        divNode={at('content/board/div')}
      />
    }
  >
    <node name="div" y={MIDDLE} height={104}>
      <Text look="heading" textKey="arena.self" y={32} width={500} height={34} />
      <Text name="rank" look="title" size={44} color={colors.gold} y={-20} />
    </node>
  </ResultBox>
);
