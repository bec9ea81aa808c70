import {View} from 'react-native';
import {Sample, Samples} from '@/developer/showcase/Samples';
import {Resources} from '@/resources';
import {CalculatedText, LabelText, LinkButton, TitleText} from '.';

const {strings} = Resources;
const goals = ['Casual dating', 'Long-term relationship', 'Friendship', 'Something new'];

export default () => (
  <Samples>
    <Sample name="Titles">
      <TitleText size="extraLarge" text="Extra large" />
      <TitleText text="Large" />
      <TitleText size="medium" text="Medium" />
      <TitleText size="small" text="Small" />
      <TitleText size="small" text="Pink, <b>dark</b> and pink" style={{color: '#DB2870'}} />
    </Sample>
    <Sample name="Labels">
      <LabelText text={strings['card-game-rules-1']} />
      <LabelText
        size="small"
        text={strings.formatString(
          strings['buy-premium-with-discount-screen-prices'],
          '$9.99',
          '$19.99',
        )}
      />
      <LabelText type="info" text="Further information" />
      <LabelText type="error" text="What went wrong" />
      <LabelText
        numberOfLines={1}
        text="One line only, however much there is to say about the matter"
      />
    </Sample>
    <Sample name="Link">
      <LinkButton title="Forgot your password?" />
    </Sample>
    <Sample name="Choices on one line">
      {[327, 240, 160, 90].map(width => (
        <View key={width} style={{width, backgroundColor: '#F8F1F9'}}>
          <CalculatedText text={goals.join(', ')} itemTitles={goals} />
        </View>
      ))}
    </Sample>
  </Samples>
);
