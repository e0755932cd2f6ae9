import { at, call, EditBox, Label, prefab, RichText, ToggleGroup } from '#engine';
import type { FriendCandidate } from '../../../core/records';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, Input, Panel, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { friendMain } from '../friendMain';
import { friendAddLayer as FriendAddLayer } from './friendAddLayer';

const BUTTONS_Y = -214;

export function AddingFriends() {
  return (
    <Popup name="friendAddLayer">
      <FriendAddLayer
        boxNode={at('box')}
        selectLayer1={at('box/pages', ToggleGroup)}
        titleName={at('box/title/text', Label)}
        richText1={at('box/count', RichText)}
        richText2={at('box/id', RichText)}
        scrollView={at('box/list/scrollView', InfScrollView<FriendCandidate>)}
        nobody={at('box/list/nobody', Label)}
        btnNode1={at('box/requests')}
        btnNode2={at('box/strangers')}
        edBox={at('box/strangers/edit', EditBox)}
        main={at('/Canvas/friendMain', friendMain)}
      />
      <Panel name="box" width={780} height={580} title="prefab.tjhy" close={call(FriendAddLayer, 'onClose')}>
        <ChoiceRow
          name="pages"
          anchorX={0}
          x={-344}
          y={206}
          size={[150, 48]}
          captions={[
            ['好友申请', '好友申請', 'Requests'],
            ['推荐好友', '推薦好友', 'Suggestions'],
          ]}
          choose={(page) => call(FriendAddLayer, 'onClickBackSelect', page)}
        />
        <Text name="count" rich size={19} x={66} y={206} width={170} height={28} />
        <Text name="id" rich size={19} x={252} y={206} width={180} height={28} />
        <Box name="list" kind="box_dark" y={-4} width={690} height={346}>
          <Scroll
            width={668}
            height={326}
            list={<InfScrollView itemTemplate={prefab('prefabs/friendAddItem')} />}
          />
          <Text name="nobody" look="note" size={22} width={500} height={40} />
        </Box>
        <node name="requests" y={BUTTONS_Y}>
          <TextButton
            name="refuseAll"
            tone="clay"
            x={-120}
            height={58}
            textKey={['全部拒绝', '全部拒絕', 'Refuse All']}
            click={call(FriendAddLayer, 'onClickAllMiss')}
          />
          <TextButton
            name="acceptAll"
            x={120}
            height={58}
            textKey={['全部同意', '全部同意', 'Accept All']}
            click={call(FriendAddLayer, 'onClickAllPass')}
          />
        </node>
        <node name="strangers" y={BUTTONS_Y}>
          <Input
            name="edit"
            x={-222}
            width={246}
            placeholderKey={['昵称或ID', '暱稱或ID', 'Nickname or ID']}
            enter={call(FriendAddLayer, 'onClickFind')}
          />
          <TextButton
            name="find"
            tone="blue"
            x={-38}
            width={104}
            height={58}
            size={22}
            textKey="GoodFirends.cz"
            click={call(FriendAddLayer, 'onClickFind')}
          />
          <TextButton
            name="others"
            tone="orange"
            x={108}
            width={156}
            height={58}
            size={22}
            textKey={['换一批', '換一批', 'Others']}
            click={call(FriendAddLayer, 'onClickChange')}
          />
          <TextButton
            name="addAll"
            x={270}
            width={156}
            height={58}
            size={22}
            textKey={['全部添加', '全部新增', 'Add All']}
            click={call(FriendAddLayer, 'onClickAllAdd')}
          />
        </node>
      </Panel>
    </Popup>
  );
}
