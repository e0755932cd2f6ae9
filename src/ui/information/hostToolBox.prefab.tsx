/*
 * Builds the window about another player: who it is, a strip with one of three panels, the
 * monsters and up to three buttons. Part of the nodes reach the component as fields through paths;
 * others, such as `closeButton`, `gradeProgressBar` and `countLabel`, are looked up by name while
 * it runs, so both kinds of names have to match its code. The cells of the team and the button
 * captions are filled in later.
 */
import { Arrange, at, Button, Clips, call, Label, prefab, Sprite } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Bar, Box, CloseButton, colors, Panel, Picture, Popup, Text, Title } from '../look';
import { hostToolBox as HostToolBox } from './hostToolBox';
import { VipHead } from './VipHead';

/** A button whose caption can have colours. */
function Action({ index }: { index: number }) {
  // The index travels as a string and `click_btn` turns it back into a number, so "1" runs the
  // second action. The two captions lie on the same spot, and `set_btn_count` leaves just one of
  // them active: the rich one if the caption contains "color".
  return (
    <node name={String(index)} width={182} height={64}>
      <Sprite image={index === 0 ? 'ui/button_green' : 'ui/button_orange'} />
      <Button click={[call(HostToolBox, 'click_btn', String(index))]} />
      <Text name="namelabel" look="button" size={24} width={158} height={44} y={4} />
      <Text name="nameRichText" look="button" size={24} rich active={false} width={158} height={44} y={4} />
    </node>
  );
}

/**
 * The order in `allType` is a rule: the component takes place 0 for the captivity and place 2 for
 * the cost, and `initData` activates the panel whose place equals the number it gets. They can
 * share y 36 because one is shown at a time. The buttons must also stand in the order of their
 * indices, since captions go by the place among the children and actions by the index. With two
 * captions the third button is hidden.
 */
export default (
  <Popup name="hostToolBox">
    <HostToolBox
      bg={at('bg', Clips)}
      titleLabel={at('bg/title/text', Label)}
      header={at('bg/player/head/header', Sprite)}
      namelabel={at('bg/player/name', Label)}
      level={at('bg/player/level', Label)}
      fightLabel={at('bg/player/power/value', Label)}
      allType={[at('bg/captivity'), at('bg/information'), at('bg/cost')]}
      petLayout={at('bg/team/cells')}
      btnType={at('bg/buttons')}
      vipBg={at('bg/player/head/vipBg', Sprite)}
      vipLevel={at('bg/player/head/vip/level', Label)}
      itemFac={prefab('prefabs/CharacterFactoryItem')}
    />
    <Panel name="bg" width={680} height={530}>
      <Clips clips={popupClips} />
      <Title y={251} />
      <CloseButton name="closeButton" x={322} y={247} click={call(HostToolBox, 'close_btn')} />
      <Box name="player" y={138} width={580} height={144}>
        <VipHead name="head" x={-208} y={4} />
        <Text name="name" look="heading" align="left" x={70} y={36} width={380} height={40} />
        <Text name="level" align="left" x={-20} y={-2} width={200} height={32} />
        <node name="power" x={70} y={-40} width={380} height={32}>
          <Arrange gapX={8} />
          <Text look="note" height={32} textKey="AutoTrans.D3004006" />
          <Text name="value" bold size={24} color={colors.bad} height={32} />
        </node>
      </Box>
      <node name="captivity" y={36} width={580} height={40}>
        <Text look="note" align="right" x={-190} width={190} height={32} textKey="AutoTrans.3002012" />
        <Bar name="gradeProgressBar" tone="orange" x={90} width={340}>
          <Text name="progressLabel" look="picture" size={17} width={300} height={24} />
        </Bar>
      </node>
      <node name="information" y={36} width={580} height={40} active={false}>
        <Text look="note" width={560} height={32} textKey="AutoTrans.D3005002" />
      </node>
      <node name="cost" y={36} width={580} height={40} active={false}>
        <node name="bottomBg" width={190} height={40}>
          <Sprite image="ui/pill" />
          <Picture image="goods/ui_10004" x={-76} width={40} height={40} />
          <Text name="countLabel" look="light" color={colors.gold} x={16} width={130} height={32} />
        </node>
      </node>
      <Box name="team" kind="box_dark" y={-46} width={580} height={108}>
        <node name="cells" height={100}>
          <Arrange gapX={10} scaled fits />
        </node>
      </Box>
      <node name="buttons" y={-154} height={64}>
        <Arrange gapX={12} fits />
        <Action index={0} />
        <Action index={1} />
        <Action index={2} />
      </node>
    </Panel>
  </Popup>
);
