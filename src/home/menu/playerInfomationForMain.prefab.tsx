import {
  Align,
  at,
  Button,
  type Call,
  call,
  Label,
  type NodeAttributes,
  ProgressBar,
  prefab,
  Sprite,
} from '#engine';
import { VipHead } from '../../ui/information/VipHead';
import { Bar, Picture, PictureButton, Text } from '../../ui/look';
import { HeadBar } from '../../ui/UIControls/HeadBar';
import { NewplayerHeadUI as PlayerHead } from './NewplayerHeadUI';
import { playerInfomationForMain as PlayerBar } from './playerInfomationForMain';

export default (
  <HeadBar name="playerInfomationForMain">
    <PlayerBar
      layoutNode={at('layoutNode')}
      headBarItem={prefab('prefabs/playerShowItem')}
      userHeadNode={at('userHead')}
    />
    <node name="userHead" width={190} height={120}>
      <PlayerHead
        CE={at('power/number', Label)}
        Lv={at('experience/level', Label)}
        skillProgerss={at('experience', ProgressBar)}
        VipLvel={at('head/player/vip/level', Label)}
        headPic={at('head/player/header', Sprite)}
        vipBgSp={at('head/player/vipBg', Sprite)}
      />
      <Align left={8} top={4} />
      <node name="power" width={94} height={26} x={40} y={42}>
        <Sprite image="ui/pill" />
        <Picture image="ui/battle" x={-38} width={28} height={28} />
        <Text name="number" look="picture" size={16} x={11} width={64} height={22} />
      </node>
      <Bar name="experience" tone="green" width={94} height={24} x={40} y={12}>
        <Text name="level" look="picture" size={15} y={1} width={86} height={20} />
      </Bar>
      <node name="head" width={92} height={92} x={-50} y={14}>
        <Button click={[call(PlayerHead, 'onHeadClick')]} />
        <VipHead name="player" scale={0.7} />
      </node>
      <node name="vip" width={84} height={34} x={-50} y={-28}>
        <Button click={[call(PlayerHead, 'onVipClick')]} />
      </node>
      <RoundButton name="activities" picture="activities" x={17} click={call(PlayerHead, 'onAClick')} />
      <RoundButton name="shop" picture="shop" x={70} click={call(PlayerBar, 'onShopClick')} />
    </node>
  </HeadBar>
);

function RoundButton({ picture, ...place }: NodeAttributes & { picture: string; click: Call }) {
  return (
    <PictureButton image="home/menu/plate" width={50} height={50} y={-31} {...place}>
      <Picture image={`ui_SeneBtn/${picture}`} width={40} height={40} y={2} />
    </PictureButton>
  );
}
