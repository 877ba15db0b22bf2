/*
 * Puts the about content into the common screen frame.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { About } from './About'

export const AboutRoot = () => (
  <ScreenWrapper>
    <About />
  </ScreenWrapper>
)
