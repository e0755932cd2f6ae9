import {
  Align,
  Arrange,
  at,
  Button,
  type Children,
  call,
  clip,
  Label,
  type NodeAttributes,
  prefab,
  Spine,
  Sprite,
  Toggle,
  ToggleGroup,
} from '#engine';
import { Look } from '../tasks/Look';
import { headerSp as HeaderSp } from '../ui/cells/headerSp';
import { MEDALS } from '../ui/cells/medal';
import { ChoiceRow } from '../ui/controls/ChoiceRow';
import { infScrollView as InfScrollView } from '../ui/lists/infScrollView';
import { Box, colors, Picture, Scroll, Text, TextButton } from '../ui/look';
import { pages } from './pages';
import { rankingItem as RankingItem } from './rankingItem';
import { rankingScene as RankingScene } from './rankingScene';
import type { RankingEntry } from './records';

const LIST = { x: 152, width: 636 };
const ROW = { width: 616, height: 76 };

/** How the boards come in. */
export const appearing = [
  clip('rankingSceneAnimation', { 0: { opacity: 0 }, 0.25: { opacity: 255, ease: 'sineOut' } }),
];

/** All of the leaderboards but what lies behind them. `path` tells where in the layout they stand, `root` what opens. */
export function Boards({ path, root, children }: { path: string; root: string; children?: Children }) {
  return (
    <node name={path.slice(path.lastIndexOf('/') + 1)} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <RankingScene
        rootNode={at(root)}
        toggleBtnList={pages.map((_page, index) => at(`tabs/${index}`, Toggle))}
        scrollView={at('list/scrollView', InfScrollView<RankingEntry>)}
        me={at('own/me', RankingItem)}
        unranked={at('own/unranked')}
        leftRank={at('player/leftRank')}
        playBones={at('player/leftRank/figure', Spine)}
        leftName={at('player/leftRank/name', Label)}
        leftLevel={at('player/leftRank/level', Label)}
        leftFight={at('player/leftRank/power/value', Label)}
        loadNodeInPrefab={at('loadNodeInPrefab')}
        headBar={prefab('prefabs/headBarTemplate1')}
      />
      {children}
      <Selected />
      <ChoiceRow
        name="tabs"
        x={LIST.x}
        y={218}
        size={[200, 52]}
        captions={pages.map(({ caption }) => caption)}
        choose={(index) => call(RankingScene, 'onToggleBtn', String(Number(index) + 1))}
      />
      <Box name="list" kind="box_dark" x={LIST.x} y={-16} width={LIST.width} height={400}>
        <Scroll
          width={ROW.width}
          height={384}
          list={<InfScrollView itemTemplateNode={at(`${path}/row`)} spacing={4} />}
        />
      </Box>
      <Box name="own" x={LIST.x} y={-264} width={LIST.width} height={88}>
        <Place name="me" />
        <Box name="caption" kind="board" x={-232} y={44} width={124} height={30}>
          <Text look="light" size={16} width={112} height={24} textKey="RankingScene.ts1" />
        </Box>
        <Text name="unranked" look="note" size={22} width={400} height={40} textKey="RankingScene.ts4" />
      </Box>
      <node name="loadNodeInPrefab" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
      </node>
      <Place name="row" active={false}>
        <Button click={[call(RankingItem, 'onClick')]} />
      </Place>
    </node>
  );
}

/** Who is selected. */
function Selected() {
  return (
    <Box name="player" x={-322} y={-33} width={280} height={550}>
      <node name="leftRank">
        <Picture image="ui/glow" y={90} scale={1.4} />
        <node name="figure" y={-48} scale={0.4}>
          <Spine />
        </node>
        <Text name="name" look="heading" y={-86} width={256} height={38} />
        <Text name="level" look="note" size={20} y={-118} width={256} height={28} />
        <node name="power" y={-156} height={34}>
          <Arrange gapX={8} fits />
          <Text look="note" size={20} height={30} textKey="RankingScene.zdl" />
          <Text name="value" bold size={24} color={colors.bad} height={34} />
        </node>
        <TextButton
          name="info"
          tone="blue"
          y={-220}
          width={200}
          textKey="RankingScene.lzxx"
          click={call(RankingScene, 'open_userInfomationBox')}
        />
      </node>
    </Box>
  );
}

/** Somebody's place, in the list and below it. */
function Place({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node {...ROW} {...place}>
      <Sprite image="ui/row" />
      <RankingItem
        rankLabel={at('rank', Label)}
        rankSp={at('medal', Sprite)}
        rankSpriteFrame={MEDALS}
        nameLabel={at('who/name', Label)}
        levelLabel={at('who/level', Label)}
        headerSp={at('head', HeaderSp)}
        stateToggle={pages.map((_page, index) => at(`state/${index}`, Toggle))}
        bgSelSp={at('selected')}
      />
      {children}
      <Picture name="selected" image="ui/row_selected" {...ROW} />
      <Text name="rank" look="heading" x={-262} width={64} height={40} />
      <Picture name="medal" x={-262} width={56} height={56} />
      <node name="head" x={-192} width={58} height={58}>
        <Sprite />
        <HeaderSp />
      </node>
      <node name="who" x={-30} width={240}>
        <Arrange as="column" fits />
        <Text name="name" bold width={240} height={32} align="left" />
        <Text name="level" look="note" width={240} height={26} align="left" />
      </node>
      <node name="state" x={200}>
        <ToggleGroup />
        {pages.map(({ unit }, index) => (
          <Look name={String(index)}>
            <Text look="note" size={16} y={17} width={180} height={24} textKey={unit} />
            <Text name="value" look="heading" size={24} y={-11} width={180} height={36} />
          </Look>
        ))}
      </node>
    </node>
  );
}
