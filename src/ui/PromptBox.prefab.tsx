import { Arrange, at, type Children, Clips, call, Label, type TextKey } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { Box, colors, Panel, Popup, Text, TextButton, Title } from './look';
import { PromptBox } from './PromptBox';
import { popupClips } from './popup-clips';

/** A sentence of several labels, in the order in which they are read. */
function Sentence({ name, children }: { name: string; children: Children }) {
  return (
    <node name={name} active={false} height={36}>
      <Arrange as="row" gapX={8} fits />
      {children}
    </node>
  );
}

function Words({ name, textKey }: { name: string; textKey: TextKey }) {
  return <Text name={name} look="light" size={24} textKey={textKey} />;
}

function Value({ name }: { name: string }) {
  return <Text name={name} look="light" bold size={26} color={colors.gold} />;
}

export default (
  <Popup name="PromptBox">
    <AudioMng />
    <PromptBox
      bg={at('bg', Clips)}
      type1={at('bg/type1')}
      type2={at('bg/type2')}
      titleLabel={at('bg/title/text', Label)}
      contentLabel={at('bg/board/contentLabel')}
      type2Label={at('bg/board/type2Label')}
      type3Label={at('bg/board/type3Label')}
      richcontentLabel={at('bg/board/richcontentLabel')}
      type4Label={at('bg/board/type4Label')}
      type5Label={at('bg/board/type5Label')}
      type6Label={at('bg/board/type6Label')}
      type7Label={at('bg/board/type7Label')}
    />
    <Panel name="bg" width={680} height={370}>
      <Clips clips={popupClips} />
      <Title textKey="prefab.wxts" y={172} />
      <Box name="board" kind="board" width={580} height={160} y={42}>
        <Text name="contentLabel" look="light" size={26} width={540} height={140} />
        <Text name="richcontentLabel" look="light" size={26} rich width={540} height={140} active={false} />
        <Sentence name="type2Label">
          <Words name="Label1" textKey="prefab.ts1" />
          <Value name="Label2" />
          <Words name="Label3" textKey="prefab.ts2" />
          <Value name="Label4" />
        </Sentence>
        <Sentence name="type3Label">
          <Words name="Label1" textKey="prefab.ts3" />
          <Value name="Label3" />
          <Words name="Label2" textKey="AutoTrans.D3007001" />
        </Sentence>
        <Sentence name="type4Label">
          <Words name="Label1" textKey="prefab.ts20" />
          <Value name="Label3" />
          <Words name="Label2" textKey="prefab.ts4" />
        </Sentence>
        <Sentence name="type5Label">
          <Words name="Label1" textKey="prefab.ts20" />
          <Value name="Label3" />
          <Words name="Label2" textKey="prefab.ts5" />
          <Value name="Label4" />
        </Sentence>
        <Sentence name="type6Label">
          <Words name="Label1" textKey="prefab.ts20" />
          <Value name="Label3" />
          <Words name="Label2" textKey="prefab.ts6" />
          <Value name="Label4" />
        </Sentence>
        <Sentence name="type7Label">
          <Words name="Label1" textKey="prefab.ts20" />
          <Value name="Label3" />
          <Words name="Label2" textKey="prefab.ts7" />
          <Value name="Label4" />
        </Sentence>
      </Box>
      <node name="type1" y={-100}>
        <TextButton
          name="cancel"
          tone="grey"
          x={-120}
          textKey="prefab.qxiao"
          click={call(PromptBox, 'type2ButtonClick')}
        />
        <TextButton
          name="confirm"
          x={120}
          textKey="prefab.qding"
          click={call(PromptBox, 'confirmClickButton')}
        />
      </node>
      <node name="type2" y={-100} active={false}>
        <TextButton name="ok" textKey="prefab.qding" click={call(PromptBox, 'type2ButtonClick')} />
      </node>
    </Panel>
  </Popup>
);
