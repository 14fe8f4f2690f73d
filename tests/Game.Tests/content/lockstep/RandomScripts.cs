using System.Globalization;
using brav.vrk.battle.core;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using Action = ProtoC.Action;

/// <summary>
/// A script for each template class, with random parameters and company, which units start during a lockstep run. A debug
/// console line starts a script, so that it happens in every copy of the battle.
/// </summary>
public sealed class RandomScripts
{
    /// <summary>Runs from this seed on have such scripts.</summary>
    public const int FIRST_SEED = 1000;

    /// <summary>The frames from one start to the next.</summary>
    public const int INTERVAL = 2;

    private const string WORD = "script";
    private const int LEAVES = 20;
    private const int LEVEL = 3;

    private static readonly Type[] CLASSES = findClasses(typeof(SkillTemplateBase));
    private static readonly Type[] COMPONENTS = findClasses(typeof(SkillComponent));
    private static readonly int[] TIMES = [0, 0, 0, 66, 300];
    private static readonly int[] LENGTHS = [0, 0, 66, 500, 1500];

    private readonly Random m_random;
    private readonly HashSet<Type> m_done = [];
    private readonly int[] m_starts = new int[CLASSES.Length];

    /// <summary>A script can remove everybody or all heroes, and then no other can start.</summary>
    private bool m_isDeserted;

    public RandomScripts(int seed)
    {
        m_random = new Random(seed);
        Debug_Command.getInstance().registerCommand(WORD, static line => start(line));

        // Only these are started by the others, or scripts would start each other without end.
        string[] leaves = [.. Enumerable.Range(CLASSES.Length, LEAVES).Select(pathOf)];
        for (var i = 0; i < LEAVES; i++)
            define(leaves[i], pick(CLASSES), new RandomParameters(m_random, []));
        for (var i = 0; i < CLASSES.Length; i++)
            define(pathOf(i), CLASSES[i], new RandomParameters(m_random, leaves));
    }

    /// <summary>Fails if a template class never ran for a living unit though there was one, presentation aside.</summary>
    public void assertAllRan()
    {
        if (!m_isDeserted)
            Assert.Empty(CLASSES.Where(type => isLogic(type) && !m_done.Contains(type)).Select(type => type.Name));
    }

    /// <summary>
    /// Has a unit start a script, preferably of a class that hasn't run yet. Returns null if no unit is alive or no player has a
    /// hero, who has to type the line.
    /// </summary>
    public Action? drawAction(Battle battle, IEnumerable<uint> players)
    {
        uint playerID = players.FirstOrDefault(
            id => battle.playerControl.getPlayerDataByPlayerId(id) is { } player && battle.unitPool.findActiveObject(player.handle) != null);
        BattleUnit[] users = [.. battle.units().Where(unit => unit is { skill: not null, location.isInMap: true } && !unit.isDead())];
        if (users.Length == 0 || playerID == 0)
        {
            m_isDeserted = true;
            return null;
        }
        int script = Enumerable.Range(0, CLASSES.Length)
            .MinBy(index => (m_done.Contains(CLASSES[index]) || (!isLogic(CLASSES[index]) && m_starts[index] > 0), m_starts[index]));
        m_starts[script]++;
        BattleUnit[] heroes = [.. users.Where(unit => unit.isHero())];
        BattleUnit user = pick(heroes.Length > 0 && m_random.Next(2) == 0 ? heroes : users);
        Handle target = m_random.Next(2) == 0 ? pick(users).handle : battle.pickUnit(m_random).handle;
        return new()
        {
            PlayerID = playerID,
            type = (byte)ActionType.AT_DEBUG_COMMAND,
            body = { debugCommand = new() { playerID = playerID, command = $"{WORD} {script} {user.handle.handle} {target.handle}" } },
        };
    }

    /// <summary>Returns a console line with the templates of the script that it starts.</summary>
    public static string describe(string command)
    {
        var script = int.Parse(command.Split(' ')[1], CultureInfo.InvariantCulture);
        var templates = SkillReader.getInstance().getSkillInfoByPath(pathOf(script), SKILL_TYPE.ST_COMBINE).getTemplates()!;
        return $"{command} ({string.Join(", ", templates.Select(template => template.GetType().Name))})";
    }

    private static bool isLogic(Type template) => !template.IsAssignableTo(typeof(SkillTemplatePerform));

    private static void start(DebugLine line)
    {
        if (findUnit(line, 2) is not { } user || findUnit(line, 3) is not { } target)
            return;

        // No skill finds a door that was never placed, and moving it from its placeholder position would overflow.
        if (target.location.position == VInt3.MaxValue_XZ)
            return;

        using var _ = Pooled.take(out SkillUseContext context);
        context.setTarget(user, target, trigger: target);
        Skill? parent = line.battle.skillPool.findActiveObject(user.skill.curSkill);
        user.skill.useSkillCombine(pathOf(line.getOr(1, 0)), context, parent, LEVEL);
    }

    private static BattleUnit? findUnit(DebugLine line, int parameter) =>
        line.battle.units().Find(unit => unit.handle.handle == line.getOr(parameter, -1));

    private static string pathOf(int script) => $"random/{script}";

    private static Type[] findClasses(Type parent) =>
        [.. parent.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(parent)).OrderBy(type => type.FullName, StringComparer.Ordinal)];

    private void define(string path, Type first, RandomParameters parameters)
    {
        Type[] classes = [first, .. Enumerable.Range(0, m_random.Next(5)).Select(_ => pick(CLASSES))];
        var templates = new List<SkillTemplateBase>();
        foreach (Type type in classes)
        {
            var template = (SkillTemplateBase)Activator.CreateInstance(type)!;
            template.index = templates.Count;
            template.active = templates.Count == 0 || m_random.Next(3) > 0 ? 1 : 0;
            (template.time, template.length) = (templates.Count == 0 ? 0 : pick(TIMES), pick(LENGTHS));
            parameters.callable = (templates.Count + 1)..classes.Length;
            parameters.fill(template, end: typeof(SkillTemplateBase));
            template.m_components = [new Witness(m_done)];
            if (templates.Count == 0 && template is SummonTemplate summoner)
                summoner.target = pick([SKILL_TARGET.ST_SELF, SKILL_TARGET.ST_TARGET, SKILL_TARGET.ST_TRIGGER]);
            else if (m_random.Next(3) == 0)
                template.m_components.Add(createComponent(parameters));
            templates.Add(template);
        }
        SkillReader.getInstance().getSkillInfoByPath(path, SKILL_TYPE.ST_COMBINE).setTemplates(templates);
        SkillReader.getInstance().getSkillInfoByPath(path, SKILL_TYPE.ST_AI).setTemplates(templates);
    }

    private SkillComponent createComponent(RandomParameters parameters)
    {
        var component = (SkillComponent)Activator.CreateInstance(pick(COMPONENTS))!;
        parameters.fill(component);
        return component;
    }

    private T pick<T>(T[] choices) => choices[m_random.Next(choices.Length)];

    /// <summary>Notes that its template runs for a living unit.</summary>
    private sealed class Witness(HashSet<Type> done) : SkillComponent
    {
        public override void getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit, ref RoutineCount result)
        {
            if (unit?.isDead() == false)
                done.Add(data.getTemplate().GetType());
        }
    }
}
