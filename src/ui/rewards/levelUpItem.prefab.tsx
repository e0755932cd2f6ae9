import { Align, Arrange, at, Button, call, Label, Spine, Sprite, type TextKey } from '#engine';
import { appScene as AppScene } from '../boxes/appScene';
import { Box, colors, Panel, Picture, Popup, Text } from '../look';
import { funcItem as FuncItem } from './funcItem';
import { levelUpItem as LevelUpItem } from './levelUpItem';

const width = 640;
const inner = width - 100;

/** A line that compares a number before and after. */
function Compared({ name, textKey }: { name: string; textKey: TextKey }) {
  return (
    <node name={name} width={inner} height={34}>
      <Text name="caption" align="right" x={-135} width={250} height={30} textKey={textKey} />
      <Text name="before" bold size={24} x={40} width={80} height={32} />
      <Picture name="arrow" image="ui/arrow_right" x={100} width={28} height={28} />
      <Text name="after" bold size={24} color={colors.good} x={160} width={80} height={32} />
    </node>
  );
}

export default (
  <Popup name="levelUpItem">
    <Button click={[call(LevelUpItem, 'onClickClose')]} zoom={1} />
    <LevelUpItem
      lv1={at('bg/level/before', Label)}
      lv2={at('bg/level/after', Label)}
      sp1={at('bg/bottom/stamina/before', Label)}
      spNode={at('bg/bottom/stamina/arrow')}
      sp2={at('bg/bottom/stamina/after', Label)}
      mLimit1={at('bg/bottom/limit/before', Label)}
      mLimitNode={at('bg/bottom/limit/arrow')}
      mLimit2={at('bg/bottom/limit/after', Label)}
      mUp1={at('bg/bottom/lineUp/before', Label)}
      mUpNode={at('bg/bottom/lineUp/arrow')}
      mUp2={at('bg/bottom/lineUp/after', Label)}
      layout={at('bg/bottom/features/layout')}
      allhasDone={at('bg/bottom/features/allhasDone')}
      perfabItem={at('feature')}
      headFx={at('bg/head', Spine)}
      levelBgNode={at('bg/level')}
      bottomBgNode={at('bg/bottom')}
      contentNode={at('bg')}
      touchMask={at('touchMask')}
    />
    <node name="bg" width={width} height={560}>
      <node name="head" y={212}>
        <Spine path="Spine/head_level/head_level" />
      </node>
      <Panel name="bottom" y={-60} width={width} height={430}>
        <Arrange as="column" padding={76} gapY={4} />
        <Compared name="stamina" textKey="LevelUpItem.tl" />
        <Compared name="limit" textKey="LevelUpItem.gssx" />
        <Compared name="lineUp" textKey="LevelUpItem.szgs" />
        <Box name="features" kind="box_dark" width={inner} height={182}>
          <Text
            name="caption"
            look="note"
            bold
            y={66}
            width={inner - 40}
            height={26}
            textKey="LevelUpItem.jsgn"
          />
          <node name="layout" y={-20}>
            <Arrange gapX={10} fits />
          </node>
          <Text
            name="allhasDone"
            look="heading"
            y={-10}
            width={inner - 40}
            height={60}
            textKey="LevelUpItem.qbjs"
          />
        </Box>
      </Panel>
      <node name="level" y={148} width={480} height={96}>
        <Sprite image="ui/ribbon_win" />
        <Text name="before" look="title" size={28} x={-90} y={10} width={120} height={50} />
        <Picture name="arrow" image="ui/arrow_right" x={-8} y={10} width={34} height={34} />
        <Text name="after" look="title" size={38} color={colors.gold} x={86} y={10} width={140} height={54} />
      </node>
      <Text name="hint" look="picture" y={-298} width={400} height={28} textKey="AutoTrans.3002034" />
    </node>
    <node name="feature" active={false} width={122} height={140}>
      <FuncItem icon={at('icon', Sprite)} funcLabel={at('name', Label)} lockLabel={at('lock', Label)} />
      <Picture name="icon" y={26} width={78} height={78} />
      <Text name="name" bold size={18} y={-28} width={120} height={26} />
      <Text name="lock" look="note" size={16} color={colors.bad} y={-52} width={120} height={22} />
    </node>
    <node name="touchMask" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <AppScene />
    </node>
  </Popup>
);
