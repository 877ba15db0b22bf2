/*
 * Lists a training's tags as outlined chips under a captioned icon, in the language of the given
 * locale, and renders nothing for missing or empty tags.
 */
import { StyleSheet, View } from 'react-native'
import type { TrainingTag } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { extractTagTranslation } from './trainingTags'

type Props = { tags?: TrainingTag[] | null; locale: string }

/**
 * The ternary also covers an empty list, whose length of 0 must not reach the screen by itself.
 * taxonomyId serves as the key, so it has to be unique within one training.
 */
export const TrainingTagsChips = ({ tags, locale }: Props) =>
  tags?.length ? (
    <View style={styles.block}>
      <TextWithIcon iconName="tag-outline" text={translate('tags')} />
      <View style={[ROW_FLOW, styles.chips]}>
        {tags.map((tag) => (
          <Chip key={tag.taxonomy.taxonomyId} variant="outlined">
            {extractTagTranslation(tag, locale)}
          </Chip>
        ))}
      </View>
    </View>
  ) : null

const styles = StyleSheet.create({ block: { gap: THEME_SPACING }, chips: { gap: THEME_SPACING } })
