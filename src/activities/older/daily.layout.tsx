import { Arrange, at, Button, call, ProgressBar, prefab, Sprite } from '#engine';
import { Bar, Box, Picture, Text, TextButton } from '../../ui/look';
import { Activity } from '../records';
import { actDailyLayer as DailyLayer } from './actDailyLayer';

const BAR = 700;

export function DailyPage() {
  return (
    <node name={String(Activity.dailyRecharge)} active={false}>
      <DailyLayer
        progressBar={at('progress', ProgressBar)}
        boxes={at('boxes')}
        boxTemplate={at('box')}
        content={at('today/goods')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <Bar name="progress" tone="orange" y={70} width={BAR} />
      <node name="boxes" y={70} width={BAR} />
      <Box name="today" kind="box_dark" y={-80} width={760} height={130}>
        <node name="goods" width={730} height={104}>
          <Arrange gapX={8} scaled />
        </node>
      </Box>
      <TextButton
        name="recharge"
        tone="orange"
        y={-188}
        width={200}
        textKey={['去充值', '去儲值', 'Top up']}
        click={call(DailyLayer, 'go_to_charge_btn')}
      />
      <node name="box" active={false} width={84} height={78}>
        <Sprite />
        <Button />
        <Picture name="noSp" width={84} height={78} />
        <Picture name="spine" image="ui/glow" width={120} height={120} />
        <Picture name="ylqSp" image="ui/check_mark" width={48} height={48} />
        <Picture name="sp" image="ui/pill" y={56} width={84} height={28} />
        <Text name="dName" look="picture" size={17} y={56} width={80} height={26} />
      </node>
    </node>
  );
}
