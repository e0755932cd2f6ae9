import { at, call, type NodeAttributes, prefab, RichText, ToggleGroup } from '#engine';
import type { FriendRecord } from '../../../core/records';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, RedDot, Scroll, Text, TextButton } from '../../../ui/look';
import { friendAddLayer } from '../adding/friendAddLayer';
import { friendMain } from '../friendMain';
import { friendInfoLayer } from './friendInfoLayer';
import { FriendDetail } from './friendInfoLayer.layout';
import { friendList as FriendList } from './friendList';

const [WIDTH, HEIGHT] = [490, 556];
const BUTTON = { y: -240, width: 200, height: 56 };

export function Friends(place: NodeAttributes) {
  return (
    <node name="friendList" active={false} {...place}>
      <FriendList
        selectLayer1={at('list/filters', ToggleGroup)}
        richtext={at('list/count', RichText)}
        btnLayer={at('list/buttons')}
        deleteLayer={at('list/deleting')}
        noWodk={at('list/nobody')}
        Wodk={at('list/scrollView', InfScrollView<FriendRecord>)}
        friendInfoLayer={at('friendInfoLayer', friendInfoLayer)}
        newSp={at('list/buttons/add/newSp')}
        main={at('/Canvas/friendMain', friendMain)}
        friendAddLayer={at('/Canvas/friendAddLayer', friendAddLayer)}
      />
      <Box name="list" kind="box_dark" x={-222} width={WIDTH} height={HEIGHT}>
        <ChoiceRow
          name="filters"
          anchorX={0}
          x={-232}
          y={244}
          size={[96, 42]}
          captions={[
            ['全部', '全部', 'All'],
            ['本兵团', '本兵團', 'Legion'],
            ['其他', '其他', 'Others'],
          ]}
          choose={() => call(FriendList, 'onClickSelectBack')}
        />
        <Text name="count" rich size={18} x={156} y={244} width={150} height={30} align="right" />
        <Scroll
          y={6}
          width={466}
          height={424}
          list={<InfScrollView itemTemplate={prefab('prefabs/newfriendItem')} />}
        />
        <Text
          name="nobody"
          look="note"
          size={22}
          width={400}
          height={70}
          textKey={[
            '还没有好友，点“添加好友”去认识大家吧',
            '還沒有好友，點「新增好友」去認識大家吧',
            'No friends here yet. Tap "Add Friend" to meet some',
          ]}
        />
        <node name="buttons">
          <TextButton
            name="add"
            x={-116}
            {...BUTTON}
            textKey="AutoTrans.D4013002"
            click={call(FriendList, 'onClickAdd')}
          >
            <RedDot name="newSp" x={88} y={18} />
          </TextButton>
          <TextButton
            name="delete"
            tone="clay"
            x={116}
            {...BUTTON}
            textKey="AutoTrans.D4013004"
            click={call(FriendList, 'onClickDelete')}
          />
        </node>
        <node name="deleting" active={false}>
          <TextButton
            name="cancel"
            tone="clay"
            x={-116}
            {...BUTTON}
            textKey="prefab.qxiao"
            click={call(FriendList, 'onClickDeleteClose')}
          />
          <TextButton
            name="ok"
            tone="red"
            x={116}
            {...BUTTON}
            textKey="GoodFirends.sc"
            click={call(FriendList, 'onClickDeleteOK')}
          />
        </node>
      </Box>
      <FriendDetail x={248} width={430} height={HEIGHT} />
    </node>
  );
}
