import {type StyleProp, type TextStyle, View} from 'react-native';
import type {User} from '@/api/adapters';
import {LongPressToCopyWrapper} from '@/components/LongPressToCopyWrapper';
import {LabelText} from '@/components/texts';
import {createStyles, type DisplayPlace, scaleSize} from '@/core/theme';
import {profileResource} from '@/core/utilities/mediaPaths';
import type {HomeTabsRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {ReportButton} from '@/screens/report/ReportButton';
import {useCanReport} from '@/screens/report/useCanReport';

type UserDetailsBottomBlockProps = {
  user?: Partial<User>;
  place: DisplayPlace;
  /** Where a report or a block returns to. */
  parentTab?: HomeTabsRoutes;
  isReportAllowedInAiFlow?: boolean;
  idStyle?: StyleProp<TextStyle>;
};

/** The foot of a details page. */
export const UserDetailsBottomBlock = ({
  user,
  place,
  parentTab,
  isReportAllowedInAiFlow,
  idStyle,
}: UserDetailsBottomBlockProps) => {
  const id = user?.id ?? '';
  const canReport = useCanReport(id, {place, isAllowedInAiFlow: isReportAllowedInAiFlow});
  return (
    <View>
      {canReport && (
        <View style={styles.linkArea}>
          <ReportButton
            allowBlock
            id={id}
            reportedContent={profileResource(id)}
            parentTab={parentTab}
            title={strings.formatString(strings['profile-report-block-name'], user?.name ?? '')}
            textContainerStyle={styles.linkBox}
            textStyle={styles.link}
          />
        </View>
      )}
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

const styles = createStyles({
  // Only the words take a press, not the rest of their line.
  linkArea: {alignItems: 'flex-start'},
  // A long name takes a second line.
  linkBox: {height: 'auto', minHeight: 44, paddingVertical: scaleSize(10)},
  link: {
    marginHorizontal: 0,
    fontSize: scaleSize(14),
    lineHeight: scaleSize(21),
    fontWeight: '400',
    color: '$brandTextColor',
    textDecorationLine: 'underline',
  },
});
