namespace brav.vrk.battle.logic;

/// <summary>Copies skill contexts. A reused context allocates nothing.</summary>
public static class BattleClassExtends
{
    /// <summary>Copies everything except the trigger. The damage context and damage info are shared.</summary>
    public static void copyFrom(this SkillUseContext s, SkillUseContext o)
    {
        s.originator = o.originator;
        s.damage = o.damage;
        s.breakSheild = o.breakSheild;
        s.damageRate = o.damageRate;
        s.isResist = o.isResist;
        s.bagIndex = o.bagIndex;
        s.pos = o.pos;
        for (var i = 0; i < SkillUseContext.PARAM_COUNT; i++)
            s.paramUnit(i) = o.paramUnit(i);
        s.triggerSkill = o.triggerSkill;
        s.damageContext = o.damageContext;
        s.damageInfo = o.damageInfo;
        s.speedIncrease = o.speedIncrease;
        s.type = s.body.copyFrom(o.body, o.type);
    }

    /// <summary>Copies only the aim.</summary>
    public static void copyFrom(this SkillUseContext s, SkillCastContext o) => s.type = s.body.copyFrom(o.body, o.type);

    public static void copyFrom(this SkillCastContext s, SkillCastContext o) => s.type = s.body.copyFrom(o.body, o.type);
}
