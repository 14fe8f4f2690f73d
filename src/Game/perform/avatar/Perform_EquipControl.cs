/*
 * Compares the worn equipment and fashions with copies from the previous comparison and requests
 * avatar parts when something differs. compareEquips runs in the late routine and on
 * AfterCopyEquipEvent. It refreshes both copies first, and only after a difference does
 * updateAvatar ask getAssetPath for each slot's path. Those paths are worked out from the copies,
 * not from the live equipment, so the copies must be current by then.
 */
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.perform.utils;
using game.ui.uidata.fashion;
using static brav.vrk.battle.perform.common.Perform_AvatarControl;

namespace brav.vrk.battle.perform.common;

/// <summary>Updates a unit's avatar parts whenever its equipment or fashions change.</summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed class Perform_EquipControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private readonly PerformEquipCopy[] m_performEquipCopy = new PerformEquipCopy[(int)EQUIP_SLOT_TYPE.EST_COUNT];
    /// <summary>
    /// Null for a slot without a fashion; one that is worn but not displayed is kept with display
    /// false.
    /// </summary>
    private readonly FashionCopy?[] m_fashionCopy = new FashionCopy?[(int)FASHION_SLOT_TYPE.FST_COUNT];

    public override bool isEnabled() => base.isEnabled() && (unitType is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE);

    public override void lateRoutine(int deltaTime)
    {
        if (!unit.isLeaving())
            compareEquips();
    }

    protected override void init()
    {
        // With empty copies, each slot that holds something counts as changed, so the next
        // comparison dresses the unit again.
        Array.Clear(m_performEquipCopy);
        Array.Clear(m_fashionCopy);
    }

    private static EQUIP_SLOT_TYPE? convertEquipSlot(AvatarSlotType slot) => slot switch
    {
        AvatarSlotType.AST_HELMET => EQUIP_SLOT_TYPE.EST_HEAD,
        AvatarSlotType.AST_ARMOUR => EQUIP_SLOT_TYPE.EST_CLOTHES,
        AvatarSlotType.AST_R_HAND => EQUIP_SLOT_TYPE.EST_MAIN_WEAPON,
        AvatarSlotType.AST_L_HAND => EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON,
        _ => null,
    };

    /// <summary>
    /// In getNormalAssetPath only AST_DORSUM reaches the last arm, because getAssetPath deals with
    /// head and body itself.
    /// </summary>
    private static FASHION_SLOT_TYPE convertFashionSlot(AvatarSlotType slot) => slot switch
    {
        AvatarSlotType.AST_HELMET => FASHION_SLOT_TYPE.FST_HEAD,
        AvatarSlotType.AST_ARMOUR => FASHION_SLOT_TYPE.FST_CLOTH,
        AvatarSlotType.AST_R_HAND => FASHION_SLOT_TYPE.FST_MAINWEAPAON,
        AvatarSlotType.AST_L_HAND => FASHION_SLOT_TYPE.FST_ASSISTWEAPON,
        _ => FASHION_SLOT_TYPE.FST_DORSUM,
    };

    private void compareEquips()
    {
        // Before the model has arrived there is nothing to dress; the first comparison after it catches up.
        if (unit.performAnimationControl?.isInited() != true)
            return;
        // Both copies are refreshed before the test. Calling the methods inside the || would skip
        // copyEquips after a fashion change, and updateAvatar would then work from old equipment.
        bool fashionsChanged = copyFashions();
        bool equipsChanged = copyEquips();
        if (fashionsChanged || equipsChanged)
            updateAvatar(unit.avatarControl!);
    }

    /// <summary>Returns true if anything differed from the copy.</summary>
    private bool copyFashions()
    {
        var hasChanged = false;
        for (FASHION_SLOT_TYPE slot = 0; slot < FASHION_SLOT_TYPE.FST_COUNT; slot++)
        {
            // An ID of -1 counts as no fashion. The display flag is part of the copy, so switching
            // it alone is a change too.
            FashionCopy? now = unit.fashionControl.getFashionBySlotType(slot) is { fashionID: not -1 } worn
                ? new FashionCopy(worn.fashionID, worn.display != 0)
                : null;
            // Records compare by value, so a new copy with the same ID and flag counts as
            // unchanged.
            hasChanged |= now != m_fashionCopy[(int)slot];
            m_fashionCopy[(int)slot] = now;
        }
        return hasChanged;
    }

    /// <inheritdoc cref="copyFashions"/>
    private bool copyEquips()
    {
        var hasChanged = false;
        for (EQUIP_SLOT_TYPE slot = 0; slot < EQUIP_SLOT_TYPE.EST_COUNT; slot++)
        {
            // An inactive item gives the same default as an empty slot, so going from one to the
            // other is no change and requests nothing.
            PerformEquipCopy now = unit.equip.getEquip(slot) is { type: (byte)ITEM_TYPE.IT_EQUIP } item && unit.equip.isEquipActive(slot)
                ? new PerformEquipCopy(item.getInfo(), item.body.equip.isFlash)
                : default;
            hasChanged |= now != m_performEquipCopy[(int)slot];
            m_performEquipCopy[(int)slot] = now;
        }
        return hasChanged;
    }

    private void updateAvatar(Perform_AvatarControl avatar)
    {
        avatar.updateConfigColor();
        avatar.showCloak(unit.fashionControl.showCloak());
        // Goes through all slots even if a single item changed, since changeAsync drops a path
        // that equals the last request. An overlay is left as it is.
        for (AvatarSlotType slot = 0; slot < AvatarSlotType.AST_CNT; slot++)
            avatar.changeAsync(slot, getAssetPath(slot), BASE_LAYER);
    }

    /// <summary>
    /// While a hero's head fashion is displayed, the helmet slot and the head slot get the same
    /// path, so the fashion still shows in the head slot when the helmet is hidden.
    /// </summary>
    private string getAssetPath(AvatarSlotType slot) => slot switch
    {
        AvatarSlotType.AST_BODY => FittedPart.DEFAULT_BODY,
        AvatarSlotType.AST_HEAD when !unit.isHero() => FittedPart.DEFAULT_HEAD,
        AvatarSlotType.AST_HEAD => findShownFashion(FASHION_SLOT_TYPE.FST_HEAD)?.getAssetPath() ?? getHairStylePath(unit),
        _ => getNormalAssetPath(slot),
    };

    /// <summary>A displayed fashion replaces the worn item's look; in a hand only if it fits the weapon.</summary>
    private string getNormalAssetPath(AvatarSlotType slot)
    {
        // The back has no equipment slot, so worn is the default there, and without a displayed
        // fashion the path is empty and the slot stays bare.
        PerformEquipCopy worn = convertEquipSlot(slot) is { } equipSlot ? m_performEquipCopy[(int)equipSlot] : default;
        bool isHand = slot is AvatarSlotType.AST_R_HAND or AvatarSlotType.AST_L_HAND;
        if (findShownFashion(convertFashionSlot(slot)) is { } fashion && (!isHand || fashion.checkWeaponFashionValid(worn.info)))
            return fashion.getAssetPath();
        if (worn.info?.body.equip is not { } equip)
            return "";
        return (worn.isFlash ? equip.flashAssetPath : equip.assetPath).ToString();
    }

    /// <summary>
    /// A fashion that isn't displayed gives null just as an empty slot does, so callers fall back
    /// to the worn item or the hair.
    /// </summary>
    private UIFashionData? findShownFashion(FASHION_SLOT_TYPE slot) =>
        m_fashionCopy[(int)slot] is { display: true } copy ? FashionInfoControl.getInstance().findDataByFashionID((uint)copy.fashionID) : null;

    /// <summary>
    /// Compares at once instead of waiting for the next late routine, which then finds the copies
    /// up to date. Units without this control are skipped.
    /// </summary>
    [RegisterEvent(typeof(AfterCopyEquipEvent))]
    public sealed class onAfterCopyEquipEvent : EventHandler
    {
        public override void onEvent(EventBase e) => ((AfterCopyEquipEvent)e).battleUnit.getControl<Perform_EquipControl>()?.compareEquips();
    }

    /// <summary>What decides the look of an equipment slot; the default stands for an empty or inactive one.</summary>
    private readonly record struct PerformEquipCopy(ItemInfo? info, bool isFlash);

    private readonly record struct FashionCopy(int fashionID, bool display);
}
