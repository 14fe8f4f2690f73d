public static partial class ProtoC
{
    // Limbs can share their owner's controls, and shadows share their hero's attributes.
    public partial class BattleUnit
    {
        public AttributeControl attribute => (getLinkUnit() ?? this)._attribute;

        public AbilityControl ability => linkedUnlessShadow._ability;

        public BuffControl buff => linkedUnlessShadow._buff;

        public AnimationControl? animation => getControl<AnimationControl>();

        public AIControl? ai => getControl<AIControl>();

        public AccessControl? access => getControl<AccessControl>();

        public CheckUnitControl checkUnitControl => getControl<CheckUnitControl>()!;

        private BattleUnit linkedUnlessShadow => (UNIT_TYPE)type == UNIT_TYPE.HT_LIMB ? getLinkUnit() ?? this : this;

        /// <summary>The unit whose controls this one shares, if any.</summary>
        public BattleUnit? getLinkUnit() => (UNIT_TYPE)type switch
        {
            UNIT_TYPE.HT_LIMB when body.limb.limb.shareAttr => m_battle.unitPool.findActiveUnit(body.limb.limb.owner),
            UNIT_TYPE.HT_SHADOW => m_battle.unitPool.findActiveUnit(body.shadow.control.owner),
            _ => null,
        };
    }
}
