import {
  Align,
  Arrange,
  at,
  Button,
  type Call,
  type Children,
  call,
  Label,
  type NodeAttributes,
  prefab,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import { MEDALS } from '../../../ui/cells/medal';
import { WhyNot } from '../../../ui/controls/WhyNot';
import { Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { UserSculpture } from '../UserSculpture';
import statue from '../UserSculpture.prefab';
import { bladeExchange as Milestones } from './bladeExchange';
import { bladeExchangeItem as MilestoneItem } from './bladeExchangeItem';
import { bladeExchangeRecordViewCell as MilestoneRow } from './bladeExchangeRecordViewCell';
import { bladeInstruct as Brackets } from './bladeInstruct';
import { bladeInstructItem as BracketItem } from './bladeInstructItem';
import { bladeInstructViewCell as BracketRow } from './bladeInstructViewCell';
import { bladeRankItem as PlayerItem } from './bladeRankItem';
import { bladeRankNode as Ranking } from './bladeRankNode';
import { bladeRankViewCell as PlayerRow } from './bladeRankViewCell';
import { bladeRecord as Battles } from './bladeRecord';
import { bladeRecordItem as BattleItem } from './bladeRecordItem';
import { bladeRecordViewCell as BattleRow } from './bladeRecordViewCell';

/** Between the currencies at the top of the screen and the chat. */
const [MIDDLE, HEIGHT] = [-24, 515];
const cells = prefab('prefabs/CharacterFactoryItem');

/** What all of them have: the list, and the box outside of which a touch closes them. */
const list = {
  boxNode: at('box'),
  scrollView: at('box/scrollView', ScrollView),
  petTableViewCell: at('row'),
};

/** The panels of the blade arena, all closed. */
export function BladePanels() {
  return (
    <node name="panels" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <RankingPanel />
      <MilestonesPanel />
      <BattlesPanel />
      <BracketsPanel />
    </node>
  );
}

function Sheet({ width, title, close, children }: NodeAttributes & SheetAttributes) {
  return (
    <Panel name="box" y={MIDDLE} width={width} height={HEIGHT} title={title} close={close}>
      {children}
    </Panel>
  );
}

interface SheetAttributes {
  width: number;
  title: TextKey;
  close: Call;
  children: Children;
}

/** A row of a list holds one item, made like its child. */
function Row({ width, height, children }: { width: number; height: number; children: Children }) {
  return (
    <node name="row" active={false} width={width} height={height}>
      {children}
    </node>
  );
}

// The ranking

function RankingPanel() {
  const [width, height] = [540, 62];
  return (
    <Popup name="rankNode">
      <Ranking
        {...list}
        rankLabel={at('box/own/rank', Label)}
        ZsLabel={at('box/own/diamonds/count', Label)}
        SumLabel={at('box/own/coins/count', Label)}
        userSculpture={at('box/first/UserSculpture', UserSculpture)}
        btName={at('box/legion', Label)}
      />
      <Sheet width={890} title="AutoTrans.D3e93608" close={call(Ranking, 'onClose')}>
        <node name="first" x={-282} y={-6}>
          {statue}
        </node>
        <Text name="legion" size={19} x={-282} y={-188} width={250} height={28} />
        <Scroll x={134} y={37} width={width} height={338} />
        <Box name="own" kind="board" x={134} y={-181} width={width} height={56}>
          <Text
            look="light"
            size={19}
            x={-186}
            width={140}
            height={28}
            align="right"
            textKey={['我的排名:', '我的排名:', 'Your rank:']}
          />
          <Text name="rank" look="picture" size={23} align="left" x={-64} width={90} height={32} />
          <Prize name="diamonds" image="goods/ui_10001" x={20} />
          <Prize name="coins" image="goods/ui_10020" x={150} />
        </Box>
      </Sheet>
      <Row width={width} height={height}>
        <PlayerRow prefabItem={at('item')} />
        <node name="item" active={false} width={width} height={height}>
          <PlayerItem
            bg={at('bg', Sprite)}
            bgFrame={['ui/row', 'ui/box']}
            rankSp={at('place/medal', Sprite)}
            bgSpriteFrame={MEDALS}
            rankLabel={at('place/rank', Label)}
            headNode={at('head')}
            HeadItem={cells}
            nameLabel={at('name', Label)}
            LmNameLabel={at('legion', Label)}
            CELabel={at('power/count', Label)}
          />
          <Button click={[call(PlayerItem, 'onClickCallBack')]} zoom={1} />
          <Picture name="bg" width={width} height={height} />
          <Place x={-234} />
          <node name="head" x={-176} />
          <Text name="name" bold size={19} align="left" x={-62} width={160} height={28} />
          <Text name="legion" look="note" x={76} width={110} height={46} />
          <Power x={196} />
        </node>
      </Row>
    </Popup>
  );
}

// What places bring once

function MilestonesPanel() {
  const [width, height] = [690, 112];
  const strip = 4 * 84;
  return (
    <Popup name="exchange">
      <Milestones
        {...list}
        RankLabel={at('box/rank', Label)}
        ItemsNode={at('box/claimed')}
        strip={at('box/claimed/theScrollView', ScrollView)}
        Item={cells}
      />
      <Sheet width={780} title={['排名奖励', '排名獎勵', 'Rank rewards']} close={call(Milestones, 'onClose')}>
        <Text
          look="note"
          size={20}
          x={-264}
          y={178}
          width={160}
          height={28}
          textKey={['我的排名', '我的排名', 'Your rank']}
        />
        <Text name="rank" look="heading" size={30} x={-264} y={146} width={160} height={38} />
        <Box name="claimed" kind="box_dark" x={88} y={162} width={514} height={92}>
          <Text
            look="note"
            x={-176}
            width={140}
            height={50}
            textKey={['已领取', '已領取', 'Claimed so far']}
          />
          <Scroll name="theScrollView" horizontal x={78} width={strip} height={84}>
            <Arrange gapX={4} padding={2} scaled />
          </Scroll>
        </Box>
        <Scroll y={-52} width={width} height={320} />
      </Sheet>
      <Row width={width} height={height}>
        <MilestoneRow prefabItem={at('item')} />
        <Box name="item" kind="row" active={false} width={width} height={height}>
          <MilestoneItem
            RankTitle={at('title', Label)}
            iconSp={at('price')}
            iconNum={at('price/count', Label)}
            btn={at('claim')}
            YLQSp={at('claimed')}
            ItemsNode={at('goods')}
            Item={cells}
          />
          <Text name="title" bold size={19} align="left" x={-196} width={264} height={76} />
          <node name="goods" x={44} width={200} height={84}>
            <Arrange gapX={6} scaled />
          </node>
          <Prize name="price" image="goods/ui_10020" x={226} y={30} />
          <TextButton
            name="claim"
            x={250}
            y={-18}
            width={140}
            height={56}
            size={21}
            textKey={['领取', '領取', 'Claim']}
            click={call(MilestoneItem, 'onClickBack')}
          >
            <WhyNot reason={['还未达成', '還未達成', 'Not reached yet']} />
          </TextButton>
          <Text
            name="claimed"
            look="note"
            size={21}
            x={250}
            width={140}
            height={32}
            textKey={['已领取', '已領取', 'Claimed']}
          />
        </Box>
      </Row>
    </Popup>
  );
}

// The player's battles

function BattlesPanel() {
  const [width, height] = [600, 106];
  return (
    <Popup name="defensiveRecord">
      <Battles {...list} nothing={at('box/nothing')} />
      <Sheet width={690} title={['对战记录', '對戰記錄', 'Records']} close={call(Battles, 'onClose')}>
        <Scroll y={-4} width={width} height={415} />
        <Text
          name="nothing"
          look="heading"
          width={500}
          height={40}
          textKey={['还没有对战记录', '還沒有對戰記錄', 'No battles yet']}
        />
      </Sheet>
      <Row width={width} height={height}>
        <BattleRow prefabItem={at('item')} />
        <Box name="item" kind="row" active={false} width={width} height={height}>
          <BattleItem
            winSp={at('result', Label)}
            head={at('head')}
            headItem={cells}
            nameLabel={at('name', Label)}
            CELabel={at('power/count', Label)}
            upNode={at('up')}
            downNode={at('down')}
            pinNode={at('same')}
          />
          <Text name="result" look="title" size={34} x={-234} width={100} height={50} />
          <node name="head" x={-130} />
          <Text name="name" bold align="left" x={28} y={20} width={200} height={32} />
          <Power x={-10} y={-18} />
          <Change name="up" image="ui/arrow_up" color={colors.good} />
          <Change name="down" image="ui/arrow_down" color={colors.bad} />
          <Text
            name="same"
            look="note"
            x={214}
            width={140}
            height={50}
            textKey={['排名不变', '排名不變', 'Same rank']}
          />
        </Box>
      </Row>
    </Popup>
  );
}

/** By how many places the player has moved. */
function Change({ name, image, color }: { name: string; image: string; color: string }) {
  return (
    <node name={name} x={206}>
      <Picture image={image} x={-24} width={36} height={36} />
      <Text name="label" bold size={26} color={color} align="left" x={38} width={70} height={36} />
    </node>
  );
}

// What places are paid every day

function BracketsPanel() {
  const [width, height] = [500, 64];
  return (
    <Popup name="bladeInstruct">
      <Brackets {...list} />
      <Sheet
        width={590}
        title={['每日排名奖励', '每日排名獎勵', 'Daily rewards']}
        close={call(Brackets, 'onClose')}
      >
        <Scroll y={-4} width={width} height={415} />
      </Sheet>
      <Row width={width} height={height}>
        <BracketRow prefabItem={at('item')} />
        <Box name="item" kind="row" active={false} width={width} height={height}>
          <BracketItem
            rankSp={at('place/medal', Sprite)}
            bgSpriteFrame={MEDALS}
            rankLabel={at('place/rank', Label)}
            ZsLabel={at('diamonds/count', Label)}
            SumLabel={at('coins/count', Label)}
          />
          <Place x={-176} />
          <Prize name="diamonds" image="goods/ui_10001" x={-20} />
          <Prize name="coins" image="goods/ui_10020" x={130} />
        </Box>
      </Row>
    </Popup>
  );
}

// Parts of their rows

/** The medal of the first three, or the place. */
function Place({ x }: { x: number }) {
  return (
    <node name="place" x={x}>
      <Picture name="medal" width={46} height={46} />
      <Text name="rank" look="heading" size={23} width={100} height={34} />
    </node>
  );
}

/** An amount of diamonds or blade coins. */
export function Prize({ image, ...place }: NodeAttributes & { image: string }) {
  return (
    <node {...place}>
      <Picture image={image} width={34} height={34} />
      <Text name="count" look="picture" align="left" x={66} width={90} height={28} />
    </node>
  );
}

function Power(place: NodeAttributes) {
  return (
    <node name="power" {...place}>
      <Picture image="ui/battle" x={-46} width={24} height={24} />
      <Text name="count" bold size={18} color={colors.bad} align="left" x={18} width={92} height={26} />
    </node>
  );
}
