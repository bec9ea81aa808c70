import {useState} from 'react';
import {View} from 'react-native';
import {LabelText, LinkButton} from '@/components/texts';
import {createStyles, deviceHeight} from '@/core/theme';
import {List} from '.';

const FORMS = ['plain', 'inverted', 'pages'] as const;
type Form = (typeof FORMS)[number];

const BAR_HEIGHT = 72;
const PAGE = 30;
const ANSWER_TIME = 600;

const numbers = (first: number, count: number) => Array.from({length: count}, (_, i) => first + i);
const answer = () => new Promise(resolve => setTimeout(resolve, ANSWER_TIME));

const Row = ({row, isPage}: {row: number; isPage: boolean}) => (
  <View
    testID={`row-${row}`}
    style={[
      styles.row,
      row % 2 === 0 && styles.evenRow,
      {height: isPage ? deviceHeight - BAR_HEIGHT : 48 + (Math.abs(row) % 4) * 16},
    ]}
  >
    <LabelText text={`Row ${row}`} />
  </View>
);

const Sample = ({form, length}: {form: Form; length: number}) => {
  const [rows, setRows] = useState(() => numbers(1, length));
  const [ends, setEnds] = useState(0);
  const [visible, setVisible] = useState<number[]>([]);
  const [isRefreshing, setIsRefreshing] = useState(false);

  const addFirst = () => setRows(now => [(now[0] ?? 1) - 1, ...now]);
  const loadPage = async () => {
    setEnds(count => count + 1);
    await answer();
    setRows(now => [...now, ...numbers((now.at(-1) ?? 0) + 1, PAGE)]);
  };
  const refresh = async () => {
    setIsRefreshing(true);
    await answer();
    addFirst();
    setIsRefreshing(false);
  };

  return (
    <>
      <View style={styles.line}>
        <LinkButton title="New row" onPress={addFirst} />
        <LabelText size="small" text={`Ends: ${ends}`} />
        <LabelText size="small" text={`Visible: ${visible[0]} to ${visible.at(-1)}`} />
      </View>
      <List
        testID="list"
        data={rows}
        keyExtractor={String}
        renderItem={({item}) => <Row row={item} isPage={form === 'pages'} />}
        inverted={form === 'inverted'}
        pagingEnabled={form === 'pages'}
        ListHeaderComponent={form === 'pages' ? undefined : <LabelText text="The header" />}
        onEndReached={loadPage}
        onRefresh={form === 'inverted' ? undefined : refresh}
        refreshing={isRefreshing}
        onViewableItemsChanged={({viewableItems}) =>
          setVisible(viewableItems.map(({item}) => item))
        }
      />
    </>
  );
};

export default () => {
  const [form, setForm] = useState<Form>('plain');
  const [length, setLength] = useState(10_000);
  return (
    <>
      <View style={styles.line}>
        {FORMS.map(name => (
          <LinkButton key={name} title={name} onPress={() => setForm(name)} />
        ))}
        <LinkButton
          title={`${length} rows`}
          onPress={() => setLength(length > PAGE ? PAGE : 10_000)}
        />
      </View>
      <Sample key={`${form} ${length}`} form={form} length={length} />
    </>
  );
};

const styles = createStyles({
  line: {
    height: BAR_HEIGHT / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
  },
  row: {alignItems: 'center', justifyContent: 'center'},
  evenRow: {backgroundColor: '#efeafc'},
});
