/*
 * Collects buff and ability rows in two lists, which putRows then writes as tables. A test creates
 * its rows, adjusts the returned objects, calls putRows and only then adds buffs or abilities.
 * Buffs also need a skill definition, which addBuff builds from the collected row.
 */
using brav.vrk.battle.logic.skill;
using static ProtoC;

/// <summary>The base of buff and ability tests, with helpers to build their table rows.</summary>
public abstract class AbilityFixture : SkillFixture
{
    /// <summary>
    /// Serves both as a lifetime and as a use count that never runs out.
    /// </summary>
    protected const int ENDLESS = -1;

    private readonly List<BuffInfo> buffs = [];
    private readonly List<AbilityInfo> abilities = [];

    /// <summary>
    /// Abilities are used up and removed only in the logic routine, so tests start in it.
    /// </summary>
    protected AbilityFixture() => battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;

    /// <summary>Writes the tables. Call it before the first lookup, which loads them.</summary>
    protected void putRows()
    {
        // Writes a snapshot of the list; a row created later needs another call.
        Put<BuffInfo>([.. buffs]);
        Put<AbilityInfo>([.. abilities]);
    }

    protected BuffInfo buffRow(int id, byte maxLayer = 3, byte pile = 0)
    {
        var row = new BuffInfo
        {
            id = (uint)id,
            name = $"buff{id}",
            desc = new LangText(),
            templatePath = "",
            autoDeletePath = "",
            forceDeletePath = "",
            frameExecute = 1,
            maxLayer = maxLayer,
            pile = pile,
        };
        buffs.Add(row);
        return row;
    }

    protected AbilityInfo abilityRow(uint id, params AbilityDetail[] details)
    {
        var row = new AbilityInfo { id = id, name = $"ability{id}", desc = new LangText(), useSkillCombine = "", count = ENDLESS, abilityList = [.. details] };
        abilities.Add(row);
        return row;
    }

    protected static AbilityDetail detail(ABILITY_TYPE type, ABILITY_CHANGE_TYPE operate, int value) =>
        new() { attrType = (short)type, operateType = (byte)operate, value = value };

    /// <summary>
    /// By default the hero is the originator and the monster the carrier. The result tells whether
    /// the buff was accepted.
    /// </summary>
    protected bool addBuff(int id, int lifeTime = ENDLESS, BattleUnit? originator = null, int layers = 1, BattleUnit? carrier = null)
    {
        var context = new SkillUseContext();
        context.setSelf(originator ?? hero, null);
        return (carrier ?? monster).buff.tryAdd(id, 1, lifeTime, context, buffDefinition(id), layers, 0, resetTime: true);
    }

    protected SkillInfoEx buffDefinition(int id)
    {
        // Tags are read from the definition, so they are copied from the row. Single throws unless
        // exactly one row with this id was created before.
        SkillInfoEx definition = define(SKILL_TYPE.ST_BUFF, probe("buff", length: 10));
        definition.getInfo().skillTagList = buffs.Single(row => row.id == id).skillTagList;
        return definition;
    }
}
