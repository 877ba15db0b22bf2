/*
 * Shows one shortlist as a card that opens a selection of its free categories. The categories are
 * split into taken and free by the ids from the parent: free ones become options, taken ones are
 * listed at the foot of the card with their progress. A choice goes up through onChoose, comes
 * back as a taken id, and so moves from the options to the list. The row keeps no state of its
 * own.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import type { FolderStep } from '#/club/shortlists/shortlistTree'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { CategoryDot } from '../CategoryDot'
import { ScoutingShortlistFolderItemParents } from '../FolderPath'
import { IconFact, ShortlistFacts } from '../ShortlistFacts'

type Props = {
  shortlist: ShortlistSummary
  parentFolders: FolderStep[]
  /** Those chosen here, and those in which the player stands already. */
  takenCategoryIds: string[]
  /**
   * True while the call for this category is running. The spinner it shows takes precedence over
   * the failure and success icons.
   */
  isAdding: (categoryId: string) => boolean
  /**
   * True if the last call for this category failed. Only then can its line be pressed.
   */
  hasFailed: (categoryId: string) => boolean
  /**
   * Records the category as chosen and sends it.
   */
  onChoose: (categoryId: string) => void
  /**
   * Sends the category again without recording it, as a failed one is still among the taken ids.
   * Using onChoose here would enter the same id twice.
   */
  onRetry: (categoryId: string) => void
}

/** A shortlist that opens the choice of its categories. */
export const ScoutingAddPlayerToShortlistItem = ({ shortlist, takenCategoryIds, ...props }: Props) => {
  const { background } = useTheme()
  const { label, lastUpdateDate, sharing, playerCount } = shortlist
  // A shortlist without a category list is treated as one with none, so it has no options and its
  // count is 0.
  const categories = shortlist.categories ?? []
  // Filters the shortlist's own categories, so the order is theirs and not that of choosing, and
  // repeated or unknown ids have no effect. With categories a, b, c and taken ids c, a, a the
  // result is a, c.
  const taken = categories.filter(({ id }) => takenCategoryIds.includes(id))
  // Compares objects, not ids. This works because taken holds the very same objects from
  // categories; a copied category would turn up in both lists. In the example above only b stays
  // free.
  const free = categories.filter((category) => !taken.includes(category))
  return (
    <Select<string>
      label={label}
      enabledSlideTitle
      disabledSingleLocalState
      options={free.map((category) => ({
        value: category.id,
        label: category.label,
        icon: <CategoryDot category={category} />,
      }))}
      onChange={(categoryId) => categoryId && props.onChoose(categoryId)}
      renderSelect={(open) => (
        <Card disabledPadding onPress={open}>
          <ScoutingShortlistFolderItemParents parentFolders={props.parentFolders} />
          <View style={styles.body}>
            <Typography>{label}</Typography>
            <IconFact iconName="update" text={lastUpdateDate ? dayjs(lastUpdateDate).format('llll') : '-'} />
            <ShortlistFacts sharing={sharing} playerCount={playerCount} categoryCount={categories.length} />
          </View>
          {taken.length > 0 && (
            <View style={[styles.taken, { backgroundColor: background.paperHighlight }]}>
              {taken.map((category) => {
                // A failed category stays in this list and is not offered again, so pressing its
                // line is the way to repeat the call. Once it is neither running nor failed, the
                // check mark is shown, also for categories the player was in before.
                const hasFailed = props.hasFailed(category.id)
                return (
                  <Touchable
                    key={category.id}
                    disabled={!hasFailed}
                    onPress={() => props.onRetry(category.id)}
                    style={styles.category}
                  >
                    <CategoryDot category={category} />
                    <View style={FLEX1}>
                      <Typography sub>{category.label}</Typography>
                      {hasFailed && (
                        <Typography sub underline>
                          {translate('press_to_retry')}
                        </Typography>
                      )}
                    </View>
                    {props.isAdding(category.id) ? (
                      <Spinner size={16} />
                    ) : (
                      <Icon name={hasFailed ? 'alert-outline' : 'check-circle'} size={16} />
                    )}
                  </Touchable>
                )
              })}
            </View>
          )}
        </Card>
      )}
    />
  )
}

const styles = StyleSheet.create({
  body: { padding: CARD_PADDING, gap: THEME_SPACING },
  taken: { paddingHorizontal: CARD_PADDING, paddingVertical: THEME_SPACING_2, gap: THEME_SPACING_2 },
  category: { ...CENTER_ROW, gap: THEME_SPACING_2 },
})
