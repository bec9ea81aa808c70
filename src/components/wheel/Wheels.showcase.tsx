import {useState} from 'react';
import {LabelText} from '@/components/texts';
import {HeightItemsMetric} from '@/core/utilities/heights';
import {Sample, Samples} from '@/developer/showcase/Samples';
import {DateWheel, Wheel, Wheels} from '.';

const heights = HeightItemsMetric.map(({label}) => String(label));

export default () => {
  const [date, setDate] = useState('2000-02-29');
  const [height, setHeight] = useState(80);
  return (
    <Samples>
      <Sample name="A date">
        <DateWheel date={date} earliest="1926-05-17" latest="2008-05-17" onChange={setDate} />
      </Sample>
      <LabelText text={date} />
      <Sample name="One wheel">
        <Wheels>
          <Wheel
            label="Height"
            rows={heights}
            index={height}
            onChange={setHeight}
            style={{width: 200}}
            rowStyle={{textAlign: 'center'}}
          />
        </Wheels>
      </Sample>
      <LabelText text={heights[height]} />
    </Samples>
  );
};
