import {useState} from 'react';
import {Image, View} from 'react-native';
import {AutoCarousel} from '@/components/carousel';
import {LabelText} from '@/components/texts';
import {
  createStyles,
  deviceWidth,
  iphone15ProHeight,
  isSmallScreen,
  scaleSize,
  scaleSizeByHeight,
  screenHeight,
} from '@/core/theme';
import {useIsFreeFlashExperiment} from '@/hooks/member';
import {strings} from '@/resources/strings';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {Pagination} from './Pagination';
import {
  benefitImageMap,
  benefitTitleMap,
  getIndexByReason,
  type VozizBenefit,
  vozizBenefits,
} from './vozizBenefits';

/** What Voziz pay for, beginning with what the member came for. */
export const VozizBenefitsCarousel = ({reason}: {reason: PaymentReason}) => {
  const isFlashFree = useIsFreeFlashExperiment();
  // A link can open the shop before the profile is there: other slides begin anew.
  return (
    <Slides
      key={String(isFlashFree)}
      benefits={vozizBenefits(isFlashFree)}
      start={getIndexByReason(reason, isFlashFree)}
    />
  );
};

const Slides = ({benefits, start}: {benefits: VozizBenefit[]; start: number}) => {
  const [page, setPage] = useState(start);
  return (
    <View style={styles.block}>
      <View style={styles.carousel}>
        <AutoCarousel
          data={benefits}
          defaultIndex={start}
          renderItem={renderSlide}
          onPageChange={setPage}
        />
      </View>
      <Pagination itemsCount={benefits.length} page={page} />
    </View>
  );
};

const renderSlide = ({item}: {item: VozizBenefit}) => (
  <>
    <Image source={benefitImageMap[item]()} resizeMode="contain" style={styles.image} />
    <LabelText text={strings[benefitTitleMap[item]]} style={styles.title} />
  </>
);

const ZOOM = screenHeight >= iphone15ProHeight ? 1.1 : isSmallScreen ? 0.67 : 1;
const IMAGE_HEIGHT = ZOOM * deviceWidth * 0.72;
const IMAGE_MARGIN = scaleSizeByHeight(isSmallScreen ? 20 : 15);
const TITLE_HEIGHT = scaleSize(22);

const styles = createStyles({
  block: {flexGrow: 1, justifyContent: 'center'},
  carousel: {height: IMAGE_HEIGHT + IMAGE_MARGIN + TITLE_HEIGHT},
  image: {width: deviceWidth, height: IMAGE_HEIGHT, marginBottom: IMAGE_MARGIN},
  title: {lineHeight: TITLE_HEIGHT, fontWeight: '600', textAlign: 'center'},
});
