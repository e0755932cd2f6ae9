/*
 * Builds the box with the legion's members: a panel with a search field, the way out and the list,
 * and next to the panel an inactive row as the list's template. The box finds its parts by
 * relative paths, while the row finds the box by a path from the root, which is how a tap on a row
 * gets to `openjctyBox`.
 */
import { at, Button, Clips, call, EditBox, Label, RichText, ScrollView, Sprite } from '#engine';
import { loadNode } from '../../../core/common/loadNode';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { Input, Panel, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { jtMemberItem as Member } from './jtMemberItem';
import { LegionMembers as Members } from './LegionMembers';

/**
 * The quit button has no text here, since `fill` writes its caption when the player's role is
 * known. `loadNode` lies outside the box, and the menu beside a member is loaded through it.
 */
export function MembersBox() {
  // The order of the two row pictures counts: `set_bg` takes the first for a plain row and the
  // second for a selected one. That is also why the row's own `Sprite` names no picture. Level and
  // time are rich texts because `jtMemberItem` writes colour tags into them.
  return (
    <Popup name="LegionMembers">
      <Members
        bg={at('bg', Clips)}
        scrollView={at('bg/scrollView', ScrollView)}
        workItem={at('jtMemberItem')}
        quitButton={at('bg/quit', Button)}
        buttonLabel={at('bg/quit/text', Label)}
        editBox={at('bg/name', EditBox)}
        loadNode={at('/Canvas/loadNode', loadNode)}
      />
      <Panel
        name="bg"
        width={840}
        height={560}
        title="associationScene.btcy"
        close={call(Members, 'close_box')}
      >
        <Clips clips={popupClips} />
        <Input name="name" x={-190} y={194} width={360} placeholderKey="associationScene.qsrjsmz" />
        <TextButton
          name="search"
          tone="blue"
          x={70}
          y={194}
          width={140}
          height={56}
          size={21}
          textKey="GoodFirends.cz"
          click={call(Members, 'click_search_btn')}
        />
        <TextButton
          name="quit"
          tone="red"
          x={264}
          y={194}
          width={210}
          height={56}
          size={20}
          click={call(Members, 'click_dissolution_btn')}
        />
        <Scroll width={750} height={394} y={-38} />
      </Panel>
      <node name="jtMemberItem" active={false} width={740} height={88}>
        <Sprite />
        <Member
          bg={at('.', Sprite)}
          bgSpriteFrame={['ui/row', 'ui/row_selected']}
          headerSp={at('head', UserItem)}
          nameLabel={at('name', Label)}
          levelRichText={at('level', RichText)}
          jwLabel={at('role', Label)}
          timeRichText={at('time', RichText)}
          list={at('/Canvas/associationScene/LegionMembers', Members)}
        />
        <HeadLayout name="head" size={70} x={-318} />
        <Text name="name" bold x={-155} y={16} width={230} height={30} align="left" />
        <Text
          name="level"
          rich
          look="picture"
          size={18}
          x={-155}
          y={-17}
          width={230}
          height={26}
          align="left"
        />
        <Text name="role" look="heading" size={21} x={70} width={200} height={34} />
        <Text name="time" rich look="picture" x={265} width={170} height={34} />
      </node>
    </Popup>
  );
}
