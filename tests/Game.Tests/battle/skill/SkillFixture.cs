using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using static ProtoC;

/// <summary>The base of the tests that run skills: a battle in which any templates can be run as a skill.</summary>
public abstract class SkillFixture : BattleFixture
{
    private const int HP = 100;

    /// <summary>The calls that probes have received, in order.</summary>
    protected readonly List<string> done = [];

    protected SkillFixture()
    {
        hero.attribute.hp = HP;
        monster.attribute.hp = HP;
        battle.frame.currentFrame = 1;
    }

    /// <summary>Starts a skill of these templates, used by the hero on the monster; its first frame runs at once.</summary>
    protected Skill? run(params SkillTemplateBase[] templates) => battle.skillPool.addSkillBySkillSlot(define(templates), aimed(), 1);

    protected void step(int frames = 1) => step(battle, frames);

    protected SkillUseContext aimed()
    {
        var context = new SkillUseContext();
        context.setTarget(hero, monster, null);
        return context;
    }

    protected static SkillInfoEx define(params SkillTemplateBase[] templates) => define(SKILL_TYPE.ST_SKILL, templates);

    protected static SkillInfoEx define(SKILL_TYPE type, params SkillTemplateBase[] templates)
    {
        var info = new SkillInfoEx { type = type };
        info.getInfo().templatePath = "";
        return fill(info, templates);
    }

    protected static SkillInfo skillRow(ushort id) =>
        new() { id = id, name = new LangText(), desc = new LangText(), templatePath = "", skillCastType = (byte)SKILL_CAST_TYPE.SCT_SELF };

    /// <summary>Gives a row of the skill table its templates.</summary>
    protected static SkillInfoEx defineSkill(ushort id, params SkillTemplateBase[] templates) =>
        fill(SkillReader.getInstance().getItem(id)!, templates);

    /// <summary>Makes a combine script available under a path.</summary>
    protected static string defineScript(string path, params SkillTemplateBase[] templates)
    {
        fill(SkillReader.getInstance().getSkillInfoByPath(path, SKILL_TYPE.ST_COMBINE), templates);
        return path;
    }

    protected static SkillInfoEx fill(SkillInfoEx info, params SkillTemplateBase[] templates)
    {
        info.setTemplates([.. templates]);
        for (var i = 0; i < templates.Length; i++)
        {
            templates[i].index = i;
            templates[i].active = templates[i].active == Probe.OFF ? 0 : 1;
        }
        return info;
    }

    /// <summary>Creates a template that logs its calls and their unit to <see cref="done"/>.</summary>
    protected Probe probe(string name, int time = 0, int length = 0, SKILL_TARGET target = SKILL_TARGET.ST_SELF, params SkillComponent[] components) =>
        new(name, done) { time = time, length = length, target = target, m_components = components.Length == 0 ? null : [.. components] };

    protected sealed class Probe(string name, List<string> done) : SkillTemplateLogic
    {
        public const int OFF = -1;

        public bool isShown;
        public System.Action<Skill, SkillTemplate>? onRoutine;

        public override bool isLogic() => !isShown;

        public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => note("enter", unit);

        public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
        {
            note($"run@{data.getTime()}", unit);
            onRoutine?.Invoke(skill, data);
        }

        public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => note("leave", unit);

        private void note(string what, BattleUnit unit) => done.Add($"{name} {what} {unit.id}");
    }

    /// <summary>A component that always votes the same.</summary>
    protected sealed class Vote(TEMPLATE_ROUTINE_INFO vote, int count) : SkillComponent
    {
        public TEMPLATE_ROUTINE_INFO vote = vote;

        public override void getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit, ref RoutineCount result) =>
            result.merge(vote, count);
    }
}
