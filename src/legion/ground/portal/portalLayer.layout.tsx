/*
 * Lays out the portal window and connects its nodes to the classes that run it. The layer gets the
 * search field, the list and a hidden row; the row holds one legion's item, which serves as the
 * pattern for the entries. References are paths of node names, so renaming a node means changing
 * each path that leads to it.
 */
import { at, call, EditBox, Label, ScrollView, Sprite } from '#engine';
import { Box, Input, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { LegionList } from '../../LegionList.layout';
import { portalItem as PortalItem } from './portalItem';
import { portalLayer as PortalLayer } from './portalLayer';
import { portalTableViewCell as PortalRow } from './portalTableViewCell';

const WIDTH = 660;
/**
 * Row and item share this size, 640 by 88, which leaves 20 of the list's width free.
 */
const ROW = { width: WIDTH - 20, height: 88 };

/**
 * The find button has no text of its own here, because portalLayer writes it through queryLabel
 * with each list it shows.
 */
export function PortalBox() {
  return (
    <Popup name="portalLayer">
      <PortalLayer
        boxNode={at('box')}
        spawnCount={6}
        spacing={6}
        scrollView={at('box/list/scrollView', ScrollView)}
        petTableViewCell={at('box/row')}
        mEdit={at('box/search', EditBox)}
        queryLabel={at('box/find/text', Label)}
        nothing={at('box/list/nothing')}
      />
      <Panel
        name="box"
        y={-10}
        width={WIDTH + 90}
        height={570}
        title={['传送门', '傳送門', 'Portal']}
        close={call(PortalLayer, 'onClose')}
      >
        <Input name="search" x={-76} y={196} width={WIDTH - 160} placeholderKey="associationScene.qsrbtmc" />
        <TextButton
          name="find"
          tone="blue"
          x={WIDTH / 2 - 72}
          y={196}
          width={140}
          height={56}
          size={22}
          click={call(PortalLayer, 'onQueryBack')}
        />
        <LegionList y={-40} width={WIDTH} height={392} />
        <node name="row" active={false} {...ROW}>
          <PortalRow prefabItem={at('item')} />
          <Legion />
        </node>
      </Panel>
    </Popup>
  );
}

/**
 * The labels and the flag are found relative to the item, so they stay within one entry. The layer
 * lies outside it and is therefore named by its full path from the Canvas.
 */
function Legion() {
  return (
    <Box name="item" kind="row" active={false} {...ROW}>
      <PortalItem
        titleSprite={at('flag', Sprite)}
        richtext1={at('name', Label)}
        richtext2={at('leader', Label)}
        richtext3={at('power', Label)}
        layer={at('/Canvas/portalLayer', PortalLayer)}
      />
      <Picture name="flag" x={-270} width={72} height={72} />
      <Text name="name" look="heading" size={22} x={-50} y={18} width={340} height={34} align="left" />
      <Picture image="ui/person" x={-206} y={-18} width={26} height={26} />
      <Text name="leader" size={19} x={-94} y={-18} width={186} height={28} align="left" />
      <Picture image="arena/power" x={24} y={-18} width={26} height={26} />
      <Text name="power" bold size={20} x={102} y={-18} width={118} height={28} align="left" />
      <TextButton
        name="go"
        x={238}
        width={136}
        height={60}
        size={21}
        textKey={['传送', '傳送', 'Teleport']}
        click={call(PortalItem, 'onClickback')}
      />
    </Box>
  );
}
