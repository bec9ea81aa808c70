import {formatHeight} from '@/core/utilities/heights';
import {usePreferredUnit} from '@/hooks/usePreferredUnit';
import {EditAccountListTextItem} from './EditAccountListTextItem';

type EditAccountListHeightItemProps = {title: string; value?: number; onPress: () => void};

export const EditAccountListHeightItem = ({value, ...row}: EditAccountListHeightItemProps) => {
  const unit = usePreferredUnit();
  return <EditAccountListTextItem {...row} value={value ? formatHeight(value, unit) : ''} />;
};
