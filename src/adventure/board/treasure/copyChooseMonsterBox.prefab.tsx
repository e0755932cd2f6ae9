/*
 * Lays out a popup with a question, a scrolling list of monsters and a button to confirm. The list
 * is given one hidden `Row` as its template, and since an item of it is a whole row, it is typed
 * by arrays of monsters. A tap on a monster goes to the component of that cell, while the close
 * and ok buttons call the box's own.
 */
import { at, Button, Clips, call, Label, ProgressBar, prefab, RichText } from '#engine';
import type { CopyMonsterEntry } from '../../../core/records';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Bar, Box, Panel, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { copyChooseMonItem as MonsterItem } from './copyChooseMonItem';
import { copyChooseMonsterBox as ChooseMonsterBox } from './copyChooseMonsterBox';

/**
 * From the middle of one cell to the next. Four make the 512 of the list's width; a cell itself is
 * 116 wide, which leaves a gap of 12.
 */
const STEP = 128;
/**
 * Height of a row. The view is 292 high and so shows two rows; the gap of 8 is part of the row,
 * which is why the list's spacing is 0.
 */
const HEIGHT = 146;

export default (
  <Popup name="copyChooseMonsterBox">
    <ChooseMonsterBox
      boxNode={at('bg')}
      bg={at('bg', Clips)}
      monsterItemSv={at('bg/monsters', InfScrollView<readonly CopyMonsterEntry[]>)}
      titleLabel={at('bg/question/text', RichText)}
      closeButton={at('bg/close')}
    />
    <Panel
      name="bg"
      width={660}
      height={540}
      title={['选择怪兽', '選擇怪獸', 'Choose a monster']}
      close={call(ChooseMonsterBox, 'onClickClose')}
    >
      <Clips clips={popupClips} />
      <Box name="question" kind="board" y={182} width={560} height={56}>
        <Text name="text" look="light" rich width={530} height={40} />
      </Box>
      <Scroll
        name="monsters"
        width={4 * STEP}
        height={2 * HEIGHT}
        list={[<InfScrollView itemTemplateNode={at('row')} spacing={0} />, <Row />]}
      />
      <TextButton name="ok" y={-192} textKey="prefab.qding" click={call(ChooseMonsterBox, 'onClickOk')} />
    </Panel>
  </Popup>
);

/**
 * The cells stand around the middle of the row, at x -192, -64, 64 and 192. Each `at` starts from
 * its own cell, so all four can use the same names inside.
 */
function Row() {
  return (
    <node name="row" active={false} width={4 * STEP} height={HEIGHT}>
      {[0, 1, 2, 3].map((place) => (
        <node name={`monster${place}`} x={(place - 1.5) * STEP} width={STEP - 12} height={HEIGHT - 8}>
          <Button click={[call(MonsterItem, 'onClickItem')]} />
          <MonsterItem
            ItemIconNode={at('icon')}
            HpBar={at('health', ProgressBar)}
            HpLabel={at('health/share', Label)}
            ItemFac={prefab('prefabs/CharacterFactoryItem')}
          />
          <node name="icon" y={12} />
          <Bar name="health" width={108} height={22} y={-54} tone="red">
            <Text name="share" look="picture" size={15} />
          </Bar>
        </node>
      ))}
    </node>
  );
}
