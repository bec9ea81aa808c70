import type {Ref} from 'react';
import type {ScrollView, ScrollViewProps} from 'react-native';

export type ScrollerProps = ScrollViewProps & {ref?: Ref<ScrollView>};
