import {
  Align,
  Arrange,
  at,
  Button,
  type Children,
  call,
  Label,
  type NodeAttributes,
  prefab,
  RichText,
  Spine,
  Sprite,
  Toggle,
  ToggleGroup,
} from '#engine';
import type { Words } from '../../texts/section';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { Opening } from '../../ui/boxes/Opening';
import { Backdrop, Picture, PictureButton, Text, TextButton, Title } from '../../ui/look';
import { aniEggBreak as EggBreak } from './aniEggBreak';
import { chouKaBgAni as Ways } from './chouKaBgAni';
import { chouKaMain as Hatchery } from './chouKaMain';
import { chouKaPage1 as HatchingPage } from './chouKaPage1';
import { batteries, type EggKind } from './records';
import { spChouKa as Showcase } from './spChouKa';

const kinds: EggKind[] = [1, 2, 3];
const names: Record<EggKind, Words> = {
  1: ['普通孵化', '普通孵化', 'Plain eggs'],
  2: ['核能孵化', '核能孵化', 'Nuclear eggs'],
  3: ['高能孵化', '高能孵化', 'High-energy eggs'],
};
const iconOf = (kind: EggKind): string => `goods/ui_${batteries[kind].itemId}`;

/** Where the incubator stands, and what is in it. */
const JAR = 70;

function Page({ name, children }: { name: string; children: Children }) {
  return (
    <node name={name}>
      <Toggle mark={at('check')} />
      <node name="check">{children}</node>
    </node>
  );
}

/** Looks different for each kind of eggs. */
function ByKind({ look, ...place }: NodeAttributes & { look: (kind: EggKind) => Children }) {
  return (
    <node {...place}>
      <ToggleGroup />
      {kinds.map((kind) => (
        <node name={String(kind)}>
          <Toggle mark={at('look')} />
          <node name="look">{look(kind)}</node>
        </node>
      ))}
    </node>
  );
}

function Choice({ kind }: { kind: EggKind }) {
  return (
    <node name={`choujiang${kind}`} x={285 * (kind - 2)} y={-186}>
      <node name="Bg" width={250} height={210}>
        <Sprite image={`hatchery/card_${kind}`} />
        <Button click={[call(Hatchery, 'onClickChouKa', String(kind))]} />
        <Picture image={`hatchery/clutch_${kind}`} y={22} scale={0.8} />
        <Text look="button" size={24} y={-72} width={214} height={36} textKey={names[kind]} />
      </node>
    </node>
  );
}

function Battery({ kind }: { kind: EggKind }) {
  return (
    <node name={`battery${kind}`} width={92} height={40}>
      <Sprite image="ui/pill" />
      <Picture image={iconOf(kind)} x={-32} width={40} height={40} />
      <Text name="amount" look="picture" size={18} x={14} y={1} width={50} height={28} />
    </node>
  );
}

/** Says how many batteries it takes. */
function Cost({ count, ...place }: NodeAttributes & { count: number }) {
  return (
    <node name={`cost${count}`} {...place}>
      <TextButton
        name="bg"
        tone={count > 1 ? 'orange' : 'green'}
        width={230}
        height={76}
        textKey={[`孵化${count}次`, `孵化${count}次`, `Hatch ${count}`]}
        click={call(Hatchery, 'onClickCost', String(count))}
      />
      <node name="price" y={52}>
        <Picture image="ui/pill" width={110} height={36} />
        <ByKind
          name="icons"
          x={-24}
          look={(kind) => <Picture image={iconOf(kind)} width={38} height={38} />}
        />
        <Text look="picture" x={20} y={1} width={50} height={28} text={`x${count}`} />
      </node>
    </node>
  );
}

const page0 = 'pageList/0/check/page0';
const page1 = 'pageList/1/check/page1';

