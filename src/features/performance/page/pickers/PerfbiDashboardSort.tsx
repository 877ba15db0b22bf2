/*
 * Lets the user choose a sort criterion and a direction, and sends both to the page when
 * confirmed. The view keeps the two as local state that starts from the request, and the wrapper
 * mounts it anew for a request with other content.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WindowMessageTypes } from '#/api/webViewMessages'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { SortOrder } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Slide } from '#/ui/components/Slide'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'
import type { SortRequest } from '../pageRequests'
import type { PickerProps } from './pickerProps'

/**
 * State is seeded only on mount, so without the key a request that replaces an open one would keep
 * the former choices. A request with equal content gives the same key, and what the user has
 * picked so far stays.
 */
export const PerfbiDashboardSort = ({ data, ...props }: PickerProps<SortRequest>) =>
  data && <PerfbiDashboardSortView key={JSON.stringify(data)} data={data} {...props} />

const PerfbiDashboardSortView = ({
  data,
  onSendMessageToWebView,
  onClose,
}: PickerProps<SortRequest> & { data: SortRequest }) => {
  // Both choices are drafts: closing the sheet drops them, and only the button sends them.
  const [sortOrder, setSortOrder] = useState(data.sortOrder)
  // The handlers below skip empty values, so a choice is replaced only by another one.
  const [value, setValue] = useState(data.value)
  // Covers a request that arrives without options in spite of its type. With exactly one option
  // the select is disabled, as there is nothing to change to.
  const options = data.options ?? []
  return (
    <Slide
      isOpen
      onClose={onClose}
      title={translate('sort_by.change_sort_order')}
      renderFooter={
        <Button
          borderRadius="full"
          onPress={() =>
            onSendMessageToWebView({
              type: WindowMessageTypes.sendPerfBiSort,
              data: { sortOrder, value, ref: data.ref },
            })
          }
        >
          {translate('validate')}
        </Button>
      }
    >
      <View style={styles.selects}>
        <Select<SortOrder>
          isRequired
          accessibilityLabel={translate('sort_by.change_sort_order')}
          disabledClearable
          options={[
            { value: SortOrder.ASC, label: translate('ascending'), icon: <Icon name="arrow-up-thin" /> },
            { value: SortOrder.DESC, label: translate('descending'), icon: <Icon name="arrow-down-thin" /> },
          ]}
          value={sortOrder}
          onChange={(order) => order && setSortOrder(order)}
          style={styles.select}
        />
        <Select
          isRequired
          accessibilityLabel={translate('sort_by.change_sort_order')}
          disabledClearable
          enabledSearch
          isDisabled={options.length === 1}
          options={options}
          value={value}
          onChange={(criterion) => criterion && setValue(criterion)}
          style={styles.select}
        />
      </View>
    </Slide>
  )
}

/**
 * With a basis of 300 each, the selects share a row from a width of 600 plus the gap; below that
 * they wrap, and flexGrow stretches each over its own row.
 */
const styles = StyleSheet.create({
  selects: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING_3 },
  select: { flexGrow: 1, flexBasis: 300 },
})
