import {
  Align,
  at,
  Button,
  call,
  DragonBones,
  Label,
  type NodeAttributes,
  Sprite,
  type TextKey,
} from '#engine';
import { Canvas, Game } from '../../core/scene';
import { headerSp as HeaderSp } from '../../ui/cells/headerSp';
import {
  BackButton,
  Backdrop,
  Box,
  colors,
  Panel,
  Picture,
  PictureButton,
  Popup,
  Text,
  TextButton,
  Title,
} from '../../ui/look';
import { arenaScene as ArenaScene, TIERS } from './arenaScene';
import { DefenceRecords } from './defences.layout';
import { enemy as Enemy } from './enemy';

export default (
  <node>
    <Canvas coversBars panels={['rewardedBox']}>
      <node name="arenaScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <ArenaScene
          headerSp={at('arenaShow/Left/head/header', HeaderSp)}
          lev={at('arenaShow/Left/level', Label)}
          pointNow={at('arenaShow/Left/points/value', Label)}
          ranking={at('arenaShow/Left/ranking/value', Label)}
          arenaName={at('arenaShow/Left/tier/name', Label)}
          rangkingLogo={at('arenaShow/Left/tier/emblem', Sprite)}
          frames={TIERS.map((_, index) => `arena/tier_${index + 1}`)}
          upScore={at('arenaShow/Left/promotion/value', Label)}
          baseGift={at('arenaShow/Left/reward/value', Label)}
          leftCount={at('arenaShow/Right/tries/value', Label)}
          addCount={at('arenaShow/Right/tries/add')}
          zhandouli={at('arenaShow/Left/power/value', Label)}
          longjingCount={at('arenaShow/Left/crystals/value', Label)}
          shuaxin={at('arenaShow/Right/refresh', Button)}
          shuxinLabel={at('arenaShow/Right/refresh/text', Label)}
          texiao={at('texiao', DragonBones)}
          helpBtn={at('help')}
          helpTable={at('help/bg/table')}
          defensiveRecord={at('defensiveRecord')}
          cards={at('arenaShow/Right/bg/show')}
        />
        <Backdrop image="homeScene/home_floor" />
        <node name="head" height={66}>
          <Align top={14} />
          <Title textKey="arena.jjc" />
        </node>
        <BackButton click={call(ArenaScene, 'go_back')} />
        <PictureButton name="about" image="ui/button_round" click={call(ArenaScene, 'open_help_scene')}>
          <Align right={20} top={20} />
          <Text look="button" text="?" y={2} width={40} height={40} />
        </PictureButton>
        <node name="arenaShow">
          <Left />
          <Right />
        </node>
        <Ways />
        <node name="texiao" active={false} y={20} scale={1.8}>
          <DragonBones />
        </node>
        <Help />
        <DefenceRecords />
      </node>
    </Canvas>
    <Game />
  </node>
);

/** The player and his tier. */
function Left() {
  return (
    <Box name="Left" x={-330} y={6} width={250} height={420}>
      <Head size={80} x={-66} y={152} />
      <Text name="level" bold x={-66} y={98} width={110} height={26} />
      <node name="tier" x={52} y={140}>
        <Picture name="emblem" width={84} height={84} y={14} />
        <Text name="name" look="heading" size={22} y={-42} width={120} height={30} />
      </node>
      <Fact name="points" y={62} textKey="arena.dqjf" />
      <Fact name="promotion" y={24} textKey="arena.jjjf" />
      <Fact name="ranking" y={-14} textKey="arena.self" />
      <Fact name="power" y={-52} textKey="arena.zdl" />
      <Fact name="reward" y={-90} textKey="arena.jcjl" />
      <Fact name="crystals" y={-128} textKey={['龙晶', '龍晶', 'Crystals']} />
      <TextButton
        name="team"
        tone="blue"
        y={-174}
        width={206}
        height={54}
        size={22}
        textKey="arena.ts3"
        click={call(ArenaScene, 'goto_MosterDoubtful')}
      />
    </Box>
  );
}

