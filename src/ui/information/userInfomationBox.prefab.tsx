import { Arrange, at, Clips, call, Label, prefab, Sprite, Toggle, ToggleGroup } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { headerSp } from '../cells/headerSp';
import { Box, colors, Panel, Popup, Text, TextButton } from '../look';
import { userInfomationBox as UserInfomationBox } from './userInfomationBox';
import { VipHead } from './VipHead';

export default (
  <Popup name="userInfomationBox">
    <UserInfomationBox
      boxNode={at('bg')}
      bg={at('bg', Clips)}
      levelLabel={at('bg/player/level/value', Label)}
      nameLabel={at('bg/player/name', Label)}
      fightLabel={at('bg/player/power/value', Label)}
      headerSp={at('bg/player/head/header', headerSp)}
      monsterList={at('bg/team/some/cells')}
      vipBg={at('bg/player/head/vipBg', Sprite)}
      vipLevel={at('bg/player/head/vip/level', Label)}
      lineUpStateToggle={[at('bg/team/none', Toggle), at('bg/team/some', Toggle)]}
      itemFactory={prefab('prefabs/CharacterFactoryItem')}
      button={at('bg/action')}
    />
    <Panel name="bg" width={640} height={470} title="prefab.lzxx" close={call(UserInfomationBox, 'onClose')}>
      <Clips clips={popupClips} />
      <Box name="player" y={110} width={540} height={144}>
        <VipHead name="head" x={-188} y={4} />
        <Text name="name" look="heading" align="left" x={66} y={36} width={340} height={40} />
        <node name="level" x={66} y={-2} width={340} height={32}>
          <Arrange gapX={8} />
          <Text look="note" height={32} textKey="AutoTrans.3002008" />
          <Text name="value" bold height={32} />
        </node>
        <node name="power" x={66} y={-40} width={340} height={32}>
          <Arrange gapX={8} />
          <Text look="note" height={32} textKey="AutoTrans.D3004006" />
          <Text name="value" bold size={24} color={colors.bad} height={32} />
        </node>
      </Box>
      <Box name="team" kind="box_dark" y={-34} width={540} height={108}>
        <ToggleGroup />
        <node name="none">
          <Toggle interactable={false} mark={at('words')} />
          <Text name="words" look="note" size={20} textKey="AutoTrans.D3004027" />
        </node>
        <node name="some">
          <Toggle interactable={false} mark={at('cells')} />
          <node name="cells" height={100}>
            <Arrange gapX={10} scaled fits />
          </node>
        </node>
      </Box>
      <TextButton
        name="action"
        y={-138}
        width={220}
        textKey="prefab.jwhy"
        click={call(UserInfomationBox, 'click_btn')}
      />
    </Panel>
  </Popup>
);
