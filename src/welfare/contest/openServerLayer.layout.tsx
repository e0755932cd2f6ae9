import { Arrange, at, call, Label, prefab, RichText } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Picture, Scroll, Text, TextButton } from '../../ui/look';
import { welfareLayer as WelfareLayer } from '../welfareLayer';
import { type Bracket, openServerItem as OpenServerItem } from './openServerItem';
import { openServerLayer as OpenServerLayer } from './openServerLayer';

const [LEFT, RIGHT] = [290, 506];

export function ContestPage() {
  return (
    <node name="openServerLayer" active={false}>
      <OpenServerLayer
        sceneLayer={at('/', WelfareLayer)}
        label1={at('boards/names', Label)}
        time={at('boards/time', Label)}
        rankLabel={at('own/rank', Label)}
        first={at('winner/player')}
        head={at('winner/player/head')}
        nickname={at('winner/player/name', Label)}
        LevelLabel={at('winner/player/level', Label)}
        goodsItem={at('winner/goods')}
        scrollView={at('scrollView', InfScrollView<Bracket>)}
        richText={at('own/condition', RichText)}
        goodsItem2={at('own/goods')}
        btn={at('own/claim')}
        ylqLabel={at('own/claimed')}
        newItems={prefab('prefabs/CharacterFactoryItem')}
      />
      <Boards />
      <Winner />
      <Scroll
        x={(LEFT + 14) / 2}
        y={56}
        width={RIGHT}
        height={280}
        list={<InfScrollView itemTemplateNode={at('/templates/openServerItem')} spacing={4} />}
      />
      <Own />
    </node>
  );
}

/** Which leaderboard counts, and how long it does. */
function Boards() {
  return (
    <Box name="boards" kind="board" x={-(RIGHT + 14) / 2} y={146} width={LEFT} height={104}>
      <Text name="names" look="light" size={18} y={18} width={LEFT - 24} height={56} />
      <Text
        look="light"
        size={18}
        x={-64}
        y={-34}
        width={120}
        height={28}
        align="right"
        textKey={['剩余时间:', '剩餘時間:', 'Ends in']}
      />
      <Text
        name="time"
        look="light"
        size={20}
        color="#ffe133"
        x={68}
        y={-34}
        width={128}
        height={28}
        align="left"
      />
    </Box>
  );
}

function Winner() {
  return (
    <Box name="winner" kind="box" x={-(RIGHT + 14) / 2} y={-56} width={LEFT} height={290}>
      <Picture image="ui/glow" y={66} width={220} height={220} />
      <Text
        look="heading"
        size={22}
        y={120}
        width={LEFT - 24}
        height={32}
        textKey={['第1名', '第1名', 'First place']}
      />
      <node name="player">
        <node name="head" y={56} />
        <Text name="name" size={20} bold y={-8} width={LEFT - 24} height={28} />
        <Text name="level" look="note" y={-34} width={LEFT - 24} height={24} />
      </node>
      <node name="goods" y={-94} width={LEFT - 20} height={84}>
        <Arrange gapX={6} scaled />
      </node>
    </Box>
  );
}

/** The player's rank, and what everybody gets who meets the day's condition. */
function Own() {
  return (
    <Box name="own" kind="box_dark" x={(LEFT + 14) / 2} y={-144} width={RIGHT} height={114}>
      <Text
        look="note"
        x={-202}
        y={28}
        width={84}
        height={26}
        textKey={['我的排名', '我的排名', 'Your rank']}
      />
      <Text name="rank" look="heading" size={24} x={-202} y={-10} width={88} height={40} />
      <Text name="condition" rich size={17} x={-30} y={36} width={230} height={36} />
      <node name="goods" x={-30} y={-16} width={230} height={64}>
        <Arrange gapX={6} scaled />
      </node>
      <TextButton
        name="claim"
        x={168}
        width={136}
        height={60}
        size={22}
        textKey={['领取', '領取', 'Claim']}
        click={call(OpenServerLayer, 'onClickBtn')}
      />
      <Text
        name="claimed"
        look="note"
        size={20}
        x={168}
        width={136}
        height={30}
        textKey={['已领取', '已領取', 'Claimed']}
      />
    </Box>
  );
}

export function BracketTemplate() {
  return (
    <Box name="openServerItem" kind="row" width={RIGHT} height={88}>
      <OpenServerItem
        label1={at('rank', Label)}
        goodsItem={at('goods')}
        newItems={prefab('prefabs/CharacterFactoryItem')}
      />
      <Text name="rank" look="heading" size={21} x={-176} width={130} height={36} />
      <node name="goods" x={66} width={350} height={76}>
        <Arrange gapX={8} scaled />
      </node>
    </Box>
  );
}
