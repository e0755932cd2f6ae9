/*
 * Lays out a question with two buttons and hands its parts to the component by path. A press on
 * `refuse` or `accept` runs `onClickCancel` or `onClickOk`, which settles the promise of `open`
 * and slides `content` away.
 */
import { Arrange, at, call, Label, RichText, Sprite } from '#engine';
import { Popup, Text, TextButton } from '../look';
import { checkBox as CheckBox } from './checkBox';

/**
 * The paths follow the node names, so rename both together. The text's 412 and the padding of 24
 * on either side make the board's 460.
 */
export default (
  <Popup name="checkBox">
    <CheckBox
      textLabel={at('content/box/board/text', RichText)}
      boxLayout={at('content/box', Arrange)}
      labelLayout={at('content/box/board', Arrange)}
      contentNode={at('content')}
      btn1Label={at('content/box/buttons/refuse/text', Label)}
      btn2Label={at('content/box/buttons/accept/text', Label)}
    />
    <node name="content">
      <node name="box" width={560} height={300}>
        <Sprite image="ui/panel" />
        <Arrange as="column" gapY={20} padding={56} fits />
        <node name="board" width={460} height={100}>
          <Sprite image="ui/board" />
          <Arrange as="column" padding={24} fits />
          <Text name="text" look="light" size={24} rich width={412} />
        </node>
        <node name="buttons" width={460} height={64}>
          <TextButton
            name="refuse"
            tone="clay"
            x={-115}
            textKey="prefab.qxiao"
            click={call(CheckBox, 'onClickCancel')}
          />
          <TextButton name="accept" x={115} textKey="prefab.qding" click={call(CheckBox, 'onClickOk')} />
        </node>
      </node>
    </node>
  </Popup>
);