function Fact({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  return (
    <node {...place}>
      <Text look="note" x={-110} anchorX={0} width={132} height={28} align="left" textKey={textKey} />
      <Text name="value" bold x={110} anchorX={1} width={84} height={28} align="right" />
    </node>
  );
}

function Head({ size, ...place }: NodeAttributes & { size: number }) {
  return (
    <node name="head" {...place}>
      <node name="header" width={size * 0.86} height={size * 0.86}>
        <Sprite />
        <HeaderSp />
      </node>
      <Picture image="ui/frame_head" width={size} height={size} />
    </node>
  );
}

/** The rivals, and the tries that are left. */
function Right() {
  return (
    <node name="Right" x={132} y={6}>
      <Box name="bg" y={28} width={648} height={364}>
        <node name="show">
          {[-237, -79, 79, 237].map((x, index) => (
            <Rival name={`rival${index + 1}`} x={x} />
          ))}
        </node>
      </Box>
      <Box name="tries" kind="board" x={-184} y={-183} width={280} height={48}>
        <Text look="light" size={20} align="left" x={-40} width={170} height={30} textKey="arena.sy" />
        <Text name="value" look="light" bold color={colors.gold} x={66} width={50} height={30} />
        <PictureButton
          name="add"
          active={false}
          image="ui/plus"
          x={112}
          click={call(ArenaScene, 'add_Count')}
        />
      </Box>
      <TextButton
        name="refresh"
        tone="green"
        x={224}
        y={-183}
        width={200}
        height={56}
        size={22}
        textKey="RankingScene.sx"
        click={call(ArenaScene, 'flash_scene')}
      />
    </node>
  );
}

function Rival(place: NodeAttributes) {
  return (
    <Box active={false} kind="row" width={150} height={334} {...place}>
      <Enemy
        headerSp={at('head/header', HeaderSp)}
        userName={at('name', Label)}
        zhandouli={at('power', Label)}
        point={at('points', Label)}
        lev={at('level', Label)}
        beat={at('beat', Button)}
      />
      <Head size={88} y={104} />
      <Text name="level" look="picture" size={17} y={66} width={80} height={24} />
      <Text name="name" bold size={20} y={36} width={136} height={28} />
      <Text look="note" size={16} y={8} width={130} height={22} textKey="arena.zdl" />
      <Text name="power" bold y={-14} width={130} height={28} />
      <Text look="note" size={16} y={-44} width={130} height={22} textKey="arena.jf" />
      <Text name="points" bold y={-66} width={130} height={28} />
      <TextButton
        name="beat"
        tone="orange"
        y={-122}
        width={134}
        height={56}
        size={22}
        textKey="arena.ts2"
        click={call(Enemy, 'goto_Fight_Btn')}
      />
    </Box>
  );
}

/** Where the arena leads to. */
function Ways() {
  return (
    <node name="ways" height={60}>
      <Align bottom={18} />
      <TextButton
        name="records"
        tone="clay"
        x={-230}
        width={210}
        textKey="arena.fsjl"
        click={call(ArenaScene, 'open_record')}
      />
      <TextButton
        name="ranking"
        tone="clay"
        width={210}
        textKey="arena.phb"
        click={call(ArenaScene, 'goto_phb')}
      />
      <TextButton
        name="shop"
        tone="clay"
        x={230}
        width={210}
        textKey={['商店', '商店', 'Shop']}
        click={call(ArenaScene, 'goto_shop')}
      />
    </node>
  );
}

/** The rules, and what each tier asks for and gives. */
function Help() {
  const columns = [
    { name: 'Up', x: -60, title: 'arena.jjjf' },
    { name: 'Down', x: 90, title: ['降级积分', '降級積分', 'Relegation'] },
    { name: 'Award', x: 240, title: 'arena.jcjl' },
  ] as const;
  return (
    <Popup name="help">
      <Panel
        name="bg"
        y={17}
        width={740}
        height={540}
        title="arena.jjctt"
        close={call(ArenaScene, 'close_help_scene')}
      >
        <Text y={156} width={640} height={96} size={20} textKey="arena.tt1" />
        <node name="table" y={10}>
          {columns.map(({ x, title }) => (
            <Text look="note" x={x} y={58} width={146} height={28} textKey={title} />
          ))}
          {TIERS.map((tier, index) => (
            <node y={20 - 46 * index}>
              <Picture image={`arena/tier_${index + 1}`} x={-290} width={42} height={42} />
              <Text bold align="left" x={-206} width={110} height={30} textKey={`arena.${tier}`} />
            </node>
          ))}
          {TIERS.flatMap((tier, index) =>
            columns
              .filter(({ name }) => hasValue(name, index))
              .map(({ name, x }) => (
                <Text name={tier + name} x={x} y={20 - 46 * index} width={130} height={30} />
              )),
          )}
        </node>
      </Panel>
    </Popup>
  );
}

/** Nobody falls out of the first tier, or rises out of the last one. */
function hasValue(column: 'Up' | 'Down' | 'Award', tier: number): boolean {
  if (tier === 0) return column !== 'Down';
  return tier < TIERS.length - 1 || column === 'Award';
}
