/*
 * Lays out the page of monster fragments: a scrolling list on one side and, on the other, a card
 * with the monster's figure, a bar of how many fragments are there and a button to combine them.
 * The page also holds two inactive patterns, a list row and the cell that the row is filled with.
 * The page itself starts inactive too.
 */
import { Arrange, at, Button, call, Label, ProgressBar, ScrollView, Spine } from '#engine';
import { FragmentLayout } from '../../../ui/cells/pSplinter.prefab';
import { Bar, Box, Scroll, Text, TextButton } from '../../../ui/look';
import { PetScene } from './PetScene';
import { splinterScene as SplinterScene } from './splinterScene';
import { splinterTableViewCell as FragmentRow, OwnFragments } from './splinterTableViewCell';

/**
 * An absolute path, and the row's paths below build on it. The page therefore has to stand
 * directly under this node and keep the name splinterScene, or the row finds neither its cell nor
 * the scene that takes its taps.
 */
const SCENE = '/Canvas/PetScene';

/** Stands in the places of the list of monsters and of the card beside it. */
export function FragmentPage({ list, card, y }: { list: number; card: number; y: number }) {
  // The row is as wide as the scroll area, 416, and its cells stand 5 apart.
  return (
    <node name="splinterScene" active={false}>
      <SplinterScene
        PetScene={at(SCENE, PetScene)}
        scrollView={at('list/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        petname={at('card/name', Label)}
        dragonBones={at('card/stage/dragonBones', Spine)}
        countBar={at('card/bar', ProgressBar)}
        countLabel={at('card/bar/label', Label)}
        combineButton={at('card/combine', Button)}
      />
      <Box name="list" x={list} y={y} width={440} height={510}>
        <Scroll width={416} height={480} />
      </Box>
      <Box name="card" x={card} y={y} width={400} height={510}>
        <Text name="name" look="heading" size={24} y={222} width={360} height={34} />
        <node name="stage" y={50} scale={1.5}>
          <node name="dragonBones">
            <Spine />
          </node>
        </node>
        <Bar name="bar" tone="orange" y={-110} width={300} height={30}>
          <Text name="label" look="picture" size={18} y={1} width={280} height={26} />
        </Bar>
        <TextButton
          name="combine"
          y={-186}
          textKey="AutoTrans.3001024"
          click={call(SplinterScene, 'combine')}
        />
      </Box>
      <node name="row" active={false} width={416} height={136}>
        <FragmentRow
          prefabItem={at(`${SCENE}/splinterScene/cell/pSplinter`)}
          sceneNode={at(`${SCENE}/splinterScene`)}
        />
        <Arrange gapX={5} />
      </node>
      <node name="cell" active={false}>
        <FragmentLayout as={OwnFragments} />
      </node>
    </node>
  );
}
