import {type StyleProp, type TextStyle, View} from 'react-native';
import type {User} from '@/api/adapters';
import {LongPressToCopyWrapper} from '@/components/LongPressToCopyWrapper';
import {LabelText} from '@/components/texts';
import type {HomeTabsRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';

type UserDetailsBottomBlockProps = {
  user?: Partial<User>;
  /** Where a report or a block returns to. */
  parentTab?: HomeTabsRoutes;
  idStyle?: StyleProp<TextStyle>;
};

/** The foot of a details page. */
export const UserDetailsBottomBlock = ({user, idStyle}: UserDetailsBottomBlockProps) => {
  const id = user?.id ?? '';
  return (
    <View>
      {/* `ReportButton` goes here: not on the own card, the waiting list or in the AI flow. */}
      <LongPressToCopyWrapper content={id}>
        <LabelText
          size="small"
          text={strings.formatString(strings['account-screen-user-id'], id)}
          style={idStyle}
        />
      </LongPressToCopyWrapper>
    </View>
  );
};
