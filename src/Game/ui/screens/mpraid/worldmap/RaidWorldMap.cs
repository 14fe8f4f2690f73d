using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mpraid.worldmap;

/// <summary>An instance's map with a point for each level, or with a notice while the instance is locked.</summary>
/// <param name="onSelect">Gets the level whose point is selected. Without it the points take no touches.</param>
public sealed class RaidWorldMap(Node go, Action<int>? onSelect = null)
{
    private const int MAX_WIDTH = 1024;
    private const int MAX_HEIGHT = 512;
    private const int POINT_CNT = 5;

    private readonly FUITexture m_fuiTexture = go.Need<FUITexture>();
    private readonly Node m_lockInfo = go.Need("LockInfo");
    private readonly Label m_lockLabel = go.Need<Label>("LockInfo/Label");

    private readonly FubenPoint[] m_points =
        go.numbered("PointGroup/FubenPoint", POINT_CNT, (node, level) => new FubenPoint(node, level, onSelect));

    /// <summary>The table counts from the lower left corner of the map, and the screen from its middle.</summary>
    public static Vector3 transformToUISpace(int x, int y) => new(x - MAX_WIDTH / 2, y - MAX_HEIGHT / 2, 0);

    public void update(FubenInfoEntryData entry)
    {
        m_lockInfo.Active = entry.locked;
        m_lockLabel.Text = entry.lockInfo;
        foreach (var (level, point) in m_points.Index())
        {
            if (level < entry.levelDataSet.Count)
                point.setData(entry.levelDataSet[level]);
            else
                point.hide();
        }
        m_fuiTexture.assetPath = entry.raidInfo.textureAssetPath;
    }

    public void selectPoint(int level) => m_points.ElementAtOrDefault(level)?.select();
}
