import { at, type Call, call, Label, type NodeAttributes, Spine, type TextKey } from '#engine';
import { Box, Picture, Text, TextButton } from '../../../ui/look';
import { friendFlowerList } from './friendFlowerList';
import { friendInfoLayer as FriendInfoLayer } from './friendInfoLayer';
import { friendList } from './friendList';
import { friendTipLayer } from './friendTipLayer';

const KINDS = [1, 2, 3];

/** The friend who is chosen in the list. */
export function FriendDetail(place: NodeAttributes & { width: number; height: number }) {
  return (
    <Box name="friendInfoLayer" {...place}>
      <FriendInfoLayer
        kong={at('nobody')}
        juese={at('figure', Spine)}
        nameLabel={at('name', Label)}
        flowerNum={at('flowers', Label)}
        BtnLayer={at('more')}
        layer1={at('friend')}
        laolongLayer={at('friend/captive')}
        laolongName={at('friend/captive/captor', Label)}
        remainingTime={at('friend/captive/time', Label)}
        flowerItems={KINDS.map((kind) => at(`friend/${kind}/count`, Label))}
        giveFlowerLabel={at('friend/today', Label)}
        list={at('/Canvas/friendMain/friendList', friendList)}
        friendTipLayer={at('/Canvas/friendTipLayer', friendTipLayer)}
        friendFlowerList={at('/Canvas/friendFlowerList', friendFlowerList)}
      />
      <Picture image="ui/glow" y={70} scale={1.5} />
      <node name="figure" y={-62} scale={0.42}>
        <Spine />
      </node>
      <Text name="name" look="heading" y={244} width={390} height={38} />
      <Text name="flowers" look="note" y={214} width={390} height={26} />
      <Text
        name="nobody"
        look="note"
        size={22}
        y={60}
        width={300}
        height={60}
        textKey={['选择一位好友', '選擇一位好友', 'Choose a friend']}
      />
      <node name="more" x={-152}>
        <Small
          name="record"
          y={160}
          textKey={['收花', '收花', 'Flowers']}
          click={call(FriendInfoLayer, 'onClickToRecord')}
        />
        <Small
          name="shop"
          y={108}
          textKey={['商店', '商店', 'Shop']}
          click={call(FriendInfoLayer, 'onClickToShop')}
        />
        <Small
          name="rank"
          y={56}
          textKey={['花榜', '花榜', 'Ranking']}
          click={call(FriendInfoLayer, 'onClickToRank')}
        />
      </node>
      <node name="friend">
        <Small
          name="info"
          x={152}
          y={160}
          textKey={['资料', '資料', 'Profile']}
          click={call(FriendInfoLayer, 'onClickInfo')}
        />
        <Small
          name="delete"
          tone="clay"
          x={152}
          y={108}
          textKey="GoodFirends.sc"
          click={call(FriendInfoLayer, 'onClickDelete')}
        />
        <Captivity />
        <Text name="today" look="note" y={-92} width={390} height={26} />
        {KINDS.map((kind) => (
          <Bouquet kind={kind} />
        ))}
      </node>
    </Box>
  );
}

function Small({ ...button }: NodeAttributes & { textKey: TextKey; tone?: 'clay' | 'blue'; click: Call }) {
  return <TextButton tone="blue" width={104} height={46} size={18} {...button} />;
}

function Captivity() {
  return (
    <Box name="captive" kind="board" y={-38} width={396} height={76}>
      <Text name="captor" look="light" size={18} x={-62} y={14} width={250} height={28} align="left" />
      <Text name="time" look="light" size={17} x={-62} y={-14} width={250} height={26} align="left" />
      <TextButton
        name="rescue"
        tone="orange"
        x={130}
        width={116}
        height={54}
        size={22}
        textKey="AutoTrans.D4013009"
        click={call(FriendInfoLayer, 'onClickHelp')}
      />
    </Box>
  );
}

function Bouquet({ kind }: { kind: number }) {
  return (
    <Box name={String(kind)} kind="row" x={(kind - 2) * 132} y={-188} width={126} height={160}>
      <Picture image={`goods/ui_2030${kind}`} y={36} width={76} height={76} />
      <Text name="count" look="note" size={16} y={-14} width={112} height={24} />
      <TextButton
        name="give"
        y={-48}
        width={108}
        height={48}
        size={20}
        textKey={['赠送', '贈送', 'Give']}
        click={call(FriendInfoLayer, 'onClickFlower', String(kind))}
      />
    </Box>
  );
}
