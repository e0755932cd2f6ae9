/*
 * Lays out the page for joining a legion and the box for founding one. The page has two views in
 * the same place, a list and a search, and starts with the list; its tabs and buttons call the
 * scene's component. Both views fill their lists from one inactive row, whose button reports to
 * `associationItem`. Components find their labels and nodes by path, so a node's name has to
 * change together with the paths that lead to it.
 */
import { at, Button, call, EditBox, Label, Sprite } from '#engine';
import { playerInfomation } from '../../../home/player/playerInfomation';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, Input, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import type { GroupItem } from '../../records';
import { associationScene as Association } from '../associationScene';
import { associationShow } from '../own/associationShow';
import { Page } from '../Page.layout';
import { Tab } from '../Tab.layout';
import { associationItem as Legion } from './associationItem';
import { createAssociation as Founding, PRICE } from './createAssociation';

/**
 * Shared by the lists and their rows: a row is 6 narrower, 724 in a list of 730.
 */
const WIDTH = 730;

/**
 * `findAssociation` and its text `nothing` start inactive, so the page opens with the list alone.
 * Both views contain a `Legions`, and a path to one of them has to go through
 * `showAssociationArray` or `findAssociation`.
 */
export function JoinPage() {
  return (
    <Page name="joinAssociation">
      <node name="leftButton" x={-190} y={160}>
        <Tab x={-85} textKey="associationScene.btlb" click={call(Association, 'liebiaoClickButton')} />
        <Tab x={85} textKey="associationScene.czbt" click={call(Association, 'findClickButton')} />
      </node>
      <TextButton
        name="create"
        tone="orange"
        x={270}
        y={160}
        width={190}
        height={56}
        size={21}
        textKey="associationScene.cjbt"
        click={call(Association, 'open_build_association')}
      />
      <node name="showAssociationArray">
        <Legions y={-36} height={324} />
      </node>
      <node name="findAssociation" active={false}>
        <Input name="NameOrId" x={-85} y={98} width={560} placeholderKey="associationScene.qsrbtmc" />
        <TextButton
          name="find"
          x={284}
          y={98}
          width={162}
          height={56}
          textKey="GoodFirends.cz"
          click={call(Association, 'find_association_btn')}
        />
        <Legions y={-66} height={264} />
        <Text
          name="nothing"
          active={false}
          look="note"
          size={22}
          y={-66}
          width={500}
          height={40}
          textKey={['没有找到这样的兵团', '沒有找到這樣的兵團', 'There is no such legion']}
        />
      </node>
      <LegionRow />
    </Page>
  );
}

/**
 * Place and height differ because the search needs room for its field. The list of 324 around -36
 * reaches from 126 down to -198; the one of 264 around -66 starts at 66 and ends at -198 too,
 * which leaves the strip above it to the field and its button.
 */
function Legions(place: { y: number; height: number }) {
  // Starts at the root, because the row lies beside the two views and not inside either list. It
  // has to follow any change of place or name of the row.
  const row = at('/Canvas/associationScene/joinAssociation/panel/associationItem');
  return (
    <Scroll width={WIDTH} {...place} list={<InfScrollView<GroupItem> itemTemplateNode={row} spacing={6} />} />
  );
}

/**
 * Stays inactive itself, as the template for both lists. Besides the paths given here, `initData`
 * looks for `sprite` and `Tsprite` under `btn`, so these names are fixed as well.
 */
function LegionRow() {
  // One size for the node and both of its pictures. They lie on top of each other and `initData`
  // shows one of them, so the button keeps its outline when its state changes.
  const button = { width: 150, height: 56 };
  return (
    <Box name="associationItem" kind="row" active={false} width={WIDTH - 6} height={82}>
      <Legion
        associationName={at('name', Label)}
        leadName={at('leader', Label)}
        peopleNum={at('members', Label)}
        levLimit={at('level', Label)}
        btn={at('btn')}
        btnLabel={at('btn/Label', Label)}
      />
      <Text name="name" bold x={-200} y={15} width={280} height={32} align="left" />
      <Text
        look="note"
        x={-304}
        y={-18}
        width={72}
        height={26}
        align="left"
        textKey="associationScene.leader"
      />
      <Text name="leader" look="note" x={-162} y={-18} width={204} height={26} align="left" />
      <Text look="note" size={16} x={0} y={18} width={120} height={24} textKey="associationScene.rs" />
      <Text name="members" bold x={0} y={-12} width={120} height={30} />
      <Text look="note" size={16} x={130} y={18} width={140} height={24} textKey="associationScene.jrdj" />
      <Text name="level" bold x={130} y={-12} width={140} height={30} />
      <node name="btn" x={274} {...button}>
        <Button click={[call(Legion, 'click_ok_button')]} />
        <Picture name="sprite" image="ui/button_green" {...button} />
        <Picture name="Tsprite" image="ui/button_clay" {...button} />
        <Text name="Label" look="button" size={21} y={4} width={122} height={28} />
      </node>
    </Box>
  );
}

/**
 * Three of the paths lead out of the box: to the player's bar, the joining page and the page of
 * the own legion, which all change when the legion has been founded. The price on the pill is the
 * same `PRICE` that the player is asked to agree to, so the two cannot differ.
 */
export function FoundingBox() {
  return (
    <Popup name="createAssociation">
      <Founding
        boxNode={at('box')}
        associationName={at('box/name', EditBox)}
        associationNotice={at('box/notice', EditBox)}
        associationShow={at('/Canvas/associationScene/associationShow', associationShow)}
        joinassociation={at('/Canvas/associationScene/joinAssociation')}
        playerBar={at('/Canvas/associationScene/playerInfomation', playerInfomation)}
      />
      <Panel
        name="box"
        width={640}
        height={440}
        title="associationScene.cjbt"
        close={call(Founding, 'click_close_btn')}
      >
        <Input name="name" y={124} width={520} placeholderKey="associationScene.ts25" />
        <Input
          name="notice"
          kind="lines"
          y={14}
          width={520}
          height={140}
          placeholderKey="associationScene.ts26"
        />
        <node name="price" x={-120} y={-120} width={180} height={44}>
          <Sprite image="ui/pill" />
          <Picture image="goods/ui_10001" x={-62} width={44} height={44} />
          <Text look="picture" x={14} y={1} width={100} height={30} text={String(PRICE)} />
        </node>
        <TextButton
          name="create"
          x={110}
          y={-120}
          width={200}
          textKey="associationScene.cjbt2"
          click={call(Founding, 'click_create_btn')}
        />
      </Panel>
    </Popup>
  );
}
