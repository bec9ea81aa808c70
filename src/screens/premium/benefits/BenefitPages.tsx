import {type ReactNode, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {AutoCarousel, PaginationDots} from '@/components/carousel';
import {appTheme, createStyles} from '@/core/theme';
import {usePremiumWithoutVozizExperiment} from '@/hooks/tags';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {BenefitPicture} from './BenefitPicture';
import {
  benefitsArray,
  benefitsArrayWithoutVoziz,
  getIndexByReason,
  type PremiumBenefit,
} from './benefits';

type BenefitPagesProps = {
  reason?: PaymentReason;
  width: number;
  /** Less where the screen is too low for pictures as wide as the pages. */
  pictureWidth?: number;
  /** Gives the pages their height. */
  areaStyle: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  renderTitle?: (benefit: PremiumBenefit) => ReactNode;
  renderOverlay: (page: number) => ReactNode;
};

export const dotsHeight = 14;

/** The benefits turning by themselves, from the one that answers `reason` on, with their dots. */
export const BenefitPages = (props: BenefitPagesProps) => {
  const {reason, width, pictureWidth = width, areaStyle, style, renderTitle, renderOverlay} = props;
  const benefits = usePremiumWithoutVozizExperiment() ? benefitsArrayWithoutVoziz : benefitsArray;
  const lastPage = benefits.length - 1;
  const startPage = Math.min(getIndexByReason(reason), lastPage);
  const [reachedPage, setPage] = useState(startPage);
  const page = Math.min(reachedPage, lastPage);

  return (
    <View style={style}>
      <View style={areaStyle}>
        <AutoCarousel
          data={benefits}
          width={width}
          defaultIndex={startPage}
          onPageChange={setPage}
          renderItem={({item, index}) => (
            <>
              <BenefitPicture benefit={item} width={pictureWidth} isPlaying={index === page} />
              {renderTitle?.(item)}
            </>
          )}
        />
      </View>
      <PaginationDots
        curPage={page}
        maxPage={benefits.length}
        sizeRatio={1.2}
        activeDotColor={appTheme.$black}
        inactiveDotColor={appTheme.$halfBlackTransparent}
        style={styles.dots}
      />
      {renderOverlay(page)}
    </View>
  );
};

const styles = createStyles({dots: {height: dotsHeight}});
