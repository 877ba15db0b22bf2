/*
 * Shows one category as a row that is a placeholder while its list loads, an error with a retry
 * when that failed, and otherwise a button to open it. The state comes from the media center
 * context, and both the press and the retry go through loadCategory.
 */
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import type { MediaCategory } from '#/api/services/notes'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { getCategoryList, ListType } from './documentLists'
import { loadCategory } from './loadCategory'
import type { OnPressSeeAll } from './MediaCenter'
import { MediaPicture } from './MediaPicture'

/**
 * Height of the placeholder as well as of the picture, so that the row hardly moves when loading
 * ends.
 */
const MEDIA_CENTER_CATEGORY_HEIGHT = 40
const MEDIA_CENTER_CATEGORY_ICON_SIZE = 25

type Props = { category: MediaCategory; onPressSeeAll: OnPressSeeAll }

/** A category in a list of them. */
export const CategoryFolder = ({ category, onPressSeeAll }: Props) => {
  const mediaCenter = useContext(MediaCenterContext)
  const { id, label, image } = category
  // Looked up by the category's id, so one row can load or fail while its neighbours stay usable.
  const { isLoading, hasError } = getCategoryList(mediaCenter, id)
  if (isLoading) return <Skeleton height={MEDIA_CENTER_CATEGORY_HEIGHT} />
  // The error replaces the whole row, so the category can't be opened from here until a retry has
  // worked.
  if (hasError) {
    return (
      <ErrorComponent
        message={translate('media-center.errorCategory')}
        onReload={() => loadCategory(mediaCenter, category)}
      />
    )
  }
  return (
    <Touchable
      onPress={() => {
        // Starts loading before the list is opened. The id goes along with the list type, which
        // alone would not tell which main category is meant.
        loadCategory(mediaCenter, category)
        onPressSeeAll(ListType.MainCategories, id)
      }}
      style={styles.row}
    >
      <Card disabledPadding style={styles.picture}>
        <MediaPicture
          uri={image}
          iconName="folder-outline"
          brokenIconName="folder-outline"
          iconSize={MEDIA_CENTER_CATEGORY_ICON_SIZE}
        />
      </Card>
      <View style={styles.label}>
        <Typography bold isTruncated>
          {label}
        </Typography>
      </View>
      <Icon name="chevron-right" size="lg" style={styles.arrow} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  picture: { width: MEDIA_CENTER_CATEGORY_HEIGHT, height: MEDIA_CENTER_CATEGORY_HEIGHT },
  label: { width: '65%' },
  arrow: { marginLeft: 'auto' },
})
