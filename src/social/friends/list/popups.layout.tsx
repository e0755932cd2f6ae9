/*
 * Builds the two popups around giving flowers: the question before a bouquet is given, and the log
 * of flowers received. Each wires its own nodes by path into its logic component, which also
 * handles the closing of the panel.
 */
import { at, call, Label, prefab } from '#engine';
import type { FlowerLogEntry } from '../../../core/records';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { friendMain } from '../friendMain';
import { friendFlowerList as FriendFlowerList } from './friendFlowerList';
import { friendTipLayer as FriendTipLayer } from './friendTipLayer';

/** The question before a bouquet is given. */
export function BouquetQuestion() {
  // `main` is looked up from the root, so the popup needs a scene that has `friendMain` under its
  // canvas. The points are anchored at their left edge, so that they start beside the flower
  // whatever their length: the picture ends at -34 + 22 = -12 and the text begins at -4.
  return (
    <Popup name="friendTipLayer">
      <FriendTipLayer
        boxNode={at('box')}
        msgLabel={at('box/question', Label)}
        magLabel2={at('box/points', Label)}
        main={at('/Canvas/friendMain', friendMain)}
      />
      <Panel
        name="box"
        width={600}
        height={320}
        title="AutoTrans.D4013011"
        close={call(FriendTipLayer, 'onClose')}
      >
        <Text name="question" size={24} y={56} width={480} height={80} />
        <Picture image="goods/ui_10008" x={-34} y={-14} width={44} height={44} />
        <Text name="points" bold size={24} anchorX={0} x={-4} y={-14} width={90} height={36} align="left" />
        <TextButton name="ok" y={-90} textKey="prefab.qding" click={call(FriendTipLayer, 'onClickOk')} />
      </Panel>
    </Popup>
  );
}

/**
 * The `Scroll` is given no name, yet it is looked up as `box/scrollView`, so the path rests on its
 * default name. The notice `nothing` lies over the middle of the list, and the logic gets both
 * nodes.
 */
export function FlowerLog() {
  return (
    <Popup name="friendFlowerList">
      <FriendFlowerList
        boxNode={at('box')}
        scrollView={at('box/scrollView', InfScrollView<FlowerLogEntry>)}
        nothing={at('box/nothing')}
      />
      <Panel
        name="box"
        width={660}
        height={500}
        title={['收花记录', '收花記錄', 'Flowers received']}
        close={call(FriendFlowerList, 'onClose')}
      >
        <Scroll
          y={-6}
          width={564}
          height={400}
          list={<InfScrollView itemTemplate={prefab('prefabs/friendRecordItem')} />}
        />
        <Text
          name="nothing"
          look="note"
          size={22}
          width={400}
          height={40}
          textKey={['还没有收到鲜花', '還沒有收到鮮花', 'No flowers yet']}
        />
      </Panel>
    </Popup>
  );
}
