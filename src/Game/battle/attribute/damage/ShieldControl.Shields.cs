using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    public partial class ShieldControl
    {
        /// <summary>Adds a shield whose strength depends on the attributes of the buff's caster.</summary>
        /// <param name="id">The shield's parameter row.</param>
        /// <param name="maxid">The parameter row of its cap; 0 for none.</param>
        public void addShield(Skill skill, int id, int maxid)
        {
            replaceSameShield(skill);
            if (getOwner().getBattle().unitPool.findActiveObject(skill.getUseContext().originator) is not { } caster)
                return;

            SkillParamInfo param = SkillParamReader.getInstance().getItem((uint)id)!;
            int layer = skill.getLayerIndex();
            long value = param.getLeveledValue(skill) + param.getUserShares(caster, layer, layer)
                + param.getShare(caster, SkillParamInfo.TARGET_SHARE, layer, layer);
            add(skill, value, maxid);
        }

        public void addShieldByDamage(Skill skill, int damage, int maxid)
        {
            replaceSameShield(skill);
            add(skill, damage, maxid);
        }

        /// <summary>Removes the shield that the same buff gave earlier, and returns the skill that it belonged to.</summary>
        public Skill? hasSameShield(Skill skill)
        {
            for (var i = 0; i < shields.Count; i++)
            {
                if (findSkill(shields[i]!) is not { } other || other.getBuffID() != skill.getBuffID())
                    continue;
                shields.RemoveAt(i);
                return other;
            }
            return null;
        }

        /// <summary>Lets the shields absorb a damage, oldest first, and reduces it to what gets through.</summary>
        public void subShield(ref int damage)
        {
            for (var i = 0; i < shields.Count && damage > 0; i++)
            {
                int absorbed = Math.Min(shields[i]!.value, damage);
                shields[i]!.value -= absorbed;
                damage -= absorbed;
            }
        }

        public int getTotalValue()
        {
            var total = 0;
            for (var i = 0; i < shields.Count; i++)
                if (findSkill(shields[i]!) != null)
                    total += shields[i]!.value;
            return total;
        }

        public void resetValueByBuffID(uint id, int value)
        {
            for (var i = 0; i < shields.Count; i++)
            {
                if (shields[i]!.buffID != id)
                    continue;
                shields[i]!.value = value;
                return;
            }
        }

        /// <summary>A shield ends with its buff, and the buff with its shield.</summary>
        public override void routine(int deltaTime)
        {
            for (int i = shields.Count - 1; i >= 0; i--)
            {
                Skill? skill = findSkill(shields[i]!);
                if (skill != null && shields[i]!.value != 0)
                    continue;
                if (skill != null)
                    skill.isForceStop = true;
                shields.RemoveAt(i);
            }
        }

        public override void close() => shields.Clear();

        private void replaceSameShield(Skill skill)
        {
            if (hasSameShield(skill) is { } other && other.handle != skill.handle)
                other.isForceStop = true;
        }

        private void add(Skill skill, long value, int maxid)
        {
            if (maxid != 0)
                value = Math.Min(value, SkillParamReader.getInstance().getItem((uint)maxid)!.getValue(0, 0));
            shields.Add(new Shield
            {
                value = getOwner().ability.getAbilityValue(
                    ABILITY_TYPE.AT_ENHANCE_SHIELD, (int)value, skill, autoReduce: true, context: null),
                skill = skill.handle,
                buffID = skill.getBuffID(),
            });
        }

        private Skill? findSkill(Shield shield) => getOwner().getBattle().skillPool.findActiveObject(shield.skill);
    }
}
