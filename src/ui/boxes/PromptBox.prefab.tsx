import { Arrange, at, Clips, call, Label, type TextKey } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { Box, colors, Panel, Popup, Text, TextButton, Title } from '../look';
import { PromptBox } from './PromptBox';
import { popupClips } from './popup-clips';

/** Labels that read as one sentence. Those with a key are words, the others are values, and null is a pause. */
function Sentence({
  name,
  labels,
}: {
  name: string;
  labels: readonly (readonly [string, TextKey?] | null)[];
}) {
  return (
    <node name={name} active={false} height={36}>
      <Arrange as="row" gapX={8} fits />
      {labels.map((label) => {
        if (!label) return <node width={20} />;
        const [name, textKey] = label;
        return textKey ? (
          <Text name={name} look="light" size={24} textKey={textKey} />
        ) : (
          <Text name={name} look="light" size={26} bold color={colors.gold} />
        );
      })}
    </node>
  );
}

/** Whether the player wants to pay for something. */
function purchase(question: TextKey) {
  return [['Label1', 'prefab.ts20'], ['Label3'], ['Label2', question]] as const;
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
        <Sentence
          name="type2Label"
          labels={[['Label1', 'prefab.ts1'], ['Label2'], null, ['Label3', 'prefab.ts2'], ['Label4']]}
        />
        <Sentence
          name="type3Label"
          labels={[['Label1', 'prefab.ts3'], ['Label3'], ['Label2', 'AutoTrans.D3007001']]}
        />
        <Sentence name="type4Label" labels={purchase('prefab.ts4')} />
        <Sentence name="type5Label" labels={[...purchase('prefab.ts5'), ['Label4']]} />
        <Sentence name="type6Label" labels={[...purchase('prefab.ts6'), ['Label4']]} />
        <Sentence name="type7Label" labels={[...purchase('prefab.ts7'), ['Label4']]} />
      </Box>
      <node name="type1" y={-100}>
        <TextButton
          name="cancel"
          tone="clay"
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
