export type {BoundActions, Completion, Creators, Dispatch} from './actions';
export {BaseStore} from './BaseStore';
export {defineModel, type ModelSpec} from './defineModel';
export {EventBus} from './EventBus';
export {Flux, type Pair} from './Flux';
export {finished} from './finished';
export {byValue, type Selectors, selectorsOf} from './selectorsOf';
export {untilMemberLeaves} from './untilMemberLeaves';
