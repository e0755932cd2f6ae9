import {
  Align,
  Arrange,
  at,
  Button,
  type Call,
  type Children,
  call,
  Label,
  type NodeAttributes,
  ProgressBar,
  prefab,
  RichText,
  Sprite,
  type TextKey,
} from '#engine';
import { Bar, Box, Picture, Text } from '../../ui/look';
import { AutoBtn } from './AutoBtn';
import { battleTipDlg as TipDlg } from './battleTipDlg';
import { newControlNode as ControlNode } from './newControlNode';
import { TimeScalBtn } from './TimeScalBtn';

interface ControlsAttributes {
  /** What the buttons do to the battle. */
  retreat: Call;
  speed: Call;
}

/** What the player fights with, along the lower edge of the screen. */
export function Controls({ retreat, speed }: ControlsAttributes) {
  return (
    <node name="bottem" width={960} height={116}>
      <Align left={0} right={0} bottom={0} />
      <Control name="retreat" edges={{ left: 12 }} text={['撤退', '撤退', 'Retreat']} click={retreat}>
        <Sprite image="battle/retreat" />
      </Control>
      <node name="newControlNode" width={440} height={116}>
        <ControlNode
          preItem={prefab('prefabs/newMonsterTouchItem')}
          label={at('energy/text', Label)}
          bar={at('energy', ProgressBar)}
          layout={at('layout')}
        />
        <Bar name="energy" tone="blue" y={44} width={420} height={22}>
          <Picture image="battle/energy" x={-208} width={38} height={38} />
          <Text name="text" look="picture" size={17} />
        </Bar>
        <node name="layout" y={-12} height={80}>
          <Arrange gapX={8} fits />
        </node>
      </node>
      <Control name="TimeScalBtn" edges={{ right: 96 }} text={['加速', '加速', 'Speed']} click={speed}>
        <Sprite />
        <TimeScalBtn
          timescaleSp={at('.', Sprite)}
          timescaleframe={['battle/speed_1', 'battle/speed_2']}
          lock={at('lock')}
        />
        <Lock />
      </Control>
      <Control
        name="AutoBtn"
        edges={{ right: 12 }}
        text={['自动', '自動', 'Auto']}
        click={call(AutoBtn, 'onClick')}
      >
        <Sprite image="battle/auto_off" />
        <AutoBtn sprite={at('.', Sprite)} frames={['battle/auto_off', 'battle/auto_on']} lock={at('lock')} />
        <Lock />
      </Control>
      <Box name="tipDlg" kind="board" active={false} y={94} anchorX={1} width={220} height={72}>
        <TipDlg label={at('text', RichText)} />
        <Text name="text" rich look="light" size={18} x={-110} width={200} height={60} />
      </Box>
    </node>
  );
}

interface ControlAttributes extends NodeAttributes {
  /** Its distances from the edges of what it lies in. */
  edges?: { left?: number; right?: number; bottom?: number };
  text: TextKey;
  click: Call;
  children: Children;
}

export function Control({ text, click, children, edges, ...place }: ControlAttributes) {
  return (
    <node y={-12} width={76} height={76} {...place}>
      {edges && <Align {...edges} />}
      <Button click={[click]} />
      {children}
      <Text look="picture" size={16} y={-28} width={76} height={22} textKey={text} />
    </node>
  );
}

export function Lock() {
  return <Picture name="lock" image="ui/lock" active={false} x={24} y={22} width={28} height={31} />;
}
