import {
  Align,
  at,
  Button,
  type Children,
  Clips,
  call,
  clip,
  DragonBones,
  Label,
  ProgressBar,
  prefab,
  Spine,
  Sprite,
  type TextKey,
} from '#engine';
import { Canvas, Game, Layer } from '../../core/scene';
import { ItemId } from '../../core/tables/ids';
import { Sweep } from '../../social/radar/Sweep.layout';
import { popupAppears } from '../../ui/boxes/popup-clips';
import { playerInfoBox } from '../../ui/information/playerInfoBox';
import { InfoBox } from '../../ui/information/playerInfoBox.layout';
import {
  BackButton,
  Backdrop,
  Bar,
  Box,
  colors,
  Panel,
  Picture,
  PictureButton,
  Popup,
  Text,
  TextButton,
} from '../../ui/look';
import { automaticCapture as AutomaticCapture } from './automaticCapture';
import { cMosterScene as Draw } from './cMosterScene';
import { diamondRadar } from './diamondRadar';
import { getMosterScene as Card } from './getMosterScene';
import { goldRadar } from './goldRadar';
import { MonsterRadar } from './MonsterRadar';
import { monsterStyle as MonsterStyle } from './monsterStyle';
import { normalRadar } from './normalRadar';
import { notice as Notice } from './notice';
import { Glow, NameRibbon, Pedestal } from './pedestal.layout';

declare module '#engine' {
  interface Scenes {
    RadarDraw: true;
  }
}

const PANEL = '/Canvas/radar/notice_bg';
const LUCK = 'Choujiang_Scene/luckyNode';

const comes = clip('chouGuaijinru', {
  0: { y: -160, opacity: 0 },
  0.4: { y: 0, opacity: 255, ease: 'backOut' },
});
const goes = clip('chouGuaituichu', {
  0: { y: 0, opacity: 255 },
  0.4: { y: -160, opacity: 0, ease: 'quadIn' },
});

export default (
  <node>
    <Canvas panels={['helpInfomationBox']}>
      <Draw
        dc1Label={at('purse/li/value', Label)}
        dc2Label={at('purse/he/value', Label)}
        dc3Label={at('purse/diamond/value', Label)}
        openLi={at('purse/li')}
        openHe={at('purse/he')}
        openDiamond={at('purse/diamond')}
        infoBox={at('purse/infoBox', playerInfoBox)}
        luckyNum={at(`${LUCK}/string2`, Label)}
        luckytitle={at(`${LUCK}/title`, Label)}
        gradeProgressBar={at(`${LUCK}/bar`, ProgressBar)}
        leidaDragonBones={at('radar/Sprite_Leida3/leida3', DragonBones)}
        radar={at('radar', Clips)}
        costs={at('radar/notice_bg')}
      />
      <MonsterRadar
        blips={at('enemy')}
        enemyFight={prefab('prefabs/fight')}
        radarNode={at('radarNode')}
        radarBones={at('radarNode/radarBones', DragonBones)}
        card={at('Choujiang_BG', Card)}
        siyecao={at(`${LUCK}/siyecao`)}
        radars={[at('radar/Sprite_Leida1'), at('radar/Sprite_Leida2'), at('radar/Sprite_Leida3')]}
        automatic={at('radar/automatic')}
      />
      <Layer name="Choujiang_Scene">
        <Backdrop image="chouGuai/map_chouguai" />
        <Luck />
      </Layer>
      <Layer name="radar">
        <Clips clips={[comes, goes]} />
        <Costs />
        <Radar place={1} as={normalRadar} textKey="ChouJiang.ptld" />
        <Radar place={2} as={goldRadar} textKey="ChouJiang.hnld" />
        <Radar place={3} as={diamondRadar} textKey="ChouJiang.zsld" />
        <TextButton
          name="automatic"
          active={false}
          width={240}
          textKey="ChouJiang.yjzh"
          click={call(AutomaticCapture, 'showMonster')}
        >
          <Align bottom={14} right={14} />
          <AutomaticCapture monsterRadar={at('/Canvas', MonsterRadar)} />
        </TextButton>
      </Layer>
      <Purse />
      <BackButton click={call(Draw, 'goBack')} />
      <PictureButton name="help" image="ui/button_round" click={call(Draw, 'open_info_box')}>
        <Align left={110} top={24} />
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
      <node name="enemy" x={-480} y={-320} />
      <Sweep name="radarNode" />
      <FoundMonster />
    </Canvas>
    <Game />
  </node>
);

