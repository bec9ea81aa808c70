import {useState} from 'react';
import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {Sample, Samples} from '@/developer/showcase/Samples';
import {Resources} from '@/resources';
import {Button, ImageButton, TextButton} from '.';

export default () => {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(count => count + 1);
  const {images} = Resources;
  return (
    <Samples>
      <LabelText text={`Pressed ${presses} times`} />
      <Button title="Continue" onPress={press} />
      <Button title="Disabled" disabled onPress={press} />
      <Button title="Loading" loading onPress={press} />
      <Button loading accessibilityLabel="Loading alone" onPress={press} />
      <Button title="Stroke" type="stroke" onPress={press} />
      <Button title="Stroke, loading" type="stroke" loading onPress={press} />
      <Button title="Get Premium" subtitle="Only $9.99 per month" onPress={press} />
      <Button
        title="With an icon"
        icon={images.shareIcon()}
        iconStyle={{tintColor: 'white'}}
        onPress={press}
      />
      <Button
        title="Near the text"
        icon={images.shareIcon()}
        iconStyle={{tintColor: 'white'}}
        iconPosition="nearText"
        onPress={press}
      />
      <Button
        title="At the right"
        icon={images.shareIcon()}
        iconStyle={{tintColor: 'white'}}
        iconPosition="right"
        onPress={press}
      />
      <Button title="A title that is too long for the width of its button is cut" onPress={press} />
      <Button title="Only a picture of a button" />
      <Sample name="Header buttons">
        <View style={{flexDirection: 'row', alignItems: 'center', backgroundColor: '#E1AEE5'}}>
          <ImageButton
            image={images.backIcon()}
            iconStyle={{width: 24, height: 24}}
            accessibilityLabel="Back"
            onPress={press}
          />
          <ImageButton
            image={images.reportIcon()}
            tint="black"
            iconStyle={{width: 24, height: 24}}
            accessibilityLabel="Report"
            onPress={press}
          />
          <TextButton title="Skip" tint="black" onPress={press} />
          <TextButton title="White" onPress={press} />
          <TextButton title="Disabled" disabled onPress={press} />
        </View>
      </Sample>
    </Samples>
  );
};
