import { Align, at, call, Label } from '#engine';
import { ItemId } from '../../core/tables/ids';
import { playerInfoBox } from '../../ui/information/playerInfoBox';
import { InfoBox } from '../../ui/information/playerInfoBox.layout';
import { Text } from '../../ui/look';
import { display, HudCurrencies, HudCurrency, HudHead, HudStamina } from './playerInfomation.layout';
import { playerInfomation2 as PlayerInfomation } from './playerInfomation2';
import { StaminaCountdown } from './StaminaCountdown';

/** The currencies of the second row. */
const MORE = [
  ['yongqi', 10005],
  ['close', ItemId.friendship],
  ['longjing', 10012],
  ['yongzhe', 10013],
] as const;

export default (
  <node name="playerInfomation2" width={960} height={100}>
    <Align left={0} right={0} top={0} to="screen" />
    <PlayerInfomation
      {...display}
      usertf={at('more/yongqi/value', Label)}
      userClose={at('more/close/value', Label)}
      userLongjing={at('more/longjing/value', Label)}
      userYongzhe={at('more/yongzhe/value', Label)}
      openYongqi={at('more/yongqi')}
      openClose={at('more/close')}
      openLongjing={at('more/longjing')}
      openYongzhe={at('more/yongzhe')}
      infoBox={at('below/infoBox', playerInfoBox)}
      thunderBox={at('below/thunderBox', StaminaCountdown)}
    />
    <HudHead click={call(PlayerInfomation, 'personSet')} />
    <HudCurrencies />
    <node name="more" width={560} height={48}>
      <Align right={14} top={58} />
      {MORE.map(([name, goods], index) => (
        <HudCurrency name={name} goods={goods} x={-213 + 142 * index} scale={0.78}>
          <Text name="value" look="picture" size={20} x={16} y={1} width={110} height={28} />
        </HudCurrency>
      ))}
    </node>
    <node name="below" y={-50} width={960} height={100}>
      <Align left={0} right={0} />
      <InfoBox />
      <HudStamina />
    </node>
  </node>
);