export default (
  <node name="chouKa" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <LayerCommon />
    <Opening />
    <Ways
      bgSp={at('bgSp')}
      GuanZiSp={at('GuanZiSp')}
      GuanZi2Sp={at('GuanZi2Sp')}
      leftSp={at('leftSp')}
      rightSp={at('rightSp')}
      page0={at(page0)}
      page1={at(page1)}
      page0Splash={at('page0Splash')}
      page1Splash={at('page1Splash')}
    />
    <Hatchery
      pageList={[at('pageList/0', Toggle), at('pageList/1', Toggle)]}
      page1Comp={at(page1, HatchingPage)}
      batteryAmountLabel={kinds.map((kind) => at(`batteries/battery${kind}/amount`, Label))}
      aniEggBreak={at('aniEggBreak', EggBreak)}
    />
    <node name="bgSp">
      <Backdrop image="hatchery/room" />
    </node>
    <Picture name="leftSp" image="hatchery/side" />
    <Picture name="rightSp" image="hatchery/side" scaleX={-1} />
    <Picture name="page0Splash" image="hatchery/glow" y={JAR} opacity={150} />
    <Picture name="page1Splash" image="hatchery/glow" y={JAR} opacity={0} />
    <Picture name="GuanZiSp" image="hatchery/jar" y={JAR} scale={0.78} />
    <node name="pageList">
      <ToggleGroup />
      <Page name="0">
        <node name="page0">
          <Title y={285} textKey={['怪兽孵化', '怪獸孵化', 'Hatchery']} />
          <Text
            look="picture"
            size={17}
            y={JAR + 116}
            width={150}
            height={24}
            textKey={['今日登场', '今日登場', 'Today']}
          />
          <node name="showcase" y={JAR}>
            <Showcase
              itemPrefab={prefab('prefabs/CharacterFactoryItem')}
              node_1={at('first')}
              node_2={at('others')}
            />
            <node name="first" y={-32} scale={0.72} />
            <node name="others" y={21} scale={0.72} width={208}>
              <Arrange gapX={8} scaled />
            </node>
          </node>
          {kinds.map((kind) => (
            <Choice kind={kind} />
          ))}
        </node>
      </Page>
      <Page name="1">
        <node name="page1">
          <HatchingPage
            stateToggleNodeList={[at('eggs'), at('names'), at('cost1/price/icons'), at('cost10/price/icons')]}
            richTextLabel={at('promise', RichText)}
          />
          <ByKind name="eggs" y={JAR - 40} look={(kind) => <Picture image={`hatchery/clutch_${kind}`} />} />
          <ByKind name="names" y={285} look={(kind) => <Title textKey={names[kind]} />} />
          <Text name="promise" rich look="picture" y={-150} width={760} height={34} />
          <Cost count={1} x={-140} y={-254} />
          <Cost count={10} x={140} y={-254} />
          <TextButton
            name="odds"
            tone="blue"
            x={370}
            y={-254}
            width={130}
            height={60}
            textKey={['概率', '機率', 'Odds']}
            click={call(HatchingPage, 'onClickBtn')}
          />
        </node>
      </Page>
    </node>
    <Picture name="GuanZi2Sp" image="hatchery/shine" y={JAR} scale={0.78} />
    <node name="batteries" anchorY={1} width={92}>
      <Align right={16} top={16} />
      <Arrange as="column" gapY={6} fits />
      {kinds.map((kind) => (
        <Battery kind={kind} />
      ))}
      <PictureButton
        name="add"
        image="ui/plus"
        width={44}
        height={44}
        click={call(Hatchery, 'onClickAddBattery')}
      />
    </node>
    <node name="closeBtn" width={64} height={64}>
      <Align left={20} top={16} />
      <PictureButton name="B_BT" image="ui/back" click={call(Hatchery, 'onClickBackBtn')} />
    </node>
    <node name="touchMask" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite image="ui/veil" />
      <LayerCommon />
    </node>
    <node name="aniEggBreak" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Button click={[call(EggBreak, 'onClickNode')]} zoom={1} />
      <EggBreak
        eggSp={at('place/egg', Sprite)}
        breakSkeleton={at('place/breaks', Spine)}
        touchMask={at('/touchMask')}
      />
      <node name="place" y={JAR - 30} scale={1.3}>
        <Picture name="egg" />
        <node name="breaks" active={false}>
          <Spine path="" />
        </node>
      </node>
    </node>
  </node>
);
