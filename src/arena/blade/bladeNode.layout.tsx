import {
  Align,
  Arrange,
  at,
  type Call,
  call,
  Label,
  type NodeAttributes,
  prefab,
  RichText,
  type TextKey,
} from '#engine';
import { ArenaChat } from '../../social/chat/MiddleChatInfo.layout';
import { Box, PictureButton, Text, TextButton } from '../../ui/look';
import { bladeNode as BladeNode } from './bladeNode';
import { CARD } from './jjcHeadSprite.prefab';
import { NewArena } from './NewArena';
import { bladeExchange } from './panels/bladeExchange';
import { bladeInstruct } from './panels/bladeInstruct';
import { bladeRankNode } from './panels/bladeRankNode';
import { bladeRecord } from './panels/bladeRecord';
import { BladePanels, Prize } from './panels/panels.layout';

/** The page of the blade arena. */
export function BladePage() {
  return (
    <node name="bladeNode" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <BladeNode
        NewArena={at('/Canvas/NewArena', NewArena)}
        userSculpture={prefab('prefabs/UserSculpture')}
        userNode={at('userNode')}
        RankLabel2={at('pay/place', RichText)}
        ZsLabel={at('pay/diamonds/count', Label)}
        SumLabel={at('pay/coins/count', Label)}
        TimeLabel={at('pay/time', Label)}
        jjcHeadSprite={prefab('prefabs/jjcHeadSprite')}
        jjcNode={at('rivals')}
        challengeNum={at('tries/left/text', Label)}
        rankNode={at('panels/rankNode', bladeRankNode)}
        exchange={at('panels/exchange', bladeExchange)}
        defensiveRecord={at('panels/defensiveRecord', bladeRecord)}
        bladeInstruct={at('panels/bladeInstruct', bladeInstruct)}
        chatRoomNode={at('MiddleChatInfo/newCharLayer')}
      />
      <node name="userNode" x={-340} y={10} />
      <Pay />
      <node name="rivals" x={130} y={10} height={CARD.height}>
        <Arrange gapX={8} fits />
      </node>
      <Tries />
      <Buttons />
      <BladePanels />
      <ArenaChat x={130} y={-296} />
    </node>
  );
}

/** What the player's place is paid, and when. */
function Pay() {
  return (
    <Box name="pay" kind="board" x={130} y={198} width={620} height={80}>
      <Text name="place" rich look="light" bold size={20} anchorX={0} x={-290} y={16} />
      <Prize name="diamonds" image="goods/ui_10001" x={50} y={16} />
      <Prize name="coins" image="goods/ui_10020" x={190} y={16} />
      <Text name="time" look="light" size={17} y={-18} width={580} height={26} align="left" />
    </Box>
  );
}

function Tries() {
  return (
    <Box name="tries" kind="board" x={130} y={-154} width={620} height={54}>
      <node name="left" x={-290} anchorX={0} height={40}>
        <Arrange gapX={14} fits />
        <Text name="text" look="light" size={19} height={30} />
        <PictureButton
          name="add"
          image="ui/plus"
          width={40}
          height={40}
          click={call(BladeNode, 'add_Count')}
        />
      </node>
      <TextButton
        name="refresh"
        tone="blue"
        x={220}
        width={150}
        height={46}
        size={19}
        textKey="RankingScene.sx"
        click={call(BladeNode, 'onClickUpdata')}
      />
    </Box>
  );
}

function Buttons() {
  return (
    <node name="buttons" x={130} y={-226} height={58}>
      <Arrange gapX={8} fits />
      <Small
        name="rewards"
        textKey={['排名奖励', '排名獎勵', 'Rewards']}
        click={call(BladeNode, 'onClickReward')}
      />
      <Small
        name="records"
        textKey={['对战记录', '對戰記錄', 'Records']}
        click={call(BladeNode, 'open_record')}
      />
      <Small
        name="rules"
        textKey={['每日奖励', '每日獎勵', 'Daily Pay']}
        click={call(BladeNode, 'onClickbladeInstruct')}
      />
      <Small
        name="defence"
        textKey={['防守阵容', '防守陣容', 'My Team']}
        click={call(BladeNode, 'goto_MosterDoubtful')}
      />
      <Small name="shop" textKey={['刀锋商店', '刀鋒商店', 'Store']} click={call(BladeNode, 'onClickShop')} />
    </node>
  );
}

function Small(button: NodeAttributes & { textKey: TextKey; click: Call }) {
  return <TextButton tone="clay" width={118} height={54} size={18} {...button} />;
}
