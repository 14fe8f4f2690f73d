using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;

/// <summary>The base of the template tests: the hero and the monster stand two cells apart with full hit points.</summary>
public abstract class TemplateFixture : AbilityFixture
{
    protected const uint BULLET = 12;
    protected const uint SHADOW = 13;
    protected const int NONE = SkillParamInfo.NO_ATTRIBUTE;
    protected const int FULL_HP = 1000;

    private readonly List<SkillParamInfo> parameters = [];

    protected TemplateFixture()
    {
        Assert.True(hero.location.enterMap(new VInt3(10, 0, 10), minDistance: 0, autoPadding: true));
        Assert.True(monster.location.enterMap(new VInt3(10, 0, 12), minDistance: 0, autoPadding: true));
        hero.camp.join(CAMP_TYPE.CT_PLAYER, LOCAL_PLAYER, notChangeMaterial: false);
        hero.attribute.hp = monster.attribute.hp = FULL_HP;
    }

    protected long monsterLoss => FULL_HP - monster.attribute.hp;

    protected override UnitInfo[] unitRows() =>
        [.. base.unitRows(), unitRow(BULLET, UNIT_TYPE.HT_BULLET), unitRow(SHADOW, UNIT_TYPE.HT_SHADOW)];

    /// <summary>Adds a parameter row and returns its id. <see cref="putTables"/> writes the rows.</summary>
    protected int param(params int[][] lists) => timedParam(endTime: 0, lists);

    protected int timedParam(int endTime, params int[][] lists)
    {
        parameters.Add(new SkillParamInfo
        {
            id = (uint)parameters.Count + 1,
            name = "",
            endTime = endTime,
            paramList = [.. lists.Select(items => new skilParamList { paramListItems = [.. items] })],
        });
        return parameters.Count;
    }

    /// <summary>A row with all the lists of the damage formula and no attribute shares.</summary>
    protected int formula(int amount, int element = NONE) => param([amount], [0], [element], [NONE], [0], [NONE], [0], [NONE], [0]);

    protected void putTables()
    {
        Put<SkillParamInfo>([.. parameters]);
        putRows();
    }

    /// <summary>Writes the tables, then runs the templates as the hero's skill on the monster.</summary>
    protected Skill? cast(params SkillTemplateBase[] templates)
    {
        putTables();
        return run(templates);
    }

    protected static T onTarget<T>(T template) where T : SummonTemplate
    {
        template.target = SKILL_TARGET.ST_TARGET;
        return template;
    }

    /// <summary>Takes a template off the timeline, for others to call.</summary>
    protected static T inactive<T>(T template, SKILL_TARGET target = SKILL_TARGET.ST_CURRENT_UNIT) where T : SummonTemplate
    {
        template.active = Probe.OFF;
        template.target = target;
        return template;
    }

    protected static UnitFilter onEnemy(int templateIndex) => new() { body = { template = new() { templateOnEnemy = templateIndex } } };

    protected static SkillInfoEx defineBuff(uint id, params SkillTemplateBase[] templates) =>
        fill(SkillReader.getInstance().getSkillInfoByBuff(BuffReader.getInstance().getItem(id)!), templates);

    /// <summary>Adds an ability row that starts a script with a chance of 100 %.</summary>
    protected void hookRow(uint id, ABILITY_TYPE type, string script) =>
        abilityRow(id, detail(type, ABILITY_CHANGE_TYPE.ACT_ADD, 100)).useSkillCombine = script;

    protected static List<BattleUnit> summonsOf(Skill skill) =>
        [.. Enumerable.Range(3, skill.units.Count - 3).Select(skill.getUnit).OfType<BattleUnit>()];

    protected int runsOf(string probe) => done.Count(line => line.StartsWith($"{probe} run", StringComparison.Ordinal));
}
