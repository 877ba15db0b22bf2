/*
 * Lays out the sharing editor: a search header that stays in place, and below it a skeleton, an
 * error or the current selection with the results sliding over it. Both lists come from the same
 * entities: the selection shows those with a role, the results those matching the search. Each
 * change goes through the store's actions and returns as props, so a tap in the results shows up
 * in the selection beneath.
 */
import { Fragment } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { getSharingSections, type SharingEntity } from '#/club/sharing/sharingEntities'
import { translate } from '#/i18n/toolkit'
import type { SharingRole } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { ScrollView } from '#/ui/components/ScrollView'
import { SearchInput } from '#/ui/components/SearchInput'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { useKeyboardStatus } from '#/ui/components/useKeyboardStatus'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { BasicSlide } from './BasicSlide'
import { SharingEditorSectionSlide } from './SharingEditorSectionSlide'
import { SharingEditorSelectedItem } from './SharingEditorSelectedItem'
import type { SharingEditorActions, SharingEditorState } from './sharingEditorStore'

/**
 * The whole store state and its bound actions are passed in flat, next to what the container
 * derives from loading and errors.
 */
type Props = SharingEditorState &
  BoundActions<SharingEditorActions> & {
    sharingEntities: SharingEntity[]
    /**
     * Hides players in the search results only; those already chosen remain in the selection,
     * where they can still be removed.
     */
    hidePlayerSection?: boolean
    isLoading: boolean
    haveError: boolean
    isLoadingSave: boolean
  }

export const SharingEditorView = (props: Props) => {
  const { sharingEntities, selectedUserIds, selectedGroupIds, isLoading, haveError, isLoadingSave } = props
  // Looks in the map that fits the type, as an id alone doesn't tell a user from a group.
  // Undefined means not chosen.
  const getRole = ({ type, id }: SharingEntity) => (type === 'user' ? selectedUserIds : selectedGroupIds)[id]
  // Runs over the loaded entities, so an id without an entity is neither shown nor counted. With
  // none chosen, the header button gets null in place of the number 0.
  const chosen = sharingEntities.filter(getRole)
  // Loading is left out because the search field is told of it separately, while the button that
  // opens the results adds it itself.
  const isDisabled = haveError || isLoadingSave
  // Shared by the header and the slide, so that every way of closing also puts the keyboard away.
  const close = () => {
    Keyboard.dismiss()
    props.onCloseSlideResult()
  }
  // The slide is placed in the area below the header, which keeps the search field usable while
  // results are open; focusing that field opens them. Loading is checked before the error, so a
  // reload shows the skeleton and never both.
  return (
    <>
      <HeaderNavigationCard style={styles.header}>
        <View style={styles.fill}>
          <SearchInput
            disabledDecounce
            searchValue={props.searchValue}
            onSearchChange={props.onSearchChange}
            loading={isLoading}
            disabled={isDisabled}
            textInputProps={{ onFocus: props.onOpenSlideResult }}
          />
        </View>
        {props.slideResultOpen ? (
          <IconButton
            variant="ghost"
            iconName="chevron-down-circle-outline"
            accessibilityLabel={translate('close')}
            onPress={close}
          />
        ) : (
          <IconButton
            variant="ghost"
            iconName="account-multiple"
            accessibilityLabel={translate('sharing_editor.open_search')}
            displayedNumber={chosen.length || null}
            displayNumberBackground
            disabled={isLoading || isDisabled}
            onPress={props.onOpenSlideResult}
          />
        )}
      </HeaderNavigationCard>
      <View style={styles.fill}>
        {isLoading && (
          <View style={styles.list}>
            <Skeleton height={200} />
          </View>
        )}
        {!isLoading && haveError && (
          <View style={styles.list}>
            <ErrorComponent onReload={props.onInit} />
          </View>
        )}
        {!isLoading && !haveError && (
          <>
            <Selection {...props} chosen={chosen} getRole={getRole} />
            <Results {...props} close={close} />
          </>
        )}
      </View>
    </>
  )
}

