/*
 * Lays out the choice of the first egg: three egg buttons over a nest, a mark and a description
 * that stay hidden until an egg is selected, and buttons for a random egg and for confirming. The
 * clicks go to `EggChoose`, which keeps the selection.
 */
import { at, call, RichText, Sprite } from '#engine';
import { sanItemSelTips as SelectionTips } from '../../monsters/relics/sanItemSelTips';
import { Picture, PictureButton, Popup, Text, TextButton, Title } from '../../ui/look';
import { eggChoose as EggChoose } from './eggChoose';

/**
 * The order under "eggs" matters: the index that a button passes on also picks the child to mark
 * and the item to ask for. They stand at x -260, 0 and 260.
 */
export default (
  <Popup name="eggChoose">
    <EggChoose
      eggContent={at('eggs')}
      selTips={at('mark', SelectionTips)}
      desRichText={at('about', RichText)}
    />
    <Title y={250} width={420} textKey={['选择你的第一颗蛋', '選擇你的第一顆蛋', 'Choose your first egg']} />
    <node name="mark" active={false}>
      <SelectionTips />
      <Sprite image="guide/egg_light" />
    </node>
    <node name="eggs">
      {['1', '2', '3'].map((index) => (
        <PictureButton
          name={`egg${index}`}
          image={`guide/egg_${index}`}
          x={260 * (Number(index) - 2)}
          y={70}
          click={call(EggChoose, 'onClickEgg', index)}
        />
      ))}
    </node>
    <Picture image="guide/nest" y={-20} height={86} />
    <Text name="about" active={false} rich look="light" size={20} width={300} height={60} />
    <TextButton
      name="random"
      tone="orange"
      x={-120}
      y={-250}
      width={200}
      textKey={['随便一个', '隨便一個', 'Surprise me']}
      click={call(EggChoose, 'onClickRandomBtn')}
    />
    <TextButton
      name="ok"
      x={120}
      y={-250}
      width={200}
      textKey="prefab.qding"
      click={call(EggChoose, 'onClickOkBtn')}
    />
  </Popup>
);
