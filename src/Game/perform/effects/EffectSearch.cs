/*
 * Walks breadth-first over skill definitions and collects the asset paths of the effects they
 * play. A caller seeds the walk with addUnit, then calls readNext until it returns false, and may
 * call takeEffect at any point in between. Reading one definition can queue further scripts,
 * skills, buffs and unit kinds. The sets of known ids and paths are never emptied, so the walk
 * also ends when scripts lead back to each other.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.skill.templates;
using static ProtoC.SKILL_TYPE;

namespace brav.vrk.battle.perform.common;

/// <summary>
/// Finds the effects that units can show, before they show them: it follows their skills to all scripts, buffs, abilities and
/// units that those lead to. Each definition is read once, which also spares its first use the reading.
/// </summary>
public sealed class EffectSearch
{
    private readonly HashSet<uint> m_kinds = [];
    /// <summary>
    /// Holding 0 from the start makes addSkill ignore it; an item without a skill is passed on as
    /// 0.
    /// </summary>
    private readonly HashSet<uint> m_skills = [0];
    private readonly HashSet<uint> m_buffs = [];
    /// <summary>
    /// The preset entry keeps an ability without a script from queueing one. The type belongs to
    /// the key because the same path read as an AI script is a separate definition.
    /// </summary>
    private readonly HashSet<(string, SKILL_TYPE)> m_scripts = [(AbilityInfo.NO_SCRIPT, ST_COMBINE)];
    private readonly HashSet<string> m_paths = [];

    /// <summary>
    /// The path is only used to report a failure. The function runs when the entry's turn comes, so
    /// scripts are read in readNext and not while they are queued.
    /// </summary>
    private readonly Queue<(string path, Func<SkillInfoEx> find)> m_definitions = [];
    private readonly Queue<string> m_effects = [];

    public void addUnit(BattleUnit unit)
    {
        addKind(unit.id);
        // Buffs that the unit already carries count too; a handle that no longer leads to an
        // active buff is skipped.
        foreach (Handle handle in unit.buff.buffs)
            if (unit.getBattle().skillPool.findActiveObject(handle) is { } buff)
                addBuff(buff.getBuffID());
        // Other units contribute only their kind's AI scripts and their current buffs; slots,
        // abilities and items are followed for heroes alone.
        if (!unit.isHero())
            return;

        foreach (SkillSlot slot in unit.skill.slots)
            addSkill(slot.id);
        foreach (Ability ability in unit.ability.ability)
            addAbility(ability.getInfo());
        foreach (Item item in unit.asHero().bag.items)
            addSkill(item.getInfo().getSkillID() ?? 0);
    }

    /// <summary>Takes the next effect that was found, or null if there is none.</summary>
    public string? takeEffect() => m_effects.TryDequeue(out string? path) ? path : null;

    /// <summary>Reads the next definition. Returns false if there is none.</summary>
    public bool readNext()
    {
        if (!m_definitions.TryDequeue(out var next))
            return false;
        try
        {
            // A definition without templates counts as read and adds nothing.
            foreach (SkillTemplateBase template in next.find().getTemplates() ?? [])
                visit(template);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            debuger.error("{0} can't be read: {1}", next.path, failure.Message); // whoever uses it fails by itself
        }
        // This is also true after a failure, so one unreadable definition doesn't end the caller's
        // loop while others still wait.
        return true;
    }

    private void visit(SkillTemplateBase template)
    {
        // A template that isn't listed gives null, which addEffect ignores. A new kind of template
        // that shows an effect needs a case here, or its effect isn't found in advance.
        addEffect(template switch
        {
            PlayParticle effect => effect.assetPath,
            PlayParticleWorldSpace effect => effect.assetPath,
            PlayLinkParticle effect => effect.assetPath,
            BuffLifeShow ring => ring.vfxPath,
            _ => null,
        });
        // These scripts are read as ST_COMBINE. For a state change, the path for breaking a spell
        // comes first, and the late combine is used only if that path or the spell is null.
        addScript(template switch
        {
            UseSkillCombineLogic start => start.template,
            RandomPointInAreaLogic points => points.combine,
            RandomPointInRangeLogic points => points.combine,
            RandomPointInSectorLogic points => points.combine,
            SetStateLogic state => state.caster.body.spell?.breaktemplatePath ?? state.caster.body.lateUseCombine?.combinePath,
            _ => null,
        });
        // A filter can start scripts of its own on the units it meets, so the filters of hits,
        // bullets, searches and listeners are followed as well.
        addFilter(template switch
        {
            HitLogic hit => hit.fliter,
            ListenCollideLogic bullet => bullet.fliter,
            FetchUnitByTypeLogic search => search.fliter,
            ListenDamageLogic listener => listener.filter,
            ListenHurtLogic listener => listener.filter,
            ListenHur2tLogic listener => listener.filter,
            ListenDodgeLogic listener => listener.filter,
            ListenUseSkillLogic listener => listener.filter,
            ListenMoveLogic listener => listener.filter,
            _ => null,
        });
        // These templates name a skill, buff, ability or unit by id, or start a script that must
        // be read as AI, so they can't share the switches above.
        switch (template)
        {
            case AI_UseCombineLogic start:
                addScript(start.template, ST_AI);
                break;
            case AI_UseSkillLogic user:
                addSkill((ushort)user.skillCaster.skillID);
                break;
            case ReplaceSkillBase slot:
                addSkill(slot.replacement);
                break;
            case AddFinalSkillTemplate slot:
                addSkill((ushort)slot.skillID);
                break;
            // The parameter id isn't the buff's id: it selects a row whose first value in the
            // first list is that id. Without such a row the template is passed over.
            case AddBuffLogic adding when SkillParamReader.getInstance().getItem((uint)adding.paramID) is { } buff:
                addBuff((uint)buff.getValue(list: 0, index: 0));
                break;
            case AddAbilityLogic adding when AbilityReader.getInstance().getItem((uint)adding.abilityID) is { } ability:
                addAbility(ability);
                break;
            case SpawnByIDTemplate spawning:
                addKind((uint)spawning.unitID);
                break;
            case ChangeUnitOriginLogic change:
                addKind(change.id);
                break;
        }
    }

    private void addEffect(string? path)
    {
        // Add returns false for a known path, so a path is handed out once, even if it is found
        // again after takeEffect has removed it from the queue.
        if (!string.IsNullOrEmpty(path) && m_paths.Add(path))
            m_effects.Enqueue(path);
    }

    private void addScript(string? path, SKILL_TYPE type = ST_COMBINE)
    {
        if (!string.IsNullOrEmpty(path) && m_scripts.Add((path, type)))
            enqueueScript(path, type);
    }

    private void enqueueScript(string path, SKILL_TYPE type) =>
        m_definitions.Enqueue((path, () => SkillReader.getInstance().getSkillInfoByPath(path, type)));

    private void addFilter(UnitFilter? filter)
    {
        // Only filters of the type COMBINE carry scripts; others have nothing to follow.
        if (filter?.type != UnitFilter.COMBINE || filter.body.combine is not { } scripts)
            return;
        addScript(scripts.templateOnEnemy);
        addScript(scripts.templateOnAlly);
        addScript(scripts.templateOnSelf);
        addScript(scripts.templateOnWall);
    }

    private void addSkill(ushort id)
    {
        // The id is recorded before the lookup, so an id without a row isn't looked up a second
        // time.
        if (m_skills.Add(id) && SkillReader.getInstance().getItem(id) is { } skill)
            addSkill(skill, skill.getInfo());
    }

    private void addSkill(SkillInfoEx skill, SkillInfo row)
    {
        // The skill is already at hand, so the function just returns it; its templates are still
        // visited only in readNext.
        m_definitions.Enqueue((row.templatePath, () => skill));
        addScript(row.templateOnEnemy);
        addScript(row.templateOnAlly);
        addScript(row.templateOnSelf);
        addScript(row.templateOnWall);
    }

    private void addBuff(uint id)
    {
        if (!m_buffs.Add(id) || BuffReader.getInstance().getItem(id) is not { } buff)
            return;
        m_definitions.Enqueue((buff.templatePath, buff.getInfo));
        addScript(buff.autoDeletePath);
        addScript(buff.forceDeletePath);
        // All rules are added, whatever their stack count, since the number of stacks can change
        // while the buff lasts.
        foreach (BuffVfxInfo rule in buff.effectRules ?? [])
            addEffect(rule.assetPath);
    }

    /// <summary>
    /// Abilities need no set of ids, because addScript already drops a repeated path.
    /// </summary>
    private void addAbility(AbilityInfo ability) => addScript(ability.useSkillCombine);

    private void addKind(uint id)
    {
        if (!m_kinds.Add(id) || UnitReader.getInstance().getItem(id) is not { } kind)
            return;
        // The scripts of all three sides are queued, as the search doesn't check which one the
        // unit is on.
        addScript(kind.monsterAI, ST_AI);
        addScript(kind.playerAI, ST_AI);
        addScript(kind.neutralAI, ST_AI);
    }
}
