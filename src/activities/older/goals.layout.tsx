import { Arrange, at, call, prefab, ScrollView, type TextKey } from '#engine';
import { Box, Scroll, Text, TextButton } from '../../ui/look';
import type { actCELayer } from './actCELayer';
import { actDayItem as GoalRow } from './actDayItem';
import type { actLevelLayer } from './actLevelLayer';
import type { sevenDayLayer } from './sevenDayLayer';

const ROW = { width: 842, height: 104 };
const grounds = ['board', 'row_selected', 'row'] as const;
const colors = ['#FDFDFD', '#FDFDFD', '#313E6F'];

/** Above the goals of levels and of power. */
const titles: readonly (TextKey | null)[] = [
  null,
  ['等级目标', '等級目標', 'Level'],
  ['战力目标', '戰力目標', 'Power'],
];

const templates = grounds.map((_, kind) => at(`/goalRows/${kind}`));

/** The page of the activity that its node is named by. */
export function GoalPage({
  activity,
  as: Page,
}: {
  activity: number;
  as: typeof sevenDayLayer | typeof actLevelLayer | typeof actCELayer;
}) {
  return (
    <node name={String(activity)} active={false}>
      <Page list={at('scrollView', ScrollView)} templates={templates} />
      <Scroll width={870} height={452}>
        <Arrange as="column" gapY={6} fits />
      </Scroll>
    </node>
  );
}

/** What the rows are copies of: claimed, to be claimed, and still to be reached. */
export function GoalRows() {
  return (
    <node name="goalRows" active={false}>
      {grounds.map((kind, at) => (
        <Row name={String(at)} kind={kind} isClaimable={at === 1} />
      ))}
    </node>
  );
}

function Row({
  name,
  kind,
  isClaimable,
}: {
  name: string;
  kind: (typeof grounds)[number];
  isClaimable: boolean;
}) {
  const left = -ROW.width / 2;
  return (
    <node name={name} anchorX={0} width={ROW.width + (isClaimable ? 8 : 0)} height={ROW.height}>
      <GoalRow
        goods={at('row/goods')}
        goals={[at('row/0'), at('row/1'), at('row/2')]}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        colors={colors}
      />
      <Box name="row" kind={kind} x={-left} {...ROW}>
        <node name="goods" x={90} width={460} height={96}>
          <Arrange gapX={6} scaled />
        </node>
        {titles.map((title, goal) => (
          <node name={String(goal)} x={-272} width={250} height={90}>
            {title && (
              <Text name="title" bold size={20} y={22} width={250} height={30} align="left" textKey={title} />
            )}
            <Text
              name="label"
              look={kind === 'board' ? 'light' : 'body'}
              y={title ? -12 : 0}
              width={250}
              height={title ? 34 : 60}
              align="left"
              textKey={isClaimable ? ['可以领取了！', '可以領取了！', 'Yours to claim!'] : undefined}
            />
          </node>
        ))}
        {isClaimable && (
          <TextButton
            name="claim"
            x={346}
            width={130}
            height={58}
            size={22}
            textKey="AutoTrans.3001018"
            click={call(GoalRow, 'onClickBtn')}
          />
        )}
      </Box>
    </node>
  );
}
