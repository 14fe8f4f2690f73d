using System.Numerics;

namespace game.ui.uidata.battle;

/// <summary>Where names float in this frame, so that none covers another.</summary>
public sealed class NamePlaces
{
    private const float LINE_HEIGHT = 44;
    private const float MARGIN = 28;

    private readonly List<(Vector3 position, float width)> m_taken = [];

    public void clear() => m_taken.Clear();

    /// <summary>Takes the nearest free place at or above a position.</summary>
    public Vector3 take(Vector3 position, float width)
    {
        for (var i = 0; i < m_taken.Count; i++)
        {
            var apart = position - m_taken[i].position;
            if (Math.Abs(apart.Y) >= LINE_HEIGHT - 1 || Math.Abs(apart.X) >= (width + m_taken[i].width) / 2 + MARGIN)
                continue;
            position.Y += LINE_HEIGHT - apart.Y;
            i = -1; // the new place may cover one that was checked already
        }
        m_taken.Add((position, width));
        return position;
    }
}
