namespace brav.vrk.battle.logic;

/// <summary>Fills one skill context from another, without making anything new where the first has been used before.</summary>
public static class BattleClassExtends
{
    /// <summary>Takes over everything but the trigger. The damage in hand is shared.</summary>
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

    /// <summary>Takes over where the skill is aimed, and nothing else.</summary>
    public static void copyFrom(this SkillUseContext s, SkillCastContext o) => s.type = s.body.copyFrom(o.body, o.type);

    public static void copyFrom(this SkillCastContext s, SkillCastContext o) => s.type = s.body.copyFrom(o.body, o.type);
}
