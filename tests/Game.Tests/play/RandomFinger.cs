using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>Chooses what a random player touches next. It prefers what it has touched least, and so gets deep into every screen.</summary>
public sealed class RandomFinger(Random random)
{
    private static readonly Vector2 s_edge = new(20, Screen.Size.Y / 2);

    private readonly Dictionary<string, int> m_touches = [];
    private readonly List<TouchArea> m_areas = [];

    /// <summary>The paths of all nodes that were chosen so far.</summary>
    public IEnumerable<string> touched => m_touches.Keys;

    /// <summary>Returns a point at which a touch reaches the area, or null. A shade behind a window is only reached near the screen's edge.</summary>
    public static Vector2? placeOf(TouchArea area)
    {
        foreach (Vector2 place in (Vector2[])[Screen.FromWorld(area.Node.ToWorld(new Vector3(area.Area.Center, 0))), s_edge])
        {
            if (Touches.NodeAt(place) == area.Node)
                return place;
        }
        return null;
    }

    public List<TouchArea> findReachable()
    {
        m_areas.Clear();
        foreach (Node top in World.TopNodes)
            top.GetAllBelow(m_areas, withInactive: false);
        return m_areas.FindAll(static area => placeOf(area) != null);
    }

    /// <summary>Returns null if nothing can be touched.</summary>
    public TouchArea? choose()
    {
        TouchArea? choice = findReachable().MinBy(area => random.NextDouble() * (1 + m_touches.GetValueOrDefault(kindOf(area))));
        if (choice != null)
            m_touches[kindOf(choice)] = m_touches.GetValueOrDefault(kindOf(choice)) + 1;
        return choice;
    }

    public Vector2 anywhere() => new((float)random.NextDouble() * Screen.Size.X, (float)random.NextDouble() * Screen.Size.Y);

    /// <summary>The cells of one list count as one thing, or a bag would take all the touches.</summary>
    private static string kindOf(TouchArea area) => string.Concat(area.Node.ToString().Where(static letter => !char.IsAsciiDigit(letter)));
}
