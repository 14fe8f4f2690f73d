/*
 * Gives access to a unit's controls and decides, for attributes, abilities and buffs, whether its
 * own or another unit's are used. Those three go through getLinkUnit, which resolves the handle in
 * a limb's or shadow's body in the battle's unit pool; the others come from getControl on the unit
 * itself. The link is looked up on each access and not cached, so once the linked unit's handle is
 * stale the unit falls back to its own controls.
 */
using brav.vrk.battle.logic.player;
using brav.vrk.battle.logic.ui;
using brav.vrk.battle.perform.action;
using brav.vrk.battle.perform.common;

public static partial class ProtoC
{
    // Limbs can share their owner's controls, and shadows share their hero's attributes.
    public partial class BattleUnit
    {
        /// <summary>
        /// Reads the linked unit's field and not its property, so only one link is followed: a limb
        /// that shares with a shadow gets the shadow's own attributes, not those of the hero.
        /// </summary>
        public AttributeControl attribute => (getLinkUnit() ?? this)._attribute;

        public AbilityControl ability => linkedUnlessShadow._ability;

        public BuffControl buff => linkedUnlessShadow._buff;

        public AnimationControl? animation => getControl<AnimationControl>();

        public AIControl? ai => getControl<AIControl>();

        public AccessControl? access => getControl<AccessControl>();

        /// <summary>The warning control of an exit, a chest or an altar; null for other event units.</summary>
        public WarningControl? warningControl => getControl<WarningControl>() is { } control && control.appliesToOwner() ? control : null;

        /// <summary>
        /// The ! isn't a check at run time: if getControl returns null, so does this property.
        /// </summary>
        public DialogueControl dialogueControl => getControl<DialogueControl>()!;

        public BattleUnitConditionControl conditionControl => getControl<BattleUnitConditionControl>()!;

        public UnitBattleUIControl? unitBattleUIControl => getControl<UnitBattleUIControl>();

        public CheckUnitControl checkUnitControl => getControl<CheckUnitControl>()!;

        public Perform_GameObjectControl? pgoControl => getControl<Perform_GameObjectControl>();

        public Perform_ActionControl? performActionControl => getControl<Perform_ActionControl>();

        public Perform_AnimationControl? performAnimationControl => getControl<Perform_AnimationControl>();

        public Perform_AvatarControl? avatarControl => getControl<Perform_AvatarControl>();

        public Perform_BattleUnitControl? pbuControl => getControl<Perform_BattleUnitControl>();

        public Perform_LocationControl? performLocationControl => getControl<Perform_LocationControl>();

        public Perform_MaterialControl? materialControl => getControl<Perform_MaterialControl>();

        public Perform_StealthControl stealthControl => getControl<Perform_StealthControl>()!;

        public Perform_TutorialStepRecordControl tutorialStepRecControl => getControl<Perform_TutorialStepRecordControl>()!;

        /// <summary>
        /// A limb without shareAttr, or one whose owner is no longer in the pool, resolves to
        /// itself.
        /// </summary>
        private BattleUnit linkedUnlessShadow => (UNIT_TYPE)type == UNIT_TYPE.HT_LIMB ? getLinkUnit() ?? this : this;

        /// <summary>The unit whose controls this one shares, if any.</summary>
        public BattleUnit? getLinkUnit() => (UNIT_TYPE)type switch
        {
            UNIT_TYPE.HT_LIMB when asLimb().limb.shareAttr => m_battle.unitPool.findActiveObject(asLimb().limb.owner),
            UNIT_TYPE.HT_SHADOW => m_battle.unitPool.findActiveObject(asShadow().control.owner),
            _ => null,
        };
    }
}
