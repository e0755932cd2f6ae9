import { Arrange, at, call, Label, type NodeAttributes, prefab } from '#engine';
import { Box, Text, TextButton } from '../../ui/look';
import { BagDetails as Details } from './BagDetails';
import { BagScene } from './BagScene';
import { TotemCmpItemForBag as AttributeLine } from './TotemCmpItemForBag';

const WIDTH = 340;
const INNER = WIDTH - 44;
/** The best totems raise five things. */
const LINES = [0, 1, 2, 3, 4, 5];

/** The node "right" of the bag. */
export function BagDetailsSheet(place: NodeAttributes & { height: number }) {
  return (
    <Box name="right" width={WIDTH} {...place}>
      <Details
        prefabItem={prefab('prefabs/CharacterFactoryItem')}
        curNode={at('item')}
        itemName={at('name', Label)}
        nodeList={[at('node1'), at('node2')]}
        desLabel={at('node1/about', Label)}
        desLabel2={at('node2/about', Label)}
        useButton={at('node1/use')}
        mutiuserButtons={at('node1/several')}
        totemCmpList={at('node2/lines')}
      />
      <node name="item" y={196} scale={1.15} />
      <Text name="name" look="heading" y={110} width={INNER} height={36} />
      <node name="node1">
        <Text name="about" align="left" verticalAlign="top" y={6} width={INNER} height={150} />
        <TextButton
          name="use"
          y={-226}
          width={200}
          textKey="AutoTrans.3001022"
          click={call(BagScene, 'onClickUse')}
        />
        <node name="several">
          <TextButton
            name="one"
            y={-156}
            width={200}
            textKey="AutoTrans.3001022"
            click={call(BagScene, 'onClickUse')}
          />
          <TextButton
            name="some"
            tone="orange"
            y={-226}
            width={200}
            textKey="AutoTrans.D3007022"
            click={call(BagScene, 'onClickMutiUse')}
          />
        </node>
      </node>
      <node name="node2">
        <Text name="about" align="left" verticalAlign="top" y={6} width={INNER} height={150} />
        <node name="lines" y={80} anchorY={1} width={INNER}>
          <Arrange as="column" gapY={4} />
          {LINES.map(() => (
            <Line />
          ))}
        </node>
        <TextButton
          name="detail"
          tone="blue"
          y={-156}
          width={200}
          textKey="AutoTrans.3001030"
          click={call(BagScene, 'onClickTotemDetail')}
        />
        <TextButton
          name="upgrade"
          y={-226}
          width={200}
          textKey="AutoTrans.3001026"
          click={call(BagScene, 'onClickTotemUpgrade')}
        />
      </node>
    </Box>
  );
}

function Line() {
  return (
    <Box kind="board" width={INNER} height={34}>
      <AttributeLine nameLabel={at('name', Label)} addLabel={at('value', Label)} />
      <Text name="name" look="light" size={19} align="left" x={-30} width={INNER - 92} height={28} />
      <Text
        name="value"
        look="light"
        size={19}
        color="#00FF00"
        align="right"
        x={INNER / 2 - 46}
        width={64}
        height={28}
      />
    </Box>
  );
}
