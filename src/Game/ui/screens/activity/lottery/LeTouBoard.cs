using System.Numerics;
using brav.vrk.leTou;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.activity;

/// <summary>The cells of the grid lottery, and past the end of each line its reward. A large board is shown smaller.</summary>
internal sealed class LeTouBoard
{
    private const float PITCH = 116;

    private readonly Node m_go;
    private readonly Vector2 m_room;
    private readonly GrowingRows<LeTouCell> m_cells;
    private readonly GrowingRows<LeTouRewardSlot> m_lines;

    /// <param name="takeReward">Gets the id of a line.</param>
    public LeTouBoard(Node go, ActivityUIData screen, Action<int> takeReward)
    {
        m_go = go;
        m_room = go.Need<Widget>().Size;
        var colors = go.Need<ColorsComponent>("Cells");
        m_cells = new GrowingRows<LeTouCell>(colors.Node, (cell, _) => new LeTouCell(cell, colors));
        m_lines = new GrowingRows<LeTouRewardSlot>(go.Need("Lines"), (line, id) => new LeTouRewardSlot(line, screen, () => takeReward(id)));
    }

    public IReadOnlyList<LeTouCell> cells => m_cells.shown;

    /// <summary>The rewards by the ids of their lines.</summary>
    public IReadOnlyList<LeTouRewardSlot> lines => m_lines.shown;

    public void arrange(LeTouControl.LeTouInfo board)
    {
        Vector2[] places = [.. board.cellDatas.Select(static cell => new Vector2(cell.x, -cell.y))];
        foreach (var (cell, place) in m_cells.take(places.Length).Zip(places))
            cell.place(place * PITCH);

        m_lines.take(board.rewardDatas.Select(static line => line.data.id + 1).DefaultIfEmpty().Max());
        HashSet<Vector2> taken = [.. places];
        foreach (var line in board.rewardDatas)
        {
            Vector2[] way = [.. line.data.lineCells.Select(cell => places.ElementAtOrDefault(cell)).DefaultIfEmpty()];
            var (first, last) = (way[0], way[^1]);
            var step = first == last ? Vector2.UnitX : Vector2.Clamp(last - first, -Vector2.One, Vector2.One);
            var end = last + step;
            while (!taken.Add(end))
                end += step;
            lines[line.data.id].place(end * PITCH, first * PITCH, last * PITCH);
        }
        if (taken.Count > 0)
            fit(taken);
    }

    private void fit(IReadOnlyCollection<Vector2> places)
    {
        var (min, max) = (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        var share = m_room / ((max - min + Vector2.One) * PITCH);
        m_go.LocalScale = new Vector3(Math.Min(1, Math.Min(share.X, share.Y)));
        foreach (var layer in m_go.Children)
            layer.LocalPosition = new Vector3((min + max) * -PITCH / 2, 0);
    }
}
