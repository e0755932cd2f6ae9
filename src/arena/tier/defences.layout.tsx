/*
 * Lays out the popup with the attacks on the player's team and hands its nodes to the components
 * that fill them. `Records` gets the scroll view, the hidden row as a template and the text for an
 * empty list; `DefendItem` gets the labels of one row. The links are paths of node names, so
 * renaming a node means changing its `at` path too.
 */
import { at, call, Label, RichText, ScrollView, Sprite } from '#engine';
import { headerSp as HeaderSp } from '../../ui/cells/headerSp';
import { Box, Panel, Picture, Popup, Scroll, Text } from '../../ui/look';
import { defendItem as DefendItem } from './defendItem';
import { defensiveRecord as Records } from './defensiveRecord';

/**
 * Shared by the row and the scroll view, so their widths agree. With 5 between rows, a height of
 * 430 shows four whole rows, 4 * 92 + 3 * 5 = 383, and part of a fifth.
 */
const row = { width: 640, height: 92 };

export function DefenceRecords() {
  return (
    <Popup name="defensiveRecord">
      <Records
        scrollView={at('New Node/scrollView', ScrollView)}
        defendItem={at('row')}
        empty={at('New Node/empty')}
      />
      <Panel
        name="New Node"
        y={17}
        width={740}
        height={540}
        title="arena.fsjl"
        close={call(Records, 'close_scene')}
      >
        <Scroll y={-4} width={row.width} height={430} />
        <Text
          name="empty"
          active={false}
          width={500}
          height={60}
          textKey={['还没有人挑战过您的队伍', '還沒有人挑戰過您的隊伍', 'Nobody has fought your team yet']}
        />
      </Panel>
      <Row />
    </Popup>
  );
}

/** To be copied for each attack. Its colours are made for dark ground. */
function Row() {
  // `age` has to be rich text because its value carries a colour tag. Age, result and points come
  // last in this order, and the arena test reads them as the last three texts of a row.
  return (
    <Box name="row" active={false} kind="board" {...row}>
      <DefendItem
        headerSp={at('header', HeaderSp)}
        userName={at('name', Label)}
        zhadouli={at('power/value', Label)}
        lv={at('level', Label)}
        count={at('points', Label)}
        ifSuccess={at('result', Label)}
        onlineTime={at('age', RichText)}
      />
      <node name="header" x={-272} width={64} height={64}>
        <Sprite />
        <HeaderSp />
      </node>
      <Picture image="ui/frame_head" x={-272} width={74} height={74} />
      <Text name="name" look="light" bold align="left" x={-130} y={18} width={190} height={30} />
      <Text name="level" look="light" size={18} align="left" x={-190} y={-18} width={70} height={26} />
      <node name="power" x={-60} y={-18}>
        <Text look="light" size={18} align="right" x={-52} width={90} height={26} textKey="arena.zdl" />
        <Text name="value" look="light" size={18} align="left" x={50} width={100} height={26} />
      </node>
      <Text name="age" rich look="light" size={18} x={112} width={150} height={26} />
      <Text name="result" look="light" size={20} x={244} y={18} width={130} height={28} />
      <Text name="points" look="light" bold size={24} x={244} y={-16} width={130} height={32} />
    </Box>
  );
}
