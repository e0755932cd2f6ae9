import { at, Button, call, Label, type NodeAttributes, Spine } from '#engine';
import { Picture, Text, TextButton } from '../../../ui/look';
import { activityType2 } from '../activityType2';
import { actMingYunLayer as FateCards } from './actMingYunLayer';

/** Where the cards lie, and what a tap on each chest and button does. */
const cards = [
  { name: 'card1', x: -190, chest: 'onClickhybxItem1', button: 'onClickTask1' },
  { name: 'card2', x: 190, chest: 'onClickhybxItem2', button: 'onClickTask2' },
] as const;
const WIDTH = 264;
const HEIGHT = 356;
const Y = 44;

/** The page of the fate cards. */
export function FatePage(place: NodeAttributes) {
  return (
    <node active={false} {...place}>
      <FateCards
        btnNode={at('hidden')}
        taskNode={at('tasks')}
        taskLabel={cards.map(({ name }) => at(`tasks/${name}/text`, Label))}
        taskBtnLabel={cards.map(({ name }) => at(`tasks/${name}/button/text`, Label))}
        kaSp={cards.map(({ name }) => at(`tasks/${name}/card`, Spine))}
        boxSp={cards.map(({ name }) => at(`tasks/${name}/chest`, Spine))}
        btnSp={at('hidden/ball', Spine)}
        sceneLayer={at('/', activityType2)}
      />
      <node name="hidden">
        {cards.map(({ x }) => (
          <Picture image="events/card_back" x={x} y={Y} width={WIDTH} height={HEIGHT} />
        ))}
        <node name="ball" y={Y} width={150} height={150}>
          <Spine path="Spine/fateBall/fateBall" />
          <Button click={[call(FateCards, 'onClickBtn')]} />
        </node>
        <TextButton
          name="reveal"
          y={-196}
          width={230}
          textKey={['揭示命运', '揭示命運', 'Reveal']}
          click={call(FateCards, 'onClickBtn')}
        />
      </node>
      <node name="tasks" active={false}>
        {cards.map(({ name, x, chest, button }, index) => (
          <node name={name} x={x} y={Y}>
            <node name="card">
              <Spine path={`Spine/fateCard${index + 1}/fateCard${index + 1}`} />
            </node>
            <node name="chest" y={86} width={120} height={110}>
              <Spine path={`Spine/fateChest${index + 1}/fateChest${index + 1}`} />
              <Button click={[call(FateCards, chest)]} />
            </node>
            <Text name="text" look="heading" size={22} y={-70} width={204} height={130} />
            <TextButton name="button" y={-240} width={200} click={call(FateCards, button)} />
          </node>
        ))}
      </node>
    </node>
  );
}
