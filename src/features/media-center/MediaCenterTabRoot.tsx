/*
 * Renders MediaCenterRoot with isTab set and adds nothing else.
 */
import { MediaCenterRoot } from './MediaCenterRoot'

export const MediaCenterTabRoot = () => <MediaCenterRoot isTab />
