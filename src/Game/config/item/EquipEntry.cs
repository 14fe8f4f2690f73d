public static partial class ProtoC
{
    /// <summary>What an affix, a curse or a magic block gives.</summary>
    [Record]
    public partial class EquipEntry
    {
        public byte detailType; // EQUIP_DETAIL_TYPE
        [Body(nameof(detailType))] public BODY body = new();

        public partial class BODY
        {
            [Case(EQUIP_DETAIL_TYPE.EDT_ATTR)] public Attribute attribute;
            [Case(EQUIP_DETAIL_TYPE.EDT_ABILITY)] public Ability ability;
            [Case(EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH)] public SkillStrength skillStrength;
            [Case(EQUIP_DETAIL_TYPE.EDT_BUFF)] public Buff buff;

            [Record]
            public partial class Attribute
            {
                public ItemAttr attr;
            }

            [Record]
            public partial class Ability
            {
                public int abilityID;
                public byte level;
            }

            [Record]
            public partial class SkillStrength
            {
                public int skillID;
                public byte strengthType; // EQUIP_SKILL_STRENGTH_TYPE
                public int value;
            }

            [Record]
            public partial class Buff
            {
                public int buffID;
            }
        }

        /// <summary>Copies what a detail gives, and rolls its values.</summary>
        /// <param name="flashPercent">The bonus on top of the rolled values.</param>
        public void gen(Item item, ItemGenerateAttrDetail detail, RandomGenerator generator, int flashPercent = 0)
        {
            become(detail.detailType);
            switch ((EQUIP_DETAIL_TYPE)detailType)
            {
                case EQUIP_DETAIL_TYPE.EDT_ATTR:
                    body.attribute.attr = item.genItemAttr(detail, generator, flashPercent);
                    break;
                case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                    body.ability.abilityID = detail.body.ability.abilityID;
                    body.ability.level = detail.body.ability.level;
                    break;
                case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                    body.skillStrength.skillID = detail.body.skillStrength.skillID;
                    body.skillStrength.strengthType = detail.body.skillStrength.strengthType;
                    body.skillStrength.value = detail.body.skillStrength.random(generator, flashPercent);
                    break;
                case EQUIP_DETAIL_TYPE.EDT_BUFF:
                    body.buff.buffID = detail.body.buff.buffID;
                    break;
            }
        }

        /// <summary>Prepares an entry of a kind that is yet to be filled.</summary>
        public void init(EQUIP_DETAIL_TYPE type)
        {
            become((byte)type);
            if (type == EQUIP_DETAIL_TYPE.EDT_ATTR)
                body.attribute.attr ??= ClassObjectPool<ItemAttr>.getInstance().get();
        }

        /// <summary>Both entries share an attribute afterwards; everything else is copied.</summary>
        public void copyFrom(EquipEntry source)
        {
            become(source.detailType);
            switch ((EQUIP_DETAIL_TYPE)detailType)
            {
                case EQUIP_DETAIL_TYPE.EDT_ATTR:
                    body.attribute.attr = source.body.attribute.attr;
                    break;
                case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                    body.ability.abilityID = source.body.ability.abilityID;
                    body.ability.level = source.body.ability.level;
                    break;
                case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                    body.skillStrength.skillID = source.body.skillStrength.skillID;
                    body.skillStrength.strengthType = source.body.skillStrength.strengthType;
                    body.skillStrength.value = source.body.skillStrength.value;
                    break;
                case EQUIP_DETAIL_TYPE.EDT_BUFF:
                    body.buff.buffID = source.body.buff.buffID;
                    break;
            }
        }

        /// <summary>Sets the kind, which must be one that an entry can have, and makes its member.</summary>
        private void become(byte type)
        {
            detailType = type;
            switch ((EQUIP_DETAIL_TYPE)type)
            {
                case EQUIP_DETAIL_TYPE.EDT_ATTR:
                    body.attribute ??= new();
                    break;
                case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                    body.ability ??= new();
                    break;
                case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                    body.skillStrength ??= new();
                    break;
                case EQUIP_DETAIL_TYPE.EDT_BUFF:
                    body.buff ??= new();
                    break;
                default:
                    debuger.assert(false);
                    break;
            }
        }
    }
}
