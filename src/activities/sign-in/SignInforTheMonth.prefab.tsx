import { Arrange, at, Button, call, Label, prefab } from '#engine';
import { Coming } from '../../ui/lists/Coming';
import { ComingWords, Panel, Popup, Text, TextButton } from '../../ui/look';
import { signInforTheMonth as SignInForTheMonth } from './signInforTheMonth';

export default (
  <Popup name="SignInforTheMonth">
    <SignInForTheMonth
      titleLabel={at('bg/month/number', Label)}
      signInMonthItem={prefab('prefabs/monthItem')}
      totalBg={at('bg/days')}
      qiandaoBtn={at('bg/sign', Button)}
    />
    <Panel
      name="bg"
      width={880}
      height={600}
      title="AutoTrans.D4014012"
      close={call(SignInForTheMonth, 'back_Btn')}
    >
      <Coming content={at('days')} words={at('coming')} />
      <node name="month" active={false} anchorX={0} x={-386} y={222}>
        <Arrange as="row" fits />
        {/* A blank, since a text without any words would leave those of another language in place. */}
        <Text look="heading" textKey={[' ', ' ', 'Month ']} />
        <Text name="number" look="heading" />
        <Text look="heading" textKey={['月', '月', ' ']} />
      </node>
      <node name="days" y={6} width={778} height={386}>
        <Arrange as="grid" gapX={6} gapY={6} />
      </node>
      <TextButton
        name="sign"
        active={false}
        y={-227}
        width={200}
        height={60}
        textKey={['签到', '簽到', 'Sign in']}
        click={call(SignInForTheMonth, 'get_qiandao_Award')}
      />
      <ComingWords />
    </Panel>
  </Popup>
);
