import {Image, Text, VStack} from '@expo/ui/swift-ui';
import {font, padding} from '@expo/ui/swift-ui/modifiers';
import {createLiveActivity} from 'expo-widgets';

type Content = {title: string; text: string};

/** It runs in the widget's own process, and can use nothing else of the application. */
const layout = ({title, text}: Content) => {
  'widget';
  const heart = <Image systemName="heart.fill" color="#DB2870" />;
  const words = (
    <VStack alignment="leading" spacing={4} modifiers={[padding({all: 16})]}>
      <Text modifiers={[font({weight: 'bold'})]}>{title}</Text>
      <Text>{text}</Text>
    </VStack>
  );
  return {banner: words, expandedBottom: words, compactLeading: heart, minimal: heart};
};

/** A push starts it by this name. */
export const orvelActivity = createLiveActivity<Content>('OrvelActivity', layout);
