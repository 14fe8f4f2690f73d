namespace brav.vrk.battle.logic.skill.components;

/// <summary>A component's vote on whether its template runs for a unit in this frame.</summary>
public enum TEMPLATE_ROUTINE_INFO
{
    TRI_NORMAL,
    TRI_SHOULD_ROUTINE,
    TRI_SHOULD_SKIP,
    TRI_FORCE_ROUTINE,
    TRI_FORCE_SKIP,
}

/// <summary>
/// The merged votes of a template's components. A forced skip wins over a forced run, which wins over the others.
/// Among those, running wins over skipping, and the counts add up.
/// </summary>
public struct RoutineCount
{
    public TEMPLATE_ROUTINE_INFO type;
    public int count;

    public void reset() => set(TEMPLATE_ROUTINE_INFO.TRI_NORMAL, 1);

    public void merge(TEMPLATE_ROUTINE_INFO vote, int times)
    {
        switch (type, vote)
        {
            case (TEMPLATE_ROUTINE_INFO.TRI_NORMAL, _):
            case (TEMPLATE_ROUTINE_INFO.TRI_SHOULD_SKIP, TEMPLATE_ROUTINE_INFO.TRI_SHOULD_ROUTINE):
            case (TEMPLATE_ROUTINE_INFO.TRI_SHOULD_SKIP or TEMPLATE_ROUTINE_INFO.TRI_SHOULD_ROUTINE,
                TEMPLATE_ROUTINE_INFO.TRI_FORCE_ROUTINE or TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP):
                set(vote, times);
                break;
            case (TEMPLATE_ROUTINE_INFO.TRI_SHOULD_ROUTINE, TEMPLATE_ROUTINE_INFO.TRI_SHOULD_ROUTINE):
                count += times;
                break;
            case (TEMPLATE_ROUTINE_INFO.TRI_FORCE_ROUTINE, TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP):
                type = vote;
                break;
        }
    }

    public readonly int getRoutineCount() => type switch
    {
        TEMPLATE_ROUTINE_INFO.TRI_SHOULD_ROUTINE => count,
        TEMPLATE_ROUTINE_INFO.TRI_SHOULD_SKIP or TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP => 0,
        _ => 1,
    };

    private void set(TEMPLATE_ROUTINE_INFO type, int count)
    {
        this.type = type;
        this.count = count;
    }
}
