import {
  at,
  Button,
  type Call,
  call,
  EditBox,
  Label,
  type NodeAttributes,
  type TextKey,
  Toggle,
  ToggleGroup,
} from '#engine';
import { Box, CheckBox, Input, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { FlagChoice } from '../FlagChoice';
import { changeFlagLayer as Flag } from './changeFlagLayer';
import { changeJoinConLayer as Conditions } from './changeJoinConLayer';
import { changeNameLayer as Name } from './changeNameLayer';
import { changeNoticeLayer as Words } from './changeNoticeLayer';

// What leaders change of their legion.

/** The node "changeNoticeLayer". */
export function WordsEditor() {
  return (
    <Popup name="changeNoticeLayer">
      <Words boxNode={at('box')} title={at('box/title/text', Label)} editBox={at('box/words', EditBox)} />
      <Panel name="box" width={640} height={400} title="associationScene.ggxg" close={call(Words, 'onClose')}>
        <Input name="words" kind="lines" y={32} width={540} height={210} />
        <Confirm y={-124} click={call(Words, 'onClick')} />
      </Panel>
    </Popup>
  );
}

/** The node "changeNameLayer". */
export function NameEditor() {
  return (
    <Popup name="changeNameLayer">
      <Name
        boxNode={at('box')}
        editBoxShort={at('box/short', EditBox)}
        editBoxLong={at('box/long', EditBox)}
        sun={at('box/price/amount', Label)}
        btn={at('box/confirm', Button)}
      />
      <Panel name="box" width={700} height={400} title="associationScene.btgm" close={call(Name, 'onClose')}>
        <Caption y={92} textKey="associationScene.btjc" />
        <Input name="short" x={74} y={92} width={330} change={call(Name, 'onTextChange')} />
        <Caption y={22} textKey="associationScene.btqc" />
        <Input name="long" x={74} y={22} width={330} change={call(Name, 'onTextChange')} />
        <Price y={-40} />
        <Confirm y={-106} click={call(Name, 'onClick')} />
      </Panel>
    </Popup>
  );
}

/** The node "changeFlagLayer". */
export function FlagEditor() {
  return (
    <Popup name="changeFlagLayer">
      <Flag
        boxNode={at('box')}
        flagList={at('box/flags', ToggleGroup)}
        sun={at('box/price/amount', Label)}
        btn={at('box/confirm', Button)}
      />
      <Panel name="box" width={740} height={440} title="associationScene.qzxg" close={call(Flag, 'onClose')}>
        <Box kind="box_dark" y={46} width={652} height={220} />
        <FlagChoice y={46} width={620} choose={call(Flag, 'onClickToggle')} />
        <Price y={-90} />
        <Confirm y={-146} click={call(Flag, 'onClick')} />
      </Panel>
    </Popup>
  );
}

/** The node "changeJoinConLayer". */
export function ConditionEditor() {
  return (
    <Popup name="changeJoinConLayer">
      <Conditions
        boxNode={at('box')}
        editBoxLevel={at('box/level', EditBox)}
        editBoxCe={at('box/power', EditBox)}
        toggle={at('box/open', Toggle)}
      />
      <Panel
        name="box"
        width={700}
        height={400}
        title="associationScene.rtsz"
        close={call(Conditions, 'onClose')}
      >
        <Caption y={98} textKey="associationScene.djxz" />
        <Input name="level" kind="number" limit={3} x={74} y={98} width={200} />
        <Caption y={32} textKey="associationScene.zlxz" />
        <Input name="power" kind="number" limit={9} x={74} y={32} width={200} />
        <CheckBox name="open" x={-196} y={-34} width={44} height={44} />
        <Text x={50} y={-34} width={420} height={30} align="left" textKey="associationScene.ts10" />
        <Confirm y={-112} click={call(Conditions, 'onClick')} />
      </Panel>
    </Popup>
  );
}

function Caption({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  return (
    <Text
      look="heading"
      size={21}
      x={-184}
      width={170}
      height={34}
      align="right"
      textKey={textKey}
      {...place}
    />
  );
}

/** What the change costs. */
function Price(place: NodeAttributes) {
  return (
    <node name="price" {...place}>
      <Picture image="goods/ui_10001" x={-26} width={38} height={38} />
      <Text name="amount" look="heading" size={24} x={36} width={80} height={34} align="left" />
    </node>
  );
}

function Confirm({ click, ...place }: NodeAttributes & { click: Call }) {
  return <TextButton name="confirm" textKey="associationScene.qrxg" width={200} click={click} {...place} />;
}
