public static partial class ProtoC
{
    public partial class AbilityControl
    {
        /// <summary>Whether units show their chances of a revival as text, and their abilities.</summary>
        public static bool showShadowInfo;
        public static bool showAbilityInfo;

        public bool hasAbility(uint abilityID)
        {
            for (var i = 0; i < ability.Count; i++)
                if (ability[i].id == abilityID && ability[i].isValid(getOwner().getBattle(), skillInfo: null))
                    return true;
            return false;
        }

        public bool hasAbility(ABILITY_TYPE abilityType) =>
            findAbilityByTypeWoLimit(abilityType, autoReduce: false, skillInfo: null) != null;

        /// <summary>The first ability of a kind that works for a skill.</summary>
        public Ability? findAbilityByType(ABILITY_TYPE abilityType, bool autoReduce, Skill? skill) =>
            findAbility(abilityType, autoReduce, skill, skill?.getOriginInfo()?.getInfo());

        /// <summary>The same for a skill that doesn't run.</summary>
        public Ability? findAbilityByTypeWoLimit(ABILITY_TYPE abilityType, bool autoReduce, SkillInfo? skillInfo) =>
            findAbility(abilityType, autoReduce, skill: null, skillInfo);

        /// <summary>The ability that a buff has granted, spent or not.</summary>
        public Ability? findAbilityByBuff(Skill buff, uint abilityID)
        {
            for (var i = 0; i < ability.Count; i++)
                if (ability[i].id == abilityID && ability[i].isOf(buff))
                    return ability[i];
            return null;
        }

        public void forbidAbility(FORBID_ABILITY_TYPE type) => forbid(type, 1);

        public void removeForbidAbility(FORBID_ABILITY_TYPE type) => forbid(type, -1);

        /// <summary>How many forbid it.</summary>
        public byte getForbidAbility(FORBID_ABILITY_TYPE type) => type switch
        {
            FORBID_ABILITY_TYPE.FAT_MOVE => move,
            FORBID_ABILITY_TYPE.FAT_ROTATE => rotate,
            FORBID_ABILITY_TYPE.FAT_DIALOG => dialog,
            FORBID_ABILITY_TYPE.FAT_ITEM => item,
            _ => 0,
        };

        public override string ToString()
        {
            string text = showAbilityInfo ? string.Concat(ability.Select(static held => $"{held}\t")) : "";
            if (!showShadowInfo)
                return text;
            int revivals = getAbilityValue(ABILITY_TYPE.AT_SHADOW_REVIVE, 0, skill: null, autoReduce: false, context: null);
            string lineBreak = text == "" ? "" : "\n";
            return $"{text}{lineBreak}shadow info:ability:{revivals}  revive:{getOwner().body.hero?.shadowReviveCount ?? 0}";
        }

        private Ability? findAbility(ABILITY_TYPE type, bool autoReduce, Skill? skill, SkillInfo? skillInfo)
        {
            Battle battle = getOwner().getBattle();
            for (var i = 0; i < ability.Count; i++)
            {
                Ability held = ability[i];
                if (!held.hasType(type) || !held.isValid(battle, skillInfo) || !held.checkSkillLimit(skill))
                    continue;
                if (autoReduce)
                    held.reduce();
                return held;
            }
            return null;
        }

        // Stops at 0: a revival or a cleared unit resets the counts before the templates that raised them leave.
        private void forbid(FORBID_ABILITY_TYPE type, int change)
        {
            switch (type)
            {
                case FORBID_ABILITY_TYPE.FAT_MOVE:
                    move = (byte)Math.Max(0, move + change);
                    break;
                case FORBID_ABILITY_TYPE.FAT_ROTATE:
                    rotate = (byte)Math.Max(0, rotate + change);
                    break;
                case FORBID_ABILITY_TYPE.FAT_DIALOG:
                    dialog = change > 0 ? (byte)1 : (byte)0;
                    break;
                case FORBID_ABILITY_TYPE.FAT_ITEM:
                    item = (byte)Math.Max(0, item + change);
                    break;
            }
        }
    }
}
