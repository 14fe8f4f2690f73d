namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that react to events through a filter, by starting a script or running another template.</summary>
public abstract class ListenerTemplate : SkillTemplateLogic
{
    /// <summary>For how many frames after its last record a unit's statistics are read.</summary>
    private const int WINDOW = 2;

    protected static bool hasRecentRecords(BattleUnit unit) => unit.getBattle().frame.currentFrame - unit.statistics.lastFrame <= WINDOW;

    /// <summary>Marks a record as handled by this template.</summary>
    /// <returns>False if it was handled before.</returns>
    protected static bool tryConsume(Skill skill, SkillTemplate data, StatisticsInfo record)
    {
        if (record.isRead(skill.handle, data.index))
            return false;
        record.markAsRead(skill.handle, data.index);
        return true;
    }

    protected static bool matches(LISTEN_CRTICAL_TYPE wanted, bool isCritical) => wanted switch
    {
        LISTEN_CRTICAL_TYPE.LDT_CRTICAL => isCritical,
        LISTEN_CRTICAL_TYPE.LDT_NOT_CRTICAL => !isCritical,
        _ => true,
    };

    protected void react(Skill skill, SkillTemplate data, int deltaTime, UnitFilter filter, in Occurrence occurrence)
    {
        if (filter.type == UnitFilter.TEMPLATE && filter.getTemplate(occurrence.relation) is not -1 and var index)
        {
            callTemplate(skill, data, deltaTime, index, occurrence);
        }
        else if (filter.type == UnitFilter.COMBINE && filter.getCombinPath(occurrence.relation) is not "" and var path)
        {
            skill.addLog(data, $"\tcall skill combine:{path}");
            using var _ = Pooled.take(out SkillUseContext context);
            startScript(skill, path, context, occurrence);
        }
    }

    protected virtual void startScript(Skill skill, string path, SkillUseContext context, in Occurrence occurrence)
    {
        context.setTarget(occurrence.originator ?? occurrence.listener, occurrence.other, occurrence.other);
        context.damage = occurrence.damage ?? context.damage;
        context.triggerSkill = occurrence.usedSkill ?? context.triggerSkill;
        occurrence.listener.skill.useSkillCombine(path, context, skill, level: 1);
    }

    protected virtual void logCall(Skill skill, SkillTemplate data, int index, BattleUnit unit, bool isEnd) =>
        skill.addLog(data, $"\tcall template:{index} cuurent unit:{unit.handle}  {(isEnd ? "end" : "start")}");

    private void callTemplate(Skill skill, SkillTemplate data, int deltaTime, int index, in Occurrence occurrence)
    {
        logCall(skill, data, index, occurrence.other, isEnd: false);
        BattleUnit? outerUnit = skill.swapCurrentUnit(occurrence.other);
        int outerDamage = skill.context.damage;
        skill.context.damage = occurrence.damage ?? outerDamage;
        skill.context.triggerSkill = occurrence.usedSkill ?? skill.context.triggerSkill;

        skill.getTemplate(index)?.reenterAndRun(deltaTime);

        skill.swapCurrentUnit(outerUnit);
        logCall(skill, data, index, occurrence.other, isEnd: true);
        if (occurrence.damage != null)
            skill.context.damage = outerDamage;
    }

    /// <summary>An event between the listening unit and another one, which the reaction is aimed at.</summary>
    protected readonly record struct Occurrence(BattleUnit listener, BattleUnit other)
    {
        /// <summary>Selects the filter's entry.</summary>
        public CAMP_RELATION_TYPE relation { get; init; } = other.camp.getCampRelation(listener);

        /// <summary>The user of the script, if that isn't the listener.</summary>
        public BattleUnit? originator { get; init; }

        public int? damage { get; init; }

        /// <summary>The id of the skill that dealt the damage.</summary>
        public ushort skillID { get; init; }

        public Handle? usedSkill { get; init; }
    }
}

public enum LISTEN_CRTICAL_TYPE : byte
{
    LDT_ALL,
    LDT_CRTICAL,
    LDT_NOT_CRTICAL,
}