/**
 * `chosen` and `getRole` are handed down so that the count in the header and the list rest on the
 * same selection.
 */
type SelectionProps = Props & {
  chosen: SharingEntity[]
  getRole: (entity: SharingEntity) => SharingRole | undefined
}

/**
 * Groups the chosen entities under the same section titles as the results, but without a search
 * text. The footer lies outside the scroll view, so the save button stays reachable below a long
 * list, and the cards are disabled while saving.
 */
const Selection = ({ chosen, getRole, isLoadingSave, ...props }: SelectionProps) => (
  <>
    <ScrollView contentContainerStyle={styles.list}>
      {chosen.length === 0 && (
        <Card style={styles.empty}>
          <Typography textAlign="center">{translate('sharing_editor.no_user_or_group_selected')}</Typography>
          <Button isSmall variant="outlined" borderRadius="full" onPress={props.onOpenSlideResult}>
            {translate('sharing_editor.open_search')}
          </Button>
        </Card>
      )}
      {getSharingSections(chosen).map(({ title, data }) => (
        <Fragment key={title}>
          <Typography bold color="primary">
            {translate(title)}
          </Typography>
          {data.map((entity) => {
            // Everyone in `chosen` has a role, but the lookup may return undefined by its type, so
            // the check below narrows it. Players aren't offered the editor role.
            const role = getRole(entity)
            return (
              role && (
                <SharingEditorSelectedItem
                  key={entity.id}
                  entity={entity}
                  role={role}
                  onSetRole={entity.type === 'user' ? props.onSetUserRole : props.onSetGroupRole}
                  disabled={isLoadingSave}
                  disabledRoleEditor={entity.isPlayer}
                />
              )
            )
          })}
        </Fragment>
      ))}
    </ScrollView>
    <View style={styles.footer}>
      <Button borderRadius="full" endIconName="check" loading={isLoadingSave} onPress={props.onUpdateSharing}>
        {translate('sharing_editor.validate_sharing')}
      </Button>
    </View>
  </>
)

/**
 * The search result is computed again on each render from the entities and the search text, so
 * typing needs no further request from here.
 */
const Results = ({ close, ...props }: Props & { close: () => void }) => {
  // The button that hides the keyboard appears only while there is one. Unlike `close`, it leaves
  // the results open, which gives the list more room.
  const isKeyboardShown = useKeyboardStatus()
  const found = getSharingSections(props.sharingEntities, props.searchValue)
  return (
    <BasicSlide
      isOpen={props.slideResultOpen}
      onClose={close}
      renderFooter={
        <>
          <Button
            isSmall
            flex={1}
            variant="outlined"
            color="text"
            borderRadius="full"
            startIconName="chevron-down"
            onPress={close}
          >
            {translate('sharing_editor.close_search')}
          </Button>
          {isKeyboardShown && (
            <IconButton
              variant="ghost"
              isSmall
              iconName="keyboard-close"
              accessibilityLabel={translate('done')}
              onPress={() => Keyboard.dismiss()}
            />
          )}
        </>
      }
    >
      <SharingEditorSectionSlide
        sections={found.filter(({ title }) => title !== 'players' || !props.hidePlayerSection)}
        selectedUserIds={props.selectedUserIds}
        selectedGroupIds={props.selectedGroupIds}
        onSetUserRole={props.onSetUserRole}
        onSetGroupRole={props.onSetGroupRole}
      />
    </BasicSlide>
  )
}

/**
 * `fill` serves twice: it stretches the search field across the header and gives the body the
 * height left below it, which the slide then covers.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  list: { gap: THEME_SPACING_2, padding: VIEW_SPACING },
  empty: { alignItems: 'center', gap: THEME_SPACING_2 },
  footer: { padding: VIEW_SPACING },
})
