import { Arrange, at, call, Label, prefab, RichText, ScrollView } from '#engine';
import { AniProgress } from '../../ui/effects/AniProgress';
import { Bar, Box, Scroll, Text, TextButton } from '../../ui/look';
import { growUpAttri } from '../../ui/monsters/growUpAttri';
import { GrowUpAttri } from '../../ui/monsters/growUpAttri.layout';
import { TAB } from '../detail/tab-size';
import { monsterStar as MonsterStar } from './monsterStar';
import { NewMonsterStarBagLayer } from './NewMonsterStarBagLayer';
import { upStarBagViewCell as UpStarBagViewCell } from './upStarBagViewCell';

const lines = [0, 1, 2, 3];
const WIDTH = 404;

export function StarsTab() {
  return (
    <node name="monsterStar" active={false} {...TAB}>
      <MonsterStar
        growUpList={lines.map((line) => at(`growth/${line}`, growUpAttri))}
        richText={at('title', RichText)}
        exp={at('bar', AniProgress)}
        expLabel={at('bar/label', Label)}
        food={at('monsterStarBagLayer', NewMonsterStarBagLayer)}
      />
      <Text name="title" rich size={20} y={222} width={WIDTH} height={30} />
      <Bar name="bar" tone="orange" y={186} width={WIDTH} height={32}>
        <AniProgress />
        <Text name="label" look="picture" size={19} y={1} width={WIDTH - 30} height={26} />
      </Bar>
      <node name="growth" y={98} width={WIDTH} height={128}>
        <Arrange as="column" />
        {lines.map((line) => (
          <GrowUpAttri name={String(line)} width={WIDTH} />
        ))}
      </node>
      <Food />
    </node>
  );
}

/** The monsters that can be eaten. */
function Food() {
  return (
    <node name="monsterStarBagLayer">
      <NewMonsterStarBagLayer
        scrollView={at('scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={6}
        label={at('label', Label)}
        btn_1={at('all')}
        btn_2={at('marked')}
        btn_3={at('ways')}
      />
      <Box name="ground" kind="box_dark" y={-74} width={WIDTH + 10} height={206} />
      <Scroll y={-74} width={WIDTH} height={194} />
      <Text name="label" look="note" size={20} y={-74} width={WIDTH - 40} height={120} />
      <node name="row" active={false} width={WIDTH} height={76}>
        <UpStarBagViewCell prefabItem={prefab('prefabs/MCItem')} />
        <Arrange gapX={6} padding={4} />
      </node>
      <TextButton
        name="all"
        tone="orange"
        x={-102}
        y={-212}
        width={184}
        height={60}
        size={22}
        textKey={['一键吞噬', '一鍵吞噬', 'Eat all']}
        click={call(NewMonsterStarBagLayer, 'onClickBtn_1')}
      />
      <TextButton
        name="marked"
        x={102}
        y={-212}
        width={184}
        height={60}
        size={22}
        textKey={['升星', '升星', 'Gain stars']}
        click={call(NewMonsterStarBagLayer, 'onClickBtn_2')}
      />
      <TextButton
        name="ways"
        tone="blue"
        y={-212}
        width={200}
        height={60}
        size={22}
        textKey={['获取途径', '獲取途徑', 'Where to get it']}
        click={call(NewMonsterStarBagLayer, 'onClickBtn_3')}
      />
    </node>
  );
}
