export {List, type ListHandle, type ListProps} from './List';
export {ListFooter, type NextPage} from './ListFooter';
export {LoadFailure} from './LoadFailure';
export {useRowByRow} from './useRowByRow';
