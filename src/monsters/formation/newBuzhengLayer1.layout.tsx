/*
 * Builds the page on which the player puts the team together. The places are drawn from the same
 * `PLACES` and `HEIGHTS` by which `lineUp` moves the figures, so a monster on the ground stands on
 * its place. Figures and list cells are not laid out here but come from the prefabs `boneItem` and
 * `newMonsItem`. Taps on places and on the toggle go to the component of this page, while the
 * battle button calls the dialog around it, which checks the team and reports it.
 */
import { at, call, Label, type NodeAttributes, prefab, RichText, Sprite } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Picture, PictureButton, Scroll, Text, TextButton } from '../../ui/look';
import { buzhengBoard as BuzhengBoard } from './buzhengBoard';
import { buzhengBoard2 } from './buzhengBoard2';
import { Briefing, Power } from './buzhengBoard2.layout';
import { HEIGHTS, PLACES } from './line-up';
import { newBuzheng } from './newBuzheng';
import { type Candidate, newBuzhengLayer1 as NewBuzhengLayer1 } from './newBuzhengLayer1';
import { newBuzhenMonsterPreview } from './newBuzhenMonsterPreview';
import { newBuzhenSxLayer } from './newBuzhenSxLayer';
import { RarityMenu } from './newBuzhenSxLayer.layout';

/** The own side: the places, the board, the enemy's briefing, and below them the list to choose from. */
export function OwnSide(place: NodeAttributes) {
  // Works only inside the dialog: the preview is looked up from the root, where it is a neighbour
  // of the pages. The battle button has neither icon nor text of its own, since these depend on
  // whether the line-up is for a battle or only to be saved. The list's place and size, 640 by 112
  // at -14, -256, are repeated by the hole of the tutorial's mask.
  return (
    <node name="layer1" width={960} height={640} {...place}>
      <NewBuzhengLayer1
        scrollView={at('node1/scrollView', InfScrollView<Candidate>)}
        boardLeft={at('node1/boardLeft', BuzhengBoard)}
        boardRight={at('node1/boardRight', buzhengBoard2)}
        prefabItem2={prefab('prefabs/boneItem')}
        places={at('node1/places')}
        monsterLayer={at('node1/monsterLayer')}
        sxLayer={at('node1/sxLayer', newBuzhenSxLayer)}
        buzhengPreview={at('/buzhengPreview', newBuzhenMonsterPreview)}
        saveSprite={at('node1/ui_bg286/icon', Sprite)}
        saveFrame={['ui/battle', 'ui/check_mark']}
        saveLabel={at('node1/ui_bg286/text', Label)}
      />
      <node name="node1" width={960} height={640}>
        <node name="places" y={HEIGHTS[0]}>
          {PLACES.map((x) => (
            <PictureButton
              name="place"
              image="battle/place"
              x={x}
              width={116}
              height={44}
              click={call(NewBuzhengLayer1, 'onClickPlace')}
            />
          ))}
        </node>
        <node name="monsterLayer" />
        <Places name="boardLeft" x={-402} y={100} />
        <Briefing
          name="boardRight"
          x={402}
          y={206}
          kinds={['ui/physical', 'ui/magic', 'monsterFrame/MFFH_1']}
        />
        <Box name="shelf" kind="board" y={-256} width={956} height={122} />
        <Scroll
          horizontal
          view="viewRect"
          x={-14}
          y={-256}
          width={640}
          height={112}
          list={<InfScrollView itemTemplate={prefab('prefabs/newMonsItem')} vertical={false} spacing={14} />}
        />
        <PictureButton
          name="ui_bg286"
          image="ui/button_orange"
          x={394}
          y={-256}
          width={156}
          height={96}
          click={call(newBuzheng, 'onClickBattle')}
        >
          <Picture name="icon" y={20} width={44} height={44} />
          <Text name="text" look="button" y={-18} width={130} height={34} />
        </PictureButton>
        <TextButton
          tone="clay"
          x={-404}
          y={-228}
          width={124}
          height={50}
          size={20}
          textKey={['更多', '更多', 'More']}
          click={call(NewBuzhengLayer1, 'onClickToggle', '1')}
        />
        <RarityMenu x={-404} y={-284} />
      </node>
    </node>
  );
}

/** The places of the line-up. */
function Places(place: NodeAttributes) {
  // Centred at -402, the board reaches from -476 to -328 and so stays just within the page, whose
  // left edge is at -480.
  const width = 148;
  // `Power` brings the node `power` that the board looks up, as the enemy's briefing shares that
  // piece. The other two texts are `rich` because the component expects a `RichText` there.
  return (
    <Box kind="board" {...place} width={width} height={190}>
      <BuzhengBoard
        battleValue={at('power', Label)}
        posLabel={at('places/text', RichText)}
        tipLable={at('tip', RichText)}
      />
      <Text look="light" bold y={72} width={width - 16} height={28} textKey="prefab.zdli" />
      <Power y={44} />
      <node name="places" y={6} width={width} height={36}>
        <Text name="text" look="picture" rich size={28} width={width - 20} height={36} />
      </node>
      <Text name="tip" look="light" rich size={15} y={-50} width={width - 16} height={64} />
    </Box>
  );
}