function Luck() {
  return (
    <Box name="luckyNode" kind="board" width={300} height={84}>
      <Align left={14} top={100} />
      <Picture name="siyecao" image="chouGuai/siyecao" x={-116} y={10} width={48} height={48} />
      <Text
        look="light"
        size={18}
        align="left"
        x={-30}
        y={20}
        width={110}
        height={26}
        textKey="ChouJiang.xyz"
      />
      <Text
        name="string2"
        look="light"
        bold
        color={colors.gold}
        size={20}
        x={116}
        y={20}
        width={44}
        height={26}
      />
      <Bar name="bar" tone="green" x={26} y={-2} width={220} height={18} />
      <Text name="title" look="light" size={15} y={-26} width={284} height={22} />
    </Box>
  );
}

/** What the player can pay with. */
function Purse() {
  return (
    <node name="purse" width={580} height={52}>
      <Align right={14} top={24} />
      <Counter name="li" goods={10006} x={-196} />
      <Counter name="he" goods={10007} x={0} />
      <Counter name="diamond" goods={ItemId.diamonds} x={196}>
        <PictureButton
          name="add"
          image="ui/plus"
          x={70}
          width={32}
          height={32}
          click={call(Draw, 'addDiamond')}
        />
      </Counter>
      <InfoBox />
    </node>
  );
}

/** The choice between one scan and ten. A tap beside its buttons closes it. */
function Costs() {
  return (
    <Layer name="notice_bg" active={false}>
      <Notice scene={at('/Canvas', Draw)} monsterRadar={at('/Canvas', MonsterRadar)} />
      <Clips clips={[clip('notice', popupAppears)]} />
      <Panel name="panel" y={-14} width={580} height={300} title="ChouJiang.ld" />
      <Scans name="one" x={-122} textKey="ChouJiang.syc" click="clickOnceButton" />
      <Scans name="ten" x={122} textKey="ChouJiang.ssc" click="clickTenButton" />
    </Layer>
  );
}

function Scans({
  name,
  x,
  textKey,
  click,
}: {
  name: string;
  x: number;
  textKey: TextKey;
  click: 'clickOnceButton' | 'clickTenButton';
}) {
  return (
    <Box name={name} x={x} y={-24} width={224} height={196}>
      <Picture name="type1" image="goods/ui_10001" active={false} x={-48} y={38} width={76} height={76} />
      <Picture name="type2" image="goods/ui_10007" active={false} x={-48} y={38} width={76} height={76} />
      <Picture name="type3" image="goods/ui_10006" active={false} x={-48} y={38} width={76} height={76} />
      <Text name="count" look="heading" size={34} align="left" x={48} y={38} width={90} height={44} />
      <TextButton name="button" y={-52} width={196} textKey={textKey} click={call(Notice, click)} />
    </Box>
  );
}

function Radar({
  place,
  as: Choice,
  textKey,
}: {
  place: 1 | 2 | 3;
  as: typeof normalRadar;
  textKey: TextKey;
}) {
  return (
    <node name={`Sprite_Leida${place}`} x={(place - 2) * 210} width={150} height={100}>
      <Align bottom={14} />
      <Sprite image={`chouGuai/leida${place}`} />
      <Button click={[call(Choice, 'choose')]} />
      <Choice
        panel={at(PANEL, Notice)}
        notice={at(PANEL, Clips)}
        oneCount={at(`${PANEL}/one/count`, Label)}
        tenCount={at(`${PANEL}/ten/count`, Label)}
      />
      {place === 3 && (
        <node name="leida3" active={false}>
          <DragonBones path="allBones/chouGuaiTX/chouGuaiTX" />
        </node>
      )}
      <Text name="name" look="picture" size={19} y={-34} width={190} height={28} textKey={textKey} />
    </node>
  );
}

function Counter({
  name,
  goods,
  x,
  children,
}: {
  name: string;
  goods: number;
  x: number;
  children?: Children;
}) {
  return (
    <node name={name} x={x} width={180} height={44}>
      <Sprite image="ui/pill" />
      <Picture image={`goods/ui_${goods}`} x={-68} width={46} height={46} />
      <Text name="value" look="picture" size={18} x={4} y={1} width={96} height={28} />
      {children}
    </node>
  );
}

/** Lies over everything until the player taps it. */
function FoundMonster() {
  return (
    <Popup name="Choujiang_BG">
      <Button click={[call(Card, 'sure')]} zoom={1} />
      <Card
        figure={at('Dizuo_BG/dragonBones', MonsterStyle)}
        nameLabel={at('Name_BG/name', Label)}
        stars={at('Dizuo_BG/ItemWhiteLayout')}
        sp={at('frame', Sprite)}
        frames={[0, 1, 2, 3].map((rarity) => `monsterFrame/MFBG_${rarity}`)}
        dragonBones={at('glow', DragonBones)}
      />
      <Glow name="glow" />
      <Picture name="frame" y={5} width={330} height={470} />
      <NameRibbon />
      <Pedestal>
        <Spine />
        <MonsterStyle bone={at('.', Spine)} />
      </Pedestal>
      <Text name="hint" look="picture" y={-282} width={400} height={28} textKey="AutoTrans.3002034" />
    </Popup>
  );
}
