import { Arrange, at, Button, Clips, call, Sprite } from '#engine';
import { popupClips } from '../ui/boxes/popup-clips';
import { Panel, Picture, Popup, Text } from '../ui/look';
import { languageBox as LanguageBox } from './languageBox';

function Choice({ language }: { language: '0' | '1' | '2' }) {
  return (
    <node name={language} width={190} height={90}>
      <Sprite image="ui/row" />
      <Button click={[call(LanguageBox, 'select_language_click', language)]} zoom={1} />
      <Picture name="New Sprite" image="ui/select_frame" width={198} height={98} />
      <Text name="Label" look="heading" size={24} width={160} height={50} />
    </node>
  );
}

export default (
  <Popup name="languageBox">
    <LanguageBox boxNode={at('bg')} bg={at('bg', Clips)} layout={at('bg/languages')} />
    <Panel
      name="bg"
      width={720}
      height={260}
      title="AutoTrans.D4016014"
      close={call(LanguageBox, 'closeFunc')}
    >
      <Clips clips={popupClips} />
      <node name="languages" width={610} height={100} y={-6}>
        <Arrange gapX={20} />
        <Choice language="0" />
        <Choice language="1" />
        <Choice language="2" />
      </node>
    </Panel>
  </Popup>
);
