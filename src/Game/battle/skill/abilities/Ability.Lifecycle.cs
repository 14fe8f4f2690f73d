public static partial class ProtoC
{
    public partial class Ability
    {
        private const int NO_LIMIT = -1;

        private AbilityInfo? m_info;

        private bool isFromBuff => (ABILITY_RESOURCE_TYPE)type == ABILITY_RESOURCE_TYPE.ART_BUFF;

        public static Ability get(uint id, ABILITY_RESOURCE_TYPE type, byte level)
        {
            Ability ability = ClassObjectPool<Ability>.getInstance().get();
            ability.id = id;
            ability.m_info = null;
            ability.count = ability.getInfo().count;
            ability.level = level;
            ability.type = (byte)type;
            ability.addtion = 0;
            switch (type)
            {
                case ABILITY_RESOURCE_TYPE.ART_EQUIP:
                    (ability.body.equip ??= new()).equipSlot.Clear();
                    break;
                case ABILITY_RESOURCE_TYPE.ART_BUFF:
                    ability.body.buff ??= new();
                    break;
            }
            return ability;
        }

        /// <summary>Returns an ability to its pool and stops the buff that granted it.</summary>
        public static void release(Battle battle, Ability ability)
        {
            ability.findBuff(battle)?.forceStop();
            ClassObjectPool<Ability>.getInstance().release(ability);
        }

        public AbilityInfo getInfo()
        {
            if (m_info?.id != id)
                m_info = AbilityReader.getInstance().getItem(id);
            return m_info!;
        }

        /// <summary>Returns whether the ability is in effect, for a skill if one is given.</summary>
        public bool isValid(Battle battle, SkillInfo? skillInfo)
        {
            if (count == 0 || (skillInfo != null && !admitsTags(skillInfo.skillTagList)))
                return false;
            return !isFromBuff || findBuff(battle) is { isForceStop: false };
        }

        /// <summary>Whether this buff has granted the ability.</summary>
        internal bool isOf(Skill buff) => isFromBuff && body.buff.handle == buff.handle;

        public override string ToString() => $"{getInfo().name}:{count}";

        /// <summary>Returns the buff that granted the ability, or null once it has ended.</summary>
        private Skill? findBuff(Battle battle) => isFromBuff ? battle.skillPool.findActiveObject(body.buff.handle) : null;
    }
}
