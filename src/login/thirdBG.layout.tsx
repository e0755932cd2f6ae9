import {
  Align,
  Arrange,
  at,
  Button,
  call,
  Label,
  prefab,
  Sprite,
  type TextKey,
  Toggle,
  WebView,
} from '#engine';
import { webNode as WebNode } from '../ui/boxes/webNode';
import { EvenLetters } from '../ui/controls/EvenLetters';
import { Box, CheckBox, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../ui/look';
import { GameTitle, LoginPanel } from './LoginPanel';
import { serviceBG as ServiceBG } from './serviceBG';
import { thirdBG as ThirdBG } from './thirdBG';

/** Words that lead to a text. */
function Link({
  name,
  textKey,
  click,
}: {
  name: string;
  textKey: TextKey;
  click: 'onClickAgreement' | 'onClickUserAgreement';
}) {
  return (
    <node name={name} height={44}>
      <Arrange fits />
      <Button click={[call(ThirdBG, click)]} />
      <Text look="light" bold size={20} color={colors.gold} height={44} textKey={textKey} />
    </node>
  );
}

type TabMethod = 'click_myServer_Button' | 'click_tuijianServer_Button' | 'click_oneForTen_Button';

function Tab({ name, textKey, click }: { name: string; textKey: TextKey; click: TabMethod }) {
  return (
    <node name={name} width={190} height={56}>
      <Button click={[call(ThirdBG, click)]} />
      <Picture name="sp1" image="ui/tab_off" width={190} height={56} />
      <Picture name="sp2" image="ui/tab_on" width={190} height={56} active={false} />
      <Text look="button" size={22} width={164} height={40} y={3} textKey={textKey} />
    </node>
  );
}

const serverList = (
  <Popup name="serviceBg">
    <ServiceBG boxNode={at('panel')} />
    <Panel
      name="panel"
      width={740}
      height={520}
      title="AutoTrans.D4016009"
      close={call(ThirdBG, 'close_Btn')}
    >
      <node name="tabs" y={168} width={600} height={56}>
        <EvenLetters />
        <Arrange gapX={15} />
        <Tab name="mine" textKey="LogRegister.ts1" click="click_myServer_Button" />
        <Tab name="recommended" textKey="LogRegister.tj" click="click_tuijianServer_Button" />
        <Tab name="all" textKey="prefab.qbu" click="click_oneForTen_Button" />
      </node>
      <Box name="list" kind="box_dark" y={-45} width={640} height={340}>
        <Scroll width={620} height={320}>
          <Arrange as="grid" gapX={12} gapY={10} padding={4} fits />
        </Scroll>
      </Box>
    </Panel>
  </Popup>
);

const privacyPolicy = (
  <Popup name="webview">
    <WebNode boxNode={at('panel')} />
    <Panel name="panel" width={800} height={560} title="LogRegister.ts3" close={call(WebNode, 'onClose')}>
      <node name="page" width={700} height={440} y={-12}>
        <WebView url="privacy.html" />
      </node>
    </Panel>
  </Popup>
);

export const serverPanel = (
  <LoginPanel name="thirdBG" active={false}>
    <ThirdBG
      serviceBg={at('serviceBg')}
      selectSer={prefab('prefabs/selectSer')}
      serverLabel={at('server/name', Label)}
      content={at('serviceBg/panel/list/scrollView/view/content')}
      layout={at('serviceBg/panel/tabs')}
      togg={at('consent/toggle', Toggle)}
      webview={at('webview')}
    />
    <GameTitle />
    <Box name="server" kind="row" y={46} width={480} height={84}>
      <Text name="name" look="heading" x={-62} width={310} height={56} />
      <TextButton
        name="change"
        tone="blue"
        x={162}
        width={130}
        height={58}
        size={22}
        textKey="LogRegister.change"
        click={call(ThirdBG, 'click_change_service')}
      />
    </Box>
    <TextButton
      name="start"
      y={-70}
      width={320}
      height={92}
      size={36}
      textKey="LogRegister.beginGame"
      click={call(ThirdBG, 'open_game_Btn')}
    />
    <node name="consent" y={-190} width={600} height={56}>
      <Sprite image="ui/pill" />
      <Arrange gapX={14} padding={16} fits />
      <CheckBox name="toggle" change={call(ThirdBG, 'onClickToggle')} />
      <Text name="text" look="light" size={20} height={44} textKey="LogRegister.tt" />
      <Link name="agreement" textKey="LogRegister.ts2" click="onClickAgreement" />
      <Link name="privacy" textKey="LogRegister.ts3" click="onClickUserAgreement" />
    </node>
    <TextButton
      name="switchButton"
      tone="clay"
      width={190}
      height={54}
      size={20}
      textKey="LogRegister.changeAccount"
      click={call(ThirdBG, 'change_ID_func')}
    >
      <Align right={20} top={20} />
    </TextButton>
    {serverList}
    {privacyPolicy}
  </LoginPanel>
);
