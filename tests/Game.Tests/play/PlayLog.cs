/*
 * Records a random player's run for a failure report. note keeps the latest steps, look gathers
 * screen and floor names for as long as the log lives, and lastSteps and ToString turn both into
 * text.
 */
using brav.ui;
using Engine;
using static ProtoC;

/// <summary>What a random player did last, and which screens and floors it has seen.</summary>
public sealed class PlayLog
{
    private const int STEPS_KEPT = 8;

    private readonly Queue<string> m_steps = [];
    private readonly SortedSet<string> m_screens = [];
    private readonly SortedSet<string> m_floors = [];
    private readonly List<UIBaseData> m_open = [];
    private Battle? m_battle;

    public string lastSteps => string.Join('\n', m_steps);

    public void note(string step)
    {
        m_steps.Enqueue(step);
        // Trims after adding, so the ninth step pushes out the first.
        if (m_steps.Count > STEPS_KEPT)
            m_steps.Dequeue();
    }

    /// <summary>Adds the screens that are open now, and the floor.</summary>
    public void look(Battle? battle)
    {
        // GetAllBelow adds to the list once per top node, so the reused list must be emptied
        // first.
        m_open.Clear();
        foreach (Node top in World.TopNodes)
            top.GetAllBelow(m_open, withInactive: false);
        m_screens.UnionWith(m_open.Select(static screen => screen.Node.Name));
        // A null battle leaves m_battle as it was, so coming back to the same battle adds nothing.
        if (battle == m_battle || battle == null)
            return;
        m_battle = battle;
        BattleBuildParam param = battle.battleBuildParam;
        m_floors.Add($"{(BATTLEFIELD_TYPE)param.type} {(DIFFICULTY_TYPE)param.difficulty} {param.floor}");
    }

    public override string ToString() =>
        $"{m_screens.Count} screens: {string.Join(", ", m_screens)}\n{m_floors.Count} floors: {string.Join(", ", m_floors)}";
}
