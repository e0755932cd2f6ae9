/*
 * Lays out the popup in which a legion's settings are changed, and wires it to the component that
 * runs it. Settings receives its labels, edit boxes and button through node paths, so the names
 * given to the nodes further down are what connects the two. Taps go the other way: the buttons
 * carry calls to methods of Settings. The markup keeps no state; Settings writes the values that
 * are shown.
 */
import { at, Button, type Call, call, EditBox, Label, type TextKey } from '#engine';
import { playerInfomation } from '../../../home/player/playerInfomation';
import { Box, Input, Panel, PictureButton, Popup, Text, TextButton } from '../../../ui/look';
import { associationSet as Settings } from './associationSet';

/**
 * Paths such as 'box/name' start at the popup itself, while the one that begins with '/Canvas'
 * reaches a node outside it. Two panels are named "box", and both hold a "name" and an "ok":
 * 'box/name' is the label with the current name, 'changeName/box/name' the field for a new one.
 * Whoever renames a node here has to change its path as well.
 */
export function SettingsBox() {
  return (
    <Popup name="associationSet">
      <Settings
        boxNode={at('box')}
        associationName={at('box/name', Label)}
        joinLimit={at('box/type/value', Label)}
        joinLev={at('box/level/value', Label)}
        notice={at('box/notice', EditBox)}
        changeName={at('changeName')}
        changeNameEditBox={at('changeName/box/name', EditBox)}
        okButton={at('box/ok', Button)}
        playerBar={at('/Canvas/associationScene/playerInfomation', playerInfomation)}
      />
      <Panel
        name="box"
        width={700}
        height={540}
        title="associationScene.btsz"
        close={call(Settings, 'click_close_btn')}
      >
        <Text name="name" look="heading" x={-100} y={176} width={380} height={40} align="left" />
        <TextButton
          name="rename"
          tone="blue"
          x={210}
          y={176}
          width={170}
          height={56}
          size={20}
          textKey="associationScene.btgm"
          click={call(Settings, 'change_Name')}
        />
        <Input
          name="notice"
          kind="lines"
          x={-90}
          y={66}
          width={400}
          height={130}
          placeholderKey="associationScene.ts26"
        />
        <TextButton
          name="write"
          tone="blue"
          x={210}
          y={66}
          width={170}
          height={56}
          size={20}
          textKey="associationScene.ggxg"
          click={call(Settings, 'change_notice')}
        />
        <Choice
          name="type"
          y={-44}
          caption="associationScene.jrsh"
          left={call(Settings, 'left1_btn')}
          right={call(Settings, 'right1_btn')}
        />
        <Choice
          name="level"
          y={-112}
          caption="associationScene.jrdj"
          left={call(Settings, 'left2_btn')}
          right={call(Settings, 'right2_btn')}
        />
        <TextButton
          name="ok"
          y={-190}
          width={210}
          textKey="associationScene.qrxg"
          click={call(Settings, 'sure_changeSet_btn')}
        />
      </Panel>
      <Popup name="changeName">
        <Panel
          name="box"
          width={600}
          height={280}
          title="associationScene.btgm"
          close={call(Settings, 'click_changeNameclose_btn')}
        >
          <Input name="name" y={36} width={480} placeholderKey="associationScene.ts25" />
          <TextButton
            name="ok"
            y={-58}
            textKey="associationScene.qd"
            click={call(Settings, 'take_sure_btn')}
          />
        </Panel>
      </Popup>
    </Popup>
  );
}

/** A value between two arrows. */
function Choice({
  caption,
  left,
  right,
  ...place
}: {
  /**
   * Becomes the name of the node, and so a part of the path to its text: "type" gives
   * 'box/type/value', "level" gives 'box/level/value'.
   */
  name: string;
  y: number;
  caption: TextKey;
  /**
   * The arrows only pass on taps; Settings works out the next value and writes it into "value".
   */
  left: Call;
  right: Call;
}) {
  // The dark box and the text share x 85, and the text is 20 narrower, which leaves it a margin of
  // 10 on either side.
  return (
    <node {...place}>
      <Text x={-210} width={170} height={36} textKey={caption} />
      <PictureButton name="left" image="ui/arrow_left" x={-90} click={left} />
      <Box kind="box_dark" x={85} width={270} height={52} />
      <Text name="value" x={85} width={250} height={36} />
      <PictureButton name="right" image="ui/arrow_right" x={260} click={right} />
    </node>
  );
}
