public static partial class ProtoC
{
    public partial class AbilityControl
    {
        /// <summary>Debug switches that show a unit's shadow revivals and its abilities as text.</summary>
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

        /// <summary>Returns the first ability of a type that applies to a skill, or null.</summary>
        public Ability? findAbilityByType(ABILITY_TYPE abilityType, bool autoReduce, Skill? skill) =>
            findAbility(abilityType, autoReduce, skill, skill?.getOriginInfo()?.getInfo());

        /// <summary>The variant for a skill that isn't running, which ignores skill limits.</summary>
        public Ability? findAbilityByTypeWoLimit(ABILITY_TYPE abilityType, bool autoReduce, SkillInfo? skillInfo) =>
            findAbility(abilityType, autoReduce, skill: null, skillInfo);

        /// <summary>Returns the ability that a buff has granted, even if it is spent.</summary>
        public Ability? findAbilityByBuff(Skill buff, uint abilityID)
        {
            for (var i = 0; i < ability.Count; i++)
                if (ability[i].id == abilityID && ability[i].isOf(buff))
                    return ability[i];
            return null;
        }

        public void forbidAbility(FORBID_ABILITY_TYPE type) => forbid(type, 1);

        public void removeForbidAbility(FORBID_ABILITY_TYPE type) => forbid(type, -1);

        /// <summary>Returns the number of active forbids of a type.</summary>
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
                if (autoReduce && canChange)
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
