import {
  Align,
  at,
  Button,
  type Call,
  type Children,
  call,
  Label,
  type NodeAttributes,
  ProgressBar,
  Sprite,
} from '#engine';
import { ItemId } from '../../core/tables/ids';
import { playerInfoBox } from '../../ui/information/playerInfoBox';
import { InfoBox } from '../../ui/information/playerInfoBox.layout';
import { Bar, Box, Picture, PictureButton, Text } from '../../ui/look';
import { playerInfomation as PlayerInfomation } from './playerInfomation';
import { StaminaCountdown } from './StaminaCountdown';

/** Where the head and the currencies below stand. */
export const display = {
  headerSprite: at('headBox/header', Sprite),
  userName: at('headBox/name', Label),
  userLevel: at('headBox/level/text', Label),
  battleLabel: at('headBox/power', Label),
  gradeProgressBar: at('headBox/gradeProgressBar', ProgressBar),
  progressLabel: at('headBox/gradeProgressBar/progressLabel', Label),
  userDiamond: at('topUI/diamond/value', Label),
  userSun: at('topUI/sun/value', Label),
  spLabel: at('topUI/thunder/value', Label),
  maxSpLabel: at('topUI/thunder/whole', Label),
  openDiamond: at('topUI/diamond'),
  openCoin: at('topUI/sun'),
  openThunder: at('topUI/thunder'),
};

/** Screens put their own titles and boxes beside the player. With `top` below -100 it works unseen. */
export function PlayerHud({ top = 0, children }: { top?: number; children?: Children }) {
  return (
    <node name="playerInfomation" width={960} height={100}>
      <Align left={0} right={0} top={top} />
      <PlayerInfomation
        {...display}
        infoBox={at('infoBox', playerInfoBox)}
        thunderBox={at('thunderBox', StaminaCountdown)}
      />
      <HudHead />
      <HudCurrencies />
      <InfoBox />
      <HudStamina />
      {children}
    </node>
  );
}

/** What every screen of the older kind shows. */
export function HudCurrencies() {
  return (
    <node name="topUI" width={560} height={52}>
      <Align right={14} top={6} />
      <HudCurrency name="sun" goods={ItemId.sun} x={-190} add={call(PlayerInfomation, 'addCoin')}>
        <Text name="value" look="picture" size={18} x={4} y={1} width={90} height={28} />
      </HudCurrency>
      <HudCurrency name="thunder" goods={ItemId.stamina} x={0} add={call(PlayerInfomation, 'addThunder')}>
        <Text name="value" look="picture" size={18} align="right" x={-21} y={1} width={44} height={28} />
        <Text look="picture" size={18} text="/" x={5} y={1} />
        <Text name="whole" look="picture" size={18} align="left" x={31} y={1} width={44} height={28} />
      </HudCurrency>
      <HudCurrency name="diamond" goods={ItemId.diamonds} x={190} add={call(PlayerInfomation, 'addDiamond')}>
        <Text name="value" look="picture" size={18} x={4} y={1} width={90} height={28} />
      </HudCurrency>
    </node>
  );
}

/** When the next point of stamina comes, and the last one. */
export function HudStamina() {
  return (
    <Box name="thunderBox" kind="board" active={false} y={-70} width={360} height={84}>
      <Align right={114} />
      <StaminaCountdown onePower={at('next', Label)} allPower={at('all', Label)} />
      <Text name="next" look="light" size={19} y={17} width={330} height={30} />
      <Text name="all" look="light" size={19} y={-17} width={330} height={30} />
    </Box>
  );
}

export function HudHead({ click }: { click?: Call }) {
  return (
    <node name="headBox" width={320} height={92}>
      <Align left={8} top={4} />
      {click && <Button click={[click]} />}
      <Picture name="header" x={-112} width={72} height={72} />
      <Picture image="ui/frame_head" x={-112} width={88} height={88} />
      <node name="level" x={-84} y={-32} width={34} height={34}>
        <Sprite image="ui/level" />
        <Text name="text" look="picture" size={15} width={32} height={20} />
      </node>
      <Text name="name" look="picture" size={20} align="left" x={18} y={30} width={160} height={28} />
      <Picture image="ui/battle" x={-48} y={3} width={26} height={26} />
      <Text name="power" look="picture" size={17} align="left" x={32} y={3} width={130} height={24} />
      <Bar name="gradeProgressBar" tone="green" x={14} y={-24} width={150} height={22}>
        <Text name="progressLabel" look="picture" size={13} y={1} width={140} height={18} />
      </Bar>
    </node>
  );
}

export function HudCurrency({
  goods,
  add,
  children,
  ...place
}: NodeAttributes & { goods: number; add?: Call; children: Children }) {
  return (
    <node width={170} height={44} {...place}>
      <Sprite image="ui/pill" />
      <Picture name="icon" image={`goods/ui_${goods}`} x={-68} width={46} height={46} />
      {children}
      {add && <PictureButton name="add" image="ui/plus" x={68} width={32} height={32} click={add} />}
    </node>
  );
}
