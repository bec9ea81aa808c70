import {useEffect, useRef} from 'react';
import {Image} from 'react-native';
import {useIsWhiteListing} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {VectorAnimation, type VectorAnimationHandle} from '@/platform/vectorAnimation';
import {context} from '@/stores/context';
import {benefitArt, imageAspectRatio, whiteListImageAspectRatio} from './benefitArt';
import type {PremiumBenefit} from './benefits';

type BenefitPictureProps = {benefit: PremiumBenefit; width: number; isPlaying: boolean};

export const BenefitPicture = ({benefit, width, isPlaying}: BenefitPictureProps) => {
  const preferences = useSelector(context.user.preferences.selectors, 'preferences');
  const isWhiteListing = useIsWhiteListing();
  const {image, animation} = benefitArt(benefit, preferences['gender-identity'], isWhiteListing);

  const player = useRef<VectorAnimationHandle>(null);
  useEffect(() => {
    if (animation) {
      player.current?.[isPlaying ? 'play' : 'pause']();
    }
  }, [isPlaying, animation]);

  return animation ? (
    <VectorAnimation
      ref={player}
      source={animation()}
      autoPlay={false}
      resizeMode="cover"
      style={{width, height: width * imageAspectRatio, alignSelf: 'center'}}
    />
  ) : (
    <Image
      source={image()}
      style={{width, height: width * whiteListImageAspectRatio, alignSelf: 'center'}}
    />
  );
};
