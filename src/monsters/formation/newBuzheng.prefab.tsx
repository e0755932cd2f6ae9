/*
 * Puts the dialog together: two pages side by side in a masked view, the buttons that turn them,
 * the preview and the tutorial's mask. The pages cannot be dragged, so they turn through `turnTo`
 * and `curPage` keeps matching what shows. Both page buttons call the same method, which goes to
 * the other page, and `turnTo` shows at most one of them. The mask's hole has the position and
 * size of the monster list in the own side's layout; whoever moves the list has to move the hole
 * too.
 */
import { at, call, Mask, PageView, Sprite } from '#engine';
import { BackButton, Backdrop, Popup, TextButton } from '../../ui/look';
import { maskLayer as MaskLayer } from './maskLayer';
import { newBuzheng as NewBuzheng } from './newBuzheng';
import { newBuzhengLayer1 } from './newBuzhengLayer1';
import { OwnSide } from './newBuzhengLayer1.layout';
import { newBuzhengLayer2 } from './newBuzhengLayer2';
import { EnemySide } from './newBuzhengLayer2.layout';
import { MonsterPreview } from './newBuzhenMonsterPreview.layout';

/**
 * Has to match the names of the nested nodes below. The component of the dialog uses the path as
 * it is; the mask, which sits deeper, puts a slash before it to start from the dialog's root.
 */
const PAGES = 'pgView/view/content';

/** The tutorial knows the own side by its place: no wider view would hold it. */
const WIDTH = 1308;

/** The buttons between the pages lie on the dialog itself, where the tutorial looks for them. */
export default (
  <Popup name="newBuzheng">
    <NewBuzheng
      land={at('bg', Sprite)}
      layer1={at(`${PAGES}/bg1/layer1`, newBuzhengLayer1)}
      layer2={at(`${PAGES}/bg2/layer2`, newBuzhengLayer2)}
      layerPgView={at('pgView', PageView)}
      goto0Node={at('board/qiehuan2')}
      goto1Node={at('board2/qiehuan1')}
    />
    <Backdrop image="Copy/zhanchang1" />
    <node name="pgView" width={WIDTH} height={640}>
      <PageView content={at('view/content')} draggable={false} />
      <node name="view" width={WIDTH} height={640}>
        <Mask />
        <node name="content" anchorX={0} x={-WIDTH / 2} height={640}>
          <node name="bg1" width={960} height={640}>
            <OwnSide />
          </node>
          <node name="bg2" width={960} height={640}>
            <EnemySide />
          </node>
        </node>
      </node>
    </node>
    <node name="board2" x={402} y={-126}>
      <TextButton
        name="qiehuan1"
        tone="red"
        width={148}
        height={56}
        textKey={['查看敌情', '查看敵情', 'Enemy']}
        click={call(NewBuzheng, 'onClickOtherInfo')}
      />
    </node>
    <node name="board" x={-402} y={-126}>
      <TextButton
        name="qiehuan2"
        tone="blue"
        width={148}
        height={56}
        textKey={['查看我方', '查看我方', 'My team']}
        click={call(NewBuzheng, 'onClickOtherInfo')}
      />
    </node>
    <BackButton click={call(NewBuzheng, 'onClickBack')} />
    <MonsterPreview />
    <node name="maskLayer" active={false} width={1600} height={1200}>
      <MaskLayer maskRect={at('hole')} ownSide={at(`/${PAGES}/bg1/layer1`, newBuzhengLayer1)} />
      <node name="hole" x={-14} y={-256} width={640} height={112} />
    </node>
  </Popup>
);
