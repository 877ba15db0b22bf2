/*
 * Turns a document's date, author, views and duration into small labelled icons, leaving out what
 * is not known.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { ROW_FLOW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'

/**
 * Data decides whether an entry is shown, label what it says. They differ for the date: dayjs
 * takes undefined as now, so a filter on the label would show today for a document without a date.
 * A count of 0 views is left out too. Icon names serve as keys and must differ.
 */
export const DOC_INFOS = ({ createdAt, author, views, duration }: MediaDocument) => [
  { data: createdAt, label: dayjs(createdAt).format('L'), iconName: 'calendar-today' },
  { data: author, label: author, iconName: 'account' },
  { data: views, label: views, iconName: 'eye' },
  { data: duration, label: duration, iconName: 'clock-time-three-outline' },
]

/** What is known about a document. */
export const DocumentInfos = ({ document }: { document: MediaDocument }) => (
  <View style={styles.infos}>
    {DOC_INFOS(document)
      .filter(({ data }) => data)
      .map(({ label, iconName }) => (
        <View key={iconName} style={styles.info}>
          <Icon name={iconName} />
          <Typography fontSize="xs" style={styles.label}>
            {label}
          </Typography>
        </View>
      ))}
  </View>
)

const styles = StyleSheet.create({
  infos: { ...ROW_FLOW, columnGap: THEME_SPACING_2, rowGap: THEME_SPACING },
  info: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  label: { flexShrink: 1 },
})
