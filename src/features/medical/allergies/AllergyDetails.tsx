/*
 * Draws one allergy as a card: type and name, symptoms, dates, flags, comments, severity, number
 * of documents and author. It keeps no state; everything comes from the allergy and the props. The
 * callbacks also decide how the card behaves, since it can be pressed only where the caller passes
 * one.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { Allergy } from '#/api/services/medical'
import { translateAllergySeverity, translateAllergyType, translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { TextWithTitle } from '#/ui/components/TextWithTitle'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { CommentSummaries } from '../CommentSummaries'
import { countFiltesLinkedToAllergy, getAllergyIcon } from './allergyRules'

type Props = {
  allergy: Allergy
  /**
   * Passed on to CommentSummaries, where it decides about the medical comment; the rest of the
   * card does not depend on it.
   */
  hasMedicalPermissions: boolean
  hideComments?: boolean
  /**
   * Without it the card has neither the button role nor a press action. It receives the name as
   * well as the id.
   */
  onViewAllergy?: (allergyId: string, label?: string) => void
  /**
   * Runs on a long press, and receives the id alone.
   */
  onEditOrDelete?: (allergyId: string) => void
}

/**
 * A missing date is returned as it is, because dayjs(undefined) means now and would show today's
 * date. 'LL' is the long date of the locale and needs the localizedFormat plugin of dayjs.
 */
const formatDay = (date: string | null | undefined) => date && dayjs(date).format('LL')

export const AllergyDetails = ({ allergy, hasMedicalPermissions, hideComments, ...actions }: Props) => {
  const { id, name, type, symptoms, createdBy } = allergy
  const { onViewAllergy, onEditOrDelete } = actions
  // May be empty for a type without an icon; the row then starts with the name.
  const icon = getAllergyIcon(type)
  // Compared with 0 below rather than used as a condition itself: a bare 0 would be rendered, and
  // React Native accepts no text outside a Text component.
  const documentsCount = countFiltesLinkedToAllergy(allergy)
  return (
    <Card
      style={styles.card}
      role={onViewAllergy && 'button'}
      onPress={onViewAllergy && (() => onViewAllergy(id, name))}
      onLongPress={onEditOrDelete && (() => onEditOrDelete(id))}
    >
      <View style={[CENTER_ROW, styles.row]}>
        {icon && <Icon name={icon} size="xl" />}
        <View style={styles.grow}>
          <Typography bold>{name}</Typography>
          <Typography>{translateAllergyType(type)}</Typography>
        </View>
      </View>
      {symptoms ? <Typography numberOfLines={3}>{symptoms}</Typography> : null}
      <TextWithTitle title={translate('medical.wizard.allergy.createdAt')} text={formatDay(allergy.createdAt)} />
      <TextWithTitle title={translate('medical.wizard.allergy.detectedAt')} text={formatDay(allergy.detectedAt)} />
      <TextWithTitle
        title={translate('medical.wizard.allergy.is_active')}
        text={translate(allergy.isActive ? 'yes' : 'no')}
      />
      <TextWithTitle title={translate('medical.wizard.allergy.PAI')} text={translate(allergy.hasPAI ? 'yes' : 'no')} />
      {!hideComments && (
        <CommentSummaries
          record={allergy}
          hasMedicalPermissions={hasMedicalPermissions}
          sharedTitle={translate('medical.wizard.allergy.additional_comment')}
        />
      )}
      <View style={[SB_ROW, styles.row]}>
        <View style={[CENTER_ROW, styles.row]}>
          <Chip size="xs" startIconName="alert-circle-outline">
            {translateAllergySeverity(allergy.severity)}
          </Chip>
          {documentsCount > 0 && (
            <Chip size="xs" startIconName="file-document-outline">
              {String(documentsCount)}
            </Chip>
          )}
        </View>
        {createdBy && (
          <View style={[CENTER_ROW, styles.row, styles.author]}>
            <Typography isTruncated fontSize="xs" style={styles.authorName}>
              {translateUserName(createdBy)}
            </Typography>
            <UserAvatar userId={createdBy.id} name={createdBy.lastName} avatarProps={{ size: 'xs' }} />
          </View>
        )}
      </View>
    </Card>
  )
}

/**
 * The author's block and name may both shrink, so that a long name is truncated instead of pushing
 * the avatar out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: THEME_SPACING },
  row: { gap: THEME_SPACING_2 },
  grow: { flex: 1 },
  author: { flexShrink: 1 },
  authorName: { flexShrink: 1 },
})
